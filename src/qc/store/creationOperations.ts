import { QCTable } from '@/datastore/qcTables/QCTable';
import { QCJob } from '../records/QCJob';
import { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { jobStepsWithStandards, QCJobStep } from '../records/QCJobStep';
import { evaluateJobPublishability } from './evaluateJobPublishability';
import type { jobOperations } from './jobOperations';
import type { partOperations } from './partOperations';
import type { QCAccess } from './QCAccess';
import { rowOfJob, rowOfPart } from './rows';
import type { runOperations } from './runOperations';
import type { runStepOperations } from './runStepOperations';
import { writeLocal } from './writeRecords';

type Records = ReturnType<typeof jobOperations> &
  ReturnType<typeof partOperations> &
  ReturnType<typeof runOperations> &
  ReturnType<typeof runStepOperations>;

export function creationOperations(access: QCAccess, records: Records) {
  const { db } = access;

  async function addRunStep({ jobRun, jobStep }: { jobRun: QCJobRun; jobStep: QCJobStep }) {
    const runStep = QCJobRunStep.create(jobRun.jobUUID, jobRun.uuid, jobStep);
    return records.upsertJobRunStep(runStep.with({ sortOrder: jobStep.sortOrder }));
  }

  return {
    /** For a part that its run lacks. Nothing when it could not be stored. */
    async createNewQCJobRunStep(place: { jobRun: QCJobRun; jobStep: QCJobStep }) {
      const runStep = await addRunStep(place);
      if (runStep) access.announce(runStep.jobUUID);
      return runStep;
    },

    /** With a run step for each part that has a standard. Call it inside the gate that keeps downloads away. */
    async createNewQCJobRun({ jobUUID }: { jobUUID: string }): Promise<QCJobRun | undefined> {
      const [latest, job] = [await records.fetchLatestJobRun(jobUUID), await records.fetchJob(jobUUID)];
      const run = new QCJobRun().with({
        jobUUID,
        runNumber: (latest?.runNumber ?? 0) + 1,
        instrumentFamilyAtRun: job?.instrumentFamily,
        measurementModeAtRun: job?.measurementMode,
      });
      const jobRun = await records.saveJobRun(run);
      if (!jobRun) return undefined;
      const parts = jobStepsWithStandards(await records.fetchJobSteps({ jobUUID }));
      for (const jobStep of parts) await addRunStep({ jobRun, jobStep });
      access.announce(jobUUID);
      return jobRun;
    },

    /** A draft with the same parts and without runs. All of it is stored, or nothing. */
    async copyJob(job: QCJob, parts: readonly QCJobStep[]): Promise<QCJob | undefined> {
      const copy = QCJob.clone(job).with({ sortOrder: await records.fetchJobCount() });
      const { uuid: jobUUID, owner, locallyCreatedAt, locallyUpdatedAt } = copy;
      const rows = parts.map((part) => {
        const { uuid } = new QCJobStep();
        const own = { uuid, jobUUID, owner, locallyCreatedAt, locallyUpdatedAt, isSynced: 0, isDeleted: 0 };
        return rowOfPart(part.with({ ...own, createdAt: undefined, updatedAt: undefined }));
      });
      try {
        await db?.transaction(async (connection) => {
          await writeLocal(connection, QCTable.jobs, [rowOfJob(copy)]);
          await writeLocal(connection, QCTable.jobSteps, rows);
        });
        if (!db) return undefined;
        access.announce();
        return copy;
      } catch {
        return undefined;
      }
    },

    async jobIsPublishable({ uuid }: { uuid: string }) {
      return evaluateJobPublishability(await records.fetchJobSteps({ jobUUID: uuid }));
    },
  };
}
