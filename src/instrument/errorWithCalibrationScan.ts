import { isRecord, type JsonRecord } from '@/lib/json';

function copyOf(error: JsonRecord): Error {
  const message = typeof error.message === 'string' ? error.message : String(error);
  const copy = new Error(message, { cause: 'cause' in error ? error.cause : error });
  const ownFields = Reflect.ownKeys(error).filter((key) =>
    Object.prototype.propertyIsEnumerable.call(error, key),
  );
  for (const key of [...ownFields, 'name', 'code']) {
    try {
      if (key in error) Reflect.set(copy, key, Reflect.get(error, key));
    } catch {
      // A field that can't be read is not worth losing the scan for.
    }
  }
  return copy;
}

function accepts(error: JsonRecord, scan: unknown): boolean {
  try {
    return Reflect.set(error, 'scan', scan);
  } catch {
    return false;
  }
}

/** Puts the calibration scan on the failure that it led to; on a copy when the failure takes no new fields. */
export function errorWithCalibrationScan(error: unknown, scan: unknown): unknown {
  if (!isRecord(error)) return Object.assign(new Error(String(error), { cause: error }), { scan });
  return accepts(error, scan) ? error : Object.assign(copyOf(error), { scan });
}
