/*
 * Sums up the jobs of an account for its phones. One query counts the readable documents of each
 * job by collection and finds their latest change, another finds when the account was last given
 * an entry in it, and both are merged by the id of the job.
 */
import type { ServiceDatabase } from '../store/openDatabase';
import { jobCollections, jobsOf, readableBy } from './access';

interface TreeRow {
  job_id: string;
  collection: string;
  updated_at: number;
  count: number;
}

/**
 * Every job that the account may read, with a time that changes whenever something in it does, or the account
 * gets access to more of it. Phones erase jobs that are missing here.
 */
export function readManifest(database: ServiceDatabase, account: string) {
  const ownJobs = jobsOf(account);
  const readable = readableBy(account);
  const rows = database.all<TreeRow>(
    `SELECT job_id, collection, max(updated_at) AS updated_at, count(*) AS count FROM documents
     WHERE job_id IN (${ownJobs.sql}) AND collection IN (SELECT value FROM json_each(?)) AND ${readable.sql}
     GROUP BY job_id, collection`,
    ...ownJobs.values,
    JSON.stringify(jobCollections),
    ...readable.values,
  );
  const entries = database.all<{ job_id: string; given_at: number }>(
    `SELECT d.job_id, max(m.given_at) AS given_at
     FROM members m JOIN documents d ON d.collection = m.collection AND d.id = m.document_id
     WHERE m.email = ? AND m.revoked_at IS NULL GROUP BY d.job_id`,
    account,
  );

  const newest = new Map(entries.map(({ job_id, given_at }) => [job_id, given_at]));
  const counts = new Map<string, Record<string, number>>();
  for (const { job_id, collection, updated_at, count } of rows) {
    // The later of both times counts: with access given at 700 and the last change at 500, the job
    // shows 700. Otherwise new access to an old document would go unnoticed.
    newest.set(job_id, Math.max(newest.get(job_id) ?? 0, updated_at));
    counts.set(job_id, { ...counts.get(job_id), [collection]: count });
  }
  // A job is listed only if its own document is readable, as its parts can be there without it.
  // Its own count is taken out here, which leaves those of the parts and runs.
  const jobs = [...counts].flatMap(([uuid, { jobs: readableJob, ...children }]) =>
    readableJob
      ? [{ uuid, maxUpdatedAt: new Date(newest.get(uuid) ?? 0).toISOString(), counts: children }]
      : [],
  );
  return { jobs, count: jobs.length };
}
