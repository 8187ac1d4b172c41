/*
 * Builds the SQLite schema for quality control: jobs, their steps, their runs and the steps of
 * those runs, then tables for queues, sync state and shares, and indexes over the records. The
 * statements are plain strings put together when the module loads; createQuilletQCTables runs them
 * one after another on the connection it is given, tables first, as an index needs its table. Each
 * says IF NOT EXISTS, so a second run leaves alone what is there. Three of the tables can also be
 * made one by one.
 */
import type { SqlConnection } from '@/platform/database/types';
import { attempt } from '../schema/attempt';
import {
  QC_DOWNLOAD_CURSOR_TABLE,
  QC_JOB_SYNC_STATE_TABLE,
  QC_SHARED_RECORDS_TABLE,
  QCTable,
  SHARE_RECONCILE_QUEUE_TABLE,
  TEAM_ACCESS_QUEUE_TABLE,
} from './QCTable';

/**
 * Has no comma at its end: a table writes one after it only if a foreign key follows. The uuid is
 * the primary key that those foreign keys point to.
 */
const commonColumns = `
  uuid TEXT PRIMARY KEY NOT NULL,
  sortOrder FLOAT,
  owner TEXT,
  isSynced INTEGER,
  locallyCreatedAt INTEGER,
  locallyUpdatedAt INTEGER,
  createdAt TEXT,
  updatedAt TEXT,
  isDeleted INTEGER,
  extraData TEXT,
  version INTEGER,
  platform_id TEXT,
  ip TEXT`;

const jobs = `CREATE TABLE IF NOT EXISTS ${QCTable.jobs} (
  name TEXT,
  notes TEXT,
  status INTEGER,
  parentUUID TEXT,
  statsJSON TEXT,
  instrumentFamily TEXT,
  measurementMode TEXT,
  familyInferred INTEGER,
  settingsJSON TEXT,${commonColumns}
)`;

const jobSteps = `CREATE TABLE IF NOT EXISTS ${QCTable.jobSteps} (
  jobUUID TEXT NOT NULL,
  name TEXT,
  notes TEXT,
  colorStandardType INTEGER,
  colorStandardJSON TEXT,
  settingsJSON TEXT,
  cachedStandardHex TEXT,
  cachedHexIlluminant TEXT,
  cachedHexObserver TEXT,
  cachedHexBatch TEXT,${commonColumns},
  FOREIGN KEY (jobUUID) REFERENCES ${QCTable.jobs} (uuid)
)`;

const jobRuns = `CREATE TABLE IF NOT EXISTS ${QCTable.jobRuns} (
  jobUUID TEXT NOT NULL,
  runNumber INTEGER,
  notes TEXT,
  summaryJSON TEXT,
  statsJSON TEXT,
  status INTEGER,
  locallyCompletedAt INTEGER,
  instrumentFamilyAtRun TEXT,
  measurementModeAtRun TEXT,${commonColumns},
  FOREIGN KEY (jobUUID) REFERENCES ${QCTable.jobs} (uuid)
)`;

/**
 * Repeats the jobUUID that its run already has, so that the indexes below can find the run steps
 * of a job without a join.
 */
const jobRunSteps = `CREATE TABLE IF NOT EXISTS ${QCTable.jobRunSteps} (
  jobRunUUID TEXT NOT NULL,
  jobUUID TEXT NOT NULL,
  jobStepUUID TEXT NOT NULL,
  notes TEXT,
  colorSampleJSON TEXT,
  colorStandardType INTEGER,
  colorStandardJSON TEXT,
  statsJSON TEXT,
  settingsJSON TEXT,
  cachedDeltasJSON TEXT,
  locallyCompletedAt INTEGER,${commonColumns},
  FOREIGN KEY (jobRunUUID) REFERENCES ${QCTable.jobRuns} (uuid),
  FOREIGN KEY (jobStepUUID) REFERENCES ${QCTable.jobSteps} (uuid)
)`;

/**
 * With the job as the key there is one row for each; the trigger in shareReturnedRuns counts on
 * that conflict to renew createdAt instead of adding a row.
 */
const shareReconcileQueue = `CREATE TABLE IF NOT EXISTS ${SHARE_RECONCILE_QUEUE_TABLE} (
  jobUUID TEXT PRIMARY KEY NOT NULL,
  retryCount INTEGER,
  lastAttemptAt INTEGER,
  createdAt INTEGER,
  lastError TEXT
)`;

/**
 * One row for each address in a job: a second role for the same address can't stand beside the
 * first.
 */
const teamAccessQueue = `CREATE TABLE IF NOT EXISTS ${TEAM_ACCESS_QUEUE_TABLE} (
  jobUUID TEXT NOT NULL,
  email TEXT NOT NULL,
  sharerEmail TEXT NOT NULL,
  role TEXT NOT NULL,
  status TEXT NOT NULL,
  emailBody TEXT,
  retryCount INTEGER,
  lastAttemptAt INTEGER,
  createdAt INTEGER,
  lastError TEXT,
  PRIMARY KEY (jobUUID, email)
)`;

const jobSyncState = `CREATE TABLE IF NOT EXISTS ${QC_JOB_SYNC_STATE_TABLE} (
  jobUUID TEXT PRIMARY KEY NOT NULL,
  maxUpdatedAt TEXT NOT NULL,
  lastSyncedAt INTEGER
)`;

/**
 * The key takes in the table name, so that each table of a job keeps its own updatedAt.
 */
const downloadCursors = `CREATE TABLE IF NOT EXISTS ${QC_DOWNLOAD_CURSOR_TABLE} (
  jobUUID TEXT NOT NULL,
  tableName TEXT NOT NULL,
  updatedAt TEXT NOT NULL,
  isBetween INTEGER NOT NULL,
  PRIMARY KEY (jobUUID, tableName)
)`;

/** `members`: those of the job, with their roles, when its records got their shares. `uuids`: a list of these as JSON. */
const sharedRecords = `CREATE TABLE IF NOT EXISTS ${QC_SHARED_RECORDS_TABLE} (
  jobUUID TEXT PRIMARY KEY NOT NULL,
  members TEXT NOT NULL,
  uuids TEXT NOT NULL
)`;

export const createShareReconcileQueueTable = (target: SqlConnection) => target.run(shareReconcileQueue);
export const createTeamAccessQueueTable = (target: SqlConnection) => target.run(teamAccessQueue);
export const createQcJobSyncStateTable = (target: SqlConnection) => target.run(jobSyncState);

/**
 * The second argument starts with the table and its columns and may end with a condition, as in
 * unsynced, which makes the index a partial one.
 */
const index = (name: string, columns: string) => `CREATE INDEX IF NOT EXISTS idx_${name} ON ${columns}`;

/** Else to look for what waits for the sync would read all scans. */
const unsynced = (table: string) => index(`${table}_unsynced`, `${table} (jobUUID, uuid) WHERE isSynced = 0`);

/** The last one holds all that the differences of a job's samples are read with. */
const indexes = [
  unsynced(QCTable.jobSteps),
  unsynced(QCTable.jobRunSteps),
  index('qc_job_steps_jobUUID_sortOrder', `${QCTable.jobSteps} (jobUUID, sortOrder)`),
  index('qc_job_runs_jobUUID', `${QCTable.jobRuns} (jobUUID)`),
  index('qc_job_run_steps_jobUUID', `${QCTable.jobRunSteps} (jobUUID)`),
  index('qc_job_run_steps_jobRunUUID', `${QCTable.jobRunSteps} (jobRunUUID)`),
  index('qc_job_run_steps_jobStepUUID', `${QCTable.jobRunSteps} (jobStepUUID)`),
  index('qc_job_run_steps_delta_cache', `${QCTable.jobRunSteps} (jobUUID, cachedDeltasJSON, uuid)`),
];

/**
 * The type asks for a statement for each key of QCTable, so a table added there without one
 * doesn't compile.
 */
const recordTables: Record<keyof typeof QCTable, string> = { jobs, jobSteps, jobRuns, jobRunSteps };

const tables = [
  ...Object.values(recordTables),
  ...[shareReconcileQueue, teamAccessQueue, jobSyncState, downloadCursors, sharedRecords],
];

/** Tables of an older form stay as they are; migrations bring them what they lack. */
export async function createQuilletQCTables(transaction: SqlConnection): Promise<void> {
  for (const statement of [...tables, ...indexes]) await attempt(transaction, ({ run }) => run(statement));
}
