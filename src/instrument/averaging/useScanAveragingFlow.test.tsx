/*
 * Drives the averaging hook through series of scans with the app's store, and checks its phase,
 * its count and the readings it hands on. The `start` helper renders the hook and gathers
 * completed readings, while `take` runs one scan from its start to its reading or failure. Some
 * cases keep handlers from before a change and call them afterwards, as a scan that is still
 * running would. The last case renders the accumulator alone, with fake timers, to test its delay.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { useScanAccumulator } from './useScanAccumulator';
import { useScanAveragingFlow } from './useScanAveragingFlow';

beforeAll(() => provideTestEnvironment());

const scan = (reflectance: number, gloss?: number) =>
  ColorReading.fromJSON({
    model: '16.2',
    start: 400,
    step: 10,
    curve: Array(31).fill(reflectance),
    gloss: gloss && { gloss },
  });

async function start(mode = 3, showAveraging = true) {
  const completed: ColorReading[] = [];
  const { result, rerender } = await renderHook(
    (isOffered: boolean) =>
      useScanAveragingFlow({
        showAveraging: isOffered,
        mode,
        onComplete: (reading) => void completed.push(reading),
      }),
    {
      initialProps: showAveraging,
      wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
    },
  );
  /** A scan keeps the handlers of the moment in which it began. */
  async function take(reading?: ColorReading) {
    // Reading the handlers once, before the scan starts, means that `onScan` comes from an older
    // render than the state it meets.
    const { onScanStarted, onScan, onScanFailed } = result.current;
    await act(async () => onScanStarted());
    await act(async () => (reading ? onScan(reading) : onScanFailed()));
  }
  // Gives for each completed reading the number of single scans stored in it, or undefined when it
  // was made of one scan.
  const singles = () => completed.map(({ extra_data }) => (extra_data.scan_avg as unknown[])?.length);
  return { flow: result, rerender, take, completed, singles };
}

it('makes one reading of three scans, and tells how they agreed', async () => {
  const { flow, take, singles } = await start();
  await take(scan(0.3, 0.57));
  await act(() => void store.dispatch({ type: 'SET_DEVICE_SCANNING_COOLDOWN', cd: 2 }));
  expect(flow.current).toMatchObject({ phase: 'cooldown', captured: 1, target: 3, cooldownSeconds: 2 });
  await act(() => void store.dispatch({ type: 'SET_DEVICE_SCANNING_COOLDOWN', cd: 0 }));
  expect(flow.current.phase).toBe('ready');
  await take(scan(0.3, 0.55));
  expect(singles()).toEqual([]);
  // Gloss of 0.57 and 0.55 becomes 57 and 55 units. The spread of 2 is no longer below the limit
  // of 2 for agreement but below 5, hence `glossVaried`; the equal curves leave the color in
  // agreement.
  await take(scan(0.3, 0.55));
  expect(singles()).toEqual([3]);
  expect(flow.current).toMatchObject({ phase: 'result', captured: 3, verdict: { verdict: 'glossVaried' } });

  // Starting a scan while a result is shown dismisses that result, so the count begins at 1 again.
  await take(scan(0.3));
  expect(flow.current).toMatchObject({ phase: 'ready', captured: 1, verdict: undefined });
});

// A lone scan is handed on without stored singles and without a verdict, so the phase falls back
// to `setup`.
it.each([
  [1, [undefined], 'setup'],
  [2, [2], 'result'],
])('finishes early after %d scans', async (count, expected, phase) => {
  const { flow, take, singles } = await start(5);
  for (let taken = 0; taken < count; taken += 1) await take(scan(0.3));
  await act(() => flow.current.onFinish());
  expect(singles()).toEqual(expected);
  expect(flow.current.phase).toBe(phase);
});

it('goes on after a scan that failed, and ends when there is none yet', async () => {
  const { flow, take } = await start();
  await take();
  expect(flow.current.phase).toBe('setup');
  await take(scan(0.3));
  await take();
  expect(flow.current).toMatchObject({ phase: 'ready', captured: 1 });
});

it('keeps what was taken when the instrument falls asleep during a scan', async () => {
  const { flow, rerender, take, singles } = await start(5);
  for (let taken = 0; taken < 3; taken += 1) await take(scan(0.3));
  const { onScanStarted, onScanFailed } = flow.current;
  await act(onScanStarted);
  // Averaging is no longer offered from here on, yet finishing still completes the three scans.
  // The late failure then finds no awaited scan and leaves the result alone.
  await rerender(false);
  await act(() => flow.current.onFinish());
  await act(onScanFailed);
  expect(singles()).toEqual([3]);
  expect(flow.current).toMatchObject({ phase: 'result', captured: 3 });
});

it('drops the scan that was running when the user left the series', async () => {
  const { flow, take, completed } = await start();
  await take(scan(0.3));
  const { onScanStarted, onScan } = flow.current;
  await act(onScanStarted);
  await act(() => flow.current.dismissResult());
  // Dismissing cleared the awaited mark, so this late reading is ignored and the count stays at 0.
  await act(() => onScan(scan(0.3)));
  expect(flow.current).toMatchObject({ phase: 'setup', captured: 0 });
  expect(completed).toEqual([]);
});

// Either condition alone turns averaging off; the target is then 1 and each scan completes at
// once.
it.each([
  [1, true],
  [3, false],
])('passes single scans on as they are (mode %d, offered: %p)', async (mode, showAveraging) => {
  const { flow, take, completed } = await start(mode, showAveraging);
  const reading = scan(0.3);
  await take(reading);
  expect(completed).toEqual([reading]);
  expect(flow.current.phase).toBe('setup');
});

it('lets the last scan be taken back as long as completion waits', async () => {
  jest.useFakeTimers();
  const onComplete = jest.fn();
  const { result } = await renderHook(() =>
    useScanAccumulator({ targetCount: 2, completionDelayMs: 500, onComplete }),
  );
  const scans = [scan(0.1), scan(0.2), scan(0.3)];
  // The third push meets the waiting timer and is dropped, so the count stays at 2.
  await act(() => scans.forEach(result.current.push));
  expect(result.current).toMatchObject({ count: 2, isComplete: true });
  // Undo doesn't stop the timer, so completion still comes, with the first scan alone.
  await act(() => result.current.undo());
  await act(() => jest.runAllTimers());
  expect(onComplete.mock.calls).toEqual([[scans[0], [scans[0]]]]);
  jest.useRealTimers();
});
