/** Reads as far as there is a number, with the comma or the point that the keyboard offers. NaN without one. */
export function readLimit(text: string): number {
  const limit = Number.parseFloat(text.replace(',', '.'));
  return Number.isFinite(limit) ? limit : Number.NaN;
}
