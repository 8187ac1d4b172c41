/*
 * Keeps the records of clients as JSON, next to columns drawn from them that searches can filter
 * and sort by. A record passes parseDocument first, then saveDocument writes it under the stamp of
 * the request, and searchDocuments or listDocuments turns rows back into answers. The JSON is the
 * content and the columns are derived from it at each save, so a new column needs a value there.
 * Times come from the server's stamps and are put into the answer only when it is read.
 */
import { isRecord, type JsonRecord, toText } from '@/lib/json';
import { normalizeEmail } from '../accounts/accounts';
import { asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { type DocumentQuery, joinConditions, type SqlPart } from './documentQuery';
import type { ServiceDatabase } from './openDatabase';

const maxIdLength = 100;
const maxRecordLength = 16 * 1024 * 1024;

export interface NewDocument {
  id: string;
  record: JsonRecord;
  json: string;
}

interface DocumentRow {
  id: string;
  created_at: number;
  updated_at: number;
  record_json: string;
}

/** Checks a record as it came. The times that a client sends under the server's names don't count. */
export function parseDocument(json: unknown): NewDocument {
  if (!isRecord(json)) throw new ServiceError('qi-bad-request');
  const { createdAt: _created, updatedAt: _updated, ...record } = json;
  const id = asText(record._id);
  const text = JSON.stringify(record);
  // The length counts UTF-16 units of the text, not bytes, and is taken after the two times were
  // removed.
  if (id === '' || id.length > maxIdLength || text.length > maxRecordLength) {
    throw new ServiceError('qi-bad-request');
  }
  return { id, record, json: text };
}

/**
 * Numbers stay as they are, and texts are parsed as dates: "1970-01-01T00:00:01Z" gives 1000. What
 * gives no finite number becomes null, which the column allows.
 */
const timeOf = (value: unknown): number | null => {
  const time = typeof value === 'number' ? value : Date.parse(toText(value) ?? '');
  return Number.isFinite(time) ? time : null;
};

/** Whose a record says it is. */
export function ownerOf({ ownerEmail }: JsonRecord): string | undefined {
  const email = toText(ownerEmail);
  return email && normalizeEmail(email);
}

/** Writes a document, or replaces it as a whole. */
export function saveDocument(
  database: ServiceDatabase,
  { collection, account, stamp }: { collection: string; account: string; stamp: number },
  { id, record, json }: NewDocument,
): void {
  // A job counts as part of itself, so one search by job_id finds it together with the records
  // that name it.
  const jobId = collection === 'jobs' ? id : toText(record.jobUUID);
  // The update leaves out created_at: saved at stamp 1000 and again at 2000, a document keeps 1000
  // as its creation and gets 2000 as its change. The account is part of the key, so the same id in
  // another account is a row of its own.
  database.run(
    `INSERT INTO documents (collection, id, account, created_at, updated_at, locally_created_at, is_deleted,
       folder_id, job_id, run_id, has_sense_values, owner, record_json)
     VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)
     ON CONFLICT (collection, id, account) DO UPDATE SET updated_at = excluded.updated_at,
       locally_created_at = excluded.locally_created_at, is_deleted = excluded.is_deleted,
       folder_id = excluded.folder_id, job_id = excluded.job_id, run_id = excluded.run_id,
       has_sense_values = excluded.has_sense_values, owner = excluded.owner, record_json = excluded.record_json`,
    collection,
    id,
    account,
    stamp,
    stamp,
    timeOf(record.locallyCreatedAt),
    record.isDeleted ? 1 : 0,
    toText(record.paletteID) ?? null,
    jobId ?? null,
    toText(record.jobRunUUID) ?? null,
    record.senseValues ? 1 : null,
    ownerOf(record) ?? null,
    json,
  );
}

/**
 * The record is spread first, so that the id and times of the row win over fields of the same name
 * in it.
 */
function toAnswer({ id, created_at, updated_at, record_json }: DocumentRow): JsonRecord {
  return {
    ...JSON.parse(record_json),
    uuid: id,
    createdAt: new Date(created_at).toISOString(),
    updatedAt: new Date(updated_at).toISOString(),
  };
}

/** One page of the documents that meet `scope` and the query, and how many there are in all. */
export function searchDocuments(
  database: ServiceDatabase,
  scope: SqlPart,
  { condition, order, skip, limit }: DocumentQuery,
): { documents: JsonRecord[]; count: number } {
  const { sql, values } = joinConditions([scope, condition]);
  const counted = database.get<{ count: number }>(
    `SELECT count(*) AS count FROM documents WHERE ${sql}`,
    ...values,
  );
  // The inner query picks the page by rowid, and the outer one fetches the records for it. The
  // order stands in both, since IN keeps none. The values follow the question marks: scope,
  // condition, limit, skip.
  const documents = database.all<DocumentRow>(
    `SELECT id, created_at, updated_at, record_json FROM documents
     WHERE rowid IN (SELECT rowid FROM documents WHERE ${sql} ORDER BY ${order} LIMIT ? OFFSET ?)
     ORDER BY ${order}`,
    ...values,
    limit,
    skip,
  );
  // The count ignores the page: of 120 matches, skip 100 and limit 50 give 20 documents and a
  // count of 120.
  return { documents: documents.map(toAnswer), count: counted?.count ?? 0 };
}

/** The documents of one account in one collection. */
export const ownDocuments = (collection: string, account: string): SqlPart => ({
  sql: 'collection = ? AND account = ?',
  values: [collection, account],
});

/** Everything in a collection, for tests. */
export const listDocuments = (database: ServiceDatabase, collection: string, account?: string) =>
  database
    .all<DocumentRow>(
      'SELECT * FROM documents WHERE collection = ? AND account = ifnull(?, account) ORDER BY updated_at, id',
      collection,
      account ?? null,
    )
    .map(toAnswer);
