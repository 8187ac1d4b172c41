/*
 * Runs the hook on a real OpenLibrary and the app's store, with the download mocked and, where a
 * test needs it, the reads of the data store too. A sync is played in two places: the flag on
 * QPSyncMan, which allows a download, and the state in the store, whose change runs the hook's
 * effects. The tests then look at the hook's result, the download's calls and the library's
 * snapshot.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import { LibraryProduct } from '@/datastore/library/LibraryProduct';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { OpenLibrary } from './OpenLibrary';
import { useFirstDownload } from './useFirstDownload';

/**
 * Promises three products, so a found list with fewer, not marked as whole, counts as lacking.
 */
const group: ProductGroup = {
  dbid: 'paints',
  name: 'Paints',
  product_count: 3,
  deleted_product_ids: [],
  permissions: [],
};

/**
 * Changes the store alone and leaves the flag on QPSyncMan as it is, which is how the hook tells
 * news of a single library from a whole sync.
 */
const show = (isSyncing: boolean, error?: Error) =>
  act(async () => storeActions.setQpSyncState({ isSyncing, currentlySyncingLibraries: [], error }));

const sync = (isSyncing: boolean, error?: Error) => {
  // Set before the store, because the effects that the store's change triggers read this flag.
  QPSyncMan.Instance.isSyncing = isSyncing;
  return show(isSyncing, error);
};

let download: jest.SpyInstance;
beforeEach(() => {
  download = jest.spyOn(QPSyncMan.Instance, 'downloadProductGroupWithProducts').mockResolvedValue(undefined);
});
afterEach(() => jest.restoreAllMocks());

/**
 * Feeds each snapshot of the library into the hook, so a toggle or an ask renders it again.
 */
const open = (library: OpenLibrary) =>
  renderHook(
    () => useFirstDownload(library, group, useSyncExternalStore(library.subscribe, library.snapshot)),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );

it('brings the opened library beside a sync that is busy with others, but never without one', async () => {
  const library = new OpenLibrary(group.dbid);
  await library.ask();
  const { result } = await open(library);
  expect([result.current, download.mock.calls]).toEqual([undefined, []]);
  // A colleague's news bring a single library.
  await show(true);
  expect([result.current, download.mock.calls]).toEqual([{ state: 'searching' }, []]);
  // The second state belongs to the same pass, so the count of downloads stays at one.
  for (const step of [1, 2]) {
    await sync(true);
    expect([step, download.mock.calls]).toEqual([step, [[group.dbid]]]);
  }
  const error = new Error('No network');
  // The end of the pass also resets the hook's memory of having fetched.
  await sync(false, error);
  expect(result.current).toEqual({ state: 'failed', error });
  // A new pass may fetch again, which makes two calls, and the error still in the state no longer
  // shows while it runs.
  await sync(true, error);
  expect([result.current, download.mock.calls.length]).toEqual([{ state: 'searching' }, 2]);
});

it('reads the list again once all have come, but never while a product is open', async () => {
  jest.spyOn(LibraryDataStore, 'getProductIds').mockResolvedValue(['red']);
  jest.spyOn(LibraryDataStore, 'getProducts').mockResolvedValue([new LibraryProduct({ dbid: 'red' })]);
  const library = new OpenLibrary(group.dbid);
  await library.ask();
  await open(library);
  await act(async () => library.toggle('red'));
  // Mocked only after the first ask, so the snapshot keeps its old false until the library is
  // asked again.
  jest.spyOn(LibraryDataStore, 'isWhole').mockResolvedValue(true);
  await sync(false);
  expect(library.snapshot()).toMatchObject({ isWhole: false, selection: { product: 'red' } });
  // Closing the product runs the effect again without any change of the sync state, and now it
  // asks.
  await act(async () => library.toggle('red'));
  expect(library.snapshot().isWhole).toBe(true);
});

it('finds what was searched for before it had come', async () => {
  const library = new OpenLibrary(group.dbid);
  await open(library);
  await act(() => library.ask({ searchString: 'Red' }));
  jest.spyOn(LibraryDataStore, 'getProductIds').mockResolvedValue(['red']);
  jest.spyOn(LibraryDataStore, 'getProducts').mockResolvedValue([]);
  // With 0 products in view the hook asks again without consulting isWhole. The count follows the
  // one id found, although no product is loaded for it.
  await sync(true);
  expect(library.snapshot().productCount).toBe(1);
});

it('misses nothing in a full list of which an earlier version has not noted how it came', async () => {
  jest.spyOn(LibraryDataStore, 'getProductIds').mockResolvedValue(['red', 'green', 'blue']);
  const library = new OpenLibrary(group.dbid);
  await library.ask();
  const { result } = await open(library);
  // Three ids against a product_count of 3 lack nothing, so even a failed sync gives no notice.
  await sync(false, new Error('No network'));
  expect(result.current).toBeUndefined();
});
