/*
 * Takes the app state from the simulated phone; 'auto' counts as 'active', as no page's visibility
 * is consulted here.
 */
import type { AppStates } from './appState.types';
import { phoneState } from './bench/phoneState';
import { changeReporter } from './changeReporter';

function current() {
  const { appState } = phoneState.get();
  return appState === 'auto' ? 'active' : appState;
}

export const appState: AppStates = {
  current,
  onChange: (listener) => phoneState.subscribe(changeReporter(current, listener)),
};
