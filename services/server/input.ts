import { isRecord, type JsonRecord } from '@/lib/json';
import { ServiceError } from './ServiceError';

/** Readers for what a request brings. Whatever isn't as described is refused. */

function check<Value>(json: unknown, isRight: (json: unknown) => json is Value): Value {
  if (!isRight(json)) throw new ServiceError('qi-bad-request');
  return json;
}

export const asObject = (json: unknown) =>
  check(json, (value): value is JsonRecord => isRecord(value) && !Array.isArray(value));

export const asList = (json: unknown) => check(json, Array.isArray) as unknown[];

/** For lists whose every entry costs time. */
export const asShortList = (json: unknown, longest: number) =>
  check(json, (list): list is unknown[] => asList(list).length <= longest);

export const asText = (json: unknown) => check(json, (value): value is string => typeof value === 'string');

export const asFlag = (json: unknown) => check(json, (value): value is boolean => typeof value === 'boolean');

export const asNumber = (json: unknown) => check(json, (value): value is number => Number.isFinite(value));

export const asCount = (json: unknown) =>
  check(json, (value): value is number => Number.isSafeInteger(value) && Number(value) >= 0);

/** In ms since 1970. */
export function asTime(json: unknown): number {
  const time = Date.parse(asText(json));
  if (Number.isNaN(time)) throw new ServiceError('qi-bad-request');
  return time;
}

/** Numbers in a query are texts. */
export const asQueryCount = (json: unknown) => asCount(Number(asText(json)));

/** For keys that may be left out; null counts as that. */
export const optional = <Value>(json: unknown, read: (json: unknown) => Value): Value | undefined =>
  json === undefined || json === null ? undefined : read(json);
