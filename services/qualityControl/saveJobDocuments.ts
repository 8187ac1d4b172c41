import { toText } from '@/platform/json';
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

  const mayWrite = ({ record }: NewDocument, known?: KnownDocument, job?: KnownDocument) => {
    if (known?.is_readable) return true;
    if (job) return job.is_readable === 1;
    // A new job, or something in it that goes up first.
    return !known && toText(record.ownerEmail)?.trim().toLowerCase() === account;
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
    const job = known?.is_readable || collection === 'jobs' ? undefined : find('jobs', jobId);
    if (mayWrite(document, known, job)) {
      // Only owners may give a document away, and a record that names nobody doesn't do so.
      const givesAway = known?.is_own && toText(record.ownerEmail);
      const kept = known && !givesAway ? parseDocument({ ...record, ownerEmail: known.owner }) : document;
      // What somebody adds to the job of others stays with it, also when that person's account goes.
      const keeper = known?.account ?? job?.account ?? account;
      saveDocument(database, { collection, account: keeper, stamp }, kept);
    } else {
      checkHasLeft(jobId);
      ignored.push(id);
    }
  }
  return ignored;
}
