/*
 * Lets two phones with different accounts work on one library against a test server, and checks
 * that no reading is lost. Random edits, syncs and restarts run over a spoiled network while the
 * set `kept` records which readings have to survive. Then the network is mended, both phones
 * restart and sync until nothing moves, and the cloud and each phone's store must hold exactly
 * what `kept` names.
 */
import { startLibraryPhone } from '@/datastore/library/testing/startLibraryPhone';
import { randomOf } from '@/datastore/sync/testing/randomOf';
import { spoilNetwork } from '@/datastore/sync/testing/spoilNetwork';
import { get, post, signedIn } from '../../../../services/testing/client';
import { send } from '../../../../services/testing/send';
import { servicesForTests } from '../../../../services/testing/servicesForTests';
import type { ScanTarget } from './OpenLibrary';

const group = 'test-library';
const services = servicesForTests();
// Takes two other groups from the server, so that they play no part in the passes.
beforeEach(async () => {
  for (const other of ['large-library', 'medium-library'])
    await send('DELETE', services.test(`library/groups/${other}`));
});

/**
 * Starts an app with its own account and device serial, and wraps it as a phone that can be
 * restarted in the middle of the test.
 */
async function start(email: string, serial: string) {
  const app = await startLibraryPhone({
    servicesUrl: services.url,
    email,
    serial,
    // Required inside the callback, so the module loads when the helper calls for it and not with
    // the imports of this test.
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
    /** The colour of a scan that may end after later ones. */
    longScan: undefined as ScanTarget | undefined,
    async readStored(): Promise<Product[]> {
      const ids = await app.LibraryDataStore.getProductIds({ productGroupID: group });
      return app.LibraryDataStore.getProducts(ids);
    },
    /** Whatever the app was about to do is gone. */
    restart(): Promise<void> {
      // A second call during a restart gets the promise of the first, so two never overlap.
      // Library and longScan go before the first await, since an edit can come in while this one
      // waits; it then finds no library and returns.
      starting ??= (async () => {
        phone.library = undefined;
        phone.longScan = undefined;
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

/**
 * The part that the cloud's documents and the phones' products share, so the same functions can
 * read both.
 */
interface Product {
  composition_details: Pick<Color, 'measured_colors'>[];
}

/** The readings that a colour holds, or those of one model, by the names that the test has given them. */
const readingsOf = (color?: Pick<Color, 'measured_colors'>, onlyModel?: string): string[] => {
  // Without onlyModel each reading is compared with its own model, and so all pass.
  const measured = color?.measured_colors.filter(({ model }) => model === (onlyModel ?? model)) ?? [];
  return [...new Set(measured.map(({ scanner = '' }) => scanner))];
};

/**
 * Names are made unique within a colour but not across colours, so a reading that ends up in two
 * colours fails the final comparison.
 */
const allReadings = (products: readonly Product[]): string[] =>
  products
    .flatMap(({ composition_details }) => composition_details)
    .flatMap((color) => readingsOf(color))
    .sort();

/**
 * Asks the server directly and not through a phone, so that unsynced changes can't hide in the
 * answer.
 */
const readCloud = async (): Promise<Product[]> => {
  const headers = await signedIn(services.url, 'owner@example.com');
  return (await get(`${services.url}/qp/products?cuuid=${group}`, headers)).json.docs;
};

/** Colours that came from a list: with one time or none, and with equal values. */
async function importColors({ email, scan, ProductCompositionDetail }: Phone): Promise<void> {
  const headers = await signedIn(services.url, email);
  // An undefined time drops out when the body becomes JSON, which gives the case without one.
  for (const [number, created_at] of [
    [2, undefined],
    [3, '2026-01-05T09:00:00.000Z'],
  ] as const) {
    // The first two colours have equal values and differ only by name, such as 2.0 and 2.1, so
    // merging them by value would lose a reading.
    const composition_details = [0.2, 0.2, 0.8].map((reflectance, index) => {
      const color = ProductCompositionDetail.FromColorReading(scan(reflectance), `${number}.${index}`);
      const measured_colors = color.measured_colors.map((measured) => ({ ...measured.toJSON(), created_at }));
      return { ...color.toJSON(), measured_colors, entered_by: 'list', created_at };
    });
    await post(`${services.url}/qp/products/${group}-0000${number}/_update`, headers, {
      composition_details,
    });
  }
}

/** The variable has other ones tried, as in `SEEDS=20,21,22`. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [1, 30, 31];

it.each(seeds)('two people who digitise a library lose no measurement, seed %s', async (seed) => {
  // One generator serves both the edits and the network, so the seed governs both.
  const random = randomOf(seed * 7919);
  const { below, pick } = random;
  const phones = [
    await start('owner@example.com', 'sim-11.0'),
    await start('member@example.com', 'sim-16.0'),
  ];
  await importColors(phones[0]);
  for (const phone of phones) {
    await phone.sync();
    await phone.library?.ask();
  }
  // The imported readings count from the start and have to survive like the scans.
  const kept = new Set(allReadings(await readCloud()));

  let scanCount = 0;
  // Plays one turn of a user: perhaps toggles a product or adds a colour, chooses one, then saves
  // or clears a reading. Does nothing while the phone restarts or its list hasn't been found.
  async function edit(phone: Phone): Promise<void> {
    const { library, scan } = phone;
    const { selection, outcome } = library?.snapshot() ?? {};
    if (!library || outcome?.state !== 'found') return;
    const product = pick(outcome.results);
    // With nothing open a product is toggled at once; otherwise only in one case of three, so that
    // several edits can fall on the same product.
    if (product && (!selection || below(3) === 0)) library.toggle(product.dbid);
    if (below(4) === 0) library.addDetail();
    const color = pick(library.target?.product.composition_details ?? []);
    if (color) library.chooseDetail(color.key);
    // In one case of four the save goes to the target remembered from an earlier edit, like a scan
    // that ends after the user has moved on.
    const target = (below(4) === 0 && phone.longScan) || library.target;
    if (!target) return;
    phone.longScan = library.target;
    const reading = scan([0.2, 0.22, 0.8][below(3)]);
    const isDeletion = below(4) === 0;
    const name = `scan ${++scanCount}`;
    // The read is started ahead of the save, because `before` stands for the colour without this
    // edit.
    const [[stored], { detail: measured }] = await Promise.all([
      phone.LibraryDataStore.getProducts([target.product.dbid]),
      library.save(target, (detail) => {
        if (isDeletion) detail.clearMeasurementForDeviceModel(reading.model ?? '');
        else detail.addMCFromColorReading(reading, name);
      }),
    ]);
    const before = stored.composition_details.find(({ key }) => key === measured.key);
    // A new reading replaces those of its model, both the ones on the target and the ones stored
    // since. A deletion takes only those on the target, so a reading that arrived in the meantime
    // has to stay.
    const gone = [target.detail, ...(isDeletion ? [] : [before])];
    for (const color of gone) for (const id of readingsOf(color, reading.model)) kept.delete(id);
    if (!isDeletion) kept.add(name);
  }

  // These actions fall into the other phone's or this phone's network traffic. Of 30 choices, 0 to
  // 2 edit, 3 restarts, 4 to 7 sync and the other 22 do nothing.
  const mend = spoilNetwork(random, async () => {
    const phone = phones[below(2)];
    const choice = below(30);
    if (choice < 3) await edit(phone);
    else if (choice < 4) await phone.restart();
    // Nothing happens when it is this phone that waits.
    else if (choice < 8) await phone.sync();
  });
  const sync = (phone: Phone) => phone.QPSyncMan.Instance.finishPass();
  // Of ten choices, six edit, one asks for the list again, two sync one phone and one syncs both
  // at once, so that their passes can cross.
  for (let step = 0; step < 60; step++) {
    const phone = phones[below(2)];
    const choice = below(10);
    if (choice < 6) await edit(phone);
    else if (choice < 7) await phone.library?.ask();
    else if (choice < 9) await sync(phone);
    else await Promise.all(phones.map(sync));
  }
  // Has to come before the restarts and the rounds below, which expect each pass to complete.
  mend();
  for (const phone of phones) await phone.restart();
  /** Both know what the cloud has, and lack nothing there. */
  async function isQuiet(): Promise<boolean> {
    // Emptied first, so that the uploads counted below belong to this round. A round that uploaded
    // isn't quiet even if nothing waits any more, because the phone that synced first may not have
    // the news yet.
    await send('DELETE', services.test('log'));
    for (const phone of phones) expect(await sync(phone)).toBe('complete');
    const waiting = await Promise.all(phones.map(({ unsynced }) => unsynced()));
    const { json: uploads } = await get(services.test('log?method=POST&path=/qp/*'));
    return waiting.flat().length + uploads.length === 0;
  }
  // What was sent before the apps ended may still arrive.
  while (!(await isQuiet()));

  const wanted = [...kept].sort();
  for (const read of [readCloud, ...phones.map(({ readStored }) => readStored)]) {
    expect(allReadings(await read())).toEqual(wanted);
  }
});
