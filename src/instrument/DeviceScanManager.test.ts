/*
 * Runs the scan layer against a simulated instrument, from the button press to the events, routes
 * and dialogs that follow. Each test connects through start(), alters the simulated instrument
 * through bench, and moves the clock with pass(). Time is faked, so a promise that depends on a
 * timer must be given its time before it is awaited.
 */
import type { Host } from '@/platform/host/types';
import { pass, peripheral, startInstrumentLayer } from './testing/startInstrumentLayer';

const colorZephorPro = peripheral('12.0', 'color_zephor_pro');
const brantix3 = peripheral('17.0', 'brantix_3');

beforeEach(() => {
  // Cooldowns and timeouts of many seconds then pass without real waiting.
  jest.useFakeTimers();
});

/** With an instrument that is ready, and a page that listens to its button. */
async function start({ device, ...host }: Partial<Host> & { device?: ReturnType<typeof peripheral> } = {}) {
  // The host settings are spread last, so a test can replace the default edition or choose a
  // platform.
  const app = startInstrumentLayer({ edition: 'quilletColor', ...host });
  await app.connect(device);
  // Cleared after connecting, so that the calls a test counts are those it caused itself.
  await app.bench.clearLog();
  const events: string[] = [];
  const listener = {
    onScanStarted: () => void events.push('started'),
    onScan: () => void events.push('reading'),
    // Object() lets the code be read from whatever was thrown, even undefined, without a second
    // error.
    onScanError: (error: unknown) => void events.push(`error ${Object(error).code}`),
  };
  // Presses the button as the instrument would and offers the listener to the scan; the result
  // isn't awaited, since the test has to move the clock first.
  const pressButton = () => {
    app.AppConnectionManager.onButtonPress();
    void app.scanOnButtonPress(() => listener);
  };
  const cooldown = () => app.store.getState().device.deviceScanCooldown;
  const rest = async () => {
    // Advances in small steps until the store shows no cooldown; without one it returns at once.
    while (cooldown() > 0) await pass(333);
  };
  return { ...app, events, pressButton, cooldown, rest };
}

// The first scan brings no rest, the next six bring 5, and the eighth brings 9. Resting fully
// between scans shows that the growth comes from repeated use.
it('lets a Brantix 3 rest longer and longer', async () => {
  const { pressButton, cooldown, rest } = await start({ edition: 'quillet', device: brantix3 });
  const cooldowns: number[] = [];
  for (let scans = 0; scans < 8; scans++) {
    pressButton();
    await pass(4010);
    cooldowns.push(cooldown());
    await rest();
  }
  expect(cooldowns).toEqual([0, 5, 5, 5, 5, 5, 5, 9]);
});

it('takes one scan for several presses, and none while the instrument rests', async () => {
  const { pressButton, events, calls } = await start();
  // The presses fall at 0, 500, 1000 and 4500 ms. The second and third meet the running scan, the
  // fourth meets the cooldown.
  for (const ms of [500, 500, 3500, 500]) {
    pressButton();
    await pass(ms);
  }
  expect(await calls('requestColorScan')).toHaveLength(1);
  expect(events).toEqual(['started', 'reading']);
});

it('refuses a second request, and lets the first one go on', async () => {
  const { DeviceScanManager } = await start({ os: 'ios' });
  // Deliberately not awaited, so that the second request finds it still running.
  const first = DeviceScanManager.requestColorScan();
  await expect(DeviceScanManager.requestColorScan()).rejects.toMatchObject({ code: '9016' });
  await pass(5000);
  expect((await first).title()).toBe('Scanned Color');
  // The third request fails for another reason than the second: 9101 is the cooldown, 9016 the
  // scan in progress.
  await expect(DeviceScanManager.requestColorScan()).rejects.toMatchObject({ code: '9101' });
});

// The closed shutter gives an error instead of a reading, yet the same scan is used once for
// setCalibration.
it('calibrates the instrument with a scan of the closed shutter, and shows how to open it', async () => {
  const { bench, pressButton, events, routes, calls } = await start();
  await bench.set({ shutter: 'closed' });
  pressButton();
  await pass(6000);
  expect(await calls('setCalibration')).toHaveLength(1);
  expect(routes).toEqual(['ShutterNotice-Screen']);
  expect(events).toEqual(['started', 'error sierra-charlie']);
});

it.each([
  ['Color Zephor', peripheral('4.0', 'zephor')],
  ['Color Zephor 1', peripheral('4.1', 'cz1v2')],
])('asks to remove the cap of a %s, until the user wants to hear no more of it', async (_, device) => {
  const { bench, pressButton, events, dialog, press, rest } = await start({ device });
  await bench.set({ shutter: 'closed' });
  pressButton();
  await pass(6000);
  expect(dialog()).toMatchObject({
    title: 'Scan Error',
    message: 'Remove the calibration cap before scanning, then try again.',
    buttons: [{ text: "Don't Show Again" }, { text: 'OK' }],
  });
  press("Don't Show Again");
  await rest();
  // The shutter is still closed here, so the reading shows that the cap is no longer minded, not
  // that it was removed.
  pressButton();
  await pass(6000);
  expect(events).toEqual(['started', 'error sierra-charlie', 'started', 'reading']);
});

it('asks for a calibration after 50 scans', async () => {
  const { bench, pressButton, routes, states, rest } = await start();
  // 49 scans lie behind the last calibration. The first press makes 50, which is still allowed;
  // the second makes 51 and opens the page.
  await bench.set({ scan_count: 1049, last_cal_scan_count: 1000 });
  pressButton();
  await pass(5000);
  expect(routes).toEqual([]);
  await rest();
  pressButton();
  await pass(5000);
  expect(routes).toEqual(['Calibrate']);
  expect(states.at(-1)).toBe('AWAITING_WHITEPOINT_CALIBRATION');
});

it('scans although the record of the last scan is damaged', async () => {
  const { keyValue, bench, pressButton, events } = await start();
  // A lone brace can't be parsed as JSON. The record is damaged before the instrument is dropped,
  // so it is met again after the reconnect.
  await keyValue.set('sim-16.2_lastscan', '{');
  await bench.drop();
  await pass(20_000);
  pressButton();
  await pass(5000);
  expect(events).toEqual(['started', 'reading']);
  // The successful scan also replaces the damaged record with a usable one.
  expect(await keyValue.get('sim-16.2_lastscan')).toContain('"scan":{');
});

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  it('gives up a scan that is not answered, and takes the next one', async () => {
    const { bench, pressButton, dialog, press, events } = await start({ os });
    // The answer would take 90 seconds, so it is still outstanding when the clock stops just after
    // 30.
    await bench.set({ ms: { scan: 90_000 } });
    pressButton();
    await pass(30_100);
    expect(dialog()).toMatchObject({
      title: 'Scan Error (9100)',
      message: 'Scan timeout has elapsed, please try again.',
    });
    press('OK');
    await bench.set({ ms: { scan: 4000 } });
    pressButton();
    await pass(5000);
    expect(events).toEqual(['started', 'error 9100', 'started', 'reading']);
  });

  it('shows how to charge an instrument that refuses to scan because its battery is empty', async () => {
    const { bench, pressButton, dialog, routes, states } = await start({ os });
    await bench.set({ battery: { percent: 0 } });
    pressButton();
    await pass(1000);
    // Compared as sets, because it doesn't matter how often the page is opened, only that no other
    // page is.
    expect(new Set(routes)).toEqual(new Set(['BatteryChargingHelp']));
    expect(dialog()).toBeUndefined();
    // One second is enough for the 500 ms notice of ConnectionManager and the disconnect after it.
    expect(states.at(-1)).toBe('DISCONNECTED');
  });
});

it('scans again after the instrument was lost during a scan', async () => {
  const { bench, pressButton, dialog, press, events } = await start();
  pressButton();
  await pass(1000);
  await bench.drop();
  // Leaves time for the automatic reconnect, without which the second press would find no
  // instrument.
  await pass(20_000);
  expect(dialog()?.title).toBe('Scan Error (9900)');
  press('OK');
  pressButton();
  await pass(5000);
  expect(events).toEqual(['started', 'error 9900', 'started', 'reading']);
});

it('keeps a Color Zephor Pro warm', async () => {
  const { calls } = await start({ edition: 'quillet', device: colorZephorPro });
  // No warming scan within 280 seconds, then exactly one by 340, so the test fixes a window and
  // not an exact moment.
  await pass(280_000);
  expect(await calls('requestCalibrationScan')).toHaveLength(0);
  await pass(60_000);
  expect(await calls('requestCalibrationScan')).toHaveLength(1);
});
