import { randomBytes } from 'node:crypto';
import type { ServiceDatabase } from './openDatabase';

/**
 * The time of a write request. Phones ask for what is newer than the newest time they have seen, in all
 * collections, so no two requests may share one.
 */
export function takeStamp(database: ServiceDatabase): number {
  const now = Date.now();
  const next = database.get<{ last_stamp: number }>(
    'UPDATE clock SET last_stamp = max(last_stamp + 1, ?) RETURNING last_stamp',
    now,
  );
  if (next) return next.last_stamp;
  database.run('INSERT INTO clock VALUES (?)', now);
  return now;
}

const mostPauses = 100;

/**
 * To be called at each start, before anything is written. Since the last write nothing can have changed: phones that have
 * something from later know that a copy of the data was put back, and bring it again.
 */
export const notePause = (database: ServiceDatabase): void =>
  database.transaction(() => {
    const last = database.get<{ last_stamp: number }>('SELECT last_stamp FROM clock');
    if (!last) return;
    // The same copy may be put back twice, at the same time by a clock that stands wrong.
    const id = randomBytes(6).toString('base64url');
    database.run('INSERT INTO pauses VALUES (?, ?, ?)', id, last.last_stamp, takeStamp(database));
    database.run(
      'DELETE FROM pauses WHERE rowid NOT IN (SELECT rowid FROM pauses ORDER BY rowid DESC LIMIT ?)',
      mostPauses,
    );
  });

/** A part of answers. */
export function namePauses(database: ServiceDatabase) {
  const pauses = database
    .all<{ id: string; began_at: number; ended_at: number }>('SELECT * FROM pauses ORDER BY rowid')
    .map(({ id, began_at, ended_at }) => ({
      id,
      from: new Date(began_at).toISOString(),
      until: new Date(ended_at).toISOString(),
    }));
  return pauses.length > 0 ? { pauses } : {};
}
