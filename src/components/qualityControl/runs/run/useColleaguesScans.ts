import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { followRun } from '@/qc/sync/followRun';
import type { RunData } from './useRun';

/** Shows within seconds what others scan into the run of the page, while that is open and in front. */
export function useColleaguesScans({ job, run }: RunData): void {
  const isFollowed = useIsFocused() && !run.isFinished;
  const follow = useEffectEvent(() => followRun(job, run.uuid));
  useEffect(() => (isFollowed ? follow() : undefined), [isFollowed]);
}
