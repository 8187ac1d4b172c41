/*
 * Makes new records: a run with its samples, a single run step or the copy of a job. The creating
 * methods build everything in memory, store it and only then announce it, so listeners find the
 * rows in place. When storing fails they answer undefined and announce nothing.
 */
import { QCTable } from '@/datastore/qcTables/QCTable';
import { QCJob } from '../records/QCJob';
import { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { jobStepsWithStandards, QCJobStep } from '../records/QCJobStep';
import { evaluateJobPublishability } from './evaluateJobPublishability';
import type { jobOperations } from './jobOperations';
import type { partOperations } from './partOperations';
import type { QCAccess } from './QCAccess';
import { rowOfJob, rowOfPart, rowOfRun, rowOfRunStep } from './rows';
import type { runOperations } from './runOperations';
import type { runStepOperations } from './runStepOperations';
import { writeTogether } from './writeRecords';

type Records = ReturnType<typeof jobOperations> &
  ReturnType<typeof partOperations> &
  ReturnType<typeof runOperations> &
  ReturnType<typeof runStepOperations>;

export function creationOperations(access: QCAccess, records: Records) {
  const { db } = access;

  return {
    /** For a part that its run lacks. Nothing when it could not be stored. */
    async createNewQCJobRunStep({ jobRun, jobStep }: { jobRun: QCJobRun; jobStep: QCJobStep }) {
      const runStep = await records.upsertJobRunStep(
        QCJobRunStep.create(jobRun.jobUUID, jobRun.uuid, jobStep),
      );
      if (runStep) access.announce(runStep.jobUUID);
      return runStep;
    },

    /** With a run step for each part that has a standard. Call it inside the gate that keeps downloads away. */
    async createNewQCJobRun({ jobUUID }: { jobUUID: string }): Promise<QCJobRun | undefined> {
      const [latest, job] = [await records.fetchLatestJobRun(jobUUID), await records.fetchJob(jobUUID)];
      const parts = jobStepsWithStandards(await records.fetchJobSteps({ jobUUID }));
      // Keeps the job's instrument and mode as they are at this moment. After run 4 comes number
      // 5, and a job without runs starts at 1.
      const jobRun = new QCJobRun().with({
        jobUUID,
        runNumber: (latest?.runNumber ?? 0) + 1,
        instrumentFamilyAtRun: job?.instrumentFamily,
        measurementModeAtRun: job?.measurementMode,
      });
      jobRun.touch();
      const runSteps = parts.map((part) => QCJobRunStep.create(jobUUID, jobRun.uuid, part));
      // One write for both tables, so that no run stays behind without its samples.
      const isStored = await writeTogether(
        db,
        [QCTable.jobRuns, [rowOfRun(jobRun)]],
        [QCTable.jobRunSteps, runSteps.map(rowOfRunStep)],
      );
      if (!isStored) return undefined;
      access.announce(jobUUID);
      return jobRun;
    },

    /** A draft with the same parts and without runs. All of it is stored, or nothing. */
    async copyJob(job: QCJob, parts: readonly QCJobStep[]): Promise<QCJob | undefined> {
      // Counted before the copy is stored: a count of 4 gives it the sort order 4.
      const copy = QCJob.clone(job).with({ sortOrder: await records.fetchJobCount() });
      const { uuid: jobUUID, owner, locallyCreatedAt, locallyUpdatedAt } = copy;
      const rows = parts.map((part) => {
        // Made only for its fresh id. The content comes from the copied part.
        const { uuid } = new QCJobStep();
        const own = { uuid, jobUUID, owner, locallyCreatedAt, locallyUpdatedAt, isSynced: 0, isDeleted: 0 };
        // `own` replaces what ties the part to its former job and has it wait for upload. The
        // times `createdAt` and `updatedAt` belong to the original, so they are cleared.
        return rowOfPart(part.with({ ...own, createdAt: undefined, updatedAt: undefined }));
      });
      if (!(await writeTogether(db, [QCTable.jobs, [rowOfJob(copy)]], [QCTable.jobSteps, rows])))
        return undefined;
      access.announce();
      return copy;
    },

    async jobIsPublishable({ uuid }: { uuid: string }) {
      // Reads the parts from the store at each call, so changes made since the caller got its job
      // count too.
      return evaluateJobPublishability(await records.fetchJobSteps({ jobUUID: uuid }));
    },
  };
}
