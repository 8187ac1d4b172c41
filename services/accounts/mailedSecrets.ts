import { randomInt } from 'node:crypto';
import type { ServiceDatabase } from '../store/openDatabase';
import { hashToken, newToken } from './tokens';

const minuteMs = 60 * 1000;
const maxWrongTries = 5;

/** What a mailed secret allows its reader to do. */
const purposes = {
  'sign in': { lifeMs: 10 * minuteMs, make: () => String(randomInt(1_000_000)).padStart(6, '0') },
  'replace session': { lifeMs: 10 * minuteMs, make: () => String(randomInt(1_000_000)).padStart(6, '0') },
  'verify address': { lifeMs: 24 * 60 * minuteMs, make: newToken },
  'set password': { lifeMs: 60 * minuteMs, make: newToken },
};

type Purpose = keyof typeof purposes;

/** A new secret for an address; the one before no longer counts. */
export function makeSecret(database: ServiceDatabase, email: string, purpose: Purpose): string {
  const { make, lifeMs } = purposes[purpose];
  const secret = make();
  database.run(
    'INSERT OR REPLACE INTO mailed_secrets (email, purpose, secret_hash, expires_at) VALUES (?, ?, ?, ?)',
    email,
    purpose,
    hashToken(secret),
    Date.now() + lifeMs,
  );
  return secret;
}

/** Whether the secret is right. It works once, and not at all after too many wrong tries. */
export function redeemSecret(
  database: ServiceDatabase,
  email: string,
  purpose: Purpose,
  secret: string,
): boolean {
  const used = database.run(
    `DELETE FROM mailed_secrets
     WHERE email = ? AND purpose = ? AND secret_hash = ? AND expires_at > ? AND wrong_tries < ?`,
    email,
    purpose,
    hashToken(secret),
    Date.now(),
    maxWrongTries,
  );
  if (used === 1) return true;
  database.run(
    'UPDATE mailed_secrets SET wrong_tries = wrong_tries + 1 WHERE email = ? AND purpose = ?',
    email,
    purpose,
  );
  return false;
}
