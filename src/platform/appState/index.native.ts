/*
 * Narrows React Native's app states to three names, for the current state and for changes alike.
 */
import { AppState } from 'react-native';
import type { AppStateName, AppStates } from './types';

/**
 * Null and 'unknown', for example, count as 'active'.
 */
const named = (state: string | null | undefined): AppStateName =>
  state === 'inactive' || state === 'background' ? state : 'active';

export const appState: AppStates = {
  current: () => named(AppState.currentState),
  onChange(listener) {
    const subscription = AppState.addEventListener('change', (state) => listener(named(state)));
    return () => subscription.remove();
  },
};
