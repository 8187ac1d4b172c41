type Callback = (choice: string) => void;

const callbacks = new Map<string, Callback>();
let count = 0;

/** Routes carry no functions: a picker gets a token, and finds by it whom to tell. The token ends with the picker. */
export const cmykPickerCallbacks = {
  register(callback: Callback): string {
    count += 1;
    const token = `cmyk-picker-${count}`;
    callbacks.set(token, callback);
    return token;
  },
  get: (token: string): Callback | undefined => callbacks.get(token),
  clear: (token: string): void => void callbacks.delete(token),
};
