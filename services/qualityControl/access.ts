import { isProven } from '../accounts/accounts';
import type { SqlPart } from '../store/documentQuery';

/** The documents of a job: itself, its parts, its runs and what was measured in them. */
export const jobCollections = ['jobs', 'job-steps', 'job-runs', 'job-run-steps'];

/** An invitation goes to a person, and anybody can sign up with the address of another one. */
const counts = `m.revoked_at IS NULL AND ${isProven('m.email')}`;

const entry = `SELECT 1 FROM members m
  WHERE m.collection = documents.collection AND m.document_id = documents.id AND m.email = ? AND ${counts}`;

const sharedJobs = `SELECT m.document_id FROM members m WHERE m.collection = 'jobs' AND m.email = ? AND ${counts}`;
const startedJobs = "SELECT id FROM documents WHERE collection = 'jobs' AND owner = ?";

/** Whoever owns a job owns everything in it. */
const ownedJobs = `${startedJobs} UNION ${sharedJobs} AND m.role = 'owner'`;

/** In the job of others one's own things count as long as one belongs to it. Parts go up before their job. */
const isInOpenJob = `(ifnull(job_id, '') IN (${sharedJobs})
  OR NOT EXISTS (SELECT 1 FROM documents job WHERE job.collection = 'jobs' AND job.id = documents.job_id))`;

const reachedBy = (email: string, ownEntry: string): SqlPart => ({
  sql: `(ifnull(job_id, '') IN (${ownedJobs}) OR (owner IS ? OR EXISTS (${ownEntry})) AND ${isInOpenJob})`,
  values: Array(5).fill(email),
});

/** Documents that an account may share and take away from others. */
export const ownedBy = (email: string): SqlPart => reachedBy(email, `${entry} AND m.role = 'owner'`);

/** Documents that an account may read. An entry on a job doesn't open its parts and runs. */
export const readableBy = (email: string): SqlPart => reachedBy(email, entry);

/** The ids of the jobs that an account owns or that are shared with it. */
export const jobsOf = (email: string): SqlPart => ({
  sql: `${startedJobs} UNION ${sharedJobs}`,
  values: [email, email],
});

/**
 * All that `readableBy` finds in a collection is among these: what lies in the account's jobs, its entries and its uploads.
 * Alone it would look at the documents of everybody.
 */
export const near = (collection: string, email: string): SqlPart => {
  const jobs = jobsOf(email);
  return {
    sql: `collection = ? AND id IN (
      SELECT id FROM documents WHERE collection = ? AND job_id IN (${jobs.sql})
      UNION SELECT id FROM documents WHERE collection = ? AND account = ?
      UNION SELECT m.document_id FROM members m WHERE m.collection = ? AND m.email = ? AND ${counts})`,
    values: [collection, collection, ...jobs.values, collection, email, collection, email],
  };
};

export const inCollection = (collection: string): SqlPart => ({
  sql: 'collection = ?',
  values: [collection],
});
