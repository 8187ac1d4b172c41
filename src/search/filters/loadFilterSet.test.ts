import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { keyValue } from '@/platform/keyValue';
import { provideQuilletColor } from '@/platform/nativeModules';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { filterSetKey, loadFilterSet } from './loadFilterSet';

const filter = (k: string, v: string) => ({ k, v, kt: k, vt: v });
const offered = [filter('brand', 'Alpha'), filter('brand', 'Beta')];

joinApp();
provideQuilletColor(
  () =>
    ({
      addListener: jest.fn(),
      fetchProductsFilterSet: async () => ({ availableFilters: offered, selectedFilters: [] }),
    }) as never,
);

beforeEach(() => {
  CurrentUser.active_subscription = { id: 7, package_id: 571, package_name: 'Paints' };
  jest.replaceProperty(themeManager, 'isBrantix', true);
  jest.replaceProperty(themeProvider, 'options', { allowedHardware: [], defaultHardware: 'brantix' });
});

afterEach(() => jest.restoreAllMocks());

const stored = (online_mode: string, ...selectedFilters: object[]) =>
  JSON.stringify({ online_mode, selectedFilters, availableFilters: [], allFilters: [] });

it.each([
  ['nothing', null, []],
  ['something that cannot be read', '{', []],
  ['a choice of the same mode', stored('online', filter('brand', 'Gone')), ['Gone']],
  [
    'a choice of the other mode',
    stored('offline', filter('brand', 'Beta'), filter('brand', 'Gone')),
    ['Beta'],
  ],
])('starts with the filters that are stored: %s', async (_, text, selected) => {
  const key = filterSetKey(7);
  await (text === null ? keyValue.remove(key) : keyValue.set(key, text));
  expect((await loadFilterSet())?.selectedFilters.map(({ v }) => v)).toEqual(selected);
});
