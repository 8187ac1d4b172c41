/*
 * Limits how often an address may fail to sign in or be sent mail, with one row for each attempt.
 * Checking and counting are separate calls, so the caller decides what counts, and forgetting
 * clears one kind for one address.
 */
import { ServiceError } from '../server/ServiceError';
import type { ServiceDatabase } from '../store/openDatabase';

const periodMs = 10 * 60 * 1000;
const mostPerPeriod = { 'failed sign-in': 10, 'mailed code': 5, 'reset mail': 5 };

type AttemptKind = keyof typeof mostPerPeriod;

/** Refuses an address that has used up its attempts of the last ten minutes. */
export function checkAttempts(database: ServiceDatabase, email: string, kind: AttemptKind): void {
  database.run('DELETE FROM attempts WHERE at <= ?', Date.now() - periodMs);
  const used = database.get<{ count: number }>(
    'SELECT count(*) AS count FROM attempts WHERE email = ? AND kind = ?',
    email,
    kind,
  );
  // With 9 failed sign-ins in the period another try passes; with 10 it is refused.
  if (used && used.count >= mostPerPeriod[kind]) throw new ServiceError('qi-too-many-requests');
}

export const forgetAttempts = (database: ServiceDatabase, email: string, kind: AttemptKind) =>
  database.run('DELETE FROM attempts WHERE email = ? AND kind = ?', email, kind);

export const countAttempt = (database: ServiceDatabase, email: string, kind: AttemptKind) =>
  database.run('INSERT INTO attempts (email, kind, at) VALUES (?, ?, ?)', email, kind, Date.now());
