/** Reads single values out of JSON that came from an instrument, a service or the database. */

export type JsonRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is JsonRecord => typeof value === 'object' && value !== null;

export const toRecord = (value: unknown): JsonRecord => (isRecord(value) ? value : {});

export const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** The text of a value, or nothing for a missing or empty one. Some records keep model and serial as numbers. */
export function toText(value: unknown): string | undefined {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' && value !== '' ? value : undefined;
}

export const toNumber = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

export const toNumbers = (value: unknown): number[] => toList(value).map((item) => toNumber(item) ?? 0);

/** Whether two values say the same. The order of keys doesn't count, nor whether an empty one is missing. */
export function isSameJSON(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (!isRecord(a) || !isRecord(b)) return (a ?? null) === (b ?? null);
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  return [...new Set([...Object.keys(a), ...Object.keys(b)])].every((key) => isSameJSON(a[key], b[key]));
}
