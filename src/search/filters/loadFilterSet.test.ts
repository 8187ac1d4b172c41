/*
 * Checks loadFilterSet against a fake native library that offers the brands Alpha and Beta, with
 * stored sets written to keyValue beforehand. The table covers storage that is empty, unreadable
 * or partly outdated, and a library that fails. The last test covers an edition whose default
 * filter narrows the offer.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { keyValue } from '@/platform/keyValue';
import { provideQuilletColor } from '@/platform/nativeModules';
import type { NativeFilterSet } from '@/platform/nativeModules/QuilletColor.types';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { filterSetKey, loadFilterSet } from './loadFilterSet';

const filter = (k: string, v: string) => ({ k, v, kt: k, vt: v });
const offered = [filter('brand', 'Alpha'), filter('brand', 'Beta')];

joinApp();
const library = {
  addListener: jest.fn(),
  fetchProductsFilterSet: jest.fn(async () => ({ availableFilters: offered, selectedFilters: [] })),
  // Appends to the earlier choice and leaves the offer whole, so a test sees which filters were
  // passed on.
  selectFilter: async (chosen: FilterDescriptor, { selectedFilters }: NativeFilterSet) => ({
    availableFilters: offered,
    selectedFilters: [...selectedFilters, chosen],
  }),
};
provideQuilletColor(() => library as never);

beforeEach(() => {
  CurrentUser.active_subscription = { id: 7, package_id: 571, package_name: 'Paints' };
  jest.replaceProperty(themeManager, 'isBrantix', true);
  // Without clearFiltersOnAppClose the stored set is read, and without defaultFilters nothing is
  // chosen before it.
  jest.replaceProperty(themeProvider, 'options', { allowedHardware: [], defaultHardware: 'brantix' });
});

afterEach(() => jest.restoreAllMocks());

/**
 * allFilters holds just the chosen ones. A result with both Alpha and Beta therefore comes from
 * the library, and one with 'Gone' alone from storage.
 */
const stored = (...selectedFilters: object[]) =>
  JSON.stringify({
    online_mode: 'online',
    selectedFilters,
    availableFilters: [],
    allFilters: selectedFilters,
  });

it.each([
  ['nothing', null, [], ['Alpha', 'Beta']],
  ['something that cannot be read', '{', [], ['Alpha', 'Beta']],
  [
    'a choice of which the library has lost a part',
    stored(filter('brand', 'Beta'), filter('brand', 'Gone')),
    ['Beta'],
    ['Alpha', 'Beta'],
  ],
  ['a choice while the library gives no answer', stored(filter('brand', 'Gone')), ['Gone'], ['Gone']],
])('starts with the filters that are stored: %s', async (name, text, selected, all) => {
  // One rejection is enough for loadFilterSet to fall back to the stored set, in which 'Gone' is
  // still both chosen and offered.
  if (name.endsWith('no answer'))
    library.fetchProductsFilterSet.mockRejectedValueOnce(new Error('no answer'));
  const key = filterSetKey(7);
  // Null removes what an earlier row left under the same key.
  await (text === null ? keyValue.remove(key) : keyValue.set(key, text));
  const filterSet = await loadFilterSet();
  const values = (filters?: { v?: string }[]) => filters?.map(({ v }) => v);
  expect(values(filterSet?.selectedFilters)).toEqual(selected);
  expect(values(filterSet?.allFilters)).toEqual(all);
});

it('offers all values again where the user has taken back the choice of the edition', async () => {
  const [alpha, beta] = offered;
  library.selectFilter = async () => ({ availableFilters: [alpha], selectedFilters: [alpha] });
  themeProvider.options.defaultFilters = async (filterSet) => void (await filterSet.selectFilter(alpha));
  // An empty stored choice still counts as a choice: it replaces the default Alpha, and
  // availableFilters is filled from allFilters again.
  await keyValue.set(filterSetKey(7), stored());
  expect(await loadFilterSet()).toMatchObject({ selectedFilters: [], availableFilters: [alpha, beta] });
});
