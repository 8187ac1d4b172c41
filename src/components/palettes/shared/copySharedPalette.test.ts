/*
 * Tests copying a shared folder and opening one by a link, against a real DataStore with just the
 * network replaced. The first test copies the same folder twice and compares the records; the
 * later ones send a scan through openLink and look at what became of its id. Each test that stores
 * something starts the DataStore under its own name first.
 */
import { waitFor } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { SavedColors } from '@/datastore/hooks/SavedColors';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import { sharedFolders } from '@/datastore/sync/appData/sharedFolders';
import { copySharedPalette } from './copySharedPalette';

joinApp();
provideTestEnvironment();
afterAll(() => DataStore.closeDB());

it('gives each copy of a shared folder records of its own', async () => {
  await DataStore.startAndInit('shared');
  const webColor = { L: 50, a: 10, b: -10, illuminant: 'D50', observer: '2°' };
  const shared = new Palette({
    uuid: 'theirs',
    name: 'Kitchen',
    notes: 'For Ann',
    paletteItems: [
      { uuid: 'door', name: 'Door', notes: 'matt', paletteID: 'theirs', webColor },
      { uuid: 'floor', name: 'Floor', paletteID: 'theirs', webColor },
    ],
  });
  // Copied twice on purpose: if a copy kept an id from the shared folder, the second run would
  // replace the items of the first.
  await copySharedPalette(shared);
  await copySharedPalette(shared);

  const palettes = (await DataStore.paletteStore.getAll()).filter(({ name }) => name === 'Kitchen');
  // The notes of the shared folder are not taken over, as copySharedPalette passes on just the
  // name. The notes of the items are, as the door shows below.
  expect(palettes).toMatchObject([{ notes: '' }, { notes: '' }]);
  const items = await Promise.all(
    palettes.map(({ uuid }) => DataStore.paletteItemStore.getAllByPaletteID({ paletteID: uuid })),
  );
  const copied = [{ itemName: 'Door', notes: 'matt' }, { itemName: 'Floor' }];
  expect(items).toMatchObject([copied, copied]);
  // Other phones put them into the same order by their times, which are whole seconds there.
  const [door, floor] = items[0].map(({ locallyCreatedAt }) => Date.parse(locallyCreatedAt));
  // The door has index 0 and gets the time now, the floor has index 1 and gets now - 1000, so the
  // difference is 1000 ms.
  expect(door - floor).toBe(1000);
  const uuids = [...palettes, ...items.flat()].map(({ uuid }) => uuid);
  // Two palettes and two items in each make 6 new ids; with the 3 shared ones the set holds 9 only
  // if no id occurs twice.
  expect(new Set([...uuids, 'theirs', 'door', 'floor']).size).toBe(9);
});

const scanOf = (extra_data: object) =>
  new Scan({ colorReading: ColorReading.fromJSON({ ...colorZephor3Scan, extra_data }) });

/** Opens a link to a folder with one color, as a colleague has renamed it. */
async function openLink(scan: Scan) {
  // Only the item is renamed. The scan inside keeps its own color_name, so the test can tell the
  // two names apart.
  const item = Object.assign(PaletteItem.fromScan({ scan }), { itemName: 'Theirs' });
  const answer = { palette: { name: 'Back', paletteItems: [item.toAppDataJSON()] } };
  // Answers any request with this folder, so fetchSharedPalette runs its real parsing on the JSON.
  globalThis.fetch = async () => new Response(JSON.stringify(answer));
  return (await sharedFolders.fetchSharedPalette('link')).palette;
}

it('keeps a color that comes back by a link apart from the scan it was saved from', async () => {
  await DataStore.startAndInit('back');
  const own = scanOf({ color_name: 'Mine' });
  await DataStore.scanStore.insert(own);
  const savedColors = new SavedColors();
  const unfollow = savedColors.follow();
  const palette = await openLink(own);
  await copySharedPalette(palette);
  const [copy] = await DataStore.paletteItemStore.getAll();
  expect(copy.itemName).toBe('Theirs');
  // The new name goes to the copy. If the copy still pointed at the stored scan, the change could
  // reach that scan and its name would no longer be 'Mine'.
  await saveDetails(copy, { name: 'Ours' });
  const kept = await DataStore.scanStore.getByUuid(own.uuid);
  expect(kept?.colorReading.extra_data.color_name).toBe('Mine');

  // At the next opening the color still counts as saved.
  const [shown] = (await openLink(own)).paletteItems ?? [];
  await waitFor(() => expect(savedColors.has(shown)).toBe(true));
  unfollow();
});

it('leaves a scan the id for which a paint partner has signed', async () => {
  const signed = scanOf({ sigv1: 'v1.abc' });
  expect((await openLink(signed)).paletteItems?.[0].scan?.extra_data_scan_id).toBe(signed.uuid);
});
