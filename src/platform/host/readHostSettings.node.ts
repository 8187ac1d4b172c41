/*
 * Reports no settings, so a host completed from them has defaults only.
 */
import type { Host } from './types';

export const readHostSettings = (): Partial<Host> => ({});
