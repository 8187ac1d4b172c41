import { isRecord, type JsonRecord, toRecord } from '@/lib/json';

const longestName = 200;
const longestText = 10_000;

/** Free keys can hold anything; pages show those that are texts. */
const onlyTexts = (json: unknown): JsonRecord =>
  Object.fromEntries(Object.entries(toRecord(json)).filter(([, value]) => typeof value === 'string'));

function limited(key: string, value: unknown): unknown {
  if (typeof value === 'string') return value.slice(0, /name$/i.test(key) ? longestName : longestText);
  if (Array.isArray(value)) return value.map((entry) => limited(key, entry));
  if (!isRecord(value)) return value;
  return readSharedRecord(key === 'extra_data' ? onlyTexts(value) : value);
}

/** A stranger's record, without texts that would fill or hold up the page that shows it. */
export const readSharedRecord = (json: unknown): JsonRecord =>
  Object.fromEntries(Object.entries(toRecord(json)).map(([key, value]) => [key, limited(key, value)]));
