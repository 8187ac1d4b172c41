import { changeReporter } from '@/lib/changeReporter';
import { phoneState } from '../bench/phoneState';
import type { AppStates } from './types';

/** A hidden page is in the background. */
function current() {
  const ordered = phoneState.get().appState;
  if (ordered !== 'auto') return ordered;
  return document.visibilityState === 'hidden' ? 'background' : 'active';
}

// Back on the first screen leaves the app, and a touch opens it again.
window.addEventListener(
  'pointerdown',
  () => {
    if (phoneState.get().appState === 'background') phoneState.set({ appState: 'auto' });
  },
  true,
);

export const appState: AppStates = {
  current,
  onChange(listener) {
    const report = changeReporter(current, listener);
    document.addEventListener('visibilitychange', report);
    const unsubscribe = phoneState.subscribe(report);
    return () => {
      document.removeEventListener('visibilitychange', report);
      unsubscribe();
    };
  },
};
