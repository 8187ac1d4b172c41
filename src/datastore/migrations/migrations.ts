/*
 * Lists the steps that lead a file from any earlier version to the newest. migrate takes those
 * above the file's number and runs each in a transaction that also writes the new number, so a
 * step and its number stand or fall together. Its loop follows the order of the list: a lower
 * number placed after a higher one would set the file back. A new file passes through none of them
 * and gets its tables from createTables, so a change of the schema belongs in both places.
 */
import {
  createQcJobSyncStateTable,
  createQuilletQCTables,
  createShareReconcileQueueTable,
  createTeamAccessQueueTable,
} from '../qcTables/createQuilletQCTables';
import { dropQuilletQCTables } from '../qcTables/dropQuilletQCTables';
import { SyncKey } from '../sync/SyncKey';
import { addsItemColumn, fillsItemColumns } from './itemColumns';
import { addsColumns, forQC, inTurn, type Migration, optional, runs, tries } from './Migration';
import { createsPaletteSearch, rebuildsPaletteSearch } from './paletteSearch';
import { numbersRuns, qcRecordTables, renewsStepSettings, setsOwner } from './qcRecords';
import { bringsUnixTimes } from './unixTimes';

/**
 * Version 1.03 empties all four with plain statements, so each must exist by then; 1.02 sees to
 * that for InspectionResults. Version 50 gives each its syncFailCount.
 */
const recordTables = ['Scans', 'PaletteItems', 'Palettes', 'InspectionResults'];

/**
 * Made here, the table has Unix times and no text times, so version 30 finds nothing to convert in
 * it. It also has isSynced and syncFailCount already, and versions 33 and 50 skip those columns.
 */
const createsInspectionResults = runs(`CREATE TABLE IF NOT EXISTS InspectionResults (
  uuid TEXT PRIMARY KEY NOT NULL,
  locallyCreatedAtUnix INTEGER,
  locallyUpdatedAtUnix INTEGER,
  isDeleted INTEGER,
  isSynced INTEGER,
  syncFailCount INTEGER DEFAULT 0,
  json TEXT
)`);

/** With unreadable JSON a folder has no texts. */
const paletteText = (key: string) =>
  `${key} = CASE WHEN json_valid(json) THEN json ->> '$.${key}' ELSE '' END`;

/**
 * The rows of the dropped tables are not carried over. Version 34 runs this in every file that
 * reaches it, version 37 only under forQC.
 */
const recreatesQCTables = inTurn(dropQuilletQCTables, createQuilletQCTables);

/**
 * `columns` begins with the table: 'qc_job_steps (jobUUID)' becomes ON qc_job_steps (jobUUID). The
 * prefix idx_ is added here, so a statement that drops such an index, as in version 53, must write
 * it out.
 */
const index = (name: string, columns: string) => `CREATE INDEX IF NOT EXISTS idx_${name} ON ${columns}`;

/**
 * The number is written all the same: a file at 44 moves on to 45 and then to 46.
 */
const changesNothing: Migration = async () => {};

/** By version, in ascending order. Files of every age pass through them, so what a version did stays as it is. */
export const migrations: readonly (readonly [version: number, migration: Migration])[] = [
  [1.01, addsColumns(['PaletteItems'], 'isImage INTEGER')],
  [1.02, createsInspectionResults],
  [
    1.03,
    inTurn(
      // What the cloud has shall come back.
      () => SyncKey.forgetAll(),
      runs(...recordTables.map((table) => `DELETE FROM ${table}`)),
    ),
  ],
  [1.04, runs('CREATE TABLE IF NOT EXISTS calibrations (json TEXT)')],
  [2, changesNothing],
  [
    2.1,
    tries(
      'CREATE INDEX pitem_pid_p_uuid ON PaletteItems (paletteID, isDeleted)',
      'CREATE INDEX p_isDeleted_updated_at ON Palettes (isDeleted, locallyUpdatedAt)',
    ),
  ],
  [30, bringsUnixTimes],
  [
    31,
    inTurn(
      addsColumns(['Palettes'], 'name TEXT', 'notes TEXT'),
      runs(`UPDATE Palettes SET ${paletteText('name')}, ${paletteText('notes')}`),
    ),
  ],
  [32, createsPaletteSearch],
  [33, addsColumns(['InspectionResults'], 'isSynced INTEGER DEFAULT 0')],
  [34, recreatesQCTables],
  [35, changesNothing],
  [36, forQC(createQuilletQCTables)],
  [37, forQC(recreatesQCTables)],
  [
    38,
    forQC(
      inTurn(
        addsColumns(qcRecordTables, 'ip TEXT', 'createdAt TEXT', 'updatedAt TEXT', 'platform_id TEXT'),
        addsColumns(['qcjobs'], 'parentUUID TEXT'),
      ),
    ),
  ],
  [39, forQC(addsColumns(['qcjobs', 'qc_job_run_steps', 'qc_job_runs'], 'statsJSON TEXT'))],
  [40, forQC(inTurn(addsColumns(['qc_job_runs'], 'runNumber INTEGER'), numbersRuns))],
  [41, forQC(runs(...qcRecordTables.map((table) => `UPDATE ${table} SET isSynced = 0`)))],
  [42, forQC(setsOwner)],
  // The last of these fills the columns of all.
  [43, addsItemColumn('scan_uuid')],
  [44, addsItemColumn('product_code')],
  [45, changesNothing],
  [46, addsItemColumn('product_uuid')],
  [47, runs('CREATE TABLE IF NOT EXISTS verifications (json TEXT)')],
  [48, fillsItemColumns],
  [49, rebuildsPaletteSearch],
  [50, addsColumns(recordTables, 'syncFailCount INTEGER DEFAULT 0')],
  [51, forQC(optional(addsColumns(['qc_job_run_steps'], 'cachedDeltasJSON TEXT')))],
  [
    52,
    forQC(
      tries(
        index('qc_job_steps_jobUUID', 'qc_job_steps (jobUUID)'),
        index('qc_job_runs_jobUUID', 'qc_job_runs (jobUUID)'),
        index('qc_job_run_steps_jobUUID', 'qc_job_run_steps (jobUUID)'),
        index('qc_job_run_steps_jobRunUUID', 'qc_job_run_steps (jobRunUUID)'),
        index('qc_job_run_steps_jobStepUUID', 'qc_job_run_steps (jobStepUUID)'),
      ),
    ),
  ],
  [
    53,
    forQC(
      tries(
        'DROP INDEX IF EXISTS idx_qc_job_steps_jobUUID',
        index('qc_job_steps_jobUUID_sortOrder', 'qc_job_steps (jobUUID, sortOrder)'),
      ),
    ),
  ],
  [
    54,
    forQC(
      optional(
        inTurn(
          addsColumns(['qcjobs'], 'instrumentFamily TEXT', 'measurementMode TEXT', 'familyInferred INTEGER'),
          addsColumns(['qc_job_runs'], 'instrumentFamilyAtRun TEXT', 'measurementModeAtRun TEXT'),
        ),
      ),
    ),
  ],
  [
    55,
    forQC(
      optional(
        addsColumns(
          ['qc_job_steps'],
          'cachedStandardHex TEXT',
          'cachedHexIlluminant TEXT',
          'cachedHexObserver TEXT',
        ),
      ),
    ),
  ],
  [
    56,
    forQC(tries(index('qc_job_run_steps_delta_cache', 'qc_job_run_steps (jobUUID, cachedDeltasJSON, uuid)'))),
  ],
  [57, forQC(optional(addsColumns(['qc_job_steps'], 'cachedHexBatch TEXT')))],
  [58, forQC(optional(createShareReconcileQueueTable))],
  [59, forQC(renewsStepSettings)],
  [60, forQC(optional(addsColumns(['qcjobs'], 'settingsJSON TEXT')))],
  [61, forQC(optional(createTeamAccessQueueTable))],
  [62, forQC(optional(createQcJobSyncStateTable))],
];
