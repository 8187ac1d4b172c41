/*
 * Passes on React Native's keyboard state; listeners hear of a change once the keyboard has
 * finished moving.
 */
import { Keyboard } from 'react-native';
import type { KeyboardState } from './types';

export const keyboard: KeyboardState = {
  isVisible: () => Keyboard.isVisible(),
  dismiss: () => Keyboard.dismiss(),
  onChange(listener) {
    const shown = Keyboard.addListener('keyboardDidShow', () => listener(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => listener(false));
    // Each direction has its own subscription, so both must end.
    return () => {
      shown.remove();
      hidden.remove();
    };
  },
};
