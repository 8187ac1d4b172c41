/*
 * Turns records into flat rows of column values, one function per kind of record, each starting
 * from the columns that the kinds share and adding its own. Fields with an underscore are handed
 * on as they are, under the column name without it. The test expects every column in use to
 * survive reading and writing, so a new column needs its entry here too.
 */
import type { SqlRow } from '@/platform/database/types';
import type { QCBaseModel } from '../records/QCBaseModel';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import type { QCJobStandard } from '../records/QCJobStandard';
import type { QCJobStep } from '../records/QCJobStep';

/**
 * With `||` a local time of 0 also becomes the present one, while `??` replaces only null and
 * undefined.
 */
const commonColumns = (record: QCBaseModel): SqlRow => ({
  uuid: record.uuid,
  sortOrder: record.sortOrder,
  locallyCreatedAt: record.locallyCreatedAt || Date.now(),
  locallyUpdatedAt: record.locallyUpdatedAt || Date.now(),
  createdAt: record.createdAt ?? null,
  updatedAt: record.updatedAt ?? null,
  owner: record.ownerEmail ?? '',
  isSynced: record.isSynced,
  isDeleted: record.isDeleted,
  extraData: record._extraData,
  version: record.version,
  platform_id: record.platform_id,
  ip: record.ip ?? null,
});

const standardColumns = (record: QCJobStandard): SqlRow => ({
  colorStandardType: record.colorStandardType,
  colorStandardJSON: record._colorStandardJSON,
});

/**
 * `familyInferred` has three states: undefined becomes null, false 0 and true 1. Without the
 * check, undefined would become NaN.
 */
export const rowOfJob = (job: QCJob): SqlRow => ({
  ...commonColumns(job),
  name: job.name,
  notes: job.notes,
  status: job.status,
  parentUUID: job.parentUUID ?? null,
  instrumentFamily: job.instrumentFamily ?? null,
  measurementMode: job.measurementMode ?? null,
  familyInferred: job.familyInferred === undefined ? null : Number(job.familyInferred),
  settingsJSON: job._settingsJSON,
});

/**
 * The four cached columns belong together: `storedHex` answers the colour only if illuminant,
 * observer and batch all match.
 */
export const rowOfPart = (part: QCJobStep): SqlRow => ({
  ...commonColumns(part),
  ...standardColumns(part),
  jobUUID: part.jobUUID,
  name: part.name,
  notes: part.notes,
  settingsJSON: part._settingsJSON,
  cachedStandardHex: part.cachedStandardHex,
  cachedHexIlluminant: part.cachedHexIlluminant,
  cachedHexObserver: part.cachedHexObserver,
  cachedHexBatch: part.cachedHexBatch,
});

/**
 * `runNumber` is stored as the record has it, but `readRuns` counts it anew.
 */
export const rowOfRun = (run: QCJobRun): SqlRow => ({
  ...commonColumns(run),
  jobUUID: run.jobUUID,
  runNumber: run.runNumber,
  notes: run.notes,
  status: run.status,
  statsJSON: run._statsJSON,
  locallyCompletedAt: run.locallyCompletedAt ?? null,
  instrumentFamilyAtRun: run.instrumentFamilyAtRun ?? null,
  measurementModeAtRun: run.measurementModeAtRun ?? null,
});

export const rowOfRunStep = (runStep: QCJobRunStep): SqlRow => ({
  ...commonColumns(runStep),
  ...standardColumns(runStep),
  jobUUID: runStep.jobUUID,
  jobRunUUID: runStep.jobRunUUID,
  jobStepUUID: runStep.jobStepUUID,
  notes: runStep.notes,
  colorSampleJSON: runStep._colorSampleJSON,
  settingsJSON: runStep._settingsJSON,
  statsJSON: runStep._statsJSON,
  locallyCompletedAt: runStep.locallyCompletedAt ?? null,
});
