import { store } from '@/app/state/store';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';

/** What the store went through since the start. */
const states: string[] = [];
store.subscribe(() => {
  const { currentState } = store.getState().device.connectionState;
  if (states.at(-1) !== currentState) states.push(currentState);
});

const layer = { AppConnectionManager, ConnectionManager, reduxTargetBatch, states };

declare global {
  var instrument: typeof layer;
}
globalThis.instrument = layer;

/** The app itself, with its instrument layer on the page for the browser tests to call. */
export { App as InstrumentPage } from '@/start/App';
