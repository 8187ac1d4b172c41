/*
 * Checks how long a requested code is remembered, and for whom. The clock is mocked, and the
 * service environment is put back after each test.
 */
import { storeActions } from '@/app/state/storeActions';
import { type AwaitedCode, awaitedCodes } from './awaitedCodes';
import { productionServiceURLS, stagingServiceURLS } from './serviceEnvironments';

const minuteMs = 60_000;
const code: AwaitedCode = { email: 'painter@example.com', purpose: 'session_replacement' };
const { login, signUp } = awaitedCodes;

afterEach(() => {
  jest.restoreAllMocks();
  storeActions.setServiceURLS(productionServiceURLS);
});

// The request is made at minute 100 and kept at minute 101, but the age counts from minute 100: at
// 599,999 ms the code is found, at 600,000 ms it is gone.
it.each([
  ['as long as the service takes it', 10 * minuteMs - 1, productionServiceURLS, code],
  ['no longer', 10 * minuteMs, productionServiceURLS, undefined],
  ['not once the clock was set back', -minuteMs, productionServiceURLS, undefined],
  ['not for other services', minuteMs, stagingServiceURLS, undefined],
])('finds a code again, counted from its request: %s', async (_, ageMs, services, found) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(100 * minuteMs);
  const keep = login.request(code);
  clock.mockReturnValue(101 * minuteMs);
  await keep();
  clock.mockReturnValue(100 * minuteMs + ageMs);
  storeActions.setServiceURLS(services);
  expect([await login.find(), await signUp.find()]).toEqual([found, undefined]);
});

it('waits for no code that was sent after the page had been left', async () => {
  const keep = login.request(code);
  // Drops the open request, so the later `keep` writes nothing.
  await login.forget();
  await keep();
  expect(await login.find()).toBeUndefined();
});
