import { NativeModules } from 'react-native';

/** A module that the host application brings along. */
export const hostModule = <Module>(name: string): Module | undefined => NativeModules[name];
