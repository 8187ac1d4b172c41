import type { ServiceDatabase } from './openDatabase';

/** Keeps what the app reports and nobody answers: analytics, log records, pushes and the like. */
export const keepEvent = (database: ServiceDatabase, kind: string, record: unknown) =>
  database.run(
    'INSERT INTO events (at, kind, record_json) VALUES (?, ?, ?)',
    Date.now(),
    kind,
    JSON.stringify(record),
  );

export const listEvents = (database: ServiceDatabase, kind?: string) =>
  database
    .all<{ id: number; at: number; kind: string; record_json: string }>(
      'SELECT * FROM events WHERE kind = ifnull(?, kind) ORDER BY id',
      kind ?? null,
    )
    .map(({ id, at, kind, record_json }) => ({
      id,
      at: new Date(at).toISOString(),
      kind,
      record: JSON.parse(record_json),
    }));
