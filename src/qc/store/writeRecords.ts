import { reclaimOvertaken } from '@/datastore/agreed/reclaimOvertaken';
import { prepBulkInsertStatement, type Statement } from '@/datastore/codec/statements';
import { QCTable } from '@/datastore/qcTables/QCTable';
import { batchesOf } from '@/lib/batchesOf';
import { toText } from '@/lib/json';
import type { Database, SqlConnection, SqlRow } from '@/platform/database/types';
import { settleRuns } from './discardedRuns';
import { findOverwritten, putBackSamples } from './putBackSamples';
import type { QCTableName } from './QCAccess';

const rowsPerStatement = 50;

/** What this phone alone knows: a download leaves it as it is. */
const localColumns: Record<QCTableName, readonly string[]> = {
  [QCTable.jobs]: ['extraData'],
  [QCTable.jobSteps]: ['extraData'],
  [QCTable.jobRuns]: ['extraData', 'statsJSON', 'instrumentFamilyAtRun', 'measurementModeAtRun'],
  [QCTable.jobRunSteps]: ['extraData', 'locallyCompletedAt'],
};

/** What was worked out from another column. It is emptied when that one gets another text, and else stays. */
const derivedColumns: Partial<Record<QCTableName, { from: string; columns: Record<string, string> }>> = {
  [QCTable.jobSteps]: {
    from: 'colorStandardJSON',
    columns: {
      cachedStandardHex: 'NULL',
      cachedHexIlluminant: 'NULL',
      cachedHexObserver: 'NULL',
      cachedHexBatch: 'NULL',
    },
  },
  [QCTable.jobRunSteps]: { from: 'colorSampleJSON', columns: { statsJSON: "'{}'" } },
};

function assign(table: QCTableName, column: string): string {
  const { from, columns } = derivedColumns[table] ?? { from: '', columns: {} };
  return column in columns
    ? `${column} = CASE WHEN ${table}.${from} IS excluded.${from} THEN ${table}.${column} ELSE ${columns[column]} END`
    : `${column} = excluded.${column}`;
}

interface Source {
  /** The rows say nothing of what this phone alone knows. */
  isCloud: boolean;
  /** Changes that still have to go up stay as they are. */
  keepsUnsynced?: boolean;
}

function prepUpsert(
  table: QCTableName,
  rows: readonly SqlRow[],
  { isCloud, keepsUnsynced }: Source,
): Statement {
  const [insert, values] = prepBulkInsertStatement(table, rows);
  const kept = isCloud ? localColumns[table] : [];
  const changes = Object.keys(rows[0])
    .filter((column) => column !== 'uuid' && !kept.includes(column))
    .map((column) => assign(table, column));
  const condition = keepsUnsynced ? `WHERE ${table}.isSynced != 0` : '';
  return [`${insert} ON CONFLICT(uuid) DO UPDATE SET ${changes.join(', ')} ${condition}`, values];
}

async function write(
  connection: SqlConnection,
  table: QCTableName,
  rows: readonly SqlRow[],
  source: Source,
): Promise<void> {
  for (const batch of batchesOf(rows, rowsPerStatement)) {
    await connection.run(...prepUpsert(table, batch, source));
  }
}

/** Stores what the user made or changed. */
export const writeLocal = (connection: SqlConnection, table: QCTableName, rows: readonly SqlRow[]) =>
  write(connection, table, rows, { isCloud: false });

/** Stores what the user made, or nothing of it: a pass of the sync may look at any moment. Answers whether it did. */
export async function writeTogether(
  db: Database | null,
  ...made: (readonly [table: QCTableName, rows: readonly SqlRow[]])[]
): Promise<boolean> {
  try {
    await db?.transaction(async (connection) => {
      for (const [table, rows] of made) await writeLocal(connection, table, rows);
    });
    return db !== null;
  } catch {
    return false;
  }
}

/** Stores what came from the cloud, except over a change that still has to go up. */
export async function writeDownloaded(
  connection: SqlConnection,
  table: QCTableName,
  rows: readonly SqlRow[],
): Promise<void> {
  const isOfRunSteps = table === QCTable.jobRunSteps;
  const downloaded = rows.map(({ uuid, updatedAt, locallyUpdatedAt }) => ({
    uuid: String(uuid),
    updatedAt: toText(updatedAt),
    // Discarded samples take at once what a colleague has scanned: the run may be finished, and comes after them.
    isSame: (sent: SqlRow) =>
      sent.locallyUpdatedAt === locallyUpdatedAt || (isOfRunSteps && sent.isDeleted === 1),
  }));
  await reclaimOvertaken(connection, table, downloaded);
  const overwritten = isOfRunSteps ? await findOverwritten(connection, rows) : [];
  await write(connection, table, rows, { isCloud: true, keepsUnsynced: true });
  await putBackSamples(connection, overwritten);
}

/** Stores changes that still have to go up, with what came from the cloud. */
export async function writeMerged(
  connection: SqlConnection,
  table: QCTableName,
  rows: readonly SqlRow[],
): Promise<void> {
  await write(connection, table, rows, { isCloud: true });
  // Where that leaves nothing to go up, the cloud has no news of the job, with which this would be done.
  const jobUUIDs = rows.flatMap(({ isSynced, jobUUID }) => (isSynced && jobUUID ? [String(jobUUID)] : []));
  await settleRuns(connection, jobUUIDs);
}
