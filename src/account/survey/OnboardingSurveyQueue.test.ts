/*
 * Tests the survey queue on an in-memory storage, a clock set by hand and a fake account. Each
 * test submits answers, calls flush to deliver them and then reads what is still stored. They
 * cover the waits between attempts, answers that arrive during a delivery, and receipts that don't
 * hold what was sent.
 */
import type { SurveySubmission } from '@/app/tracking/surveyEvents';
import { OnboardingSurveyQueue, type SurveyReceipt } from './OnboardingSurveyQueue';

const submission = (id: string): SurveySubmission => ({
  onboarding_survey_version: '2026-10-12',
  onboarding_survey_at: '2026-10-12T00:00:00.000Z',
  onboarding_survey_skipped: false,
  onboarding_survey_submission_id: id,
  industry: 'other',
});

const saved = (sent: SurveySubmission): SurveyReceipt => ({
  status: 'saved',
  extras: { ...sent },
  verifiedAt: '2026-10-12T00:00:01.000Z',
});

/**
 * Each test gets its own storage, clock and account. By default send confirms whatever it gets;
 * tests override it to fail or to stall.
 */
function start() {
  const stored = new Map<string, string>();
  const clock = { now: 0 };
  const send = jest.fn(async (sent: SurveySubmission) => saved(sent));
  const statuses: string[] = [];
  const account = {
    key: 'account',
    send,
    saved: async () => {},
    track: ({ status }: { status: string }) => void statuses.push(status),
  };
  const storage = {
    get: async (key: string) => stored.get(key) ?? null,
    set: async (key: string, text: string) => void stored.set(key, text),
    remove: async (key: string) => void stored.delete(key),
  };
  const queue = new OnboardingSurveyQueue(
    storage,
    () => account,
    () => clock.now,
  );
  // The queue stores under the account's key. Once the entry is removed, this gives null.
  const pending = () => JSON.parse(stored.get('account') ?? 'null');
  return { queue, send, statuses, clock, pending };
}

it('waits longer after each failure, up to an hour', async () => {
  const { queue, send, clock, pending } = start();
  send.mockRejectedValue(new Error('offline'));
  await queue.submit(submission('a'));
  const waits: number[] = [];
  for (let attempt = 1; attempt <= 9; attempt += 1) {
    await queue.flush();
    waits.push((pending().nextAttemptAt - clock.now) / 1000);
    // The clock hasn't moved, so this flush comes too early and must not send; the count below
    // proves it.
    await queue.flush();
    expect(send).toHaveBeenCalledTimes(attempt);
    clock.now = pending().nextAttemptAt;
  }
  // The wait doubles from 30 seconds: the seventh is 30 × 64 = 1920, and the eighth would be 3840
  // but stops at 3600.
  expect(waits).toEqual([30, 60, 120, 240, 480, 960, 1920, 3600, 3600]);
});

it('keeps answers that were given during a delivery', async () => {
  const { queue, send, statuses, pending } = start();
  // Replaced by the promise's resolve once the queue calls send, so the test decides when the
  // service answers.
  let deliver = (_receipt: SurveyReceipt) => {};
  send.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        deliver = resolve;
      }),
  );
  await queue.submit(submission('first'));
  // Not awaited yet: the delivery can't end before deliver is called.
  const delivery = queue.flush();
  await queue.submit(submission('second'));
  deliver(saved(submission('first')));
  await delivery;
  // The receipt for the first answers must not remove the second ones, which replaced them in the
  // storage.
  expect(pending().submission.onboarding_survey_submission_id).toBe('second');

  await queue.flush();
  expect(pending()).toBeNull();
  // One pending for each submit, then one saved for each delivery.
  expect(statuses).toEqual(['pending', 'pending', 'saved', 'saved']);
});

it('believes only a profile that holds the answers', async () => {
  const { queue, send, pending } = start();
  // The receipt says saved and has the right id, but its extras lack the other fields, such as
  // industry.
  send.mockResolvedValueOnce({ ...saved(submission('a')), extras: { onboarding_survey_submission_id: 'a' } });
  await queue.submit(submission('a'));
  await queue.flush();
  // The answers are still stored, and the delivery counts as a failed attempt.
  expect(pending().attempts).toBe(1);
});
