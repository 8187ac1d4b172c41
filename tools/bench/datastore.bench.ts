/*
 * Measures the app's data store inside a browser page, with accounts of different sizes and with a
 * migration. All setups share one page and its one `DataStore`, and each starts it under another
 * name. The order of the list therefore matters: benchmarks that use an account stand together,
 * before the one that first asks for the next account. Entries with `run` are timed by their
 * caller, while those with `ms` report what `watchPage` measured in the page.
 */
import type { Page } from '@playwright/test';
import { once } from '../../src/lib/once';
import { openProfile } from './openProfile';

const scanCount = 10_000;

const openPage = once(async () => {
  const { app, page } = await openProfile();
  await app.open({ page: 'datastore', edition: 'colorZephor' });
  await page.waitForFunction(() => 'datastore' in globalThis);
  return page;
});

/** An account with so many saved scans. */
const accountOf = (count: number) =>
  once(async () => {
    const page = await openPage();
    await page.evaluate(async (count) => {
      const { DataStore, newScan } = datastore;
      await DataStore.startAndInit(`${count}-scans`);
      await DataStore.scanStore.bulkInsertOrReplace(Array.from({ length: count }, newScan));
    }, count);
    return page;
  });

const fewScans = accountOf(10);
const manyScans = accountOf(scanCount);

/**
 * Takes the function that opens the account and not its result, so that building the list creates
 * no account yet. The scan is made in the page, within the measured call.
 */
const saveScan = (account: () => Promise<Page>) => async () =>
  (await account()).evaluate(() => datastore.DataStore.scanStore.insertOrReplace(datastore.newScan()));

/** An account with 500 folders, one of them large. */
const collector = once(async () => {
  const page = await openPage();
  await page.evaluate(async () => {
    await datastore.DataStore.startAndInit('collection');
    // One folder of 5000 and 499 of 30 make 19 970 colours, the 20 000 of the names below. The
    // large one comes first and is read as `folder-0`.
    await datastore.saveCollection([5000, ...Array(499).fill(30)], 10_000);
  });
  return page;
});

/**
 * Playwright sends the source of `read` to the page, so it may use globals of the page such as
 * `datastore`, but no constant or import of this module.
 */
const readCollection = (read: () => Promise<unknown>) => async () => (await collector()).evaluate(read);

/**
 * Time and longest pause come from the same single load, so asking for the second figure loads
 * nothing again. `take` lies far above the 19 970 colours there are, so none is left out.
 */
const loadAll = once(async () =>
  (await collector()).evaluate(() =>
    datastore.watchPage(() => datastore.DataStore.paletteItemStore.getAll({ take: 250_000 })),
  ),
);

/**
 * Runs once because the file is old only until its first start; both figures below come from that
 * run. The counts are passed as arguments since code in the page can't see `scanCount`.
 */
const migration = once(async () =>
  (await openPage()).evaluate(
    async ([scanCount, itemCount]) => {
      const { DataStore, createOldFile, watchPage } = datastore;
      // The old file must exist under the same name before the start, or there would be nothing to
      // migrate.
      await createOldFile('old', scanCount, itemCount);
      const times = await watchPage(() => DataStore.startAndInit('old'));
      const found = await DataStore.db?.run('SELECT versionNum FROM Version');
      // A missing database or row count of the wrong version must not pass for a fast migration:
      // without a database `found` is undefined, which also differs from 62.
      if (found?.rows[0].versionNum !== 62) throw new Error('The migration has failed');
      return times;
    },
    [scanCount, 20_000],
  ),
);

export const benchmarks = [
  {
    name: 'datastore: save a scan beside 10 others',
    run: saveScan(fewScans),
  },
  {
    name: 'datastore: first page of 10 000 scans (limit: 200 ms)',
    // `void` drops the rows in the page, so that sending them to this process isn't measured too.
    run: async () => void (await (await manyScans()).evaluate(() => datastore.DataStore.scanStore.getAll())),
  },
  { name: 'datastore: save a scan beside 10 000 others (limit: as beside 10)', run: saveScan(manyScans) },
  {
    name: 'datastore: first page and count of 500 folders (limit: 200 ms)',
    run: readCollection(async () => {
      const { paletteStore } = datastore.DataStore;
      await Promise.all([paletteStore.getCount(), paletteStore.getAll({ take: 8 })]);
    }),
  },
  {
    name: 'datastore: first page and count of a folder with 5000 of 20 000 colours (limit: 200 ms)',
    run: readCollection(async () => {
      const { paletteItemStore } = datastore.DataStore;
      const paletteID = 'folder-0';
      await Promise.all([
        paletteItemStore.getCountByPaletteID(paletteID),
        paletteItemStore.getAllByPaletteID({ paletteID, take: 20 }),
      ]);
    }),
  },
  {
    name: 'datastore: a page from the middle of all 20 000 colours (limit: 200 ms)',
    run: readCollection(
      async () => void (await datastore.DataStore.paletteItemStore.getAll({ skip: 10_000, take: 100 })),
    ),
  },
  {
    name: 'datastore: first page and count of 10 000 comparisons (limit: 200 ms)',
    run: readCollection(async () => {
      const { inspectionStore } = datastore.DataStore;
      await Promise.all([inspectionStore.getCount(), inspectionStore.getAll({ take: 10 })]);
    }),
  },
  {
    name: 'datastore: what is saved of 20 000 colours (limit: 200 ms)',
    run: readCollection(async () => {
      const { paletteItemStore } = datastore.DataStore;
      await Promise.all([
        paletteItemStore.getAllUniqueProductCodes(),
        paletteItemStore.getAllUniqueScanUUIDs(),
        paletteItemStore.getAllUniqueProductUUIDs(),
      ]);
    }),
  },
  {
    name: 'datastore: whether anything waits for upload (limit: 200 ms)',
    run: readCollection(async () => void (await datastore.DataStore.needsUpsync())),
  },
  {
    name: 'datastore: which pictures the phone still has to keep for 20 000 colours (limit: 200 ms)',
    run: readCollection(async () => void (await datastore.findNeededPictures())),
  },
  { name: 'datastore: all 20 000 colours at once', ms: async () => (await loadAll()).ms },
  {
    name: 'datastore: longest pause of the page meanwhile (limit: 200 ms)',
    ms: async () => (await loadAll()).longestPause,
  },
  {
    name: 'datastore: migrate 10 000 scans and 20 000 items from version 2.1 (limit: 30 000 ms)',
    ms: async () => (await migration()).ms,
  },
  {
    name: 'datastore: longest pause of the page meanwhile (limit: 200 ms)',
    ms: async () => (await migration()).longestPause,
  },
];
