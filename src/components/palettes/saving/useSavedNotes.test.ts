/*
 * Runs the two notes hooks together, as on a page that shows several folders, and compares what
 * they show at once with what is stored later. One colour lies in `kitchen` and `bath`, a note is
 * typed in `kitchen`, and the colour is then saved into `garden`.
 */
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
import { useSavedNotes, useTypedNotes } from './useSavedNotes';

joinApp();
provideTestEnvironment();
afterAll(() => DataStore.closeDB());
afterAll(appTracker.flushPostHog);

const scan = new Scan({ colorReading: ColorReading.fromJSON(colorZephor3Scan) });
const product = Product.fromAppDataJSON({ uuid: 'p', attrs: [] });

// The last two columns are the notes expected in `bath` and in `garden`. The third row has a
// `paletteID`, so its typed text belongs to `kitchen` and goes along, though `bath` keeps its own.
it.each([
  ['a scan are the same in all folders', PaletteItem.fromScan({ scan }), 'dry', 'dry'],
  ['a product stay in their folder', PaletteItem.fromProduct({ product }), '', ''],
  [
    'the opened copy of a product go along into further folders',
    PaletteItem.fromProduct({ product, paletteID: 'kitchen' }).copy(),
    '',
    'dry',
  ],
])('the notes on %s', async (name, paletteItem, elsewhere, further) => {
  await DataStore.startAndInit(name);
  for (const uuid of ['kitchen', 'bath']) {
    await savePaletteItem({ palette: new Palette({ uuid }), paletteItem });
  }
  // Both folders share one `typed`, through which a letter typed for a scan in one shows in the
  // other.
  const { result } = await renderHook(() => {
    const typed = useTypedNotes(paletteItem);
    const inKitchen = useSavedNotes(paletteItem, 'kitchen', typed);
    const inBath = useSavedNotes(paletteItem, 'bath', typed);
    return { typed, shown: [inKitchen, inBath] };
  });
  await waitFor(() => expect(result.current.shown).toMatchObject([{ text: '' }, { text: '' }]));
  await act(() => result.current.shown[0]?.change('dry'));
  // At once: the next letter may follow before the first one is stored.
  expect(result.current.shown).toMatchObject([{ text: 'dry' }, { text: elsewhere }]);
  // Stays undefined for the product without a folder: `belongTo` is false for `kitchen`, so
  // nothing is remembered for `garden`.
  const itemNotes = result.current.typed.text;
  await savePaletteItem({ palette: new Palette({ uuid: 'garden' }), paletteItem, itemNotes });
  const stored = async () =>
    new Map((await DataStore.paletteItemStore.getAll()).map(({ paletteID, notes }) => [paletteID, notes]));
  // `change` does not hand out the promise of its saving, so the stored notes have to be awaited
  // by asking again.
  await waitFor(async () =>
    expect(await stored()).toEqual(
      new Map([
        ['kitchen', 'dry'],
        ['bath', elsewhere],
        ['garden', further],
      ]),
    ),
  );
});
