import { Alert } from 'react-native';
import { host } from '../host';
import { canBeTappedAway } from './canBeTappedAway';
import { openDialog } from './openDialogs';
import type { Dialogs } from './types';

/** Android's own dialog silently drops every button after the third. */
const mostButtonsOnAndroid = 3;

export const dialogs: Dialogs = {
  alert(title, message, buttons = [], options = {}) {
    if (host.os === 'android' && buttons.length > mostButtonsOnAndroid) {
      openDialog(title, message, buttons, options);
    } else {
      Alert.alert(title, message, buttons.length > 0 ? [...buttons] : [{ text: 'OK' }], {
        ...options,
        cancelable: canBeTappedAway(buttons, options),
      });
    }
  },
};
