import type { DialogButton, DialogOptions } from './types';

/**
 * Closing a dialog without a button must mean something: what a button without a handler does, or what `onDismiss`
 * does. A question whose every answer leads on must be answered.
 */
export const canBeTappedAway = (
  buttons: readonly DialogButton[],
  { cancelable, onDismiss }: DialogOptions,
): boolean =>
  cancelable ?? (buttons.length === 0 || onDismiss !== undefined || buttons.some(({ onPress }) => !onPress));
