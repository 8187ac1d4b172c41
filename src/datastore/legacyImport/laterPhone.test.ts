/*
 * Plays two phones of one account that import the same legacy palettes one after the other, with a
 * rename and a deletion synced in between. Both share one set of services, so what the first phone
 * uploads is what the second meets.
 */
import { servicesForPhones } from '../sync/testing/servicesForPhones';
import { startPhone } from '../sync/testing/startPhone';

const services = servicesForPhones();

const times = { locallyCreatedAt: '2017-03-04T05:06:07.000Z', locallyUpdatedAt: '2017-03-04T05:06:07.000Z' };
const legacy = {
  palettes: ['Walls', 'Doors'].map((name) => ({ ...times, _id: name, name })),
  palette_items: ['Walls', 'Doors'].map((paletteID) => ({
    ...times,
    _id: `color of ${paletteID}`,
    paletteID,
    webColor: { L: 50, a: 10, b: -10 },
  })),
};

/** A phone that gets the update from the earlier generation now. */
async function update() {
  const phone = startPhone({ servicesUrl: services.url, os: 'ios', legacy });
  await phone.signIn('owner@example.com');
  await phone.doImport(phone.DataStore);
  return phone;
}

it('brings back no folder that was deleted or renamed since another phone has imported it', async () => {
  const first = await update();
  await first.sync();
  const { paletteStore } = first.DataStore;
  // The rename leaves the id 'Walls' alone, so the item's `paletteID` still fits, and the test can
  // expect 'Bath' beside 'Walls'.
  await paletteStore.change('Walls', (palette) => {
    palette.name = 'Bath';
  });
  await paletteStore.markAsDeleted((await paletteStore.getAll()).filter(({ name }) => name === 'Doors'));
  await first.sync();

  const second = await update();
  // The second phone syncs first: had it uploaded its freshly imported 'Walls' and 'Doors', the
  // first would now receive them.
  for (const phone of [second, first]) {
    await phone.sync();
    const { DataStore } = phone;
    expect((await DataStore.paletteStore.getAll()).map(({ name }) => name)).toEqual(['Bath']);
    expect((await DataStore.paletteItemStore.getAll()).map(({ paletteID }) => paletteID)).toEqual(['Walls']);
  }
});
