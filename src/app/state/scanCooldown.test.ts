import { shortenScanCooldown, startScanCooldown } from './scanCooldown';
import { store } from './store';

const secondsLeft = () => store.getState().device.deviceScanCooldown;

beforeEach(() => jest.useFakeTimers());
afterEach(() => startScanCooldown(0));

it('counts down to exactly 0', () => {
  startScanCooldown(2.5);
  const seen = [secondsLeft()];
  const unsubscribe = store.subscribe(() => seen.push(secondsLeft()));
  jest.runAllTimers();
  unsubscribe();
  expect(seen.map((left) => left.toFixed(2))).toEqual([
    '2.50',
    '2.17',
    '1.83',
    '1.50',
    '1.17',
    '0.83',
    '0.50',
    '0.17',
    '0.00',
  ]);
});

it('lets a new cooldown replace the running one', () => {
  startScanCooldown(5);
  jest.advanceTimersByTime(999);
  startScanCooldown(2);
  jest.advanceTimersByTime(999);
  expect(secondsLeft()).toBeCloseTo(1.001);
});

it('never grows when the clock is set back', () => {
  startScanCooldown(2);
  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersToNextTimer();
  expect(secondsLeft()).toBe(2);
  jest.advanceTimersToNextTimer();
  expect(secondsLeft()).toBeCloseTo(1.667);
});

it.each([
  ['a short stay', 4, 6],
  ['a stay that outlasts it', 15, 0],
])('takes off the time in the background while no tick came: %s', (_, awaySec, expected) => {
  startScanCooldown(10);
  const wentAwayAt = Date.now();
  jest.setSystemTime(wentAwayAt + awaySec * 1000);
  shortenScanCooldown(wentAwayAt);
  expect(secondsLeft()).toBe(expected);
});

it('takes nothing off twice when ticks went on in the background', () => {
  startScanCooldown(10);
  const wentAwayAt = Date.now();
  jest.advanceTimersByTime(3996);
  shortenScanCooldown(wentAwayAt);
  expect(secondsLeft()).toBeCloseTo(6.004);
});
