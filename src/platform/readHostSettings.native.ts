import Constants from 'expo-constants';
import { Platform } from 'react-native';
import type { Host } from './host.types';

/** The build puts them into `extra.host` of the app's configuration. */
export const readHostSettings = (): Partial<Host> => ({
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: String(Platform.Version),
  appVersion: Constants.expoConfig?.version,
  ...Constants.expoConfig?.extra?.host,
});
