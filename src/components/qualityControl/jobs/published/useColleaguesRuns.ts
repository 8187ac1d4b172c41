import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { QCJob } from '@/qc/records/QCJob';
import { followJob } from '@/qc/sync/followJob';

/** Shows soon which runs others begin and finish, while the page is in front. */
export function useColleaguesRuns(job?: QCJob): void {
  const isFollowed = useIsFocused() && job !== undefined;
  const follow = useEffectEvent(() => job && followJob(job));
  useEffect(() => (isFollowed ? follow() : undefined), [isFollowed]);
}
