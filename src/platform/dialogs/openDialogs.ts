/*
 * Keeps the open dialogs in a list outside React and tells the subscribers when it changes.
 * `openDialog` adds an entry; the entry's `press` and `dismiss` take it out again before they run
 * the caller's handler, so a handler can open the next dialog.
 */
import { backKey } from '../backKey';
import { recordCall } from '../bench/callLog';
import { host } from '../host';
import { canBeTappedAway } from './canBeTappedAway';
import type { DialogButton, Dialogs } from './types';

export interface OpenDialog {
  id: number;
  title: string;
  message?: string;
  buttons: readonly DialogButton[];
  press(button: DialogButton): void;
  /** By a tap outside or the back key. */
  dismiss(): void;
}

/**
 * Replaced and not changed in place: `useSyncExternalStore` sees a change only by a new array.
 */
let shown: readonly OpenDialog[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function replace(next: readonly OpenDialog[]) {
  shown = next;
  // Over a copy, as a listener may subscribe or unsubscribe others while it runs.
  for (const listener of [...listeners]) listener();
}

/** The app's own dialogs, the newest on top. `DialogHost` draws them. */
export const openDialogs = {
  snapshot: () => shown,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

export const openDialog: Dialogs['alert'] = (title, message, buttons = [], options = {}) => {
  lastId += 1;
  const id = lastId;
  const close = () => {
    stopListening();
    replace(shown.filter((dialog) => dialog.id !== id));
  };
  const dismiss = () => {
    // On iOS this does nothing, even with `cancelable: true`.
    if (host.os === 'ios' || !canBeTappedAway(buttons, options)) return;
    close();
    options.onDismiss?.();
  };
  const stopListening = backKey.listen(() => {
    dismiss();
    // True also when the dialog stays open because it must be answered.
    return true;
  }, 'dialog');
  const press = (button: DialogButton) => {
    recordCall('dialogs', 'press', button.text);
    close();
    button.onPress?.();
  };
  recordCall('dialogs', 'alert', { title, message, buttons: buttons.map((button) => button.text) });
  const dialog = {
    id,
    title,
    message,
    buttons: buttons.length > 0 ? buttons : [{ text: 'OK' }],
    press,
    dismiss,
  };
  replace([...shown, dialog]);
};
