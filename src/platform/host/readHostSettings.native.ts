import { applicationId } from 'expo-application';
import Constants, { ExecutionEnvironment } from 'expo-constants';
import { isDevice } from 'expo-device';
import { Platform } from 'react-native';
import type { Host } from './types';

/** What the phone says of itself, and what the build puts into `extra.host` of the app's configuration. */
export const readHostSettings = (): Partial<Host> => ({
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: String(Platform.Version),
  appVersion: Constants.expoConfig?.version,
  packageName: applicationId ?? undefined,
  // Expo Go brings no instrument module, so there a simulated instrument scans.
  emulator: !isDevice && Constants.executionEnvironment !== ExecutionEnvironment.StoreClient,
  ...Constants.expoConfig?.extra?.host,
});
