import { toRecord, toText } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';

const key = 'saved_device';

function parse(text: string): Peripheral | null {
  try {
    const { peripheral_id, serial, deviceModel } = toRecord(JSON.parse(text));
    const id = toText(peripheral_id);
    return id ? toSavedDevice(id, toText(serial), toText(deviceModel)) : null;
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

/** The instrument that the app looks for by itself, over a restart too. */
export const savedDeviceStore = {
  /** A damaged entry counts as none, and goes. */
  async read(): Promise<Peripheral | null> {
    const text = await keyValue.get(key);
    const device = text === null ? null : parse(text);
    if (text !== null && !device) await keyValue.remove(key);
    return device;
  },

  async write(device: Peripheral): Promise<void> {
    const text = JSON.stringify(device);
    await keyValue.set(key, text);
    await keyValue.set('last_device_info', text);
  },

  forget: (): Promise<void> => keyValue.remove(key),
};
