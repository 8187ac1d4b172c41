export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface DialogOptions {
  /** Android: whether a tap outside and the back key close the dialog; they do unless it is false. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface Dialogs {
  /** Shows all buttons in their order, "OK" when there are none. It closes before `onPress` runs. */
  alert(title: string, message?: string, buttons?: readonly DialogButton[], options?: DialogOptions): void;
}
