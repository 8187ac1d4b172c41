/*
 * Writes the measurements of a job as CSV, either one run in a single piece or the finished runs
 * appended to a file bit by bit. Both ways wait for the printing profiles first, then collect the
 * input, build headers and cells from it and turn those into lines. The job export reads the run
 * steps from the store for one run at a time and appends them before it goes on to the next.
 */
import { toCsvLine } from '@/export/csv/csvCells';
import { exportFile } from '@/export/exportFile';
import { writeCsv } from '@/export/shareActions/handlers';
import { nextFrame } from '@/lib/nextFrame';
import { completedRuns } from '../../analysis/completedRuns';
import type { QCJob } from '../../records/QCJob';
import { QCData } from '../../store/QCData';
import type { MeasuredRun } from '../MeasuredRun';
import { preparePrinting } from '../preparePrinting';
import { buildJobCsv } from './buildJobCsv';
import { collectJobCsvInput } from './collectJobCsvInput';

/** A run whether it is finished or not. */
export async function shareRunCsv({ job, run, parts, runSteps }: MeasuredRun): Promise<void> {
  await preparePrinting(job, runSteps);
  const input = collectJobCsvInput(job, parts, [run], runSteps, { includeIncomplete: true });
  await writeCsv(buildJobCsv(input), `${job.name} run ${run.runNumber}`);
}

/** All finished runs, one at a time: their scans don't fit into a phone's memory together. */
export const shareJobCsv = (job: QCJob): Promise<void> =>
  exportFile({
    name: job.name || 'export',
    extension: 'csv',
    async write(append) {
      const { qcStore } = QCData;
      const { uuid: jobUUID } = job;
      const parts = await qcStore.fetchJobSteps({ jobUUID });
      const runs = completedRuns(await qcStore.fetchJobRuns({ jobUUID })).reverse();
      await preparePrinting(job, parts);
      // With no runs this gives just the headers, so a job without a finished run still gets its
      // header line.
      const { headers } = buildJobCsv(collectJobCsvInput(job, parts, [], []));
      await append(`${toCsvLine(headers)}\n`);
      for (const run of runs) {
        const lines: string[] = [];
        const runSteps = await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid });
        for (const part of parts) {
          // The page can be used meanwhile.
          await nextFrame();
          // All parts are passed on below, as a part's number is its place in the job, but only
          // these steps give rows.
          const own = runSteps.filter(({ jobStepUUID }) => jobStepUUID === part.uuid);
          const { rows } = buildJobCsv(collectJobCsvInput(job, parts, [run], own));
          lines.push(...rows.map((cells) => `${toCsvLine(cells)}\n`));
        }
        await append(lines.join(''));
      }
    },
  });
