/*
 * Tests the notices between phones against real test services, which are started once for all
 * tests. Each phone is an app of its own, signed in with a mock in place of the sync scheduler,
 * and its connection goes into a shared list that is emptied after each test. What a phone has
 * done is read from the calls to that mock and from the broker's log.
 */
import { startAccount } from '@/account/testing/startAccount';
import settings from '../../../../services/settings.server.json';
import { appHeaders, get, post } from '../../../../services/testing/client';
import { startTestServices, type TestServices } from '../../../../services/testing/startTestServices';

let services: TestServices;
const test = (path: string) => `${services.url}/_test/${path}`;

/**
 * Required inside a function, so that `startAccount` decides when the module is loaded.
 */
const load = () => require('./AWSPubSub') as typeof import('./AWSPubSub');

const connections: { cleanup(): void }[] = [];

const brokerLog = async (method: string): Promise<{ path: string }[]> =>
  (await get(test(`log?service=broker&method=${method}`))).json;

async function signIn(email: string) {
  const app = startAccount({ servicesUrl: services.url }, load);
  await app.cas.login({ email, password: settings.seedPassword });
  const scheduleSync = jest.fn();
  await app.AWSPubSub.init({ scheduleSync });
  connections.push(app.AWSPubSub);
  return { ...app, scheduleSync };
}

/** Signs in, and waits until the broker knows what this phone wants to hear. */
async function listen(email: string) {
  const countTopics = async () =>
    (await brokerLog('SUBSCRIBE')).filter(({ path }) => path === `quilletCloud/${email}/productGroups/#`)
      .length;
  // Earlier phones of the same address may be in the log already, so a rise is awaited: with one
  // entry before, it takes two.
  const before = await countTopics();
  const phone = await signIn(email);
  while ((await countTopics()) === before);
  return phone;
}

/** Waits without the timers that a test may hold. */
async function until(isDone: () => boolean): Promise<void> {
  // Each round gives pending network work a turn. There is no limit here, so a condition that
  // never holds ends with the test's timeout.
  while (!isDone()) await new Promise(setImmediate);
}

beforeAll(async () => {
  services = await startTestServices();
});
afterEach(() => {
  jest.useRealTimers();
  // `splice(0)` empties the list as it hands over the connections, so that none is ended again
  // after the next test.
  for (const connection of connections.splice(0)) connection.cleanup();
});
afterAll(() => services.close());

it('has the other phones of the account sync, and not its own', async () => {
  const [first, second, stranger] = [
    await listen('owner@example.com'),
    await listen('owner@example.com'),
    await listen('member@example.com'),
  ];
  expect(await first.AWSPubSub.appDataActions.sync()).toBe(true);
  await until(() => second.scheduleSync.mock.calls.length > 0);
  expect(second.scheduleSync.mock.calls).toEqual([[{ isNotice: true }]]);
  // The sender follows the same topic; the device id in the message is what makes it ignore its
  // own notice.
  expect(first.scheduleSync).not.toHaveBeenCalled();
  expect(stranger.scheduleSync).not.toHaveBeenCalled();
});

it('hands news of product groups to the library manager alone', async () => {
  const [owner, member] = [await listen('owner@example.com'), await listen('member@example.com')];
  const notices: unknown[] = [];
  member.AWSPubSub.quilletCloudListener = (notice) => notices.push(notice);
  await owner.AWSPubSub.productGroupActions.update('member@example.com', 'test-library');
  await until(() => notices.length > 0);
  // The listener gets the inner object alone, without the sender's device id that travels beside
  // it.
  expect(notices).toEqual([{ action: 'update', id: 'test-library', type: 'product-group' }]);
  expect(member.scheduleSync).not.toHaveBeenCalled();
});

it('comes back after a loss, with a longer wait after each failure', async () => {
  const { AWSPubSub, scheduleSync } = await signIn('owner@example.com');
  // These stay real so that network and promises go on while the reconnect timer stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const pause = (down: number) => post(test('broker'), appHeaders(), { down });
  /** The next attempt is the only thing that waits. */
  const isWaiting = () => !AWSPubSub.isConnected && jest.getTimerCount() === 1;

  await pause(3600);
  // The wait doubles with each attempt: 5000 ms, then 5000 * 2, then 5000 * 4.
  for (const delay of [5000, 10_000, 20_000]) {
    await until(isWaiting);
    // One millisecond short of the delay the timer must still be there, and the last one must fire
    // it.
    jest.advanceTimersByTime(delay - 1);
    expect(isWaiting()).toBe(true);
    // The broker has to be back before the third attempt starts, as that one is meant to succeed.
    if (delay === 20_000) await pause(0);
    jest.advanceTimersByTime(1);
    expect(isWaiting()).toBe(false);
  }
  // Failed attempts alone must not start a sync; that comes with the new connection.
  expect(scheduleSync).not.toHaveBeenCalled();
  await until(() => AWSPubSub.isConnected);
  // What the others have told meanwhile was lost.
  await until(() => scheduleSync.mock.calls.length > 0);
});

it('stays away from topics when an address would stand for those of others', async () => {
  const email = 'kwuser+#@example.com';
  // Unencoded, the `#` would cut the path short as a fragment.
  await post(test(`accounts/${encodeURIComponent(email)}`), appHeaders(), {
    password: settings.seedPassword,
  });
  const { AWSPubSub } = await signIn(email);
  // The phone connects all the same: only its topics are held back, so both ways to publish answer
  // `false`.
  expect(AWSPubSub.isConnected).toBe(true);
  expect(await AWSPubSub.appDataActions.sync()).toBe(false);
  expect(await AWSPubSub.productGroupActions.update(email, 'test-library')).toBe(false);
  const paths = [...(await brokerLog('SUBSCRIBE')), ...(await brokerLog('PUBLISH'))].map(({ path }) => path);
  // Ordinary subscriptions end in `#`, so only a `+` shows that this address got into a topic.
  expect(paths.filter((path) => path.includes('+'))).toEqual([]);
});
