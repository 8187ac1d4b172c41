/*
 * Tests how the page of a saved color follows the store while its record is copied, edited and
 * deleted. Each case starts a data store under a name of its own, puts a color into the folder
 * kitchen and renders the hook with it. Then only the store is changed, and the hook has to catch
 * up by itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { savePaletteItem } from '@/components/palettes/saving/savePaletteItem';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import { themeManager } from '@/theme/themeManager';
import { useSavedColor } from './useSavedColor';

joinApp();
provideTestEnvironment();
// This also undoes replaceProperty, so the theme flags of one case don't reach the next.
afterEach(() => jest.restoreAllMocks());
afterAll(appTracker.flushPostHog);
afterAll(() => DataStore.closeDB());

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const product = Product.fromAppDataJSON({ uuid: 'terra', attrs: [{ Name: 'Terra' }] });

// Each row gives the flag, the folder in which the page must end up and the notes it must show.
// The notes also decide whether the save has to succeed or to be rejected.
it.each([
  ['goes on with the copy to which it was moved by the hearts', true, 'bath', 'dry'],
  ['stays with its own folder where each copy is deleted by itself', false, 'kitchen', ''],
])('the page of a saved color %s', async (name, isQuilletColor, folder, notes) => {
  jest.replaceProperty(themeManager, 'isBrantix', false);
  jest.replaceProperty(themeManager, 'isQuilletColor', isQuilletColor);
  await DataStore.startAndInit(name);
  const { insert, markAsDeleted } = DataStore.paletteItemStore;
  const opened = PaletteItem.fromProduct({ product, paletteID: 'kitchen' });
  await insert(opened);
  const { result, unmount } = await renderHook(() => useSavedColor(opened), { wrapper });

  // A copy in bath alone changes nothing, since the record in kitchen is still found by its uuid.
  // Only after its deletion does the lookup go on to the latest copy.
  await act(() => savePaletteItem({ palette: new Palette({ uuid: 'bath' }), paletteItem: opened }));
  expect(result.current.paletteID).toBe('kitchen');
  await act(() => markAsDeleted([opened]));
  await waitFor(() => expect(result.current.paletteID).toBe(folder));

  // What is written on a color that is gone isn't lost without a word.
  const save = () => saveDetails(result.current, { notes: 'dry' });
  // In the first row the page holds the copy in bath by now, so the save reaches a record that
  // exists. In the second it still holds the deleted one.
  await act(() => (notes ? save() : expect(save()).rejects.toThrow()));
  await waitFor(() => expect(result.current.notes).toBe(notes));
  await unmount();
});

it('keeps the latest notes on the page of a color that was taken out of its last folder', async () => {
  jest.replaceProperty(themeManager, 'isQuilletColor', true);
  await DataStore.startAndInit('taken out');
  const { insert, markAsDeleted } = DataStore.paletteItemStore;
  const opened = PaletteItem.fromProduct({ product, paletteID: 'kitchen', notes: 'wet' });
  await insert(opened);
  const { result, unmount } = await renderHook(() => useSavedColor(opened), { wrapper });
  await act(() => saveDetails(opened, { notes: 'dry' }));
  // The page must have read 'dry' before the record goes, because the source falls back on what it
  // fetched last.
  await waitFor(() => expect(result.current.notes).toBe('dry'));

  await act(() => markAsDeleted([opened]));
  // The failed save must not leave its notes on the page either, which goes on showing 'dry'.
  await act(() => expect(saveDetails(result.current, { notes: 'gone' })).rejects.toThrow());
  expect(result.current.notes).toBe('dry');
  await unmount();
});
