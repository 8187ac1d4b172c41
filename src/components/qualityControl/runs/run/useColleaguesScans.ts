import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { QCJobRunStatus } from '@/qc/records/QCJobRun';
import { followRun } from '@/qc/sync/followRun';
import type { RunData } from './useRun';

/** A new run comes down as fast as its owner's phone gives access to its parts, one after the other. */
const longestArrivalMs = 300_000;
const retryMs = 10_000;

/** Shows within seconds what others scan into the run of the page, while that is open and in front. */
export function useColleaguesScans({ job, run, parts }: RunData): void {
  const isFollowed = useIsFocused() && run.status === QCJobRunStatus.InProgress;
  const follow = useEffectEvent(() => followRun(job, run.uuid));
  useEffect(() => (isFollowed ? follow() : undefined), [isFollowed]);

  const isArriving = isFollowed && parts.some(({ runStep }) => !runStep);
  const { locallyCreatedAt } = run;
  useEffect(() => {
    if (!isArriving) return;
    const timer = setInterval(() => {
      if (Date.now() - locallyCreatedAt < longestArrivalMs) SyncManager.Instance.scheduleSync();
    }, retryMs);
    return () => clearInterval(timer);
  }, [isArriving, locallyCreatedAt]);
}
