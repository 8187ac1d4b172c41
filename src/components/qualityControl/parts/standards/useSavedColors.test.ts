/*
 * Loads 501 folders and 101 colours through useSavedColors and searches them with
 * savedColorSections, to show that neither the number of folders nor the page size hides the
 * oldest colour.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { savedColorSections } from './savedColorSections';
import { useSavedColors } from './useSavedColors';

joinApp();
provideTestEnvironment();

afterAll(() => DataStore.closeDB());

it('finds a color on the second page in the oldest of 501 folders', async () => {
  await DataStore.startAndInit('collector');
  // Dates lie one second apart, so index 0 is the oldest: colour 100 is 100 seconds younger.
  const at = (index: number) => ({ locallyCreatedAt: new Date(1.7e12 + index * 1000).toISOString() });
  const folders = Array.from({ length: 501 }, (_, index) => new Palette({ uuid: `${index}`, ...at(index) }));
  // One more than the hook's page size of 100, so a second page is needed.
  const colors = Array.from(
    { length: 101 },
    (_, index) => new PaletteItem({ name: `Color ${index}.`, paletteID: `${index}`, ...at(index) }),
  );
  await DataStore.paletteStore.bulkInsertOrReplace(folders);
  await DataStore.paletteItemStore.bulkInsertOrReplace(colors);

  // With true the hook goes on by itself until a page comes back empty, and isLoading stays true
  // until then.
  const { result, unmount } = await renderHook(() => useSavedColors(true));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  const found = savedColorSections(result.current.folders, result.current.items, 'color 0.');
  expect(found.flatMap(({ data }) => data.map(({ lines }) => lines[0]))).toEqual(['Color 0.']);
  await act(unmount);
});
