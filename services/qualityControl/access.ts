import type { SqlPart } from '../store/documentQuery';

/** The documents of a job: itself, its parts, its runs and what was measured in them. */
export const jobCollections = ['jobs', 'job-steps', 'job-runs', 'job-run-steps'];

const entry = `SELECT 1 FROM members m
  WHERE m.collection = documents.collection AND m.document_id = documents.id AND m.revoked_at IS NULL`;

/** Whoever owns a job owns everything in it. */
const ownedJobs = `SELECT id FROM documents WHERE collection = 'jobs' AND owner = ?
  UNION SELECT document_id FROM members
    WHERE collection = 'jobs' AND email = ? AND role = 'owner' AND revoked_at IS NULL`;

/** Documents that an account may share and take away from others. */
export const ownedBy = (email: string): SqlPart => ({
  sql: `(owner IS ? OR ifnull(job_id, '') IN (${ownedJobs}) OR EXISTS (${entry} AND m.email = ? AND m.role = 'owner'))`,
  values: [email, email, email, email],
});

/** Documents that an account may read. An entry on a job doesn't open its parts and runs. */
export const readableBy = (email: string): SqlPart => ({
  sql: `(owner IS ? OR ifnull(job_id, '') IN (${ownedJobs}) OR EXISTS (${entry} AND m.email = ?))`,
  values: [email, email, email, email],
});

export const inCollection = (collection: string): SqlPart => ({
  sql: 'collection = ?',
  values: [collection],
});
