import { toText } from '@/color/json';
import { asList, asObject } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { takeStamp } from '../store/clock';
import { type NewDocument, parseDocument, saveDocument } from '../store/documents';
import type { ServiceDatabase } from '../store/openDatabase';
import { ownedBy, readableBy } from './access';

interface KnownDocument {
  account: string;
  owner: string | null;
  job_id: string | null;
  is_own: number;
  is_readable: number;
}

/** A change of role takes the old entry away before it gives the new one. */
const roleChangeMs = 10 * 60 * 1000;

/**
 * Stores the changed rows of a phone, which come in one request. Rows of a job that the person has left are
 * skipped and answered, as a refusal would hold back all other jobs for ever.
 */
export function saveJobDocuments(
  database: ServiceDatabase,
  collection: string,
  account: string,
  body: unknown,
): string[] {
  const documents = asList(asObject(body).docs).map(parseDocument);
  const stamp = takeStamp(database);
  const ignored: string[] = [];

  const find = (name: string, id: string) => {
    const [owned, readable] = [ownedBy(account), readableBy(account)];
    return database.get<KnownDocument>(
      `SELECT account, owner, job_id, ${owned.sql} AS is_own, ${readable.sql} AS is_readable
       FROM documents WHERE collection = ? AND id = ?`,
      ...owned.values,
      ...readable.values,
      name,
      id,
    );
  };

  const mayWrite = ({ record }: NewDocument, known: KnownDocument | undefined, jobId: string) => {
    const isUploadersOwn = toText(record.ownerEmail)?.trim().toLowerCase() === account;
    if (known?.is_readable) return true;
    if (collection === 'jobs') return !known && isUploadersOwn;
    const job = find('jobs', jobId);
    // Parts go up before their job.
    return job ? job.is_readable === 1 : !known && isUploadersOwn;
  };

  const checkHasLeft = (jobId: string) => {
    const left = database.get<{ at: number | null }>(
      "SELECT max(revoked_at) AS at FROM members WHERE collection = 'jobs' AND document_id = ? AND email = ?",
      jobId,
      account,
    )?.at;
    if (!left) throw new ServiceError('qi-forbidden');
    if (left > stamp - roleChangeMs) throw new ServiceError('qi-conflict');
  };

  for (const document of documents) {
    const { id, record } = document;
    const jobId = collection === 'jobs' ? id : (toText(record.jobUUID) ?? '');
    const known = find(collection, id);
    // Nobody slips a document into the job of others, or takes one out of it.
    if (known && (known.job_id ?? '') !== jobId) throw new ServiceError('qi-forbidden');
    if (mayWrite(document, known, jobId)) {
      // Only owners may give a document away.
      const kept = known && !known.is_own ? parseDocument({ ...record, ownerEmail: known.owner }) : document;
      saveDocument(database, { collection, account: known?.account ?? account, stamp }, kept);
    } else {
      checkHasLeft(jobId);
      ignored.push(id);
    }
  }
  return ignored;
}
