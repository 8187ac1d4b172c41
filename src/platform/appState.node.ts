import type { AppStates } from './appState.types';
import { phoneState } from './bench/phoneState';

function current() {
  const { appState } = phoneState.get();
  return appState === 'auto' ? 'active' : appState;
}

export const appState: AppStates = {
  current,
  onChange(listener) {
    let last = current();
    return phoneState.subscribe(() => {
      const next = current();
      if (next === last) return;
      last = next;
      listener(next);
    });
  },
};
