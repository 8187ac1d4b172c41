import { QCResultType } from '../records/QCResultType';

export const QC_RESULT_SEVERITY: Record<QCResultType, number> = {
  [QCResultType.Pass]: 0,
  [QCResultType.Warn]: 1,
  [QCResultType.Fail]: 2,
  [QCResultType.Incomplete]: 3,
};

type Judged = Exclude<QCResultType, QCResultType.Incomplete>;

/** Floating point leaves it behind: a gloss that is off by 5 on average can come out as 5.000000000000004. */
const noise = 1e-9;

/** A value that equals a limit has not crossed it. */
export function classify(value: number, warn: number, fail: number): Judged {
  const exceeds = (limit: number) => value - limit > noise;
  if (exceeds(fail)) return QCResultType.Fail;
  return exceeds(warn) ? QCResultType.Warn : QCResultType.Pass;
}

/** What could not be judged doesn't spoil the rest. */
export function worstResult(results: readonly QCResultType[]): QCResultType {
  const judged = results.filter((result) => result !== QCResultType.Incomplete);
  if (judged.length === 0) return QCResultType.Incomplete;
  return judged.reduce((worst, result) =>
    QC_RESULT_SEVERITY[result] > QC_RESULT_SEVERITY[worst] ? result : worst,
  );
}
