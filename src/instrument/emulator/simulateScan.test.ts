/*
 * Runs simulated scans under fake timers. Each case loads the app's modules anew for one edition
 * and starts a scan, and the callback collects what arrives in a readings array. That array fills
 * only as the timers advance, so the tests can look at it just before and just after the wait.
 */
import type { ColorReading } from '@/color/ColorReading';

function startEmulator(edition: string) {
  let app!: typeof import('./simulateScan') & typeof import('@/platform/dialogs/openDialogs');
  // The host is set in the same isolated registry and before the other modules load, so they find
  // the edition of this case and share no state with the one before.
  jest.isolateModules(() => {
    (require('@/platform/host') as typeof import('@/platform/host')).setHost({ edition });
    app = { ...require('./simulateScan'), ...require('@/platform/dialogs/openDialogs') };
  });
  const readings: ColorReading[] = [];
  app.simulateScan({ onScanStarted: () => {}, onScan: (reading) => readings.push(reading) });
  return { ...app, readings };
}

beforeEach(() => {
  jest.useFakeTimers();
});

it.each([
  ['its one instrument', 'kestrin', 'mock-cz1'],
  ['a Color Zephor 3 where none is known', 'daxmoor', 'mock-cz3'],
])('scans with %s after 4 seconds', (_, edition, serial) => {
  const { readings } = startEmulator(edition);
  jest.advanceTimersByTime(3900);
  expect(readings).toEqual([]);
  jest.advanceTimersByTime(100);
  expect(readings).toMatchObject([{ serial }]);
});

it('asks for the instrument when there are several', () => {
  const { openDialogs, readings } = startEmulator('norvette');
  const [dialog] = openDialogs.snapshot();
  expect(dialog.buttons.map(({ text }) => text)).toEqual([
    'Brantix 3',
    'Color Zephor 2',
    'Color Zephor 3',
    'Cancel',
  ]);
  // Cancel is pressed too: four presses, but only three readings.
  for (const button of dialog.buttons) dialog.press(button);
  jest.advanceTimersByTime(4000);
  expect(readings.map(({ serial }) => serial)).toEqual(['mock-brantix3', 'mock-cz2', 'mock-cz3']);
  const { L, a, b } = readings[1].labColor('D65', 'TEN_DEGREE', { batch: 'cz2-2' });
  const distances = [L - 42.796, a + 20.98, b + 8.453].map(Math.abs);
  expect(Math.max(...distances)).toBeLessThanOrEqual(2);
});
