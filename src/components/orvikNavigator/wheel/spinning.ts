import { normalizeAngle } from './wheelAngles';

interface Place {
  x: number;
  y: number;
}

/** An angle that was held at a time, in degrees and ms. */
export interface Sample {
  angle: number;
  time: number;
}

/** A wheel that is let go turns on for as long as it would take to come so far at its speed, in ms. */
const momentum = 250;
/** What lies further back says nothing about the speed at the end, in ms. */
const memory = 100;
const shortestRollout = 200;
const longestRollout = 1000;

/** In degrees, clockwise from the right. */
export const angleAround = (center: Place, { x, y }: Place): number =>
  (Math.atan2(y - center.y, x - center.x) * 180) / Math.PI;

/** From one angle to another, less than half a turn in either direction. */
export const shortestTurn = (from: number, to: number): number => normalizeAngle(to - from + 180) - 180;

/** In degrees per ms, over the last moments before `now`. */
export function speedOf(samples: readonly Sample[], now: number): number {
  const recent = samples.filter(({ time }) => now - time <= memory);
  const [first, last] = [recent[0], recent.at(-1)];
  return first && last && last.time > first.time ? (last.angle - first.angle) / (last.time - first.time) : 0;
}

/** Where a wheel comes to rest, of the angles at which it may, and how long it takes. */
export function restingPlace(angle: number, speed: number, snapAngles: readonly number[]) {
  const aim = angle + speed * momentum;
  const turns = snapAngles.map((snapAngle) => shortestTurn(aim, snapAngle));
  const turn = turns.reduce(
    (best, other) => (Math.abs(other) < Math.abs(best) ? other : best),
    turns[0] ?? 0,
  );
  const rest = aim + turn;
  // A rollout that ends like a cube begins at three times its mean speed.
  const duration = speed === 0 ? 0 : 3 * Math.abs((rest - angle) / speed);
  return { angle: rest, duration: Math.min(longestRollout, Math.max(shortestRollout, duration)) };
}
