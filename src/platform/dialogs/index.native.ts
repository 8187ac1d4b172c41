import { Alert } from 'react-native';
import { appState } from '../appState';
import { host } from '../host';
import { canBeTappedAway } from './canBeTappedAway';
import { openDialog } from './openDialogs';
import type { Dialogs } from './types';

/** Android's own dialog silently drops every button after the third. */
const mostButtonsOnAndroid = 3;

/** Android loses what comes in the background. An app that is only inactive shows it. */
function outOfBackground(show: () => void): void {
  if (appState.current() !== 'background') {
    show();
    return;
  }
  const stopListening = appState.onChange((state) => {
    if (state === 'background') return;
    stopListening();
    show();
  });
}

export const dialogs: Dialogs = {
  alert: (title, message, buttons = [], options = {}) =>
    outOfBackground(() => {
      if (host.os === 'android' && buttons.length > mostButtonsOnAndroid) {
        openDialog(title, message, buttons, options);
      } else {
        Alert.alert(title, message, buttons.length > 0 ? [...buttons] : [{ text: 'OK' }], {
          ...options,
          cancelable: canBeTappedAway(buttons, options),
        });
      }
    }),
};
