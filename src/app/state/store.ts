import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import type { RootState } from './RootState';
import { reducer, type StoreAction } from './reducer';

/** Runs at once and may dispatch other actions. */
export type DeferredAction = (dispatch: (action: StoreAction) => void, getState: () => RootState) => void;

const runDeferredActions: Middleware<(action: DeferredAction) => void, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

/** The state that screens and services share. It ends with the process; who needs more writes it to storage. */
export const store = legacy_createStore(reducer, undefined, applyMiddleware(runDeferredActions));
