/*
 * Unwraps a value step by step until it reaches a ColorReading; plain JSON of a reading gives
 * undefined.
 */
import { toRecord } from '@/lib/json';
import { ColorReading } from '../ColorReading';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { Scan } from '../Scan';

/** The reading that a value is, wraps or holds. */
export function getScan(value: unknown): ColorReading | undefined {
  if (value instanceof ColorReading) return value;
  if (value instanceof Scan) return value.colorReading;
  const { scan } = toRecord(value);
  if (scan instanceof Scan) return scan.colorReading;
  // The recursion handles a wrapper around a reading, a scan or a palette item that holds a scan.
  return value instanceof ProductWithSelectedColor ? getScan(value.product) : undefined;
}
