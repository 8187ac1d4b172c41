/*
 * Builds a separate copy of the app's modules for each call, so that state kept in modules doesn't
 * leak from one test to another. The host, translations and app environment are set up first, then
 * the modules under test are loaded and their exports merged into one object. Around that object
 * come recorders for routes and connection states, and helpers to connect, read the log and press
 * dialog buttons. The one import at the top is a type, so importing this helper doesn't itself
 * load the app.
 */
import type { Host } from '@/platform/host/types';

/**
 * Uses require because an import would be resolved once, outside the isolated registry. The casts
 * bring back the types that require loses. If two modules export the same name, the later one
 * wins.
 */
const load = () => ({
  ...(require('@/account/CurrentUser') as typeof import('@/account/CurrentUser')),
  ...(require('@/app/state/store') as typeof import('@/app/state/store')),
  ...(require('@/app/toast/Toast') as typeof import('@/app/toast/Toast')),
  ...(require('@/app/tracking/appTracker') as typeof import('@/app/tracking/appTracker')),
  ...(require('@/platform/bench/createBench') as typeof import('@/platform/bench/createBench')),
  ...(require('@/platform/dialogs/openDialogs') as typeof import('@/platform/dialogs/openDialogs')),
  ...(require('@/platform/keyValue') as typeof import('@/platform/keyValue')),
  ...(require('../AppConnectionManager') as typeof import('../AppConnectionManager')),
  ...(require('../ConnectionManager') as typeof import('../ConnectionManager')),
  ...(require('../DeviceScanManager') as typeof import('../DeviceScanManager')),
  ...(require('../scanning/scanOnButtonPress') as typeof import('../scanning/scanOnButtonPress')),
  ...(require('../systemServices') as typeof import('../systemServices')),
});

/** The instrument layer on a phone of its own, with the simulated instruments near. Needs fake timers. */
export function startInstrumentLayer(host: Partial<Host> = {}) {
  /** Routes that the app was led to; "back" leads away from one. */
  const routes: string[] = [];
  // Assigned inside the callback below, which runs synchronously; the compiler can't see that,
  // hence the assertion.
  let app!: ReturnType<typeof load>;
  jest.isolateModules(() => {
    (require('@/platform/host') as typeof import('@/platform/host')).setHost(host);
    (require('@/i18n/translate') as typeof import('@/i18n/translate')).initTranslations();
    (require('@/app/testing/joinApp') as typeof import('@/app/testing/joinApp')).joinApp({
      navigate: ({ routeName }) => void routes.push(routeName),
    });
    (require('./joinInstrument') as typeof import('./joinInstrument')).joinInstrument({
      goBack: () => routes.push('back'),
    });
    // Must stay inside the callback: loaded outside it, these modules would be other instances
    // than the ones just set up.
    app = load();
  });
  const bench = app.createBench();
  const calls = async (name: string) =>
    (await bench.log()).filter((entry) => entry.kind === 'call' && entry.name === name);

  /** The states that the store has gone through. */
  const states: string[] = [];
  // The store also notifies of unrelated changes, so a state is added only when it differs from
  // the last one: A, A, B, A is kept as A, B, A.
  app.store.subscribe(() => {
    const { currentState } = app.store.getState().device.connectionState;
    if (states.at(-1) !== currentState) states.push(currentState);
  });
  app.ConnectionManager.listener = app.AppConnectionManager;

  // The connection isn't awaited, since it can need timers that move only when the test passes
  // time.
  const connect = async (device = colorZephor3) => {
    void app.ConnectionManager.connect(device);
    await pass(20_000);
  };
  const dialog = () => app.openDialogs.snapshot().at(-1);
  // Presses by label in the newest dialog, and does nothing if no button has that label.
  const press = (text: string) => {
    const button = dialog()?.buttons.find((one) => one.text === text);
    if (button) dialog()?.press(button);
  };
  return { ...app, bench, calls, routes, states, connect, dialog, press };
}

/**
 * The async variant also lets promise callbacks run between timers, so chains of awaits and
 * timeouts advance together.
 */
export const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/**
 * The model "16.2" gives the id "peripheral-sim-16.2" and the serial "sim-16.2".
 */
export const peripheral = (model: string, deviceModel: string) => ({
  peripheral_id: `peripheral-sim-${model}`,
  serial: `sim-${model}`,
  deviceModel,
  rssi: -60,
  name: '',
});

const colorZephor3 = peripheral('16.2', 'color_zephor_3');
