import { toRecord, toText } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import { device as phone } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';

const key = 'saved_device';
/** The phone's id stands apart, as feedback mails hold the text of the instrument. */
const iphoneKey = 'saved_device_iphone';

interface Entry {
  device: Peripheral;
  /** Former versions kept the phone's id in here. */
  iphone?: string;
}

/** Each iPhone gives the instrument an id of its own. With that of another one it would be waited for in vain. */
const isOfThisPhone = async (iphone?: string | null): Promise<boolean> => {
  const ownId = iphone && (await phone.iphoneId());
  return !ownId || iphone === ownId;
};

function parse(text: string): Entry | undefined {
  try {
    const { peripheral_id, serial, deviceModel, iphone } = toRecord(JSON.parse(text));
    const id = toText(peripheral_id);
    return id
      ? { device: toSavedDevice(id, toText(serial), toText(deviceModel)), iphone: toText(iphone) }
      : undefined;
  } catch {
    return undefined;
  }
}

export const toSavedDevice = (peripheral_id: string, serial = '', deviceModel = ''): Peripheral => ({
  peripheral_id,
  serial,
  deviceModel,
  rssi: 0,
  name: 'saved-device',
});

async function store(device: Peripheral, iphone: string): Promise<void> {
  await keyValue.set(iphoneKey, iphone);
  await keyValue.set(key, JSON.stringify(device));
}

const forget = () => keyValue.removeMany([key, iphoneKey]);

/** What is forgotten while it is being written must not come back. */
const inTurn = createTurns();

/** The instrument that the app looks for by itself, over a restart too. */
export const savedDeviceStore = {
  /** A damaged entry counts as none, and goes; so does one that came with another iPhone's backup. */
  read: (): Promise<Peripheral | null> =>
    inTurn(async () => {
      const text = await keyValue.get(key);
      if (text === null) return null;
      const entry = parse(text);
      if (!entry || !(await isOfThisPhone(entry.iphone ?? (await keyValue.get(iphoneKey))))) {
        await forget();
        return null;
      }
      if (entry.iphone) await store(entry.device, entry.iphone).catch(() => {});
      return entry.device;
    }),

  write: (device: Peripheral): Promise<void> =>
    inTurn(async () => {
      await store(device, await phone.iphoneId());
      await keyValue.set('last_device_info', JSON.stringify(device));
    }),

  forget: (): Promise<void> => inTurn(forget),
};
