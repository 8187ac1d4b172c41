import { type Context, createContext, runInContext } from 'node:vm';

/** Node's engine has them, the one on phones hasn't. */
const missing = [
  'Atomics',
  'FinalizationRegistry',
  'SharedArrayBuffer',
  'WebAssembly',
  'Intl.DisplayNames',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
];

const timers = {
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  setImmediate,
  clearImmediate,
  queueMicrotask,
  requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
};

/** An engine with the globals that a phone has before the app loads: nothing of a browser, nothing of Node. */
export function createHermes(native: object): Context {
  const HermesInternal = { hasPromise: () => true };
  const hermes = createContext({ ...timers, HermesInternal, TextEncoder, ...native });
  runInContext('globalThis.global = globalThis', hermes);
  for (const name of missing) runInContext(`delete ${name}`, hermes);
  return hermes;
}
