/*
 * Follows one account over three phones: the first uploads a folder, the second must find that
 * one, and the third is offline and gets a default.
 */
import { servicesForPhones } from './sync/testing/servicesForPhones';
import { startPhone } from './sync/testing/startPhone';

const services = servicesForPhones();

const start = () => startPhone({ servicesUrl: services.url, edition: 'quillet' });
const email = 'owner@example.com';

it('makes a folder on a new phone only when the account has none', async () => {
  const first = start();
  const namesOn = async ({ DataStore }: typeof first) =>
    (await DataStore.paletteStore.getAll()).map(({ name }) => name);
  await first.signIn(email);
  await first.DataStore.paletteStore.insert(new first.Palette({ name: 'Walls' }));
  // The folder has to be in the cloud before the second phone looks for it.
  await first.sync();

  const second = start();
  await second.signIn(email);
  // The page may be opened while the first pass runs.
  void second.sync();
  await second.ensureFirstPalette();
  expect(await namesOn(second)).toEqual(['Walls']);

  const third = start();
  await third.signIn(email);
  third.phoneState.set({ network: 'none' });
  // Offline, the pass ends without folders, and `onePass` lets that end the wait.
  await third.ensureFirstPalette();
  expect(await namesOn(third)).toEqual(['Saved Colors']);
});
