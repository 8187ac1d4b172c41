import { CurrentUser } from '@/account/CurrentUser';
import { provideQuilletColor } from '@/platform/nativeModules';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { setBrantixOfflineSearchEnabled } from './brantixOfflineSearch';
import { onlineModeForSub } from './onlineModeForSub';

const packageOf = (id: number) => ({ id, package_id: 2131, package_name: 'Paints' });

/** The id of the only package whose library is on the phone. */
const installed = 7;
provideQuilletColor(
  () =>
    ({
      addListener: jest.fn(),
      isDownloadRequired: async ({ subscription_id }: { subscription_id: string }) => ({
        should_update: subscription_id !== String(installed),
      }),
    }) as never,
);

/** How often the service was asked for the number of products. */
let asked: number;

const answerWith = (count?: number) => {
  globalThis.fetch = async () => {
    asked += 1;
    return new Response(JSON.stringify({ count }));
  };
};

function runAs(edition: 'isBrantix' | 'isColorZephor' | 'other') {
  jest.replaceProperty(themeManager, 'isBrantix', edition === 'isBrantix');
  jest.replaceProperty(themeManager, 'isColorZephor', edition === 'isColorZephor');
  jest.replaceProperty(themeProvider.options, 'onlineOnly', false);
}

beforeEach(() => {
  asked = 0;
  Object.assign(CurrentUser, { user: { email: 'a@example.com' }, session: { token: 'token' } });
});

afterEach(() => jest.restoreAllMocks());

it.each([
  ['the largest library for the phone', 1, 40_000, ['offline', false]],
  ['a larger one', 2, 40_001, ['online', true]],
  ['one of unknown size that is on the phone', installed, undefined, ['offline', false]],
  ['another one of unknown size', 3, undefined, ['online', true]],
])('chooses the search for %s', async (_, id, count, mode) => {
  runAs('other');
  answerWith(count);
  expect(await onlineModeForSub(packageOf(id))).toEqual(mode);
});

it('asks once for the size of a library, and again only after a failure', async () => {
  runAs('other');
  answerWith(undefined);
  await onlineModeForSub(packageOf(4));
  answerWith(50_000);
  await onlineModeForSub(packageOf(4));
  expect(await onlineModeForSub(packageOf(4))).toEqual(['online', true]);
  expect(asked).toBe(2);
});

it('searches online in the Color Zephor edition, and in the Brantix edition unless the user chose otherwise', async () => {
  answerWith(10);
  runAs('isColorZephor');
  expect(await onlineModeForSub(packageOf(5))).toEqual(['online', true]);
  runAs('isBrantix');
  expect(await onlineModeForSub(packageOf(5))).toEqual(['online', true]);
  await setBrantixOfflineSearchEnabled(packageOf(5), true);
  expect(await onlineModeForSub(packageOf(5))).toEqual(['offline', false]);
  expect(await onlineModeForSub(packageOf(6))).toEqual(['online', true]);
  expect(asked).toBe(0);
});
