import type { ChartSpace } from './chartSpace';

/** How far beside a dot a fingertip may come down, in points. */
const reach = 22;

/** The dot for a finger: the nearest one in its reach, of dots upon each other the one on top. */
export function dotAt<Point extends { x: number; y: number }>(
  finger: { x: number; y: number },
  points: readonly Point[],
  { x, y }: Pick<ChartSpace, 'x' | 'y'>,
): Point | undefined {
  let nearest: Point | undefined;
  let shortest = reach;
  for (const point of points) {
    const distance = Math.hypot(x(point.x) - finger.x, y(point.y) - finger.y);
    if (distance <= shortest) [nearest, shortest] = [point, distance];
  }
  return nearest;
}
