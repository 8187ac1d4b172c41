import { isRecord, toList, toRecord, toText } from '@/lib/json';
import type { Database, SqlConnection, SqlValue } from '@/platform/database/types';

/**
 * From the last write of the cloud's services to a start of them. What a phone has from that time comes from data that are
 * lost: an older copy of them was put back.
 */
export interface Pause {
  id: string;
  /** By the cloud's own times. */
  from: string;
  until: string;
}

/** Older services name none. */
export const readPauses = (answer: unknown): Pause[] =>
  toList(toRecord(answer).pauses)
    .filter(isRecord)
    .map(({ id, from, until }) => ({
      id: toText(id) ?? '',
      from: toText(from) ?? '',
      until: toText(until) ?? '',
    }));

/** Which of the cloud's own times belong to lost data. */
export interface LostTimes {
  /** None of them is earlier. */
  since: string;
  has(time: SqlValue): boolean;
}

/** Nothing before the first look. */
const readKnown = ({ run }: SqlConnection): Promise<ReadonlySet<SqlValue> | undefined> =>
  run('SELECT id FROM KnownPauses').then(
    ({ rows }) => new Set(rows.map(({ id }) => id)),
    () => undefined,
  );

/** By pauses that are new to a file. */
export async function findLostTimes(
  connection: SqlConnection,
  pauses: readonly Pause[],
): Promise<LostTimes | undefined> {
  const known = await readKnown(connection);
  const news = pauses.filter(({ id }) => !known?.has(id));
  if (news.length === 0) return undefined;
  const [since] = news.map(({ from }) => from).sort();
  const isWithin = (time: string) => news.some(({ from, until }) => time > from && time <= until);
  // Nothing has come down since the latest look, so that the end needn't count: the services' clock may have been off.
  const has = (time: SqlValue) => typeof time === 'string' && (known ? time > since : isWithin(time));
  return { since, has };
}

/**
 * Has what is lost brought back, if any pause is new to a file, and remembers them with it: each counts once. Answers
 * whether there was one.
 */
export const lookAtPauses = (
  db: Database,
  pauses: readonly Pause[],
  bringBack: (connection: SqlConnection, lost: LostTimes) => Promise<unknown>,
): Promise<boolean> =>
  db.transaction(async (connection) => {
    const lost = await findLostTimes(connection, pauses);
    if (lost) await bringBack(connection, lost);
    await connection.run('CREATE TABLE IF NOT EXISTS KnownPauses (id TEXT PRIMARY KEY)');
    const ids = JSON.stringify(pauses.map(({ id }) => id));
    await connection.run('INSERT OR IGNORE INTO KnownPauses SELECT value FROM json_each(?)', [ids]);
    return lost !== undefined;
  });
