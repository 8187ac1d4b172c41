export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface DialogOptions {
  /**
   * Android: whether a tap outside and the back key close the dialog. Unless it is given, they do when a button
   * without a handler or `onDismiss` says what that means.
   */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface Dialogs {
  /** Shows all buttons in their order, "OK" when there are none. It closes before `onPress` runs. */
  alert(title: string, message?: string, buttons?: readonly DialogButton[], options?: DialogOptions): void;
}
