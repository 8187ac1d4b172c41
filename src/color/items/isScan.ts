import { isRecord, toRecord } from '@/lib/json';
import { ColorReading } from '../ColorReading';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { Scan } from '../Scan';

/** Whether a scan is what the value is, wraps or holds. The JSON of a reading counts too: it has a batch. */
export function isScan(value: unknown): boolean {
  if (value instanceof Scan || value instanceof ColorReading || toRecord(value).scan instanceof Scan)
    return true;
  if (value instanceof ProductWithSelectedColor) return isScan(value.product);
  return isRecord(value) && 'batch' in value;
}
