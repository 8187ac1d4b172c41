import { toRecord, toText } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import { device as phone } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';

const key = 'saved_device';

/** Each iPhone gives the instrument an id of its own. With that of another one it would be waited for in vain. */
const isOfThisPhone = async (iphone?: string): Promise<boolean> => {
  const ownId = iphone && (await phone.iphoneId());
  return !ownId || iphone === ownId;
};

async function parse(text: string): Promise<Peripheral | null> {
  try {
    const { peripheral_id, serial, deviceModel, iphone } = toRecord(JSON.parse(text));
    const id = toText(peripheral_id);
    if (!id || !(await isOfThisPhone(toText(iphone)))) return null;
    return toSavedDevice(id, toText(serial), toText(deviceModel));
  } catch {
    return null;
  }
}

export const toSavedDevice = (peripheral_id: string, serial = '', deviceModel = ''): Peripheral => ({
  peripheral_id,
  serial,
  deviceModel,
  rssi: 0,
  name: 'saved-device',
});

/** What is forgotten while it is being written must not come back. */
const inTurn = createTurns();

/** The instrument that the app looks for by itself, over a restart too. */
export const savedDeviceStore = {
  /** A damaged entry counts as none, and goes; so does one that came with another iPhone's backup. */
  read: (): Promise<Peripheral | null> =>
    inTurn(async () => {
      const text = await keyValue.get(key);
      const device = text === null ? null : await parse(text);
      if (text !== null && !device) await keyValue.remove(key);
      return device;
    }),

  write: (device: Peripheral): Promise<void> =>
    inTurn(async () => {
      const iphone = (await phone.iphoneId()) || undefined;
      await keyValue.set(key, JSON.stringify({ ...device, iphone }));
      await keyValue.set('last_device_info', JSON.stringify(device));
    }),

  forget: (): Promise<void> => inTurn(() => keyValue.remove(key)),
};
