/** Reads a number from outside; anything else, also infinity, gives the fallback. */
export function toFinite(value: unknown, fallback = 0): number {
  const number = typeof value === 'number' || typeof value === 'string' ? Number(value) : fallback;
  return Number.isFinite(number) ? number : fallback;
}
