import { exportFile } from '@/export/exportFile';
import { toRecord } from '@/lib/json';
import type { QCJob } from '../records/QCJob';
import { QCData } from '../store/QCData';

interface Documented {
  toAppDataJSON(): object;
}

/** As a value of the object that the file holds. */
const indented = (value: unknown, depth = 2) =>
  JSON.stringify(value, null, 2).replaceAll('\n', `\n${' '.repeat(depth)}`);
const listOf = (records: readonly Documented[]) => indented(records.map((record) => record.toAppDataJSON()));

/** A job with all that lies below it, as the cloud keeps it. Written run by run: no text could hold a large one. */
export const shareJobDiagnostics = (job: QCJob): Promise<void> =>
  exportFile({
    name: 'diagnostics',
    extension: 'json',
    async write(append) {
      const { qcStore } = QCData;
      const { uuid: jobUUID } = job;
      const jobRuns = await qcStore.fetchJobRuns({ jobUUID });
      const jobSteps = await qcStore.fetchJobSteps({ jobUUID });
      await append(
        `{\n  "job": ${indented(job.toAppDataJSON())},\n  "jobRuns": ${listOf(jobRuns)},\n  "jobSteps": ${listOf(jobSteps)},\n  "jobRunSteps": [`,
      );
      let comma = '';
      for (const { uuid: jobRunUUID } of jobRuns) {
        for (const runStep of await qcStore.fetchJobRunSteps({ jobRunUUID })) {
          const { colorSample, ...rest } = runStep.toAppDataJSON();
          // What was undone only concerns the sync.
          const shown = { ...rest, colorSample: { ...toRecord(colorSample), undone: undefined } };
          await append(`${comma}\n    ${indented(shown, 4)}`);
          comma = ',';
        }
      }
      await append('\n  ]\n}');
    },
  });
