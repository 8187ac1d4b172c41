/*
 * Reads nothing, so no field of `Host` is set from here.
 */
import type { Host } from './host.types';

export const readHostSettings = (): Partial<Host> => ({});
