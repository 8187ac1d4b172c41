/*
 * Drives the instrument layer from the search to the calibration against simulated instruments, on
 * a clock that the tests move forward themselves. A test sets faults or delays on `bench`, starts
 * a connection, lets time pass and then reads the outcome from the recorded states, the dialog,
 * the routes and the tracked events. A fault or delay must be set before the step that it is to
 * hit. Many calls are started with `void`, so that the test can go on to move the clock while they
 * run.
 */
import { pass, peripheral, startInstrumentLayer } from './testing/startInstrumentLayer';

const colorZephor1 = peripheral('4.0', 'zephor');

beforeEach(() => {
  jest.useFakeTimers();
});

function start(...[host]: Parameters<typeof startInstrumentLayer>) {
  const app = startInstrumentLayer(host);
  const track = jest.spyOn(app.appTracker, 'trackConnectionEvent');
  const failed = jest.spyOn(app.appTracker, 'onCalibrationFailed');
  /** What was reported of finished attempts. */
  const attempts = () =>
    track.mock.calls
      .filter(([type]) => type === 'ConnectionAttemptCompleted')
      .map(([, , texts, numbers]) => ({ ...texts, ...numbers }));
  return { ...app, attempts, failed };
}

describe('an attempt to connect', () => {
  it('leads from the search to a calibrated instrument, and is reported with its way', async () => {
    const { AppConnectionManager, ConnectionManager, states, attempts, calls, keyValue } = start({
      edition: 'quilletColor',
    });
    AppConnectionManager.startDiscovery();
    await pass(2000);
    const [found] = ConnectionManager.discoveredDevices.filter(({ serial }) => serial === 'sim-16.2');
    void ConnectionManager.connect(found);
    await pass(20_000);
    expect(states).toEqual([
      'DISCONNECTED',
      'DEVICE_DISCOVERY',
      'DEVICE_CONNECTION',
      'AWAITING_CONFIRMATION',
      'FETCHING_CALIBRATION',
      'AUTO_CALIBRATING',
      'DEVICE_READY',
    ]);
    expect(ConnectionManager.getDiagnosticContext().connectionManagerState).toBe('DEVICE_READY');
    expect(await calls('requestCalibrationScan')).toHaveLength(1);
    expect(await calls('setCalibration')).toMatchObject([{ data: [[{ serial: 'sim-16.2' }]] }]);
    // The count of 6 leaves out the DISCONNECTED state from which the attempt set out; seven
    // states are listed above.
    expect(attempts()).toMatchObject([
      {
        outcome: 'success',
        connectionType: 'user_initiated',
        alignmentDataSuccess: 'true',
        autoCalibrationSuccess: 'true',
        stateCount: '6',
      },
    ]);
    // The saved text is compared character by character, so renaming, adding or reordering a field
    // fails here.
    expect(await keyValue.get('saved_device')).toBe(
      '{"peripheral_id":"peripheral-sim-16.2","serial":"sim-16.2","deviceModel":"color_zephor_3","rssi":0,"name":"saved-device"}',
    );
  });

  it.each([
    ['by the user', false, [{ outcome: 'abandoned', statesTraversed: 'DEVICE_DISCOVERY,DISCONNECTED' }]],
    ['by the app', true, []],
  ])('that was begun %s and given up', async (_, isAutoConnect, expected) => {
    const { AppConnectionManager, ConnectionManager, attempts } = start();
    // The flag decides whether giving up is reported: a search begun by the user ends as
    // abandoned, one begun by the app leaves no report.
    AppConnectionManager.setAutoConnect(isAutoConnect);
    AppConnectionManager.startDiscovery();
    await pass(2000);
    ConnectionManager.haltConnect();
    await pass(2000);
    expect(attempts()).toMatchObject(expected);
  });

  it('by the app itself succeeds after a loss', async () => {
    const { bench, connect, attempts, states } = start();
    await connect();
    // Emptied in place, because the layer goes on adding to this same array.
    states.length = 0;
    await bench.drop();
    await pass(20_000);
    expect(states.at(-1)).toBe('DEVICE_READY');
    // One attempt is the first connection, the other the app's own return after the loss.
    expect(attempts()).toHaveLength(2);
  });
});

it.each([
  ['ready', 'closed', 'DEVICE_READY'],
  ['not calibrated', 'open', 'AWAITING_WHITEPOINT_CALIBRATION'],
] as const)(
  'an instrument that is %s stays so when the central store is emptied',
  async (_, shutter, state) => {
    const { AppConnectionManager, bench, connect, states, store, attempts } = start();
    await bench.set({ shutter }, 'sim-16.2');
    await connect();
    // The reset makes DISCONNECTED the last state although the instrument is still held;
    // `reportHeldDevice` has to bring back both the state and the device info in the store.
    store.dispatch({ type: 'LOGOUT_RESET' });
    expect(states.at(-1)).toBe('DISCONNECTED');
    void AppConnectionManager.reportHeldDevice();
    await pass(10_000);
    expect(states.at(-1)).toBe(state);
    expect(store.getState().device.connectedDeviceInfo?.serial).toBe('sim-16.2');
    // Taking up a held instrument is no new attempt, so at most the first connection may have been
    // reported.
    expect(attempts().length).toBeLessThanOrEqual(1);
  },
);

it('an instrument that is ready stays so when its user comes back, also if it can say nothing just then', async () => {
  const { AppConnectionManager, ConnectionManager, bench, connect, states } = start();
  await connect();
  // The question whether it is calibrated fails, which must not be taken for a missing
  // calibration.
  await bench.fail('checkIsCalibrated', '9016');
  void AppConnectionManager.connectToSavedDevice();
  await pass(10_000);
  expect([ConnectionManager.isConnected, states.at(-1)]).toEqual([true, 'DEVICE_READY']);
});

describe('without a calibration', () => {
  it('of the closed shutter the user is led to close it', async () => {
    const { bench, connect, failed, routes, states, ConnectionManager } = start();
    await bench.set({ shutter: 'open' }, 'sim-16.2');
    await connect();
    expect(failed.mock.lastCall?.[1]).toMatchObject({ errorCode: 'sierra-charlie' });
    expect(states.at(-1)).toBe('AWAITING_WHITEPOINT_CALIBRATION');
    expect(routes).toEqual(['CloseShutterForCalibration']);

    // The shutter has to be closed before the new request, since the open one made the first
    // calibration fail.
    await bench.set({ shutter: 'closed' }, 'sim-16.2');
    void ConnectionManager.requestZephorCalibration(true);
    await pass(10_000);
    expect(states.at(-1)).toBe('DEVICE_READY');
  });

  it('of a first-generation instrument a dialog offers another one', async () => {
    const { bench, connect, dialog, press, states, attempts } = start();
    // The automatic calibration and the first Retry use up the two failures, so the loop sees the
    // waiting state once and the ready state after the second Retry.
    await bench.fail('setCalibration', '9009', { times: 2 });
    await connect(colorZephor1);
    for (const state of ['AWAITING_WHITEPOINT_CALIBRATION', 'DEVICE_READY']) {
      expect(dialog()?.title).toBe('Calibration Error');
      press('Retry');
      await pass(10_000);
      expect(states.at(-1)).toBe(state);
    }
    expect(dialog()).toBeUndefined();
    // The attempt counts as a success even though its automatic calibration failed, and the
    // retries add no attempts of their own.
    expect(attempts()).toMatchObject([{ outcome: 'success', autoCalibrationSuccess: 'false' }]);
  });

  it('an instrument is not ready because its user comes back from another app', async () => {
    const { bench, AppConnectionManager, ConnectionManager, dialog, states } = start();
    await bench.set({ ms: { calibration: 60_000 } }, 'sim-4.0');
    await bench.fail('setCalibration', '9009');
    void ConnectionManager.connect(colorZephor1);
    // Small steps stop the clock soon after the connection stands, so that the user's return falls
    // before the instrument is calibrated.
    while (!ConnectionManager.isConnected) await pass(10);
    void AppConnectionManager.connectToSavedDevice();
    await pass(10_000);
    void AppConnectionManager.connectToSavedDevice();
    await bench.set({ ms: { calibration: 1 } }, 'sim-4.0');
    await pass(10_000);
    expect(dialog()?.title).toBe('Calibration Error');
    void AppConnectionManager.connectToSavedDevice();
    await pass(10_000);
    expect(states.at(-1)).toBe('AWAITING_WHITEPOINT_CALIBRATION');
    // The whole list is searched, since a ready state that was soon replaced would not show in the
    // last entry.
    expect(states).not.toContain('DEVICE_READY');
  });

  it('because the instrument went, nobody is bothered', async () => {
    const { bench, connect, AppConnectionManager, states, routes, failed } = start();
    // Sixty seconds outlast the wait in `connect`, so the instrument is unpaired in the middle of
    // its calibration.
    await bench.set({ ms: { calibration: 60_000 } }, 'sim-16.2');
    await connect();
    expect(states.at(-1)).toBe('AUTO_CALIBRATING');
    void AppConnectionManager.unpair();
    await pass(10_000);
    expect(states.at(-1)).toBe('DISCONNECTED');
    // Both lists are spread into one, which is empty only if no screen was opened and no failed
    // calibration was tracked.
    expect([...routes, ...failed.mock.calls]).toEqual([]);
  });
});

describe('a connection error', () => {
  // Code 8999 opens no dialog, so title and buttons are undefined, yet it is reported as a failed
  // attempt like the others. Code 1234 gets the same dialog as 9015.
  it.each([
    ['9015', 'Connection Failure', ['Retry', 'OK']],
    ['9014', 'No Network', ['Retry']],
    ['9012', 'Color Scanner Error', ['OK']],
    ['8999', undefined, undefined],
    ['9007', 'Connection Failure', ['OK']],
    ['1234', 'Connection Failure', ['Retry', 'OK']],
  ])('%s is answered', async (code, title, buttons) => {
    const { bench, connect, dialog, attempts } = start();
    await bench.fail('connect', code);
    await connect();
    expect(dialog()?.title).toBe(title);
    expect(dialog()?.buttons.map(({ text }) => text)).toEqual(buttons);
    expect(attempts()).toMatchObject([{ outcome: 'failed', errorCode: code }]);
  });

  it('offers a retry that can succeed', async () => {
    const { bench, connect, press, states } = start();
    await bench.fail('connect', '9015');
    await connect();
    // The first try has used up the fault, so pressing the button can lead all the way to a ready
    // instrument.
    press('Retry');
    await pass(20_000);
    expect(states.at(-1)).toBe('DEVICE_READY');
  });

  it('names the company that keeps the phone from finding instruments', async () => {
    const { bench, AppConnectionManager, dialog, press, routes } = start();
    await bench.phone({ policy: { disallowBluetoothSharing: true } });
    // While connecting, the same code 9007 gives "Connection Failure" in the table above; during a
    // search on a phone with this policy it gets a title of its own, and OK leads back.
    await bench.fail('search', '9007');
    AppConnectionManager.startDiscovery();
    await pass(5000);
    expect(dialog()?.title).toBe('Bluetooth May Be Restricted');
    press('OK');
    expect(routes).toEqual(['back']);
  });
});
