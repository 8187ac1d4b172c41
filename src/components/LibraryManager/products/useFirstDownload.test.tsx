import { act, renderHook } from '@testing-library/react-native';
import { useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { OpenLibrary } from './OpenLibrary';
import { useFirstDownload } from './useFirstDownload';

const group: ProductGroup = {
  dbid: 'paints',
  name: 'Paints',
  product_count: 3,
  deleted_product_ids: [],
  permissions: [],
};

const show = (isSyncing: boolean, ...currentlySyncingLibraries: string[]) =>
  act(async () => storeActions.setQpSyncState({ isSyncing, currentlySyncingLibraries }));

const sync = (isSyncing: boolean, ...libraries: string[]) => {
  QPSyncMan.Instance.isSyncing = isSyncing;
  return show(isSyncing, ...libraries);
};

const open = (library: OpenLibrary) =>
  renderHook(
    () => useFirstDownload(library, group, useSyncExternalStore(library.subscribe, library.snapshot)),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );

it('brings the opened library beside a sync that is busy with others, but never without one', async () => {
  const download = jest
    .spyOn(QPSyncMan.Instance, 'downloadProductGroupWithProducts')
    .mockResolvedValue(undefined);
  const library = new OpenLibrary(group.dbid);
  await library.ask();
  const { result } = await open(library);
  expect([result.current, download.mock.calls]).toEqual([false, []]);
  // A colleague's news bring a single library.
  await show(true, 'other');
  expect([result.current, download.mock.calls]).toEqual([true, []]);
  for (const busy of ['large', 'larger']) await sync(true, busy);
  await sync(false);
  await sync(true);
  expect(download.mock.calls).toEqual([[group.dbid]]);
});

it('finds what was searched for before it had come', async () => {
  const library = new OpenLibrary(group.dbid);
  await open(library);
  await act(() => library.ask({ searchString: 'Red' }));
  jest.spyOn(LibraryDataStore, 'getProductIds').mockResolvedValue(['red']);
  jest.spyOn(LibraryDataStore, 'getProducts').mockResolvedValue([]);
  await sync(true, 'other');
  expect(library.snapshot().productCount).toBe(1);
});
