import { BackHandler } from 'react-native';
import type { BackKey } from './types';

/** Dialogs and modal layers of the phone take the key before this is asked. */
export const backKey: BackKey = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
