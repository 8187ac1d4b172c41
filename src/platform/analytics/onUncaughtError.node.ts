/** The test runner reports errors that nobody caught. */
export function onUncaughtError(_listener: (error: unknown) => void): void {}
