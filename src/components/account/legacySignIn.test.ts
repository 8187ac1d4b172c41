/*
 * Checks that an account left by an earlier app is looked up once per installation and handed over
 * once. `load` imitates a start of the app: the module's memory is new, while the stored flag
 * carries over.
 */
import { keyValue } from '@/platform/keyValue';

const fetchLegacyToken = jest.fn();

/** A start of the app. */
const load = (): typeof import('./legacySignIn') => {
  let loaded!: typeof import('./legacySignIn');
  // A fresh module registry resets `lookup`. Both mocks have to be registered before the `require`
  // below, and passing the same `keyValue` in is what lets the flag outlive a start.
  jest.isolateModules(() => {
    jest.doMock('@/platform/keyValue', () => ({ keyValue }));
    jest.doMock('@/platform/nativeModules', () => ({
      nativeModules: { AppInfo: { fetchLegacyToken } },
    }));
    loaded = require('./legacySignIn');
  });
  return loaded;
};

const account = { email: 'legacy@example.com', kwtoken: 'token' };

// Without this the flag from one test would keep the next from asking the host.
beforeEach(() => keyValue.remove('legacy-signin-complete'));

it('hands the account over once, also when the log-in page opens before the host has answered', async () => {
  fetchLegacyToken.mockResolvedValue(account);
  const { hasLegacySignIn, takeLegacySignIn } = load();
  // Left unawaited on purpose, so that `takeLegacySignIn` arrives while the lookup is still
  // pending. Both then wait for the same promise, and taking the account doesn't turn this answer
  // into false.
  const isFound = hasLegacySignIn();
  expect(await takeLegacySignIn()).toEqual(account);
  expect(await isFound).toBe(true);
  expect(await takeLegacySignIn()).toBeUndefined();
  expect(await load().hasLegacySignIn()).toBe(false);
});

it.each([
  ['an address without a token', () => fetchLegacyToken.mockResolvedValue({ ...account, kwtoken: '' })],
  ['a failure', () => fetchLegacyToken.mockRejectedValue(new Error('broken'))],
])('asks the host once: %s', async (_, answer) => {
  answer();
  expect(await load().hasLegacySignIn()).toBe(false);
  // The flag is set before the host is asked, so a rejection leaves it in place too.
  expect(await keyValue.get('legacy-signin-complete')).toBe('true');
});
