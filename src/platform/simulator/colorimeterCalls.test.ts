/*
 * Drives the simulated native module through its calls, over a real radio, clock and instrument
 * list, and checks which events and answers come out. Time is fake: a call is started, often
 * without awaiting it, and `pass` moves the clock so that attempts, scans and sleep can run.
 * `setUp` builds a fresh world for each test and notes events as short texts, which `takeEvents`
 * hands over and clears. The first group follows searches and connections, the second an
 * instrument that is connected.
 */
import { ColorReading } from '@/color/ColorReading';
import type { ColorimeterEventName } from '../nativeModules/Colorimeter.types';
import { Clock } from './Clock';
import { colorimeterCalls } from './colorimeterCalls';
import type { InstrumentChanges } from './Instrument';
import { InstrumentList } from './InstrumentList';
import type { Phone } from './Phone.types';
import { Radio } from './Radio';

const eventNames: ColorimeterEventName[] = [
  'didDiscoverPeripheral',
  'didPeripheralConnect',
  'didPeripheralDisconnect',
  'connectionDidChangeState',
  'didError',
  'didPressButton',
];

beforeEach(() => {
  jest.useFakeTimers();
});

/**
 * The async variant lets promise callbacks run between timers. Without that, code that awaits one
 * timer before it sets the next would stop after the first.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(1000 * seconds);

/** Lets the time go on that an answer takes, and gives the code of a failure. */
async function answer<Answer>(call: Promise<Answer>): Promise<Answer | string> {
  // The handler is attached before time moves, so a call that fails meanwhile is no unhandled
  // rejection.
  const settled = call.catch(({ code }) => `failed ${code}`);
  await pass(5);
  return settled;
}

function setUp(phone: Partial<Phone> = {}) {
  const clock = new Clock();
  // The storage reads nothing and forgets what is written, so no test sees the instruments that
  // another one changed.
  const instruments = new InstrumentList({ read: () => undefined, write: () => {} }, clock.notify);
  const fullPhone: Phone = {
    os: 'android',
    bluetooth: () => 'on',
    switchBluetoothOn: () => {},
    isLocationOn: () => true,
    isOnline: () => true,
    takeFault: () => undefined,
    ...phone,
  };
  const radio = new Radio(instruments, fullPhone, clock);
  const colorimeter = colorimeterCalls(radio, fullPhone, clock);

  /** Each event in short: state or name, what it tells, and the attempt it belongs to. */
  const events: string[] = [];
  for (const name of eventNames) {
    colorimeter.addListener(name, (event) => {
      const { connection_attempt: token } = event as { connection_attempt?: string };
      // Progress 0 is left out, so the first state 5 has no percentage and the next reads `state 5
      // 10%`.
      const text =
        'current_state' in event
          ? `state ${event.current_state}${event.calibrationFetchProgress ? ` ${event.calibrationFetchProgress}%` : ''}`
          : `${name}${'code' in event ? ` ${event.code}` : ''}`;
      events.push(token ? `${text} (${token})` : text);
    });
  }
  const connect = async (serial: string) => {
    void colorimeter.connectTo(`peripheral-${serial}`, true);
    // A first pairing takes 750 + 750 + 10 × 200 = 3500 ms, so five seconds are enough.
    await pass(5);
    events.length = 0;
  };
  return { colorimeter, instruments, radio, connect, takeEvents: () => events.splice(0) };
}

/**
 * Eleven states in all: 0% without a number, then 10% to 100%.
 */
const alignmentStates = (token: string) => [
  `state 5 (${token})`,
  ...Array.from({ length: 10 }, (_, index) => `state 5 ${10 * (index + 1)}% (${token})`),
];

describe('connection', () => {
  test('a chosen instrument asks for a confirmation at the first pairing only', async () => {
    const { colorimeter, takeEvents } = setUp();
    const connect = async (token: string) => {
      void colorimeter.connectToWithAttempt?.('peripheral-sim-16.2', token);
      await pass(5);
      return takeEvents();
    };
    const connected = (token: string) => [...alignmentStates(token), `didPeripheralConnect (${token})`];

    // x1 pairs for the first time and passes state 4. x2 finds the alignment data kept and skips
    // that state. x3 is connected already, so its attempt ends at once with the connect event
    // alone.
    expect(await connect('x1')).toEqual(['state 3 (x1)', 'state 4 (x1)', ...connected('x1')]);
    await answer(colorimeter.disconnect());
    expect(takeEvents()).toEqual(['didPeripheralDisconnect']);
    expect(await connect('x2')).toEqual(['state 3 (x2)', ...connected('x2')]);
    expect(await connect('x3')).toEqual(['didPeripheralConnect (x3)']);
  });

  test('a search lists what is near until it is ended', async () => {
    const { colorimeter, instruments, takeEvents } = setUp();
    const found: string[][] = [];
    colorimeter.addListener('didDiscoverPeripheral', ({ devices }) => {
      found.push(devices.map(({ serial }) => serial ?? ''));
    });
    void colorimeter.discoverPeripherals({ devices: ['brantix'], attempt_token: 'x1' });
    await pass(1);
    // The first list comes after 500 ms and the next one 1000 ms later, so falling asleep at 1 s
    // takes sim-11.0 out of the second list only.
    instruments.change('sim-11.0', { awake: false });
    await pass(1);
    expect(found).toEqual([
      ['sim-11.0', 'sim-11.1', 'sim-13.0'],
      ['sim-11.1', 'sim-13.0'],
    ]);
    expect(takeEvents()).toEqual(['state 2 (x1)', ...Array(2).fill('didDiscoverPeripheral (x1)')]);

    // Both calls end the same search, yet `state 1` is told once, and without the token.
    void colorimeter.haltConnect();
    void colorimeter.stopDiscovery();
    await pass(5);
    expect(takeEvents()).toEqual(['state 1']);
  });

  test('a new attempt silences the one before', async () => {
    const { colorimeter, takeEvents } = setUp({ os: 'ios' });
    void colorimeter.discoverPeripherals({});
    await pass(1);
    takeEvents();
    // All three calls are made before any time passes. Neither the idle state of halting nor a
    // state 3 for sim-11.0 is told; the last attempt alone speaks.
    void colorimeter.haltConnect();
    void colorimeter.connectTo('peripheral-sim-11.0', true);
    void colorimeter.connectTo('peripheral-sim-16.0', true);
    await pass(5);
    expect(takeEvents().filter((event) => !event.startsWith('state 5'))).toEqual([
      'state 3',
      'state 4',
      'didPeripheralConnect',
    ]);
    expect(await answer(colorimeter.getDeviceInfo())).toMatchObject({ serial: 'sim-16.0' });
  });

  test('halting drops a pending connection, but not an established one', async () => {
    const { colorimeter, takeEvents, connect } = setUp();
    void colorimeter.connectToWithAttempt?.('peripheral-sim-11.0', 'x1');
    await pass(1);
    takeEvents();
    void colorimeter.haltConnect();
    await pass(5);
    expect(takeEvents()).toEqual(['state 1']);

    await connect('sim-11.0');
    await answer(colorimeter.haltConnect());
    expect(takeEvents()).toEqual([]);
    expect(await answer(colorimeter.requestColorScan())).toMatchObject({ scan_count: 1201 });
  });

  test('an expected instrument connects as soon as its button wakes it up', async () => {
    const { colorimeter, instruments, radio, takeEvents } = setUp();
    instruments.change('sim-16.2', { awake: false });
    void colorimeter.discoverPeripherals({
      devices: [],
      low_power_scan: { peripheral_id: 'peripheral-sim-16.2' },
      attempt_token: 'x1',
    });
    // Waiting for an expected instrument has no limit and emits nothing, not even `state 2`.
    await pass(3600);
    expect(takeEvents()).toEqual([]);
    radio.press('sim-16.2');
    await pass(5);
    // There is no state 4 although this is the first pairing, since the user did not choose the
    // instrument from a list.
    expect(takeEvents()).toEqual(['state 3 (x1)', ...alignmentStates('x1'), 'didPeripheralConnect (x1)']);
  });

  test.each<[string, InstrumentChanges, Partial<Phone>, string]>([
    ['an instrument that sleeps', { awake: false }, {}, '9015'],
    ['no network for the alignment data', {}, { isOnline: () => false }, '9014'],
    ['no network on ios', {}, { os: 'ios', isOnline: () => false }, '-1009'],
    ['a failure that the bench ordered', {}, { takeFault: () => ({ code: '9010', message: '' }) }, '9010'],
    ['Bluetooth switched off', {}, { bluetooth: () => 'off' }, '9005'],
  ])('fails with %s', async (_, changes, phone, code) => {
    const { colorimeter, instruments, takeEvents } = setUp(phone);
    instruments.change('sim-16.2', changes);
    void colorimeter.connectTo('peripheral-sim-16.2', true);
    // A sleeping instrument gets 750 + 29,250 ms = 30 s before it fails with 9015; the other cases
    // end sooner.
    await pass(31);
    expect(takeEvents().filter((event) => !event.startsWith('state'))).toEqual([
      `didError ${code}`,
      'didPeripheralDisconnect',
    ]);
  });

  test('tells no error of an instrument that nobody is watching', async () => {
    const { colorimeter, takeEvents } = setUp({ os: 'ios', isOnline: () => false });
    void colorimeter.bgConnectTo?.('peripheral-sim-16.2', true);
    await pass(5);
    // The network is missed after the first step, at 0%. `bgConnectTo` leaves out `didError` but
    // still reports the disconnection.
    expect(takeEvents()).toEqual(['state 3', 'state 5', 'didPeripheralDisconnect']);
  });

  test('a search that fails ends idle', async () => {
    const { colorimeter, takeEvents } = setUp({ takeFault: () => ({ code: '8999', message: '' }) });
    void colorimeter.discoverPeripherals({ attempt_token: 'x1' });
    await pass(5);
    expect(takeEvents()).toEqual(['state 2 (x1)', 'didError 8999 (x1)', 'state 1']);
  });

  test('stops where the bench holds it', async () => {
    const { colorimeter, radio, takeEvents } = setUp();
    // 45 is no regular step. The attempt sorts it in among 0, 10, 20 and so on, and so stops
    // between 40 and 50.
    radio.hold({ state: 5, progress: 45 });
    void colorimeter.connectTo('peripheral-sim-16.2', true);
    await pass(3600);
    expect(takeEvents().at(-1)).toBe('state 5 45%');
    radio.release();
    await pass(5);
    expect(takeEvents().at(-1)).toBe('didPeripheralConnect');
  });

  test.each<[string, (radio: Radio, instruments: InstrumentList) => void]>([
    ['the link drops', (radio) => radio.drop()],
    ['the instrument goes away', (_, instruments) => void instruments.change('sim-16.2', { near: false })],
  ])('a held connection fails when %s', async (_, breakOff) => {
    const { colorimeter, instruments, radio, takeEvents } = setUp();
    radio.hold({ state: 5, progress: 45 });
    void colorimeter.connectToWithAttempt?.('peripheral-sim-16.2', 'x1');
    await pass(5);
    takeEvents();
    // This ends the hold without a release, because the wait in a held state also watches whether
    // the instrument can be reached.
    breakOff(radio, instruments);
    await pass(1);
    expect(takeEvents()).toEqual(['didError 9015 (x1)', 'didPeripheralDisconnect (x1)']);
    // Releasing afterwards must not revive the failed attempt.
    radio.release();
    await pass(5);
    expect(takeEvents()).toEqual([]);
  });
});

describe('a connected instrument', () => {
  test('falls asleep a minute after its last use; reading information is no use', async () => {
    const { colorimeter, connect, takeEvents } = setUp();
    await connect('sim-11.0');
    await pass(30);
    await answer(colorimeter.requestColorScan());
    await pass(30);
    await answer(colorimeter.getDeviceInfo());
    // Counted from the scan request, 5 + 30 + 5 + 20 = 60 s pass without a disconnection, which
    // then comes within the next 10 s. Had `getDeviceInfo` at 35 s counted as use, the link would
    // last until 95 s at least.
    await pass(20);
    expect(takeEvents()).toEqual([]);
    await pass(10);
    expect(takeEvents()).toEqual(['didPeripheralDisconnect']);
  });

  test('stays awake with keep-alive on', async () => {
    const { colorimeter, connect, takeEvents } = setUp();
    await connect('sim-11.0');
    void colorimeter.setKeepAlive(true);
    await pass(3600);
    expect(takeEvents()).toEqual([]);
    void colorimeter.setKeepAlive(false);
    await pass(61);
    expect(takeEvents()).toEqual(['didPeripheralDisconnect']);
  });

  test('fails what still runs when the link is lost', async () => {
    const { colorimeter, connect, radio } = setUp();
    await connect('sim-11.0');
    const scans = [colorimeter.requestColorScan(), colorimeter.requestCalibrationScan()];
    // Handlers are attached before the link drops. The second scan is still waiting for the first,
    // and fails along with it.
    const codes = Promise.all(scans.map((scan) => scan.catch(({ code }) => code)));
    await pass(1);
    radio.drop('sim-11.0');
    expect(await codes).toEqual(['9900', '9900']);
    expect(await answer(colorimeter.disconnect())).toBe('failed 9900');
  });

  test('takes one scan after the other', async () => {
    const { colorimeter, connect } = setUp();
    await connect('sim-11.0');
    const finished: string[] = [];
    void colorimeter.requestColorScan().then(() => finished.push('scan'));
    void colorimeter.requestCalibrationScan().then(() => finished.push('calibration scan'));
    // Both were asked for at the same moment, but the second starts only when the first has ended:
    // one is done at 4 s, the other by 6.5 s.
    await pass(4);
    expect(finished).toEqual(['scan']);
    await pass(2.5);
    expect(finished).toEqual(['scan', 'calibration scan']);
  });

  test('must be calibrated after each connection when it has a shutter', async () => {
    const { colorimeter, connect, instruments } = setUp();
    await connect('sim-16.2');
    const calibrate = async () => {
      const scan = await answer(colorimeter.requestCalibrationScan());
      // The scan goes back through `ColorReading`, the form in which the app hands readings over.
      return answer(colorimeter.setCalibration([ColorReading.fromJSON(scan).toJSON()]));
    };
    expect(await answer(colorimeter.requestColorScan())).toBe('failed 9008');

    // With the shutter open the calibration scan does not read as white, so `setCalibration`
    // refuses it.
    instruments.change('sim-16.2', { shutter: 'open' });
    expect(await calibrate()).toBe('failed 9009');

    instruments.change('sim-16.2', { shutter: 'auto', ms: { scan: 0, calibration: 0 } });
    expect(await calibrate()).toBeUndefined();
    const scan = () => answer(colorimeter.requestColorScan());
    for (let count = 0; count < 50; count++) await scan();
    expect(await answer(colorimeter.checkIsCalibrated())).toBe(true);
    // The calibration holds for 50 scans and the 51st turns the check false. The 52nd still
    // succeeds, unlike the scan before the first calibration, which was refused with 9008.
    await scan();
    expect(await answer(colorimeter.checkIsCalibrated())).toBe(false);
    expect(await scan()).toHaveProperty('curve');

    // Connecting another instrument in between is enough to lose the calibration.
    await connect('sim-11.0');
    await connect('sim-16.2');
    expect(await answer(colorimeter.checkIsCalibrated())).toBe(false);
  });

  test.each([
    ['android', '9016'],
    ['ios', '9017'],
  ] as const)('refuses scans with an empty battery on %s', async (os, code) => {
    const { colorimeter, connect, instruments } = setUp({ os });
    await connect('sim-11.0');
    // A `percent` of 0 blocks scans, while `volts` of 0 below does not.
    instruments.change('sim-11.0', { battery: { percent: 0 } });
    expect(await answer(colorimeter.requestColorScan())).toBe(`failed ${code}`);
    instruments.change('sim-11.0', { battery: { volts: 0 } });
    expect(await answer(colorimeter.requestColorScan())).toHaveProperty('raw_color');
  });
});
