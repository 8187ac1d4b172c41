/*
 * Drives the list of folders inside a navigator, since its hooks depend on route parameters, on
 * focus and on going back. `open` starts on `Item` and goes on to `Folders`, which publishes its
 * current state as `page`; the tests then save through it and look at the route and the store. The
 * first table is about how often a colour is saved and whether the page closes, the second about
 * texts that change while another page is in front.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReading } from '@/color/ColorReading';
import { sourceName } from '@/color/items/sourceName';
import { Product } from '@/color/Product';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import type { SavePaletteItemOperation } from './savePaletteItem';
import { useColorToSave } from './useColorToSave';
import { useTypedNotes } from './useSavedNotes';
import { useSavingFromList } from './useSavingFromList';

joinApp();
provideTestEnvironment();
// The navigator remarks on records as parameters, since they have functions.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());
afterAll(() => DataStore.closeDB());
afterAll(appTracker.flushPostHog);

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
/**
 * Replaced at each render of `Folders`. Read it anew after every `act`: a `save` kept from before
 * would still hold the former item and notes.
 */
let page: ReturnType<typeof useColorToSave> & {
  typeNotes: (text: string) => void;
  save: (palette: Palette) => Promise<void>;
};

/**
 * Joins the hooks in the way they depend on each other: the renewed item decides whether typed
 * notes still count, and both go into `save`.
 */
function Folders() {
  const color = useColorToSave();
  const { text, type: typeNotes } = useTypedNotes(color.paletteItem);
  page = { ...color, typeNotes, save: useSavingFromList(color.paletteItem, text) };
  return null;
}

async function open(paletteItem: PaletteItem, operation: SavePaletteItemOperation) {
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Item">{() => null}</Stack.Screen>
        <Stack.Screen name="Folders" component={Folders} />
        <Stack.Screen name="Folder">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // `Item` stays beneath as the first page, so there is one to return to when the list closes.
  await act(async () => navigation.dispatch(CommonActions.navigate('Folders', { paletteItem, operation })));
}

/**
 * Made anew at each call, because the tests write a folder and texts into them.
 */
const photo = () => PaletteItem.fromLocalImage({ uri: 'file:///a.jpg' });
const paint = () => PaletteItem.fromProduct({ product: Product.fromAppDataJSON({ uuid: 'p', attrs: [] }) });

// The last number counts the items after two successful saves, with one in the folder `old` at the
// start. Copying the picture gives 1 + 2 = 3; moving the paint removes the old one and leaves 2;
// moving the picture leaves 1, as the second press adds nothing.
it.each<[string, PaletteItem, SavePaletteItemOperation, string, number]>([
  ['moves a picture once, and closes', photo(), 'move', 'Item', 1],
  ['copies a picture into several folders', photo(), 'copy', 'Folders', 3],
  ['moves a colour, and copies it into further folders', paint(), 'move', 'Folders', 2],
])('%s', async (title, paletteItem, operation, pageAfter, itemsAfter) => {
  await DataStore.startAndInit(title);
  const store = DataStore.paletteItemStore;
  paletteItem.paletteID = 'old';
  await store.insert(paletteItem);
  await open(paletteItem, operation);

  // Fails once only. The page has to stay open, and the attempt must not count as a save, or the
  // next one would copy instead of move.
  jest.spyOn(store, 'insert').mockRejectedValueOnce(new Error('disk full'));
  await act(() => expect(page.save(new Palette())).rejects.toThrow('disk full'));
  expect(navigation.getCurrentRoute()?.name).toBe('Folders');

  // Both presses come before either is stored, as with a quick double tap.
  await act(() => Promise.all([page.save(new Palette()), page.save(new Palette())]));
  expect(navigation.getCurrentRoute()?.name).toBe(pageAfter);
  expect(await store.getCount()).toBe(itemsAfter);
});

const olderScan = () => {
  const extra_data = { scan_uuid: 'gone', color_name: 'Wall' };
  return PaletteItem.fromScan({ scan: ColorReading.fromJSON({ ...colorZephor3Scan, extra_data }) });
};

// `toSave` turns the stored item into the one the page is opened with: the record itself, or a
// copy with another id. The number tells how many equal paints lie in the old folder.
it.each<[string, PaletteItem, (stored: PaletteItem) => PaletteItem, number]>([
  ['moves one of two equal paints', paint(), (stored) => stored, 2],
  ['copies a paint', paint(), (stored) => stored.copy(), 1],
  ['moves an older scan, which keeps its name', olderScan(), (stored) => stored, 1],
])('%s with the texts that were written in its folder meanwhile', async (title, stored, toSave, copies) => {
  await DataStore.startAndInit(title);
  const store = DataStore.paletteItemStore;
  const name = sourceName(stored);
  Object.assign(stored, { paletteID: 'old', notes: 'alarm code' });
  await store.insert(stored);
  // Same product and same folder, so the product alone cannot tell the two apart. Notes taken from
  // this one would show in the result.
  if (copies > 1) await store.insert(Object.assign(stored.copy(), { notes: 'of the other' }));
  await open(toSave(stored), 'move');
  // Must not reach the new folder. Coming back replaces the item, and `useTypedNotes` drops a text
  // that was typed on another object.
  await act(() => page.typeNotes('typed'));

  // Puts another page in front while `Folders` stays mounted beneath, which is what marks its item
  // as outdated.
  await act(async () => navigation.dispatch(CommonActions.navigate('Folder')));
  await saveDetails(stored, { notes: '', clientName: 'Smith' });
  await act(async () => navigation.goBack());
  // Saving earlier would still take the item with the former notes.
  await waitFor(() => expect(page.isOutdated).toBe(false));
  await act(() => page.save(new Palette({ uuid: 'new' })));
  const saved = await store.getAllByPaletteID({ paletteID: 'new' });
  expect(saved).toMatchObject([{ notes: '', clientName: 'Smith' }]);
  expect(saved.map(sourceName)).toEqual([name]);
});
