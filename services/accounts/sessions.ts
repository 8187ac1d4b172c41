/*
 * Keeps sessions as rows that are marked as ended, not deleted, so that a token which no longer
 * works can be told from an unknown one. Opening a session gives out a token and stores its hash,
 * by which later calls find the row. Opening ends no other session: where one is the limit, the
 * caller must end those elsewhere itself.
 */
import type { ServiceDatabase } from '../store/openDatabase';
import { hashToken, newToken } from './tokens';

/** One installation of one app, signed in to one account. */
export interface SessionPlace {
  email: string;
  platformId: string;
  device: string;
}

/**
 * The placeholders stand in the order that valuesOf gives. Another session on the same device is
 * not one elsewhere.
 */
const elsewhere = 'email = ? AND platform_id = ? AND device != ? AND has_ended = 0';
const valuesOf = ({ email, platformId, device }: SessionPlace) => [email, platformId, device];

export function openSession(database: ServiceDatabase, place: SessionPlace): string {
  const token = newToken();
  database.run(
    'INSERT INTO sessions (token_hash, email, platform_id, device) VALUES (?, ?, ?, ?)',
    hashToken(token),
    ...valuesOf(place),
  );
  return token;
}

export const hasSessionElsewhere = (database: ServiceDatabase, place: SessionPlace): boolean =>
  database.get(`SELECT 1 FROM sessions WHERE ${elsewhere} LIMIT 1`, ...valuesOf(place)) !== undefined;

/**
 * The reason is passed before the place, as SET stands before WHERE.
 */
export const endSessionsElsewhere = (database: ServiceDatabase, place: SessionPlace, reason: string) =>
  database.run(
    `UPDATE sessions SET has_ended = 1, end_reason = ? WHERE ${elsewhere}`,
    reason,
    ...valuesOf(place),
  );

/**
 * Sessions that ended earlier keep their reason, as this updates live ones only.
 */
export const endSessions = (database: ServiceDatabase, email: string, reason: string | null = null) =>
  database.run(
    'UPDATE sessions SET has_ended = 1, end_reason = ? WHERE email = ? AND has_ended = 0',
    reason,
    email,
  );

/** Leaves the one with this token. */
export const endOtherSessions = (database: ServiceDatabase, email: string, token: string) =>
  database.run(
    'UPDATE sessions SET has_ended = 1 WHERE email = ? AND token_hash != ? AND has_ended = 0',
    email,
    hashToken(token),
  );

export const endSession = (database: ServiceDatabase, token: string) =>
  database.run('UPDATE sessions SET has_ended = 1 WHERE token_hash = ?', hashToken(token));

export type Session = { state: 'live'; email: string } | { state: 'ended'; reason: string | null };

/**
 * An unknown token gives undefined, an ended one its reason, which is null when none was stored.
 */
export function findSession(database: ServiceDatabase, token: string): Session | undefined {
  const row = database.get<{ email: string; has_ended: number; end_reason: string | null }>(
    'SELECT email, has_ended, end_reason FROM sessions WHERE token_hash = ?',
    hashToken(token),
  );
  if (!row) return undefined;
  return row.has_ended ? { state: 'ended', reason: row.end_reason } : { state: 'live', email: row.email };
}
