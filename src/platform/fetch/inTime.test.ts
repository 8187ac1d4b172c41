import { inTime } from './inTime';

it('takes an answer that came while the app slept', async () => {
  jest.useFakeTimers();
  let arrive = (_: string) => {};
  const received = inTime(
    60_000,
    new Promise<string>((resolve) => {
      arrive = resolve;
    }),
  );
  // After a long sleep all that is due runs first.
  await jest.runOnlyPendingTimersAsync();
  arrive('answer');
  expect(await received).toBe('answer');
});
