import type { Device } from './device.types';
import { device as browserDevice } from './device.web';

/** Tests have no page to ask for its title, memory and storage. */
export const device: Device = {
  ...browserDevice,
  appName: async () => 'Companion',
  totalMemory: async () => 0,
  diskCapacity: async () => 0,
  freeDisk: async () => 0,
};
