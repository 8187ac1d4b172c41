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
