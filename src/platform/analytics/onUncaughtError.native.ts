/** Hears of errors that nobody caught; the toolkit's own reaction stays. */
export function onUncaughtError(listener: (error: unknown) => void): void {
  const earlier = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    earlier(error, isFatal);
  });
}
