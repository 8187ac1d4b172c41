/*
 * Tests when the notice prompt may appear, with real promptState code on top of the bench's
 * storage and push permission. The cases cover the number of products or comparisons seen, the
 * week of rest after a refusal, the precedence of the survey and the order of writes. Each test
 * starts without a stored answer.
 */
import { phoneState } from '@/platform/bench/phoneState';
import { keyValue } from '@/platform/keyValue';
import { checkEligibility } from './checkEligibility';
import {
  fetchNotificationPromptState,
  markPromptAccepted,
  markPromptDeclined,
  markPromptShown,
  type NotificationPromptState,
} from './promptState';

const day = 24 * 60 * 60 * 1000;
const key = 'notification_prompt_data';

beforeEach(async () => {
  phoneState.reset();
  await keyValue.remove(key);
  // Two launches stay below the three from which the survey can be due, so it doesn't interfere
  // unless a test raises the count.
  await keyValue.set('review_data', '{"app_launches":2}');
});
afterEach(() => jest.useRealTimers());

/**
 * The table is built when the file loads, so the stored age can only grow before the check: 7 days
 * meets the limit, 6 stays short of it.
 */
const declined = (daysAgo: number, osPromptShown: boolean) => ({
  declinedCount: 1,
  osPromptShown,
  lastShownAt: Date.now() - daysAgo * day,
});

it.each<[string, Partial<NotificationPromptState>, string | null]>([
  ['who was never asked', {}, 'fresh'],
  ['who declined six days ago', declined(6, false), null],
  ['who declined a week ago', declined(7, false), 'fresh'],
  ['who refused the system', declined(7, true), 'settings'],
])('asks a user %s', async (_, stored, variant) => {
  await keyValue.set(key, JSON.stringify(stored));
  expect(await checkEligibility(3, 0)).toBe(variant);
  expect(await checkEligibility(0, 3)).toBe(variant);
  // The larger count decides, not the sum: 2 and 2 make 4 but still don't exceed 2.
  expect(await checkEligibility(2, 2)).toBeNull();
});

it('leaves a user in peace who allows notices', async () => {
  phoneState.set({ push: { granted: true, answer: true } });
  expect(await checkEligibility(3, 0)).toBeNull();
  expect(await keyValue.get(key)).toBeNull();
});

it('gives way to the survey from the third launch on', async () => {
  expect(await checkEligibility(11, 0)).toBe('fresh');
  await keyValue.set('review_data', '{"app_launches":3}');
  expect(await checkEligibility(11, 0)).toBeNull();
  // The survey needs more than 10 seen, so at 10 the prompt comes even on the third launch.
  expect(await checkEligibility(10, 0)).toBe('fresh');
});

it('asks a week after it found notices switched off', async () => {
  // The clock is faked to skip a week, while these three stay real so that async work relying on
  // them still goes on.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await markPromptAccepted();
  // This check finds an accepted prompt without permission, so it starts the rest and returns
  // null. Seven days later the kept osPromptShown leads to 'settings'.
  expect(await checkEligibility(3, 0)).toBeNull();
  jest.advanceTimersByTime(7 * day);
  expect(await checkEligibility(3, 0)).toBe('settings');
});

it('keeps an answer that comes while the showing is still being noted', async () => {
  await Promise.all([markPromptShown(4), markPromptDeclined(4)]);
  expect(await fetchNotificationPromptState()).toMatchObject({
    declinedCount: 1,
    launchCountAtLastShow: 4,
    accepted: false,
  });
});
