import type { PartOutline, RunStepOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';

/** With the colour of its standard on the screen. */
export type AnalysedPart = PartOutline & { hex?: string | null };

/** What is known of a published job, without any scans: those of many runs don't fit into a phone's memory. */
export interface JobAnalysis {
  job: QCJob;
  /** All of them, newest first. */
  jobRuns: readonly QCJobRun[];
  /** All samples of the job. Complete ones without `stats` are still to be judged; newer runs come first. */
  jobRunSteps: readonly RunStepOutline[];
  /** Those with a colour standard. */
  jobSteps: readonly AnalysedPart[];
  /** Whether results are still to come. */
  isJudging: boolean;
}
