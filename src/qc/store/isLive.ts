import { QCTable } from '@/datastore/qcTables/QCTable';
import { isUnfinished } from './isUnfinished';
import type { QCTableName } from './QCAccess';

const { jobRuns, jobRunSteps } = QCTable;

const markOfFinishedRun = `SELECT isDeleted FROM ${jobRuns} WHERE uuid = ${jobRunSteps}.jobRunUUID AND NOT ${isUnfinished}`;

/** Naming all values leads SQLite to the index that holds the marks. By the others it would read the scans, too. */
const isLiveSample = `(isDeleted IN (0, 1) AND coalesce((${markOfFinishedRun}), ${jobRunSteps}.isDeleted) = 0)`;

/**
 * SQL: whether a record of a table isn't deleted. The samples of a finished run follow it, whoever has discarded them. Their
 * own marks aren't put right: phones with an older version of the app would set them again, without end.
 */
export const isLive = (table: QCTableName): string =>
  table === jobRunSteps ? isLiveSample : 'isDeleted = 0';
