const degree = Math.PI / 180;

/** Chroma and hue angle (0 ≤ h < 360) of a place in an a, b plane. */
export function toPolar(a: number, b: number): { c: number; h: number } {
  const angle = Math.atan2(b, a) / degree;
  return { c: Math.hypot(a, b), h: (angle + 360) % 360 };
}

export const fromPolar = (c: number, h: number): { a: number; b: number } => ({
  a: c * Math.cos(h * degree),
  b: c * Math.sin(h * degree),
});
