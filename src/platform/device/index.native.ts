/*
 * Answers questions about the phone from Expo's packages and the host's settings. Nearly all
 * answers go through `orElse`, which turns a missing value or a failure into a fixed one, so that
 * callers need no error handling. Constants are wrapped in functions too, and are thus read at the
 * time of the call.
 */
import {
  applicationId,
  applicationName,
  getInstallationTimeAsync,
  getIosIdForVendorAsync,
  getLastUpdateTimeAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { BatteryState, getPowerStateAsync } from 'expo-battery';
import {
  brand,
  DeviceType,
  deviceName,
  deviceType,
  manufacturer,
  modelId,
  modelName,
  osName,
  osVersion,
  supportedCpuArchitectures,
  totalMemory,
} from 'expo-device';
import { Paths } from 'expo-file-system';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { host } from '../host';
import type { Device, PowerState } from './types';

/**
 * States that aren't listed here are reported as `unknown` by `powerState`.
 */
const batteryStates: Partial<Record<BatteryState, PowerState['batteryState']>> = {
  [BatteryState.UNPLUGGED]: 'unplugged',
  [BatteryState.CHARGING]: 'charging',
  [BatteryState.FULL]: 'full',
};

/** One unanswered question would lose a whole support request. */
const orElse =
  <T>(other: T, ask: () => T | null | undefined | Promise<T | null | undefined>) =>
  async (): Promise<T> => {
    try {
      // Awaited inside the `try`, so that a rejected promise is caught like a thrown error. Only
      // null and undefined are replaced: a real `false`, 0 or empty text stays.
      return (await ask()) ?? other;
    } catch {
      return other;
    }
  };

const isTablet = orElse(false, () => deviceType === DeviceType.TABLET);
/** Status bars are taller around a notch. */
const plainStatusBarHeight = 24;

export const device: Device = {
  appName: orElse('', () => applicationName),
  bundleId: orElse('', () => applicationId),
  readableVersion: orElse(
    '',
    () => `${nativeApplicationVersion ?? host.appVersion}.${nativeBuildVersion ?? 0}`,
  ),
  firstInstallTime: orElse(0, async () => (await getInstallationTimeAsync()).getTime()),
  lastUpdateTime: orElse(0, async () => (await getLastUpdateTimeAsync()).getTime()),
  systemName: orElse('', () => osName),
  systemVersion: orElse('', () => osVersion),
  manufacturer: orElse('', () => manufacturer),
  brand: orElse('', () => brand),
  model: orElse('', () => modelName),
  hardwareId: orElse('', () => modelId),
  // Needs no `orElse` of its own: `isTablet` never fails, and its false for an unknown type makes
  // the phone a `Handset`.
  deviceClass: async () => ((await isTablet()) ? 'Tablet' : 'Handset'),
  deviceName: orElse('', () => deviceName),
  iphoneId: orElse('', getIosIdForVendorAsync),
  isTablet,
  hasNotch: orElse(false, () => (initialWindowMetrics?.insets.top ?? 0) > plainStatusBarHeight),
  totalMemory: orElse(0, () => totalMemory),
  // No package tells what the app uses of it.
  usedMemory: orElse(0, () => 0),
  diskCapacity: orElse(0, () => Paths.totalDiskSpace),
  freeDisk: orElse(0, () => Paths.availableDiskSpace),
  supportedAbis: orElse([], () => supportedCpuArchitectures),
  powerState: orElse<PowerState | undefined>(undefined, async () => {
    // If this call fails, the whole answer is undefined, not a state with made-up parts.
    const { batteryLevel, batteryState, lowPowerMode } = await getPowerStateAsync();
    return { batteryLevel, batteryState: batteryStates[batteryState] ?? 'unknown', lowPowerMode };
  }),
  runsOnMac: orElse(false, () => deviceType === DeviceType.DESKTOP),
  isEmulator: async () => host.emulator,
};
