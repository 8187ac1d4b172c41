import type { RunStepOutline } from '../records/outlines';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCResultType } from '../records/QCResultType';

/** What a limit of a part came to in a run. */
export interface LimitValue {
  run: QCJobRun;
  value: number;
  result: QCResultType;
}

/** In the order of the runs. Those without a value are left out. */
export const limitValues = (
  runs: readonly QCJobRun[],
  /** The samples of one part, by run. */
  runStepOf: ReadonlyMap<string, RunStepOutline>,
  limitId?: string,
): LimitValue[] =>
  runs.flatMap((run) => {
    const entry = runStepOf.get(run.uuid)?.stats?.entries.find(({ id }) => id === limitId);
    return entry && entry.value !== null ? [{ run, value: entry.value, result: entry.result }] : [];
  });
