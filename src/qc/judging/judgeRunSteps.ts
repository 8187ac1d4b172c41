import { isCmykProfilePrepared } from '@/color/cmyk/cmykProfile';
import { batchesOf } from '@/lib/batchesOf';
import { nextFrame } from '@/lib/nextFrame';
import type { RunStepOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { hasRecoverableCmykIncomplete } from './evaluateTolerances';
import { retrieveOrCalcAndStoreStats, type StatsStore } from './judgeRunStep';

export interface RunStepSource extends StatsStore {
  fetchRunStepsByID(uuids: readonly string[]): Promise<QCJobRunStep[]>;
}

/** So many whole run steps fit into a phone's memory. */
const batchSize = 100;

/** Also when results lacked a CMYK profile that is ready now. */
export const isUnjudged = ({ hasAllScans, stats, settings }: RunStepOutline): boolean =>
  hasAllScans &&
  (!stats || hasRecoverableCmykIncomplete(stats.entries, settings.tolerances, isCmykProfilePrepared));

/**
 * Gives each complete run step its results, in the order of the list. The page can be used meanwhile; `isWanted` ends
 * the work when nobody waits for it any more.
 */
export async function judgeRunSteps(
  store: RunStepSource,
  job: QCJob,
  outlines: readonly RunStepOutline[],
  isWanted: () => boolean = () => true,
): Promise<RunStepOutline[]> {
  const unjudged = outlines.filter(isUnjudged).map(({ uuid }) => uuid);
  const statsOf = new Map<string, RunStepOutline['stats']>();
  let stored: Promise<unknown> | undefined;
  const statsStore: StatsStore = {
    updateJobRunStepStats: (runStep) => (stored = store.updateJobRunStepStats(runStep)),
  };
  for (const batch of batchesOf(unjudged, batchSize)) {
    if (!isWanted()) break;
    for (const runStep of await store.fetchRunStepsByID(batch)) {
      statsOf.set(runStep.uuid, retrieveOrCalcAndStoreStats(statsStore, runStep, job));
      // One takes some ten milliseconds. Were they stored later, all other work on the database would wait behind them.
      await Promise.allSettled([nextFrame(), stored]);
    }
  }
  return outlines.map((outline) => {
    const stats = statsOf.get(outline.uuid) ?? outline.stats;
    return stats === outline.stats ? outline : { ...outline, stats };
  });
}
