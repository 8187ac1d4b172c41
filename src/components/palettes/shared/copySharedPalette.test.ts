import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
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
    paletteItems: [{ uuid: 'door', name: 'Door', notes: 'matt', paletteID: 'theirs', webColor }],
  });
  await copySharedPalette(shared);
  await copySharedPalette(shared);

  const palettes = (await DataStore.paletteStore.getAll()).filter(({ name }) => name === 'Kitchen');
  expect(palettes).toMatchObject([{ notes: '' }, { notes: '' }]);
  const items = await Promise.all(
    palettes.map(({ uuid }) => DataStore.paletteItemStore.getAllByPaletteID({ paletteID: uuid })),
  );
  expect(items).toMatchObject([[{ itemName: 'Door', notes: 'matt' }], [{ itemName: 'Door' }]]);
  const uuids = [...palettes, ...items.flat()].map(({ uuid }) => uuid);
  expect(new Set([...uuids, 'theirs', 'door']).size).toBe(6);
});
