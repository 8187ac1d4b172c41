import { device as browserDevice } from './index.web';
import type { Device } from './types';

/** Tests have no page to ask for its title, memory and storage. */
export const device: Device = {
  ...browserDevice,
  appName: async () => 'Companion',
  totalMemory: async () => 0,
  diskCapacity: async () => 0,
  freeDisk: async () => 0,
};
