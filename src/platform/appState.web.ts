import type { AppStates } from './appState.types';
import { phoneState } from './bench/phoneState';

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
