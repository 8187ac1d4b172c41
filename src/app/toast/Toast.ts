export type ToastPosition = 'top' | 'bottom';
type ToastListener = (message: string, position: ToastPosition) => void;

let listener: ToastListener | undefined;

/** Short messages from anywhere; the toast host at the root of the app shows them. */
export const Toast = {
  show: (message: string, { position = 'top' }: { position?: ToastPosition } = {}): void =>
    listener?.(message, position),
};

export const _registerToastListener = (next?: ToastListener): void => {
  listener = next;
};
