/*
 * Checks how updateSearchResults deals with answers that come late, out of order or not at all.
 * The native search is replaced by promises that wait in `answers`, in the order of the calls, so
 * a test decides when and how each one settles. `shown` records what the tab would display.
 */
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { provideQuilletColor } from '@/platform/nativeModules';
import { ProductSearch } from './ProductSearch';
import { SearchRounds } from './SearchRounds';
import { getSearchResult } from './searchResultCache';
import { type SearchTab, updateSearchResults } from './updateSearchResults';

const answers: ((uuids: string[] | Error) => Promise<void>)[] = [];
provideQuilletColor(
  () =>
    ({
      addListener: jest.fn(),
      search: () =>
        new Promise((resolve, reject) =>
          answers.push(async (uuids) => {
            if (uuids instanceof Error) reject(uuids);
            else resolve(uuids.map((uuid) => ({ product: { uuid }, delta_e: 1, matched_color_index: 0 })));
            // Whoever waits for the answer goes on after it.
            await new Promise((done) => setTimeout(done));
          }),
        ),
    }) as never,
);
joinApp();
provideTestEnvironment();

const scanOf = (L: number) =>
  ColorReading.fromJSON({ batch: 'cz2-2', model: '16.2', adjusted_lab: { L, a: 0, b: 0 } });

let shown: { ids: string[] | null; isLoading: boolean };
let tab: SearchTab;

beforeEach(() => {
  // Emptied in place, so that `answers[0]` is the first search of the current test.
  answers.length = 0;
  shown = { ids: null, isLoading: false };
  tab = {
    productSearch: ProductSearch.ProductSearch(),
    setSearchResults: (ids) => Object.assign(shown, { ids }),
    setLoading: (isLoading) => Object.assign(shown, { isLoading }),
    lastColorReading: { current: null },
    rounds: new SearchRounds(),
  };
  jest.spyOn(DataStore.scanStore, 'insertOrReplace').mockResolvedValue(undefined);
});

function searchFor(scan: ColorReading) {
  // All searches of a test share this one request object, as those of a tab do.
  tab.productSearch?.reset();
  if (tab.productSearch) tab.productSearch.colorSearchTerm = scan;
  void updateSearchResults(tab, null);
}

it('keeps the results of the newest search when an older one answers late', async () => {
  searchFor(scanOf(40));
  searchFor(scanOf(60));
  // Index 1 is the search for L 60, which is answered before the one for L 40.
  await answers[1](['new']);
  expect(shown).toEqual({ ids: ['new'], isLoading: false });
  await answers[0](['old']);
  expect(shown.ids).toEqual(['new']);
  expect(getSearchResult('new')).not.toBeNull();

  // The late answer is kept all the same.
  searchFor(scanOf(40));
  // Checked without waiting: a cached search sets its ids before anything is awaited, and asks the
  // library nothing, so there are still two answers.
  expect(shown).toEqual({ ids: ['old'], isLoading: false });
  expect(answers).toHaveLength(2);
});

it('gives each scan its own best match, once a search for that scan has answered', async () => {
  const [first, second] = [scanOf(41), scanOf(61)];
  tab.lastColorReading.current = first;
  // This scan isn't the latest reading, so its answer must not become the best match of `first`.
  searchFor(scanOf(20));
  searchFor(first);
  tab.lastColorReading.current = second;
  searchFor(second);
  await answers[0](['other']);
  await answers[2](['second']);
  // By now `second` has cleared the shared reading, yet `first` still gets its match, because its
  // search has kept hold of the scan.
  await answers[1](['first']);
  const matchOf = (scan: ColorReading) => JSON.parse(JSON.stringify(scan.extra_data.top_match));
  expect(matchOf(first).productWithSelectedColor.product.uuid).toBe('first');
  expect(matchOf(second).productWithSelectedColor.product.uuid).toBe('second');
  expect(tab.lastColorReading.current).toBeNull();
});

it('ends loading after a failure, and leaves a forced search offline again', async () => {
  const search = tab.productSearch;
  if (search) search.colorSearchTerm = scanOf(42);
  void updateSearchResults(tab, null);
  // The list is emptied and loading begins before the first await.
  expect(shown).toEqual({ ids: [], isLoading: true });
  await answers[0](new Error('No library'));
  expect(shown).toEqual({ ids: [], isLoading: false });
  void updateSearchResults(tab, null, { forceOnline: true });
  // The mode is put back as soon as the search has been asked, so this needs no answer.
  expect(search?.online_mode).toBe('offline');
});
