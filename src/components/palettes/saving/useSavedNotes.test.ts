import { act, renderHook, waitFor } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { savePaletteItem } from './savePaletteItem';
import { useSavedNotes, useScanNotes } from './useSavedNotes';

joinApp();
provideTestEnvironment();
afterAll(() => DataStore.closeDB());
afterAll(appTracker.flushPostHog);

const scan = new Scan({ colorReading: ColorReading.fromJSON(colorZephor3Scan) });
const product = Product.fromAppDataJSON({ uuid: 'p', attrs: [] });

it.each([
  ['a scan are the same in all folders', PaletteItem.fromScan({ scan }), 'dry'],
  ['a product are of one folder', PaletteItem.fromProduct({ product }), ''],
])('the notes on %s', async (name, paletteItem, elsewhere) => {
  await DataStore.startAndInit(name);
  for (const uuid of ['kitchen', 'bath']) {
    await savePaletteItem({ palette: new Palette({ uuid }), paletteItem });
  }
  const { result } = await renderHook(() => {
    const scanNotes = useScanNotes(paletteItem);
    return [
      useSavedNotes(paletteItem, 'kitchen', scanNotes),
      useSavedNotes(paletteItem, 'bath', scanNotes),
    ] as const;
  });
  await waitFor(() => expect(result.current).toMatchObject([{ text: '' }, { text: '' }]));
  await act(() => result.current[0]?.change('dry'));
  // At once: the next letter may follow before the first one is stored.
  expect(result.current).toMatchObject([{ text: 'dry' }, { text: elsewhere }]);
  const stored = async () =>
    new Map((await DataStore.paletteItemStore.getAll()).map(({ paletteID, notes }) => [paletteID, notes]));
  await waitFor(async () =>
    expect(await stored()).toEqual(
      new Map([
        ['kitchen', 'dry'],
        ['bath', elsewhere],
      ]),
    ),
  );
});
