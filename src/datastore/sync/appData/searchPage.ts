import { isRecord, type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';

/** A record as the app-data service has it. `updatedAt` is the service's own time, not that of a phone. */
export type CloudDocument = JsonRecord & { uuid: string; updatedAt?: string };

const toDocument = (json: JsonRecord): CloudDocument => ({
  ...json,
  uuid: toText(json._id) ?? toText(json.uuid) ?? '',
  updatedAt: toText(json.updatedAt),
});

/** `key` names the documents in the answer. */
export function toSearchPage(answer: unknown, key: string): { docs: CloudDocument[]; count: number } {
  const { [key]: found, count } = toRecord(answer);
  // Taken for an empty page, it would let the download go past what it has missed.
  if (!Array.isArray(found)) throw new Error(`[APPDATA] malformed ${key} search response`);
  const docs = found.filter(isRecord).map(toDocument);
  return { docs, count: toNumber(count) ?? docs.length };
}
