import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import type { SavePaletteItemOperation } from './savePaletteItem';
import { useSavingFromList } from './useSavingFromList';

joinApp();
provideTestEnvironment();
afterEach(() => jest.restoreAllMocks());
afterAll(() => DataStore.closeDB());
afterAll(appTracker.flushPostHog);

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
let save: (palette: Palette) => Promise<void>;

function Folders() {
  save = useSavingFromList(useNavigationParam<PaletteItem>('paletteItem'));
  return null;
}

const photo = () => PaletteItem.fromLocalImage({ uri: 'file:///a.jpg' });
const paint = () => PaletteItem.fromProduct({ product: Product.fromAppDataJSON({ uuid: 'p', attrs: [] }) });

it.each<[string, PaletteItem, SavePaletteItemOperation, string, number]>([
  ['moves a picture once, and closes', photo(), 'move', 'Item', 1],
  ['copies a picture into several folders', photo(), 'copy', 'Folders', 3],
  ['moves a colour, and copies it into further folders', paint(), 'move', 'Folders', 2],
])('%s', async (title, paletteItem, operation, pageAfter, itemsAfter) => {
  await DataStore.startAndInit(title);
  const store = DataStore.paletteItemStore;
  paletteItem.paletteID = 'old';
  await store.insert(paletteItem);
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Item">{() => null}</Stack.Screen>
        <Stack.Screen name="Folders" component={Folders} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigation.dispatch(CommonActions.navigate('Folders', { paletteItem, operation })));

  jest.spyOn(store, 'insert').mockRejectedValueOnce(new Error('disk full'));
  await act(() => expect(save(new Palette())).rejects.toThrow('disk full'));
  expect(navigation.getCurrentRoute()?.name).toBe('Folders');

  await act(() => Promise.all([save(new Palette()), save(new Palette())]));
  expect(navigation.getCurrentRoute()?.name).toBe(pageAfter);
  expect(await store.getCount()).toBe(itemsAfter);
});
