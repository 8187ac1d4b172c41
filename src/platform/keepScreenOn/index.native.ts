/*
 * Holds the screen awake through Expo while the calling component is mounted.
 */
import { useKeepAwake } from 'expo-keep-awake';
import type { UseKeepScreenOn } from './types';

export const useKeepScreenOn: UseKeepScreenOn = () =>
  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
