import { isBenchBuild } from '../bench/isBenchBuild';
import type { Host } from './types';

declare global {
  /** Set on the page before the app loads. */
  var hostSettings: Partial<Host> | undefined;
}

const openToEverybody = ['edition', 'os', 'lang'];
const flags = ['china', 'companionApi', 'emulator'];

/**
 * The page's address, as `?edition=pelmont&os=ios&lang=de`, over what the page itself sets. The services are where it came
 * from, unless its build names others.
 */
export function readHostSettings(): Partial<Host> {
  const query = [...new URLSearchParams(globalThis.location?.search)]
    .filter(([key]) => isBenchBuild || openToEverybody.includes(key))
    .map(([key, value]) => [key, flags.includes(key) ? value === 'true' : value]);
  const servicesUrl = process.env.EXPO_PUBLIC_SERVICES_URL || globalThis.location?.origin;
  return { servicesUrl, ...globalThis.hostSettings, ...Object.fromEntries(query) };
}
