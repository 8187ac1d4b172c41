/**
 * Turns angles around a center into drawing coordinates and joins such points into the text that
 * an SVG polygon takes.
 */
export interface Point {
  x: number;
  y: number;
}

interface CirclePoint {
  /** In degrees, clockwise from the top. */
  angle: number;
  radius: number;
  center: Point;
}

export function pointOnCircle({ angle, radius, center }: CirclePoint): Point {
  const radians = (angle * Math.PI) / 180;
  // y grows downwards in a drawing, so the cosine is subtracted: 0 degrees lies above the center
  // and 90 degrees to its right.
  return { x: center.x + radius * Math.sin(radians), y: center.y - radius * Math.cos(radians) };
}

export const toPolygon = (points: Point[]): string => points.map(({ x, y }) => `${x},${y}`).join(' ');
