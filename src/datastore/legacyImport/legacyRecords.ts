import type { DeltaFormula } from '@/color-science/ColorDelta';
import { formatISO } from '@/i18n/dates';
import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import { InspectionResult } from '../records/InspectionResult';

/** Fails for what is no date. */
export const toTime = (date: unknown): string | undefined =>
  typeof date === 'number' ? formatISO(date) : toText(date) && formatISO(String(date));

/** Puts the id and the times of a record where the records of today look for them. */
export function readBase(json: JsonRecord, id: unknown): JsonRecord {
  const uuid = toText(id);
  // An import that begins anew wouldn't know it again.
  if (!uuid) throw new Error('A record has no id.');
  const { locallyCreatedAt, locallyUpdatedAt } = json;
  const times = { locallyCreatedAt: toTime(locallyCreatedAt), locallyUpdatedAt: toTime(locallyUpdatedAt) };
  return { ...json, ...times, uuid, _id: uuid };
}

/** What both platforms call by names of their own. */
interface Comparison {
  id: unknown;
  standard: unknown;
  deltaE2000: unknown;
}

const isMeasured = (side: unknown) => Boolean(toRecord(side).senseValues);

/** Nothing unless both colors were measured. */
export function readComparison(
  json: JsonRecord,
  { id, standard, deltaE2000 }: Comparison,
): InspectionResult | undefined {
  if (!isMeasured(standard) || !isMeasured(json.sample)) return undefined;
  const result = new InspectionResult({ ...readBase(json, id), standard });
  if (!result.sampleWrapper || !result.standardWrapper) return undefined;
  const type: DeltaFormula = 'de_2000';
  const difference = toNumber(deltaE2000);
  if (difference !== undefined) result.deltaE = { type, result: difference };
  return result;
}
