/*
 * Runs the connection manager against a simulated instrument and a fake clock, and checks what it
 * reports to its listener and which native calls it makes. start replaces the listener with one
 * that writes states and errors into arrays. The tests then set off events or failures on the
 * bench, move the clock with pass, and compare the arrays or the call log. Several expectations
 * pin a time limit by looking just before and just after it.
 */
import { pass, peripheral, startInstrumentLayer } from './testing/startInstrumentLayer';

const colorimeter = peripheral('16.2', 'color_zephor_3');

beforeEach(() => {
  // Reconnect delays and keep-alive take seconds to minutes, which the tests step through without
  // real waiting.
  jest.useFakeTimers();
});

/** A manager whose reports are only written down. */
function start(os: 'android' | 'ios' = 'android') {
  const app = startInstrumentLayer({ os });
  const { ConnectionManager: manager } = app;
  const reports: string[] = [];
  const errors: string[] = [];
  manager.listener = {
    // Writes one line for each report, the state followed by the names found, such as
    // "DEVICE_DISCOVERY near far".
    onConnectionStateChange: ({ currentState, discoveredDevices = [] }) =>
      reports.push([currentState, ...discoveredDevices.map(({ name }) => name)].join(' ')),
    onConnectionError: ({ code }) => errors.push(code),
    onBatteryLevelUpdated: () => {},
    onDeadBattery: () => reports.push('dead battery'),
    onButtonPress: () => {},
    onOperationError: (error) => errors.push(error.message),
  };
  const connect = async () => {
    // Not awaited, because the connection needs the clock to move, which the next line does.
    void manager.connect(colorimeter);
    await pass(10_000);
    // Emptied in place, since the listener and the test hold the same array; the test then sees
    // just what follows the connection.
    reports.length = 0;
  };
  return { ...app, manager, reports, errors, connect };
}

describe('search', () => {
  it('lists the strongest instrument first, and only allowed ones', async () => {
    const { manager, reports, bench } = start();
    void manager.discoverPeripherals({ devices: ['none'] });
    await pass(100);
    // The null entry has to be dropped, and the missing serial becomes empty text. An rssi of -40
    // is stronger than -70, so "near" comes first although it was listed last.
    const devices = [
      null,
      { name: 'far', rssi: -70, deviceModel: 'zephor' },
      { name: 'near', rssi: -40, deviceModel: 'brantix' },
    ];
    await bench.emit('didDiscoverPeripheral', { devices });
    expect(manager.discoveredDevices).toMatchObject([{ name: 'near' }, { name: 'far', serial: '' }]);
    // Set while the search runs: the same event now yields "far" alone, without a new search.
    manager.allowedDevices = ['zephor'];
    await bench.emit('didDiscoverPeripheral', { devices });
    expect(reports.slice(-2)).toEqual(['DEVICE_DISCOVERY near far', 'DEVICE_DISCOVERY far']);
  });

  it('for the saved instrument can start again after the user refused Bluetooth', async () => {
    const { manager, bench, calls } = start();
    // Hits the first of the two searches. That one ends before discoverPeripherals, so a single
    // call in the log proves that the second got through.
    await bench.fail('enableBluetooth', '8001');
    manager.lowPowerDiscoveryAndConnect('peripheral-sim-16.2');
    await pass(100);
    manager.lowPowerDiscoveryAndConnect('peripheral-sim-16.2');
    await pass(100);
    expect(await calls('discoverPeripherals')).toHaveLength(1);
  });
});

describe('connection', () => {
  it.each([
    ['android', 0],
    ['ios', 1],
  ] as const)('on %s tells by the attempt whether an event still counts', async (os, count) => {
    const { manager, errors, bench } = start(os);
    void manager.connect(colorimeter);
    // The event names an attempt other than the running one. Android drops it, iOS reports it all
    // the same.
    await bench.emit('didError', { code: '9015', connection_attempt: 'earlier' });
    expect(errors).toHaveLength(count);
  });

  it('does not take an instrument for ready that went while it was asked for its calibration', async () => {
    const { manager, reports, bench } = start();
    void manager.connect(colorimeter);
    // Steps by single milliseconds to stop right after the connection stands, while the question
    // about calibration is still open.
    while (!manager.isConnected) await pass(1);
    // Keeps the manager from searching for the lost instrument, which would add reports after
    // DISCONNECTED.
    manager.shouldPreventAutoReconnect = true;
    await bench.drop();
    await pass(5000);
    expect(reports.slice(-2)).toEqual(['FETCHING_CALIBRATION', 'DISCONNECTED']);
  });

  it('ends when the instrument cannot tell whether it is calibrated', async () => {
    const { manager, reports, bench } = start();
    await bench.fail('checkIsCalibrated', '1234');
    void manager.connect(colorimeter);
    await pass(10_000);
    expect(reports.at(-1)).toBe('DISCONNECTED');
    expect(manager.isConnected).toBe(false);
  });

  it('retries until another attempt begins', async () => {
    const { manager, bench, calls } = start();
    await bench.fail('connect', '9015', { times: 'always' });
    void manager.connect(colorimeter);
    await pass(5000);
    // The first connect and this retry make two calls.
    manager.createConnectionRetry()?.();
    await pass(5000);
    expect(await calls('connectToWithAttempt')).toHaveLength(2);
    const retryDuringSearch = manager.createConnectionRetry();
    // A search is no new attempt, so the retry made before it still works and brings the third
    // call.
    void manager.discoverPeripherals({ devices: [] });
    await pass(1000);
    retryDuringSearch?.();
    await pass(5000);
    expect(await calls('connectToWithAttempt')).toHaveLength(3);
    const retry = manager.createConnectionRetry();
    // Halting voids the retry made just before, so the count stays at three.
    manager.haltConnect();
    retry?.();
    expect(await calls('connectToWithAttempt')).toHaveLength(3);
  });

  it('is dropped on ios when the instrument module leaves a question open', async () => {
    const { manager, bench, connect } = start('ios');
    await connect();
    // Slows the bench so far that the answer does not arrive within the limit, which lies at 4999
    // + 1 = 5000 ms.
    await bench.speed(0.001);
    void manager.checkConnectionState();
    await pass(4999);
    expect(manager.isConnected).toBe(true);
    await pass(1);
    expect(manager.isConnected).toBe(false);
  });
});

describe('loss', () => {
  it.each(['android', 'ios'] as const)('is followed on %s by searches that wait longer', async (os) => {
    const { bench, connect } = start(os);
    await connect();
    // Makes each new try fail, so that one drop leads to a whole series of losses and searches.
    await bench.fail('connect', '9015', { times: 'always' });
    await bench.clearLog();
    await bench.drop();
    await pass(40_000);
    const log = await bench.log();
    // Measures from each disconnect to the next stopDiscovery in the log, which marks the start of
    // the search that follows. A disconnect with no search after it adds nothing.
    const waits = log.flatMap(({ name, t }, index) => {
      if (name !== 'didPeripheralDisconnect') return [];
      const search = log.slice(index).find((entry) => entry.name === 'stopDiscovery');
      return search ? [search.t - t] : [];
    });
    expect(waits.slice(0, 4)).toEqual([0, 3000, 5000, 5000]);
  });

  it('is noticed though an attempt was given up while the instrument was connected', async () => {
    const { manager, reports, bench, connect } = start();
    await connect();
    // Read before the halt, so the event carries the token of the connection that still stands and
    // must count.
    const token = String(manager.connectionGeneration);
    manager.haltConnect();
    await bench.emit('didPeripheralDisconnect', { connection_attempt: token });
    expect(reports).toEqual(['DISCONNECTED']);
  });

  // The two rows enclose the limit: at 2900 ms the event is ignored, at 3000 ms it is reported.
  it.each([
    ['so soon it is an echo', 2900, []],
    ['later it is news', 3000, ['DISCONNECTED']],
  ])('reported after a wanted disconnect: %s', async (_, ms, expected) => {
    const { manager, reports, bench, connect } = start();
    await connect();
    manager.disconnect();
    await pass(ms);
    // Removes what the wanted disconnect itself reported, leaving just the effect of the late
    // event.
    reports.length = 0;
    await bench.emit('didPeripheralDisconnect', { serial: 'sim-16.2' });
    expect(reports).toEqual(expected);
  });

  // Both rows have 0 percent. With 3.7 volts that means a dead battery; with 0 volts nothing was
  // measured, and the connection stays.
  it.each([
    ['is dead', 3.7, ['dead battery', 'DISCONNECTED']],
    ['tells no voltage', 0, []],
  ])('follows when the battery %s', async (_, volts, expected) => {
    const { reports, bench, connect, manager } = start();
    await connect();
    await bench.clearLog();
    manager.onBatteryLevelUpdated(volts, 0);
    // The alert comes at once and the disconnect later, so at 499 ms just the first entry may be
    // there. The empty search log at the end shows that this loss is not repaired.
    await pass(499);
    expect(reports).toEqual(expected.slice(0, 1));
    await pass(10_000);
    expect(reports).toEqual(expected);
    expect((await bench.log()).filter(({ name }) => name === 'discoverPeripherals')).toEqual([]);
  });
});

it('keeps an instrument awake for five minutes, and lets it go then', async () => {
  const { manager, bench, calls, connect } = start();
  await connect();
  const switches = async () => (await calls('setKeepAlive')).map(({ data }) => (data as [boolean])[0]);
  // connect has already used 10 s, so this ends at 295 s, before the five minutes are over. The
  // check runs every 30 s and still keeps the instrument awake at exactly 300 s, so the switch
  // comes 330 s after keep-alive began, within the 340 s reached below.
  await pass(285_000);
  expect(await switches()).toEqual([true]);
  await pass(45_000);
  expect(await switches()).toEqual([true, false]);
  await pass(60_000);
  expect(manager.isConnected).toBe(false);

  // Once it is back, a loss is one to repair again.
  await bench.press('sim-16.2');
  // Running out of keep-alive has set shouldPreventAutoReconnect; the new connection has to lift
  // it, or the drop below would leave the manager disconnected.
  void manager.connectToSaved();
  await pass(5000);
  await bench.drop();
  await pass(5000);
  expect(manager.isConnected).toBe(true);
});

it.each(['{', '{}', 'null', '{"peripheral_id":""}'])(
  'counts the saved instrument %s as none',
  async (text) => {
    const { manager, keyValue } = start();
    // Stored before init, which reads it. The rows cover broken JSON, a missing id, null and an
    // empty id, and the unusable text must also be gone from storage afterwards.
    await keyValue.set('saved_device', text);
    await manager.init();
    expect(manager.savedDevice).toBeNull();
    expect(await keyValue.get('saved_device')).toBeNull();
  },
);
