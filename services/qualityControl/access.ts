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

export const inCollection = (collection: string): SqlPart => ({
  sql: 'collection = ?',
  values: [collection],
});
