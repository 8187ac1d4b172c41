import { act, renderHook } from '@testing-library/react-native';
import { useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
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

const sync = (isSyncing: boolean, ...currentlySyncingLibraries: string[]) =>
  act(async () => storeActions.setQpSyncState({ isSyncing, currentlySyncingLibraries }));

it('brings the opened library beside a sync that is busy with others, but never without one', async () => {
  const download = jest
    .spyOn(QPSyncMan.Instance, 'downloadProductGroupWithProducts')
    .mockResolvedValue(undefined);
  const library = new OpenLibrary(group.dbid);
  await library.ask();
  const { result } = await renderHook(
    () => useFirstDownload(library, group, useSyncExternalStore(library.subscribe, library.snapshot)),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  expect([result.current, download.mock.calls]).toEqual([false, []]);
  for (const busy of ['large', 'larger']) await sync(true, busy);
  await sync(false);
  await sync(true);
  expect(download.mock.calls).toEqual([[group.dbid]]);
});
