// A wheel that isn't turned has yellow (100) on its right-hand side and goes clockwise to red (200), blue and green.

const degreesPerHue = 0.9;
/** Yellow. Greys have a lower one. */
export const firstHue = 100;

/** Brings an angle into 0 ≤ angle < 360. */
export const normalizeAngle = (angle: number): number => ((angle % 360) + 360) % 360;

/** Where a hue stands on the wheel, clockwise from the right. */
export const placeOfHue = (hue: number): number => (hue - firstHue) * degreesPerHue;

/** How far the wheel must turn to bring a hue to its right-hand side. Neutrals stand with green. */
export const angleOfHue = (hue: number): number => 360 - normalizeAngle(placeOfHue(hue));

/** The hue on the right-hand side of a turned wheel, in steps of ten. */
export const hueAtRotation = (rotation: number): number =>
  ((Math.round((360 - normalizeAngle(rotation)) / (10 * degreesPerHue)) * 10) % 400) + firstHue;
