import { isRecord, type JsonRecord, toRecord } from '@/platform/json';

const longestText = 10_000;

/** Free keys can hold anything; pages show those that are texts. */
const onlyTexts = (json: unknown): JsonRecord =>
  Object.fromEntries(Object.entries(toRecord(json)).filter(([, value]) => typeof value === 'string'));

function limited(json: unknown): unknown {
  if (typeof json === 'string') return json.slice(0, longestText);
  if (Array.isArray(json)) return json.map(limited);
  return isRecord(json) ? readSharedRecord(json) : json;
}

/** A stranger's record, without texts that would hold up the page that shows it. */
export const readSharedRecord = (json: unknown): JsonRecord =>
  Object.fromEntries(
    Object.entries(toRecord(json)).map(([key, value]) => [
      key,
      limited(key === 'extra_data' ? onlyTexts(value) : value),
    ]),
  );
