/*
 * Answers with the state set on the simulated phone and listens there for changes; 'auto' is read
 * as 'active'.
 */
import { changeReporter } from '@/lib/changeReporter';
import { phoneState } from '../bench/phoneState';
import type { AppStates } from './types';

function current() {
  const { appState } = phoneState.get();
  return appState === 'auto' ? 'active' : appState;
}

export const appState: AppStates = {
  current,
  onChange: (listener) => phoneState.subscribe(changeReporter(current, listener)),
};
