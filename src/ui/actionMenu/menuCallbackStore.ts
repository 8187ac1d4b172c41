const callbacks = new Map<string, () => void>();

/** What the menu button in a screen's header calls, by the key of the screen's route. */
export const menuCallbackStore = {
  set(routeKey: string, callback: () => void): void {
    callbacks.set(routeKey, callback);
  },
  get: (routeKey: string): (() => void) | undefined => callbacks.get(routeKey),
  clear(routeKey: string): void {
    callbacks.delete(routeKey);
  },
};
