/*
 * Gives the same answers about a browser: names, versions and system come from the host's
 * settings, sizes from the browser where it tells them, and the rest is fixed.
 */
import { host } from '../host';
import type { Device } from './types';

/**
 * Browsers without this API give an empty estimate, so that the sizes below fall back to 0.
 */
const storage = async (): Promise<StorageEstimate> => (await navigator.storage?.estimate?.()) ?? {};

/** The browser plays a phone of the host's system. */
export const device: Device = {
  appName: async () => document.title,
  bundleId: async () => host.packageName,
  readableVersion: async () => `${host.appVersion}.1`,
  firstInstallTime: async () => 0,
  lastUpdateTime: async () => 0,
  systemName: async () => (host.os === 'ios' ? 'iOS' : 'Android'),
  systemVersion: async () => host.osVersion,
  manufacturer: async () => 'Browser',
  brand: async () => 'Browser',
  model: async () => 'Simulated phone',
  hardwareId: async () => 'browser',
  deviceClass: async () => 'Handset',
  deviceName: async () => 'Simulated phone',
  iphoneId: async () => '',
  isTablet: async () => false,
  hasNotch: async () => false,
  // Browsers tell the memory in GiB, if at all: 8 becomes 8 * 2 ** 30 = 8,589,934,592 bytes.
  totalMemory: async () => ((navigator as { deviceMemory?: number }).deviceMemory ?? 0) * 2 ** 30,
  usedMemory: async () => 0,
  diskCapacity: async () => (await storage()).quota ?? 0,
  freeDisk: async () => {
    const { quota = 0, usage = 0 } = await storage();
    return quota - usage;
  },
  supportedAbis: async () => [],
  powerState: async () => undefined,
  runsOnMac: async () => false,
  isEmulator: async () => host.emulator,
};
