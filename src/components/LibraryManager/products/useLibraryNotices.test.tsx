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

it('asks one question, however long the user leaves it while a colleague goes on', async () => {
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  const now = jest.spyOn(Date, 'now');
  const library = new OpenLibrary(group.dbid);
  renderHook(() => useLibraryNotices(library, group));
  for (const minute of [1, 3, 5]) {
    now.mockReturnValue(minute * 60_000);
    jest
      .spyOn(LibraryDataStore, 'getProductGroup')
      .mockResolvedValue({ ...group, updated_at: String(minute) });
    await act(async () => dataStoreEventEmitter.emit('pub_sub_notification', { id: group.dbid }));
  }
  expect(alert).toHaveBeenCalledTimes(1);
});
