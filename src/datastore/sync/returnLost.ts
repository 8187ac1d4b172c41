import type { SqlConnection } from '@/platform/database/types';
import { forgetAgreed, forgetAnswers } from '../agreed/agreedRows';
import { isInList } from '../codec/isInList';
import { datastoreEnvironment } from '../environment';
import { recordTables } from '../stores/TABLE';
import { appData } from './appData/appData';
import { type LostTimes, lookAtPauses, type Pause } from './lostTimes';
import { SyncKey } from './SyncKey';
import type { SyncPass } from './SyncPass';

/** A table of records, with SQL for the cloud's own time in it. */
interface TimedTable {
  name: string;
  time: string;
  /** Sets it to a parameter. */
  setTime: string;
}

/** By so much the phone's notion of the cloud's time may be slow. */
const clockErrorMs = 5000;

/**
 * Has rows go up again that came down from lost data, deleted ones too, and those of which nobody knows, as they have not
 * come down since they went up: the cloud is asked for these first. Gives the ids of what is lost for certain.
 */
export async function markLost(
  connection: SqlConnection,
  { name, time, setTime }: TimedTable,
  { since, has }: LostTimes,
): Promise<string[]> {
  const { rows } = await connection.run(`SELECT uuid, ${time} AS time FROM ${name} WHERE ${time} > ?`, [
    since,
  ]);
  const uuids = rows.filter((row) => has(row.time)).map(({ uuid }) => String(uuid));
  const ids = JSON.stringify(uuids);
  // Whatever the cloud has of them from later, other phones have brought.
  await connection.run(`UPDATE ${name} SET ${setTime} WHERE uuid ${isInList}`, [since, ids]);
  const isLost = (sentAt: number) =>
    [sentAt, sentAt + clockErrorMs].some((ms) => has(new Date(ms).toISOString()));
  const taken = await forgetAnswers(connection, name, isLost);
  await connection.run(`UPDATE ${name} SET isSynced = 0 WHERE isSynced = 1 AND uuid ${isInList}`, [
    JSON.stringify([...uuids, ...taken]),
  ]);
  return uuids;
}

async function markRecords(connection: SqlConnection, lost: LostTimes): Promise<void> {
  const time = "iif(json_valid(json), json ->> '$.updatedAt', NULL)";
  const setTime = "json = json_set(json, '$.updatedAt', ?)";
  for (const name of recordTables) {
    // Another phone may bring back an older version first, which has not been made in knowledge of this one.
    await forgetAgreed(connection, name, await markLost(connection, { name, time, setTime }, lost));
  }
}

/**
 * To be called with the pauses that an answer names, before anything is deleted that the answer lacks. Has the phone
 * upload what the cloud has lost since a copy of its data was made. Answers whether there may be any.
 */
export async function returnLost(pass: SyncPass, pauses: readonly Pause[]): Promise<boolean> {
  const bringBack = async (connection: SqlConnection, lost: LostTimes) => {
    await markRecords(connection, lost);
    for (const service of datastoreEnvironment().syncedServices) await service.returnLost?.(connection, lost);
    await SyncKey.turnBack(lost);
  };
  const hasNews = await pass.wait(lookAtPauses(pass.stores.baseStore.dbToWrite, pauses, bringBack));
  pass.knowsLossesAt = Date.now();
  return hasNews;
}

/** Nobody puts a copy back in less time. */
const shortestRestoreMs = 20_000;

/** To be called when a pass begins, and wherever the phone may have slept since. */
export async function findLost(pass: SyncPass): Promise<void> {
  if (Date.now() - pass.knowsLossesAt < shortestRestoreMs) return;
  await returnLost(pass, await pass.wait(appData.fetchPauses()));
}
