import type { DeltaFormula } from '@/color-science/ColorDelta';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';

/** Limits that are exact in a plane of differences, in the units of its axes. */
export type ScatterRing =
  | { kind: 'circle'; warn: number; fail: number }
  /** Half of its width and height. */
  | { kind: 'rect'; xWarn: number; xFail: number; yWarn: number; yFail: number };

/** The points of a drift map are averages, so the limit for averages comes first. */
const pick = (entries: readonly ToleranceEntry[]): ToleranceEntry | undefined =>
  entries.find(({ stat }) => stat === 'centroid') ?? entries[0];

function rectOf(entries: readonly ToleranceEntry[], xChannel: string, yChannel: string): ScatterRing | null {
  const limitOf = (channel: string) =>
    pick(entries.filter((entry) => entry.kind === 'component' && entry.channel === channel));
  const [x, y] = [limitOf(xChannel), limitOf(yChannel)];
  return x && y ? { kind: 'rect', xWarn: x.warn, xFail: x.fail, yWarn: y.warn, yFail: y.fail } : null;
}

/** `metric` is the formula for which a distance in the plane is a color difference. */
export function abRingFor(entries: readonly ToleranceEntry[], metric: DeltaFormula): ScatterRing | null {
  const distance = pick(entries.filter((entry) => entry.kind === 'deltaE' && entry.metric === metric));
  return distance ? { kind: 'circle', warn: distance.warn, fail: distance.fail } : rectOf(entries, 'a', 'b');
}

export const lcRingFor = (entries: readonly ToleranceEntry[]): ScatterRing | null =>
  rectOf(entries, 'C', 'L');

export function ringReach(ring: ScatterRing | null): number {
  if (!ring) return 0;
  return ring.kind === 'circle' ? ring.fail : Math.max(ring.xFail, ring.yFail);
}
