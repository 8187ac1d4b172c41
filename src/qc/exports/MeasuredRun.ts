import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import type { QCJobStep } from '../records/QCJobStep';

/** One run with its scans. */
export interface MeasuredRun {
  job: QCJob;
  run: QCJobRun;
  /** Those of the job that have a colour standard. */
  parts: readonly QCJobStep[];
  runSteps: readonly QCJobRunStep[];
}
