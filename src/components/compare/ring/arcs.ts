/** Side of the square canvas. */
export const canvasSize = 450;
export const center = canvasSize / 2;

const pointAt = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${center + radius * Math.cos(angle)} ${center + radius * Math.sin(angle)}`;
};

/**
 * Half a circle around the center for a text, whose middle lies at `middleDeg` (0 is right, 90 is below). Clockwise
 * the letters stand on it with their heads outwards, else inwards.
 */
export function textArc(radius: number, middleDeg: number, isClockwise = true): string {
  const quarter = isClockwise ? 90 : -90;
  const from = pointAt(radius, middleDeg - quarter);
  const to = pointAt(radius, middleDeg + quarter);
  return `M ${from} A ${radius} ${radius} 0 0 ${isClockwise ? 1 : 0} ${to}`;
}

const letterWidth = 0.55;

/** The largest size, up to `size`, in which a text stays on its half of a circle. */
export function sizeOnArc(text: string, radius: number, size: number, letterSpacing: number): number {
  const available = (0.95 * Math.PI * radius) / text.length - letterSpacing;
  return Math.min(size, available / letterWidth);
}
