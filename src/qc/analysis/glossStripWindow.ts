/*
 * Works out which stretch of the 0 to 100 gloss scale to show around a target and how to colour
 * it. The widest fail limit sets the stretch, but the bands come from a single limit, preferably
 * the one for averages.
 */
import type { ToleranceEntry } from '../settings/QCJobStepSettings';

interface GlossBand {
  min: number;
  max: number;
  result: 'pass' | 'warn' | 'fail';
}

/** The part of the gloss scale around a target, in gloss units. */
export interface GlossStripWindow {
  min: number;
  max: number;
  target: number;
  bands: GlossBand[];
}

interface GlossStripInput {
  target: number;
  entries: readonly ToleranceEntry[];
}

/** Wide enough for all limits; at an end of the scale it is moved rather than cut. */
function reachAround(target: number, half: number): [min: number, max: number] {
  const width = 2 * half;
  if (width >= 100) return [0, 100];
  const min = Math.min(Math.max(0, target - half), 100 - width);
  return [min, min + width];
}

export function glossStripWindow({ target, entries }: GlossStripInput): GlossStripWindow {
  const limits = entries.filter(({ kind }) => kind === 'gloss');
  // The 0 keeps the maximum finite when there are no gloss limits; the window then reaches 5 units
  // each way.
  const largestFail = Math.max(0, ...limits.map(({ fail }) => fail));
  const [min, max] = reachAround(target, Math.max(1.5 * largestFail, 5));
  const shown = limits.find(({ stat }) => stat === 'centroid') ?? limits[0];
  if (!shown) return { min, max, target, bands: [] };

  const { warn, fail } = shown;
  // For target 95, warn 5 and fail 10 the window is 70 to 100 and the ends are 70, 85, 90, 100,
  // 105, 100. Clipping leaves the upper warn and fail bands empty, so they are dropped.
  const ends = [min, target - fail, target - warn, target + warn, target + fail, max];
  const clip = (value: number) => Math.min(max, Math.max(min, value));
  const bands = (['fail', 'warn', 'pass', 'warn', 'fail'] as const)
    .map((result, index) => ({ min: clip(ends[index]), max: clip(ends[index + 1]), result }))
    .filter((band) => band.max > band.min);
  return { min, max, target, bands };
}
