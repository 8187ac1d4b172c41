import type { AppStates } from './appState.types';
import { phoneState } from './bench/phoneState';

/** A hidden page is in the background. */
function current() {
  const ordered = phoneState.get().appState;
  if (ordered !== 'auto') return ordered;
  return document.visibilityState === 'hidden' ? 'background' : 'active';
}

export const appState: AppStates = {
  current,
  onChange(listener) {
    let last = current();
    const report = () => {
      const next = current();
      if (next === last) return;
      last = next;
      listener(next);
    };
    document.addEventListener('visibilitychange', report);
    const unsubscribe = phoneState.subscribe(report);
    return () => {
      document.removeEventListener('visibilitychange', report);
      unsubscribe();
    };
  },
};
