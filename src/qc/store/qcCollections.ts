import { QCTable } from '@/datastore/qcTables/QCTable';
import type { MergeRules } from '@/datastore/sync/merge/mergeFields';
import { SyncKey } from '@/datastore/sync/SyncKey';
import type { JsonRecord } from '@/lib/json';
import type { SqlRow } from '@/platform/database/types';
import type { QCBaseModel } from '../records/QCBaseModel';
import { QCJob } from '../records/QCJob';
import { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { QCJobStep } from '../records/QCJobStep';
import type { QCTableName } from './QCAccess';
import { rowOfJob, rowOfPart, rowOfRun, rowOfRunStep } from './rows';

/** One kind of records, on the phone and in the cloud. */
export interface QCCollection<Item extends QCBaseModel = QCBaseModel> {
  /** As the service calls it. */
  name: string;
  table: QCTableName;
  fromDBRow(row: SqlRow): Item;
  fromAppDataJSON(document: unknown): Item;
  toRow(record: Item): SqlRow;
  /** Documents of one request. Those with scans have 200 KB each, and a slow phone stands still while it reads them. */
  pageSize: number;
  /** Up to where the account's own documents, and those of others, have come down one kind after the other. */
  own: SyncKey;
  shared: SyncKey;
  /** How the changes of two phones are brought together. */
  mergeRules: MergeRules;
  /** Which documents count, where not all do. */
  condition?: JsonRecord;
  /** Its records belong to a run, as samples do. */
  isOfRun?: boolean;
}

const standardFields = ['colorStandardType', 'colorStandard'];

/**
 * All that is stored and synced of quality control, what belongs to others after them. A further kind also needs its
 * table, in `src/datastore/qcTables`, and services that know its name: `services/qualityControl/access.ts`.
 */
export const qcCollections = {
  jobs: {
    name: 'jobs',
    table: QCTable.jobs,
    fromDBRow: QCJob.fromDBRow,
    fromAppDataJSON: QCJob.fromAppDataJSON,
    toRow: rowOfJob,
    pageSize: 250,
    own: new SyncKey('jobs'),
    shared: new SyncKey('shared-jobs'),
    mergeRules: { together: [['instrumentFamily', 'measurementMode', 'familyInferred']] },
  } satisfies QCCollection<QCJob>,
  jobSteps: {
    name: 'job-steps',
    table: QCTable.jobSteps,
    fromDBRow: QCJobStep.fromDBRow,
    fromAppDataJSON: QCJobStep.fromAppDataJSON,
    toRow: rowOfPart,
    pageSize: 10,
    own: new SyncKey('job-steps'),
    shared: new SyncKey('shared-job-steps'),
    mergeRules: { together: [standardFields], nested: ['settings'] },
  } satisfies QCCollection<QCJobStep>,
  jobRuns: {
    name: 'job-runs',
    table: QCTable.jobRuns,
    fromDBRow: QCJobRun.fromDBRow,
    fromAppDataJSON: QCJobRun.fromAppDataJSON,
    toRow: rowOfRun,
    pageSize: 250,
    own: new SyncKey('job-runs'),
    shared: new SyncKey('shared-job-runs'),
    mergeRules: { first: [['status', 'locallyCompletedAt']] },
  } satisfies QCCollection<QCJobRun>,
  jobRunSteps: {
    name: 'job-run-steps',
    table: QCTable.jobRunSteps,
    fromDBRow: QCJobRunStep.fromDBRow,
    fromAppDataJSON: QCJobRunStep.fromAppDataJSON,
    toRow: rowOfRunStep,
    pageSize: 10,
    own: new SyncKey('job-run-steps'),
    shared: new SyncKey('shared-job-run-steps'),
    mergeRules: { together: [standardFields] },
    // Samples without a run are left-overs.
    condition: { jobRunUUID: { $exists: true } },
    isOfRun: true,
  } satisfies QCCollection<QCJobRunStep>,
} satisfies Record<keyof typeof QCTable, QCCollection>;

/** Set once the phone knows which jobs there are. */
export const jobListKey = new SyncKey('qc-job-list');

/** A part, a run or a sample. */
export type RecordBelowJob = QCBaseModel & { jobUUID: string };

const { jobs: _, ...belowJobs } = qcCollections;
const { jobRuns: __, ...contents } = belowJobs;

/** What lies below a job, the deepest first. */
export const collectionsBelowJobs: readonly QCCollection<RecordBelowJob>[] =
  Object.values(belowJobs).reverse();

/** What jobs and runs consist of. It goes up and comes down before them, so that nobody gets them half. */
export const contentCollections: readonly QCCollection<RecordBelowJob>[] = Object.values(contents);
