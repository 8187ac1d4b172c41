import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { isBackgrounding, isForegrounding } from '@/app/hooks/useAppState';
import { shortenScanCooldown } from '@/app/state/scanCooldown';
import { flushLogs } from '@/app/tracking/remoteLog';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { appState } from '@/platform/appState';

/** What the app does when it goes to the background and when it comes back. */
function followAppState(): () => void {
  let previous = appState.current();
  let wentAwayAt = Date.now();

  return appState.onChange((next) => {
    if (isForegrounding(previous, next)) {
      // An ended session is handled where the request fails.
      if (CurrentUser.isAuthed) cas.fetchProfile().catch(() => {});
      shortenScanCooldown(wentAwayAt);
    }
    if (isBackgrounding(previous, next)) {
      wentAwayAt = Date.now();
      flushLogs();
    }
    previous = next;
  });
}

export const useAppStateEffects = () => {
  useEffect(() => {
    SessionNavTracker.init();
    return followAppState();
  }, []);
};
