import { createBench } from './createBench';

/** Puts `bench` on the app's page, for people, the panel and tests. */
export function installBench(): void {
  Object.assign(globalThis, { bench: createBench() });
}
