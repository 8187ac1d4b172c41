/*
 * Sorts open runs into those that can be finished and those that still lack samples, and finishes
 * chosen ones through the store. The sorting works only on the lists it is given. Its entries
 * carry their run steps along, because `completeJobRuns` takes the time of completion from them.
 */
import { cloudNow } from '@/platform/fetch/cloudTime';
import type { PartOutline, RunStepOutline } from '../records/outlines';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCStore } from '../store/QCStore';

type Part = Pick<PartOutline, 'uuid'>;
type RunStep = Pick<
  RunStepOutline,
  'jobRunUUID' | 'jobStepUUID' | 'hasAllScans' | 'filledSlots' | 'locallyUpdatedAt'
>;

interface JobSamples {
  jobSteps: readonly Part[];
  jobRunSteps: readonly RunStep[];
}

export interface UnfinishedRun {
  run: QCJobRun;
  runSteps: RunStep[];
  missingJobStepUUIDs: string[];
}

/** The parts whose samples aren't complete. */
export const missingJobStepUUIDs = ({ jobSteps, jobRunSteps }: JobSamples): string[] =>
  jobSteps
    .filter(({ uuid }) => !jobRunSteps.find(({ jobStepUUID }) => jobStepUUID === uuid)?.hasAllScans)
    .map(({ uuid }) => uuid);

/** Runs that were left open, newest first. */
export function partitionUnfinishedJobRuns({
  jobRuns,
  jobRunSteps,
  jobSteps,
}: JobSamples & { jobRuns: readonly QCJobRun[] }): { ready: UnfinishedRun[]; missingScans: UnfinishedRun[] } {
  // `filter` makes a new array, so `sort` leaves the caller's list in its order.
  const unfinished = jobRuns
    .filter(({ isOpen }) => isOpen)
    .sort((a, b) => b.locallyCreatedAt - a.locallyCreatedAt)
    .map((run) => {
      const runSteps = jobRunSteps.filter(({ jobRunUUID }) => jobRunUUID === run.uuid);
      return { run, runSteps, missingJobStepUUIDs: missingJobStepUUIDs({ jobSteps, jobRunSteps: runSteps }) };
    });
  // A job without parts has no missing ones either, so without the length check its open runs
  // would all count as ready.
  const isReady = (entry: UnfinishedRun) => jobSteps.length > 0 && entry.missingJobStepUUIDs.length === 0;
  return { ready: unfinished.filter(isReady), missingScans: unfinished.filter((entry) => !isReady(entry)) };
}

/** Completes runs as of their last scan. Answers whether all are stored. */
export async function completeJobRuns(store: QCStore, entries: readonly UnfinishedRun[]): Promise<boolean> {
  const stored = await Promise.all(
    entries.map(({ run, runSteps }) => {
      // The 0 keeps `Math.max` from answering -Infinity for a run without steps. Being falsy, it
      // then gives way to the run's own time. Steps changed at 500 and 800 give 800.
      const lastScanAt = Math.max(0, ...runSteps.map(({ locallyUpdatedAt }) => locallyUpdatedAt));
      return store.setJobRunCompleted(run.uuid, lastScanAt || run.locallyUpdatedAt || cloudNow());
    }),
  );
  return stored.every(Boolean);
}
