/** Hermes tells of rejections that nobody caught. While developing, the toolkit itself shows them. */
declare const HermesInternal:
  | {
      enablePromiseRejectionTracker?(options: {
        allRejections: boolean;
        onUnhandled(id: number, error: unknown): void;
      }): void;
    }
  | undefined;

/** Hears of errors that nobody caught; the toolkit's own reaction stays. */
export function onUncaughtError(listener: (error: unknown) => void): void {
  const earlier = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    earlier(error, isFatal);
  });
  if (__DEV__) return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => listener(error),
  });
}
