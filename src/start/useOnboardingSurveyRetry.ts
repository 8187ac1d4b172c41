/*
 * Tries to deliver the queue on mount, every 30 seconds, on a change of app state and when the
 * network returns, but only while the app is active. Failures are dropped, as a later trigger
 * tries again.
 */
import { useEffect } from 'react';
import { onboardingSurveyQueue } from '@/account/survey/surveyQueue';
import { appState } from '@/platform/appState';
import { network } from '@/platform/network';

const retryMs = 30_000;

function flush(): void {
  if (appState.current() === 'active') onboardingSurveyQueue.flush().catch(() => {});
}

/** Delivers waiting answers of new users whenever there is a chance. */
export const useOnboardingSurveyRetry = (isEnabled: boolean) =>
  useEffect(() => {
    if (!isEnabled) return;
    flush();
    const timer = setInterval(flush, retryMs);
    const stopAppState = appState.onChange(flush);
    const stopNetwork = network.onChange(({ isConnected, isInternetReachable }) => {
      // Reachability that isn't known yet counts as a chance; only an explicit false holds
      // delivery back.
      if (isConnected && isInternetReachable !== false) flush();
    });
    return () => {
      clearInterval(timer);
      stopAppState();
      stopNetwork();
    };
  }, [isEnabled]);
