import { batchesOf } from '@/lib/batchesOf';
import { isUnjudged, judgeRunSteps, type RunStepSource } from '../judging/judgeRunSteps';
import type { RunStepOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';

interface MeasuredJob {
  job: QCJob;
  /** Newest first. */
  jobRuns: readonly QCJobRun[];
  jobRunSteps: readonly RunStepOutline[];
}

/** Some two screens of results, worked out within a second. */
const batchSize = 40;

/** Those that lack results, in the order in which people look for them. */
function unjudgedRunSteps({ jobRuns, jobRunSteps }: Omit<MeasuredJob, 'job'>): RunStepOutline[] {
  const placeOf = new Map(jobRuns.map(({ uuid }, index) => [uuid, index]));
  const place = ({ jobRunUUID }: RunStepOutline) => placeOf.get(jobRunUUID) ?? jobRuns.length;
  return jobRunSteps.filter(isUnjudged).sort((a, b) => place(a) - place(b));
}

/** Works out the results that are missing and tells of them bit by bit. */
export async function judgeNewestFirst(
  store: RunStepSource,
  { job, jobRuns, jobRunSteps }: MeasuredJob,
  onJudged: (runSteps: RunStepOutline[]) => void,
  isWanted: () => boolean,
): Promise<void> {
  const waiting = unjudgedRunSteps({ jobRuns, jobRunSteps });
  for (const batch of batchesOf(waiting, batchSize)) {
    if (!isWanted()) break;
    const judged = await judgeRunSteps(store, job, batch, isWanted);
    if (isWanted()) onJudged(judged);
  }
}
