/*
 * Reduces an instrument's flags to one status, and gives each status its light.
 */
import type { BenchInstrument } from '../Bench.types';

export type Status = 'connected' | 'awake' | 'asleep' | 'away';

/**
 * The order decides: a connected instrument counts as connected even if it is asleep, and one out
 * of reach as away even if awake.
 */
export function statusOf({ connected, near, awake }: BenchInstrument): Status {
  if (connected) return 'connected';
  if (!near) return 'away';
  return awake ? 'awake' : 'asleep';
}

/** Colours of the instrument's light. */
export const lights: Record<Status, string> = {
  connected: '#3d94f6',
  awake: '#48b06a',
  asleep: '#85868a',
  away: 'transparent',
};
