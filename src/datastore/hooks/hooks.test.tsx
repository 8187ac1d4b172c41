/*
 * Mounts the list and record hooks against a real DataStore and checks what they show as the
 * database opens, fails to open or gets new records. The lists are rendered before the database is
 * opened, so their contents can come only through change events. Both tests share the one
 * DataStore, which is closed after the last.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { files } from '@/platform/files';
import { DataStore } from '../DataStore';
import { Palette } from '../records/Palette';
import { PaletteItem } from '../records/PaletteItem';
import { useIsDataUnreadable } from './useIsDataUnreadable';
import { usePaletteItem } from './usePaletteItem';
import { usePaletteItems } from './usePaletteItems';
import { usePalettes } from './usePalettes';

joinApp();
provideTestEnvironment();

afterAll(() => DataStore.closeDB());

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

it('follows the account’s database from the moment it opens', async () => {
  const folders = await renderHook(usePalettes, { wrapper, initialProps: { textTerm: 'kit*' } });
  const items = await renderHook(() => usePaletteItems('kitchen'), { wrapper });
  // Loading has to end without an open database too, or a page would wait for ever. What is found
  // later must then come from the events that follow.
  await waitFor(() => expect(items.result.current.isLoadingPaletteItems).toBe(false));
  await act(() => DataStore.startAndInit('hooks'));

  const item = new PaletteItem({ uuid: 'i', paletteID: 'kitchen', name: 'Door' });
  await act(async () => {
    await DataStore.paletteStore.insert(new Palette({ uuid: 'kitchen', name: 'Kitchen' }));
    await DataStore.paletteStore.insert(new Palette({ name: 'Bath' }));
    await DataStore.paletteItemStore.insert(item);
  });
  await waitFor(() => expect(folders.result.current.paletteCount).toBe(2));
  // The text narrows just the loaded folders while the count comes from the store: "kit*" becomes
  // "kit" and leaves Kitchen, yet the count stays 2.
  expect(folders.result.current.palettes.map(({ name }) => name)).toEqual(['Kitchen']);
  await waitFor(() => expect(items.result.current.paletteItems).toMatchObject([{ itemName: 'Door' }]));

  const single = await renderHook(() => usePaletteItem('i', item), { wrapper });
  // The hook began with the Door item as its initial value, so Window can come only from a new
  // read of the store.
  await act(() => DataStore.paletteItemStore.insertOrReplace(new PaletteItem({ uuid: 'i', name: 'Window' })));
  await waitFor(() => expect(single.result.current?.itemName).toBe('Window'));
  for (const { unmount } of [folders, items, single]) await unmount();
});

it('tells a page that waits for the database when it cannot be opened', async () => {
  const file = `${files.documents}/appdata-closed.db`;
  // A folder in the place of the database file makes the opening fail. Once it is removed, the
  // same start succeeds.
  await files.makeFolder(file);
  const { result } = await renderHook(useIsDataUnreadable);
  const start = () => act(() => DataStore.startAndInit('closed').catch(() => {}));
  await start();
  expect(result.current).toBe(true);
  await files.remove(file);
  await start();
  expect(result.current).toBe(false);
});
