import { cloudNow } from '@/platform/fetch/cloudTime';
import type { QCJobRun } from '../records/QCJobRun';

/** Which of its finished runs a job is judged by. There is one object for each range: compare by identity. */
export interface DataRange {
  shortTitle: string;
  /** As a sentence names it, with the number of runs in it. */
  phrase(runCount: number): string;
  /** Takes finished runs, the newest first. */
  filter(runs: readonly QCJobRun[], now?: number): readonly QCJobRun[];
}

/** What the pages of an analysis have in common. */
export interface RangeChoice {
  selectedRange: DataRange;
  onRangeChange(range: DataRange): void;
}

const newest = (count: number): DataRange => ({
  shortTitle: `last ${count}`,
  phrase: (runCount) => (runCount === 1 ? 'the last run' : `the last ${runCount} runs`),
  filter: (runs) => runs.slice(0, count),
});

/** `goBack` gives the beginning of the range in the time zone of the phone. */
const since = (shortTitle: string, time: string, goBack: (now: Date) => number): DataRange => ({
  shortTitle,
  phrase: () => `the last ${time}`,
  filter(runs, now = cloudNow()) {
    const start = goBack(new Date(now));
    return runs.filter(
      ({ locallyCompletedAt }) => locallyCompletedAt !== undefined && locallyCompletedAt >= start,
    );
  },
});
const days = (count: number) => (now: Date) => now.setDate(now.getDate() - count);
const months = (count: number) => (now: Date) => now.setMonth(now.getMonth() - count);

const everyRun: DataRange = {
  shortTitle: 'max',
  phrase: (runCount) => (runCount === 1 ? 'the only run' : `all ${runCount} runs`),
  filter: (runs) => runs,
};

export const DataRanges = {
  byNumber: [newest(10), newest(20), newest(50), newest(100), everyRun],
  byDate: [
    since('1D', 'day', days(1)),
    since('5D', '5 days', days(5)),
    since('1M', 'month', months(1)),
    since('6M', '6 months', months(6)),
    since('1Y', 'year', months(12)),
  ],
};

export const isEveryRun = (range: DataRange): boolean => range === everyRun;

/** The ranges that show something, and something else than all runs do. None when there is nothing to choose. */
export function usefulRanges(runs: readonly QCJobRun[]): DataRange[] {
  const useful = [...DataRanges.byNumber, ...DataRanges.byDate].filter((range) => {
    const count = range.filter(runs).length;
    return count > 0 && (count < runs.length || isEveryRun(range));
  });
  return useful.length > 1 ? useful : [];
}
