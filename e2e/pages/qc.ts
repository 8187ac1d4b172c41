/*
 * Puts the stores, judging, sharing and CSV export of quality control on globalThis.qc, together
 * with two makers of test data. greyScan builds a flat reading, and saveJob uses it to store a
 * whole job: the job, its parts, then run after run with a step for each part. What saveJob
 * returns is the job, whose uuid leads to the rest. The app is exported as the page, so loading it
 * sets the global as well.
 */
import { ColorReading } from '@/color/ColorReading';
import { appData } from '@/datastore/sync/appData/appData';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { buildJobCsv } from '@/qc/exports/csv/buildJobCsv';
import { collectJobCsvInput } from '@/qc/exports/csv/collectJobCsvInput';
import { retrieveOrCalcAndStoreStats } from '@/qc/judging/judgeRunStep';
import { judgeRunSteps } from '@/qc/judging/judgeRunSteps';
import { QCJob, QCJobStatus } from '@/qc/records/QCJob';
import { QCJobRun, QCJobRunStatus } from '@/qc/records/QCJobRun';
import { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCJobStep } from '@/qc/records/QCJobStep';
import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { enqueueShareReconciliation } from '@/qc/sharing/shareQueue';
import { enqueueJobTeamAccess } from '@/qc/sharing/teamAccess';
import { QCData } from '@/qc/store/QCData';
import { qcCollections } from '@/qc/store/qcCollections';

/** A reading of a Brantix 3: each batch has its own curve. */
const greyScan = (reflectance: number) => {
  // The same reflectance at all 31 points, from 400 to 700.
  const curve = { start: 400, step: 10, curve: Array(31).fill(reflectance) };
  // The reading is of batch bx1-2, yet it lists a curve for each of these, all equal, so the
  // choice of batch doesn't change the values.
  const batches = ['bx1-2', 'bx1-1', 'cz2-0', 'cz2-1', 'cz2-2', 'cz2-3', '99'];
  return ColorReading.fromJSON({
    model: '17.0',
    batch: 'bx1-2',
    serial: 'test',
    ...curve,
    gloss: { gloss: 0.4 },
    batched_curves: batches.map((batch) => ({ batch, curve })),
  });
};

/** A published job with finished runs, three scans of each part in each. Its samples drift away from the standard. */
async function saveJob(
  partCount: number,
  runCount: number,
  moreTolerances: readonly ToleranceEntry[] = [],
): Promise<QCJob> {
  const { qcStore } = QCData;
  const job = new QCJob().with({ name: 'Doors', status: QCJobStatus.Published, measurementMode: 'SCI' });
  const standard = [greyScan(0.2), greyScan(0.2), greyScan(0.2)];
  const { DefaultSettings } = QCJobStep;
  // Spreads into a new object and a new array, so the default settings that other steps share stay
  // as they are.
  const settings = { ...DefaultSettings, tolerances: [...DefaultSettings.tolerances, ...moreTolerances] };
  const parts = Array.from({ length: partCount }, (_, index) =>
    new QCJobStep().with({
      jobUUID: job.uuid,
      name: `Part ${index + 1}`,
      sortOrder: index,
      settings,
      colorStandardScans: standard,
    }),
  );
  await qcStore.bulkInsertOrReplace(qcCollections.jobs, [job]);
  await qcStore.bulkInsertOrReplace(qcCollections.jobSteps, parts);
  for (let number = 1; number <= runCount; number++) {
    // Runs lie a minute apart and the last one is now: of three runs, the first is dated two
    // minutes ago.
    const at = Date.now() - (runCount - number) * 60_000;
    const run = new QCJobRun().with({
      jobUUID: job.uuid,
      runNumber: number,
      status: QCJobRunStatus.Complete,
      locallyCreatedAt: at,
      locallyUpdatedAt: at,
      locallyCompletedAt: at,
    });
    // The drift depends on the share of runs done, so the last run ends at 0.23 however many there
    // are. Three runs give 0.21, 0.22 and 0.23 against a standard of 0.2.
    const sample = greyScan(0.2 + (0.03 * number) / runCount);
    const measured = new QCJobRunStep().with({ colorSampleScans: [sample, sample, sample] });
    // Taken once from a step built with the scans, then given to each part's step of this run.
    const { _colorSampleJSON } = measured;
    await qcStore.bulkInsertOrReplace(qcCollections.jobRuns, [run]);
    // One step for each part: 4 parts and 3 runs make 12 steps in all.
    await qcStore.bulkInsertOrReplace(
      qcCollections.jobRunSteps,
      parts.map((part) => QCJobRunStep.create(job.uuid, run.uuid, part).with({ _colorSampleJSON })),
    );
  }
  return job;
}

const facilities = {
  SyncManager,
  QCData,
  appData,
  greyScan,
  saveJob,
  judgeRunSteps,
  retrieveOrCalcAndStoreStats,
  enqueueShareReconciliation,
  enqueueJobTeamAccess,
  buildJobCsv,
  collectJobCsvInput,
};

declare global {
  var qc: typeof facilities;
}
globalThis.qc = facilities;

/** The app itself, with the operations of quality control on the page. */
export { App as QCPage } from '@/start/App';
