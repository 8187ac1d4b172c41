import { toText } from '@/lib/json';
import { asList, asObject } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { takeStamp } from '../store/clock';
import { type NewDocument, ownerOf, parseDocument, saveDocument } from '../store/documents';
import type { ServiceDatabase } from '../store/openDatabase';
import { ownedBy, readableBy } from './access';

interface KnownDocument {
  account: string;
  owner: string | null;
  job_id: string | null;
  run_id: string | null;
  is_deleted: number;
  /** 1 for a published job. */
  status: number | null;
  is_own: number;
  is_readable: number;
}

const published = 1;

/** A change of role takes the old entry away before it gives the new one. Nobody gets one in a deleted job. */
const roleChangeMs = 10 * 60 * 1000;

/**
 * Stores the changed rows of a phone, which come in one request. Those that the person may not write are skipped and
 * answered, as a refusal would hold back all other jobs for ever.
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
      `SELECT account, owner, job_id, run_id, is_deleted, CASE collection WHEN 'jobs' THEN record_json ->> 'status' END AS status,
         ${owned.sql} AS is_own, ${readable.sql} AS is_readable
       FROM documents WHERE collection = ? AND id = ?`,
      ...owned.values,
      ...readable.values,
      name,
      id,
    );
  };

  /** A run goes with its samples. Phones also send what somebody else has deleted. */
  const mayDeleteRun = (known?: KnownDocument) => {
    if (!known || known.is_deleted) return true;
    const run = collection === 'job-runs' ? known : find('job-runs', known.run_id ?? '');
    return !run || run.is_own === 1;
  };

  /** Members of a job measure it. What it consists of is theirs only while it is a draft, and never to delete. */
  const mayWrite = ({ record }: NewDocument, known?: KnownDocument, job?: KnownDocument) => {
    // A new job, or something in it that goes up first.
    if (!job) return known ? known.is_own === 1 : ownerOf(record) === account;
    if (job.is_own) return true;
    if (!job.is_readable) return false;
    if (collection === 'job-runs' || collection === 'job-run-steps') {
      return !record.isDeleted || mayDeleteRun(known);
    }
    const deletesJob = collection === 'jobs' && Boolean(record.isDeleted);
    return job.status !== published && !deletesJob;
  };

  const checkHasLeft = (jobId: string, job?: KnownDocument) => {
    const left = database.get<{ at: number | null }>(
      "SELECT max(revoked_at) AS at FROM members WHERE collection = 'jobs' AND document_id = ? AND email = ?",
      jobId,
      account,
    )?.at;
    if (!left) throw new ServiceError('qi-forbidden');
    if (job?.is_deleted === 0 && left > stamp - roleChangeMs) throw new ServiceError('qi-conflict');
  };

  for (const document of documents) {
    const { id, record } = document;
    const jobId = collection === 'jobs' ? id : (toText(record.jobUUID) ?? '');
    const known = find(collection, id);
    // Nobody slips a document into the job of others, or takes one out of it.
    if (known && (known.job_id ?? '') !== jobId) throw new ServiceError('qi-forbidden');
    const job = collection === 'jobs' ? known : find('jobs', jobId);
    if (mayWrite(document, known, job)) {
      // Else whoever changes a document could put it into the list of somebody else.
      const kept = known?.owner ? parseDocument({ ...record, ownerEmail: known.owner }) : document;
      // What somebody adds to the job of others stays with it, also when that person's account goes.
      const keeper = known?.account ?? job?.account ?? account;
      saveDocument(database, { collection, account: keeper, stamp }, kept);
    } else {
      if (!job?.is_readable) checkHasLeft(jobId, job);
      ignored.push(id);
    }
  }
  return ignored;
}
