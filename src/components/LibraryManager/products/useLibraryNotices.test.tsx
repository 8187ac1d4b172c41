/*
 * Drives the notice hook through a product that is open while notices arrive, and counts the
 * dialogs. The first notice comes while product 1 is toggled on and must stay silent. Toggling it
 * again lets the question out, and the two notices that follow must not add a second one.
 */
import { act, renderHook } from '@testing-library/react-native';
import { dataStoreEventEmitter } from '@/datastore/events';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { initTranslations } from '@/i18n/translate';
import { dialogs } from '@/platform/dialogs';
import { OpenLibrary } from './OpenLibrary';
import { useLibraryNotices } from './useLibraryNotices';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({}) }));

const group: ProductGroup = {
  dbid: 'paints',
  name: 'Paints',
  product_count: 1,
  deleted_product_ids: [],
  permissions: [],
};

beforeAll(initTranslations);

it('asks one question, once no product is open, however long the user leaves it while a colleague goes on', async () => {
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  const now = jest.spyOn(Date, 'now');
  const library = new OpenLibrary(group.dbid);
  await LibraryDataStore.startAndInit('owner@example.com');
  await LibraryDataStore.saveProducts(group.dbid, [{ dbid: '1', collection_uuids: [group.dbid] }]);
  await library.ask();
  library.toggle('1');
  await renderHook(() => useLibraryNotices(library, group));
  // Moves the clock to the given minute and lets the store return the group with that minute as
  // updated_at. So hear(3) means 180000 ms and '3', which differs from the group the hook was
  // given, as that one has no updated_at.
  const hear = async (minute: number) => {
    now.mockReturnValue(minute * 60_000);
    jest
      .spyOn(LibraryDataStore, 'getProductGroup')
      .mockResolvedValue({ ...group, updated_at: String(minute) });
    await act(async () => dataStoreEventEmitter.emit('pub_sub_notification', { id: group.dbid }));
  };
  await hear(1);
  expect(alert).not.toHaveBeenCalled();
  library.toggle('1');
  for (const minute of [3, 5]) await hear(minute);
  expect(alert).toHaveBeenCalledTimes(1);
});
