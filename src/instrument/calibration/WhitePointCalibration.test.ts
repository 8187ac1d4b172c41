/*
 * Tests calibration against a simulated instrument, from the request through the kept scan to the
 * commands that reach the device. Each case begins with `start`, which connects and calibrates
 * once, so that a kept scan exists, and then empties the log. Time is faked and moves only through
 * `pass`, so a request has to be begun first and awaited after time has passed. The last group
 * replaces the storage's write to make something happen in the middle of it.
 */
import { ColorReading } from '@/color/ColorReading';
import { pass, peripheral, startInstrumentLayer } from '../testing/startInstrumentLayer';

const cacheKey = 'last-cal-scan-sim-16.2';
const minuteMs = 60_000;

beforeEach(() => {
  jest.useFakeTimers();
});

/** Right after a Color Zephor 3 was connected and calibrated. */
async function start() {
  const app = startInstrumentLayer();
  const { ConnectionManager: manager, keyValue } = app;
  void manager.connect(peripheral('16.2', 'color_zephor_3'));
  await pass(20_000);
  // The first calibration has left its own calls; without this they would count in each case.
  await app.bench.clearLog();

  /** What it is calibrated with, or the code of the failure. */
  const calibrate = async (isForced?: boolean) => {
    // The failure is caught before time passes, so it arrives as a plain value and not as an
    // unhandled rejection.
    const answer = manager.requestZephorCalibration(isForced).catch((error) => error);
    await pass(10_000);
    return answer;
  };
  const changeEntry = async (change: (entry: { date: string; colorReading: object }) => object) =>
    keyValue.set(cacheKey, JSON.stringify(change(JSON.parse((await keyValue.get(cacheKey)) ?? ''))));
  return { ...app, manager, calibrate, changeEntry };
}

// A scan of this model may be used again for five minutes: four minutes pass, six don't. Firmware
// 6B.33 allows no reuse at all, and a forced request doesn't look at the kept scan.
it.each([
  ['of four minutes ago', 4, '6B.40', false, 0],
  ['of six minutes ago', 6, '6B.40', false, 1],
  ['of a firmware that needs a new one', 1, '6B.33', false, 1],
  ['of now, when a new one is wanted', 0, '6B.40', true, 1],
])('a calibration scan %s', async (_, minutes, firmware_version, isForced, newScans) => {
  const { calls, calibrate, changeEntry, keyValue } = await start();
  const date = new Date(Date.now() - minutes * minuteMs).toISOString();
  await changeEntry(({ colorReading }) => ({ date, colorReading: { ...colorReading, firmware_version } }));
  const startedAt = Date.now();
  await calibrate(isForced);
  expect(await calls('requestCalibrationScan')).toHaveLength(newScans);
  expect(await calls('setCalibration')).toHaveLength(1);
  // The entry is dated anew even when its scan was reused.
  const renewed = JSON.parse((await keyValue.get(cacheKey)) ?? '');
  expect(Date.parse(renewed.date)).toBeGreaterThanOrEqual(startedAt);
});

it('a scan that the instrument refuses comes with the failure and is not used again', async () => {
  const { calibrate, bench, keyValue } = await start();
  await bench.fail('setCalibration', '9009');
  // The failure keeps the instrument's code and carries the scan, while the entry is removed so
  // that the next request takes a new scan.
  expect(await calibrate()).toMatchObject({ code: '9009', scan: { serial: 'sim-16.2' } });
  expect(await keyValue.get(cacheKey)).toBeNull();
});

it('a loss meanwhile is what failed', async () => {
  const { manager, bench } = await start();
  const answer = manager.requestZephorCalibration(true).catch((error) => error);
  await pass(1000);
  await bench.drop();
  await pass(1000);
  // Whatever the interrupted scan itself fails with, the lost connection is reported in its place.
  expect(await answer).toMatchObject({ code: '9900' });
});

it('a calibration that is asked for while one runs joins it', async () => {
  const { manager, calls } = await start();
  const answers = Promise.all([
    manager.requestZephorCalibration(true),
    manager.requestZephorCalibration(true),
  ]);
  await pass(10_000);
  const [first, second] = await answers;
  // Both callers get the very same reading, from a single scan.
  expect(second).toBe(first);
  expect(await calls('requestCalibrationScan')).toHaveLength(1);

  // A finished run is no longer joined, so this request brings the number of scans to 2.
  void manager.requestZephorCalibration(true);
  await pass(10_000);
  expect(await calls('requestCalibrationScan')).toHaveLength(2);
});

it('one that the instrument never answers ends, and the next asks anew', async () => {
  const { manager, bench, calls } = await start();
  // Answers now come so slowly that the request fails within the 30 seconds.
  await bench.speed(0.001);
  const unanswered = manager.requestZephorCalibration(true).catch((error) => error);
  await pass(30_000);
  expect(await unanswered).toMatchObject({ code: '9100' });
  manager.requestZephorCalibration(true).catch(() => {});
  await pass(1000);
  expect(await calls('requestCalibrationScan')).toHaveLength(2);
});

it('two calibrations are set one after the other', async () => {
  const { manager, bench } = await start();
  const device = manager.connectedDevice;
  const scan = (await manager.lastCalibrationScan())?.colorReading ?? new ColorReading();
  void device?.setCalibration([scan]);
  void device?.setCalibration([scan]);
  await pass(5000);
  const steps = (await bench.log()).filter(({ name }) => name === 'setCalibration');
  // The second call reaches the instrument only after the first was answered.
  expect(steps.map(({ kind }) => kind)).toEqual(['call', 'answer', 'call', 'answer']);
});

describe('the kept scan', () => {
  // Stores an entry while `duringWrite` runs just before the actual write, and gives what is kept
  // in the end.
  const lateEntry = async (app: Awaited<ReturnType<typeof start>>, duringWrite: () => void) => {
    const { manager, keyValue } = app;
    const entry = await manager.lastCalibrationScan();
    if (!entry) throw new Error('The first calibration left none');
    const write = keyValue.set;
    jest.spyOn(keyValue, 'set').mockImplementation(async (...args) => {
      duringWrite();
      await write(...args);
    });
    // The date of 1970 tells this entry from the one stored before.
    await manager.setLastCalibrationScan({ ...entry, date: new Date(0) });
    // The clearing isn't awaited by its caller, so it gets time to end here.
    await pass(10);
    return keyValue.get(cacheKey);
  };

  it('is as before when its instrument went during the write', async () => {
    const app = await start();
    const before = await app.keyValue.get(cacheKey);
    // The cache notices after the write that the device has gone, and puts the former text back.
    expect(await lateEntry(app, () => app.manager.disconnect())).toBe(before);
  });

  it('is gone when all were cleared during the write', async () => {
    const app = await start();
    const clear = () => {
      app.manager.disconnect();
      void app.manager.clearAllCalibrationCaches();
    };
    // Clearing raises the epoch, so the former text isn't put back; the removal waits for the
    // write and then deletes its entry.
    expect(await lateEntry(app, clear)).toBeNull();
  });
});
