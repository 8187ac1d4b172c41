/*
 * Follows the platform's app state for a view and notes the time of leaving.
 */
import { useEffect, useRef, useState } from 'react';
import { appState as platformState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState/types';

const isAway = (state: AppStateName) => state === 'inactive' || state === 'background';

export const isForegrounding = (previous: AppStateName, next: AppStateName) =>
  isAway(previous) && next === 'active';

/**
 * The previous state does not matter, so going from inactive to background counts again.
 */
export const isBackgrounding = (_previous: AppStateName, next: AppStateName) => isAway(next);

/** The app's state, and when it last went away. */
export const useAppState = () => {
  const [appState, setAppState] = useState(platformState.current);
  const appBackgroundedAt = useRef<number | undefined>(undefined);
  useEffect(
    () =>
      platformState.onChange((next) => {
        // Kept in a ref, so the time alone draws nothing. Inactive followed by background keeps
        // the later time.
        if (isAway(next)) appBackgroundedAt.current = Date.now();
        setAppState(next);
      }),
    [],
  );
  return { appState, appBackgroundedAt };
};
