/*
 * Renders useProductSearch against a fake native library whose searches stay open until the test
 * answers them. Each search is added to a shared list, through which a test counts the questions,
 * looks at their options and answers them in whatever order it needs, with results or an error.
 * The user, the store and the mocks are set up before each test, and searches are settled after
 * it.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { TargetBatchContext } from '@/app/hooks/useTargetBatch';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { provideQuilletColor } from '@/platform/nativeModules';
import type { ProductSearchJSON } from '@/platform/nativeModules/QuilletColor.types';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ProductManager } from '../packages/ProductManager';
import { searchErrorCodeOf } from '../SearchError';
import { resultsOf } from '../SearchOutcome';
import type { Question } from './Question';
import { useProductSearch } from './useProductSearch';

type Answer = (uuids: string[] | Error) => Promise<void>;

/**
 * In the order of asking, so asked[0] is the oldest question of the running test.
 */
let asked: (Required<Pick<ProductSearchJSON, 'skip' | 'color_search_opts'>> & { answer: Answer })[];
const library = {
  addListener: () => ({ remove() {} }),
  isDownloadRequired: jest.fn(),
  download: async () => {},
  fetchProductsFilterSet: jest.fn(),
  search: ({ skip = 0, color_search_opts = {} }: ProductSearchJSON) =>
    new Promise((resolve, reject) => {
      // Wrapped in act, so the state changes that follow an answer are applied before the test
      // reads the result.
      const answer: Answer = (uuids) =>
        act(async () => {
          if (uuids instanceof Error) reject(uuids);
          else resolve(uuids.map((uuid) => ({ product: { uuid }, delta_e: 1, matched_color_index: 0 })));
        });
      asked.push({ skip, color_search_opts, answer });
    }),
};
provideQuilletColor(() => library as never);

const brand = { k: 'brand', kt: 'brand', v: 'Alpha', vt: 'Alpha' };
/**
 * Scans differ in lightness alone, so another L makes another question. The batch is the target
 * batch that the wrapper provides.
 */
const scanOf = (L: number) =>
  ColorReading.fromJSON({ batch: 'cz2-2', model: '16.2', adjusted_lab: { L, a: 0, b: 0 } }).asWrapper();

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <TargetBatchContext value="cz2-2">{children}</TargetBatchContext>
  </Provider>
);

/** Each test has a package of its own, since answers are kept. */
let packageId = 0;

beforeEach(() => {
  joinApp();
  provideTestEnvironment();
  asked = [];
  // Only other editions search libraries on the phone.
  jest.replaceProperty(themeManager, 'isBrantix', false);
  themeProvider.options.defaultFilters = undefined;
  packageId += 1;
  const subscription = { id: packageId, package_id: packageId, package_name: 'Test' } as never;
  // The subscription is set here and in the store, so that code reading either one finds the same
  // package.
  Object.assign(CurrentUser, { subscriptions: [subscription], active_subscription: subscription });
  storeActions.setProductSubscription(subscription);
  // Makes a new Response for each call, as a body can be read just once.
  globalThis.fetch = async () => new Response('{"count":10}');
  library.isDownloadRequired.mockResolvedValue({ should_update: false });
  // The reset drops a rejection that an earlier test has set for good.
  library.fetchProductsFilterSet.mockReset().mockResolvedValue({ availableFilters: [], selectedFilters: [] });
});

// Questions that were answered already ignore this second answer, as a promise settles once.
afterEach(async () => {
  // Searches wait half a minute for their answers, and the test run with them.
  for (const { answer } of asked) await answer([]);
  jest.restoreAllMocks();
});

async function open(question: Question) {
  // With a limit of 2, two results fill a page and one result ends the list. A limit in the
  // question would win, as it is spread last.
  const rendered = await renderHook(useProductSearch, { initialProps: { limit: 2, ...question }, wrapper });
  await waitFor(() => expect(asked).toHaveLength(1));
  // Found results become their uuids, so an empty answer gives [] and can't be mistaken for a
  // state such as 'failed'.
  const shown = () => {
    const { outcome } = rendered.result.current;
    return (
      resultsOf(outcome)?.map(({ productWithSelectedColor }) => productWithSelectedColor.product.uuid) ??
      outcome.state
    );
  };
  // The count is the total since the test began. The same total as before means that no new search
  // is expected.
  const ask = async (next: Question, count: number) => {
    await rendered.rerender({ limit: 2, ...next });
    await waitFor(() => expect(asked).toHaveLength(count));
  };
  return { ...rendered, shown, ask };
}

afterAll(appTracker.flushPostHog);

it('shows the answer to the newest question, however late an older one comes', async () => {
  const { shown, ask } = await open({ searchWrapper: scanOf(40) });
  await ask({ searchWrapper: scanOf(60) }, 2);
  // The newer question is answered first, so the older answer arrives when its question is no
  // longer asked.
  await asked[1].answer(['new']);
  await asked[0].answer(['old']);
  expect(shown()).toEqual(['new']);
  // The late answer is kept all the same.
  await ask({ searchWrapper: scanOf(40) }, 2);
  // The total stayed at two searches, so 'old' comes from the kept answer.
  await waitFor(() => expect(shown()).toEqual(['old']));
});

it('tells a failure from an empty answer, and asks again', async () => {
  const { result, shown } = await open({ textTerm: 'red' });
  await asked[0].answer(new Error('No network'));
  expect(shown()).toBe('failed');
  // The question itself is unchanged: retry drops the failed outcome, and that alone opens it
  // again.
  await act(() => result.current.retry());
  expect(shown()).toBe('searching');
  await waitFor(() => expect(asked).toHaveLength(2));
  await asked[1].answer([]);
  expect(shown()).toEqual([]);
});

it('does not call an outdated library missing when it fails', async () => {
  // An update is called for only when urls are passed. With an empty list the library counts as
  // present, which makes it outdated but not missing.
  library.isDownloadRequired.mockImplementation(async ({ urls }) => ({ should_update: urls.length > 0 }));
  const { result } = await open({});
  await asked[0].answer(new Error('Damaged'));
  const { outcome } = result.current;
  // The library's own error must come through, not one with the code 'missing_library'.
  expect(outcome.state === 'failed' && outcome.error).toMatchObject({ message: 'Damaged' });
});

it('says that the library is not on the phone, and asks again when it has come', async () => {
  // Here the answer is yes even without urls, unlike in the test above.
  library.isDownloadRequired.mockResolvedValue({ should_update: true });
  const { result } = await open({});
  await asked[0].answer(new Error('No library'));
  const { outcome } = result.current;
  expect(outcome.state === 'failed' && searchErrorCodeOf(outcome.error)).toBe('missing_library');
  // A finished download changes the number of arrivals, which is part of the question, so the
  // search goes out again without a retry.
  await act(() => ProductManager.download(() => {}, { urls: [], package_id: packageId, subscription_id: 1 }));
  await waitFor(() => expect(asked).toHaveLength(2));
});

it('asks for each page once, again after a failure, and for none after a short one', async () => {
  const { result, shown } = await open({});
  await asked[0].answer(['a', 'b']);
  // The promise of loadMore is dropped with void. Returning it would make act wait for an answer
  // that the test gives only afterwards.
  const scrollToEnd = () => act(async () => void result.current.loadMore());
  await scrollToEnd();
  // The first call is still loading this list, so the second one asks nothing.
  await scrollToEnd();
  await asked[1].answer(new Error('No network'));
  await scrollToEnd();
  // One result is less than the limit of 2, so the last scroll asks for no further page.
  await asked[2].answer(['c']);
  await scrollToEnd();
  expect(shown()).toEqual(['a', 'b', 'c']);
  // Skip is the number of pages held times the limit: 0 × 2 = 0, then 1 × 2 = 2, and 2 again
  // because the failed page was not added.
  expect(asked.map(({ skip }) => skip)).toEqual([0, 2, 2]);
});

it('searches a colour again under other conditions, and with the other search', async () => {
  await open({ searchWrapper: scanOf(50) });
  await asked[0].answer(['a']);
  // The colour stays the same throughout, so the illuminant alone must make a new question here,
  // and the kind of search alone further down.
  await act(() => storeActions.setIlluminant('A'));
  await waitFor(() => expect(asked).toHaveLength(2));
  expect(asked[1].color_search_opts.illuminant).toBe('A');
  await asked[1].answer(['a']);
  await act(() => storeActions.setUseSQLiteSearch(true));
  await waitFor(() => expect(asked).toHaveLength(3));
  // The store is shared by the tests of this file, so both settings are changed back for those
  // that follow.
  await act(() => {
    storeActions.setIlluminant('D50');
    storeActions.setUseSQLiteSearch(false);
  });
});

it('searches without filters that could not be loaded, and loads them with the next search', async () => {
  // Rejects each request until the test sets another answer, so the filters end up undefined and
  // the search runs without them.
  library.fetchProductsFilterSet.mockRejectedValue(new Error('No file'));
  const { result, shown, ask } = await open({});
  await asked[0].answer(['a']);
  expect(shown()).toEqual(['a']);
  library.fetchProductsFilterSet.mockResolvedValue({
    availableFilters: [brand, { ...brand, v: 'Beta' }],
    selectedFilters: [],
  });
  // The new text begins a new list, and reading its first page is what asks for the missing
  // filters again.
  await ask({ textTerm: 'red' }, 2);
  await waitFor(() => expect(result.current.filterSet?.allFilters).toHaveLength(2));
});
