import { isRecord, toList, toRecord, toText } from '@/lib/json';
import type { Database, SqlConnection, SqlValue } from '@/platform/database/types';
import { cloudNow } from '@/platform/fetch/cloudTime';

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

/** What is known of a file's pauses, and when the cloud was last asked for them, by its own time. */
const readKnown = ({ run }: SqlConnection): Promise<{ ids: ReadonlySet<SqlValue>; lookedAt: number }> =>
  run('SELECT id, lookedAt FROM SeenPauses').then(
    ({ rows }) => ({
      ids: new Set(rows.map(({ id }) => id)),
      lookedAt: Math.max(0, ...rows.map((row) => Number(row.lookedAt))),
    }),
    () => ({ ids: new Set(), lookedAt: 0 }),
  );

/** By pauses that are new to a file. The services name the latest hundred in their order. */
export async function findLostTimes(
  connection: SqlConnection,
  pauses: readonly Pause[],
): Promise<LostTimes | undefined> {
  const { ids, lookedAt } = await readKnown(connection);
  // An older copy may bring back some that the services had forgotten before the file knew any.
  const news = pauses.slice(pauses.findLastIndex(({ id }) => ids.has(id)) + 1);
  if (news.length === 0) return undefined;
  const [since] = news.map(({ from }) => from).sort();
  // What came down between a start and this look has a later time. Only a clock that was set back ends a pause before the
  // latest look, and then nobody knows which of the later times are lost.
  const isWithin = (time: string, { from, until }: Pause) =>
    time > from && (time <= until || Date.parse(until) < lookedAt);
  const has = (time: SqlValue) => typeof time === 'string' && news.some((pause) => isWithin(time, pause));
  return { since, has };
}

/**
 * Has what is lost brought back, if any pause is new to a file, and remembers them with it: each counts once. Answers
 * whether there was one.
 */
export async function lookAtPauses(
  db: Database,
  pauses: readonly Pause[],
  bringBack: (connection: SqlConnection, lost: LostTimes) => Promise<unknown>,
): Promise<boolean> {
  const hasNews = await db.transaction(async (connection) => {
    const lost = await findLostTimes(connection, pauses);
    if (lost) await bringBack(connection, lost);
    await connection.run('CREATE TABLE IF NOT EXISTS SeenPauses (id TEXT PRIMARY KEY, lookedAt INTEGER)');
    const ids = JSON.stringify(pauses.map(({ id }) => id));
    await connection.run('INSERT OR IGNORE INTO SeenPauses (id) SELECT value FROM json_each(?)', [ids]);
    return lost !== undefined;
  });
  // The row without a name is of the look itself. A full phone can't write it, and has to go on.
  const note = "INSERT OR REPLACE INTO SeenPauses VALUES ('', ?)";
  await db.run(note, [cloudNow()]).catch(() => {});
  return hasNews;
}
