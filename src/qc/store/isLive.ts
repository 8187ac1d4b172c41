import { QCTable } from '@/datastore/qcTables/QCTable';
import { isUnfinished } from './isUnfinished';
import type { QCTableName } from './QCAccess';

const { jobRuns, jobRunSteps } = QCTable;

const markOfFinishedRun = `SELECT isDeleted FROM ${jobRuns} WHERE uuid = ${jobRunSteps}.jobRunUUID AND NOT ${isUnfinished}`;

/**
 * SQL: whether a record of a table isn't deleted. The samples of a finished run follow it, whoever has discarded them. Their
 * own marks aren't put right: phones with an older version of the app would set them again, without end.
 */
export const isLive = (table: QCTableName): string =>
  table === jobRunSteps ? `coalesce((${markOfFinishedRun}), ${jobRunSteps}.isDeleted) = 0` : 'isDeleted = 0';
