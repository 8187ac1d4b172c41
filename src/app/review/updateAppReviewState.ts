/*
 * Changes the review record through a queue: each update waits for the one before it, reads the
 * stored record afresh, merges its partial change and saves the whole. Callers get the promise of
 * their own update, including its failure.
 */
import { host } from '@/platform/host';
import { type AppReviewRecord, fetchAppReviewState, saveAppReviewState } from './appReviewState';

let latest: Promise<unknown> = Promise.resolve();

/** One after the other, so that none overwrites what another has just counted. */
function update(change: (record: AppReviewRecord) => Partial<AppReviewRecord>): Promise<AppReviewRecord> {
  const updated = latest.then(async () => {
    const record = await fetchAppReviewState();
    return saveAppReviewState({ ...record, ...change(record) });
  });
  // The queue goes on from a promise that never rejects, so one failed write does not block later
  // updates.
  latest = updated.catch(() => {});
  return updated;
}

export const updateAppReviewState = {
  recordNpsPrompt: ({ score, action }: { score?: number; action: string }) =>
    update(() => ({
      last_nps_prompt_at: Date.now(),
      last_nps_score: score,
      last_nps_action: action,
      last_nps_app_version: host.appVersion,
    })),
  incrementAppLaunches: () => update(({ app_launches }) => ({ app_launches: app_launches + 1 })),
  incrementProductViews: () =>
    update(({ total_product_views = 0 }) => ({ total_product_views: total_product_views + 1 })),
  incrementScans: () => update(({ total_scans = 0 }) => ({ total_scans: total_scans + 1 })),
};
