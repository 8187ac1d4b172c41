/*
 * Turns single state events into pairs of previous and next.
 */
import { useEffect, useEffectEvent } from 'react';
import { appState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState/types';

/** Tells the page of each change while it lives. */
export function useAppStateChange(onChange: (previous: AppStateName, next: AppStateName) => void): void {
  // Calls the latest onChange, although the subscription below is made only once.
  const report = useEffectEvent(onChange);
  useEffect(() => {
    let previous = appState.current();
    return appState.onChange((next) => {
      const before = previous;
      // Moved on before reporting, so the next event starts from here.
      previous = next;
      report(before, next);
    });
  }, []);
}
