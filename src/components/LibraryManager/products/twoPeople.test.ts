import { startLibraryPhone } from '@/datastore/library/testing/startLibraryPhone';
import { randomOf } from '@/datastore/sync/testing/randomOf';
import { spoilNetwork } from '@/datastore/sync/testing/spoilNetwork';
import { get, signedIn } from '../../../../services/testing/client';
import { send } from '../../../../services/testing/send';
import { servicesForTests } from '../../../../services/testing/servicesForTests';

const group = 'test-library';
const services = servicesForTests();
beforeEach(async () => {
  for (const other of ['large-library', 'medium-library'])
    await send('DELETE', services.test(`library/groups/${other}`));
});

async function start(email: string, serial: string) {
  const app = await startLibraryPhone({
    servicesUrl: services.url,
    email,
    serial,
    loadMore: () => require('./OpenLibrary') as typeof import('./OpenLibrary'),
  });
  const open = async () => {
    const library = new app.OpenLibrary(group);
    await library.ask();
    return library;
  };
  let starting: Promise<void> | undefined;
  const phone = {
    ...app,
    email,
    /** On the open page; nothing while the app starts. */
    library: (await open()) as Awaited<ReturnType<typeof open>> | undefined,
    async readStored(): Promise<Product[]> {
      const ids = await app.LibraryDataStore.getProductIds({ productGroupID: group });
      return app.LibraryDataStore.getProducts(ids);
    },
    /** Whatever the app was about to do is gone. */
    restart(): Promise<void> {
      starting ??= (async () => {
        phone.library = undefined;
        await app.cas.logout();
        await app.signIn(email);
        phone.library = await open();
        starting = undefined;
      })();
      return starting;
    },
  };
  return phone;
}

type Phone = Awaited<ReturnType<typeof start>>;
type Color = InstanceType<Phone['ProductCompositionDetail']>;

interface Product {
  composition_details: Pick<Color, 'measured_colors'>[];
}

/** Each reading by its instrument and time. */
const readingsOf = (products: readonly Product[]): string[] => [
  ...new Set(
    products
      .flatMap(({ composition_details }) => composition_details)
      .flatMap(({ measured_colors }) =>
        measured_colors.map(
          ({ measurement_device, created_at }) =>
            `${measurement_device?.measurement_device_uuid} ${created_at}`,
        ),
      ),
  ),
];

const readCloud = async (): Promise<Product[]> => {
  const headers = await signedIn(services.url, 'owner@example.com');
  return (await get(`${services.url}/qp/products?cuuid=${group}`, headers)).json.docs;
};

/** The variable has other ones tried, as in `SEEDS=20,21,22`. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [1, 30, 31];

it.each(seeds)('two people who digitise a library lose no measurement, seed %s', async (seed) => {
  const random = randomOf(seed * 7919);
  const { below, pick } = random;
  const phones = [
    await start('owner@example.com', 'sim-11.0'),
    await start('member@example.com', 'sim-16.0'),
  ];
  for (const phone of phones) {
    await phone.sync();
    await phone.library?.ask();
  }
  const kept = new Set(readingsOf(await readCloud()));

  async function edit({ library, email, scan }: Phone): Promise<void> {
    const { selection, outcome } = library?.snapshot() ?? {};
    if (!library || outcome?.state !== 'found') return;
    const product = pick(outcome.results);
    if (product && (!selection || below(3) === 0)) library.toggle(product.dbid);
    if (below(4) === 0) library.addDetail();
    const color = pick(library.target?.product.composition_details ?? []);
    if (color) library.chooseDetail(color.key);
    const { target } = library;
    if (!target) return;
    const reading = scan([0.2, 0.22, 0.8][below(3)]);
    await library.save(target, (detail) => {
      const before = readingsOf([{ composition_details: [detail] }]);
      if (below(4) === 0) detail.clearMeasurementForDeviceModel(reading.model ?? '');
      else detail.addMCFromColorReading(reading, email);
      const after = readingsOf([{ composition_details: [detail] }]);
      for (const id of before) if (!after.includes(id)) kept.delete(id);
      for (const id of after) if (!before.includes(id)) kept.add(id);
    });
  }

  const mend = spoilNetwork(random, async () => {
    const phone = phones[below(2)];
    const choice = below(30);
    if (choice < 3) await edit(phone);
    else if (choice < 4) await phone.restart();
    // Nothing happens when it is this phone that waits.
    else if (choice < 8) await phone.sync();
  });
  const sync = (phone: Phone) => phone.QPSyncMan.Instance.finishPass();
  for (let step = 0; step < 60; step++) {
    const phone = phones[below(2)];
    const choice = below(10);
    if (choice < 6) await edit(phone);
    else if (choice < 7) await phone.library?.ask();
    else if (choice < 9) await sync(phone);
    else await Promise.all(phones.map(sync));
  }
  mend();
  for (const phone of phones) await phone.restart();
  for (const phone of [...phones, ...phones]) expect(await sync(phone)).toBe('complete');

  const wanted = [...kept].sort();
  for (const read of [readCloud, ...phones.map(({ readStored }) => readStored)]) {
    expect(readingsOf(await read()).sort()).toEqual(wanted);
  }

  await send('DELETE', services.test('log'));
  for (const phone of phones) expect(await sync(phone)).toBe('complete');
  expect((await get(services.test('log?method=POST&path=/qp/*'))).json).toEqual([]);
});
