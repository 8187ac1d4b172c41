import { isRecord, type JsonRecord, toNumbers } from '@/lib/json';

/** The raw values of a stored reading; those of a Color Zephor 1 stand there by name. */
export function readSenseValues({ senseValues, raw_color }: JsonRecord): number[] {
  if (Array.isArray(senseValues) || !isRecord(senseValues)) return toNumbers(senseValues);
  const raw = toNumbers(raw_color);
  return raw.length > 3
    ? raw
    : toNumbers([senseValues.senseRed, senseValues.senseGreen, senseValues.senseBlue]);
}
