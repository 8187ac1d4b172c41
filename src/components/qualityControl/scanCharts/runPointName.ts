import type { RunPoint } from './RunDeltaTooltipText';

/** The day on which it was finished, else its number. */
export const runPointName = ({ x, xIndex, run }: RunPoint): string =>
  run?.shortShortCompletedAt || `run ${xIndex === undefined ? Math.trunc(Number(x)) + 1 : x}`;
