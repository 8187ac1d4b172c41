import type { Page } from '@playwright/test';
import { once } from '../../src/color-science/once';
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

const saveScan = (account: () => Promise<Page>) => async () =>
  (await account()).evaluate(() => datastore.DataStore.scanStore.insertOrReplace(datastore.newScan()));

const migration = once(async () =>
  (await openPage()).evaluate(
    async ([scanCount, itemCount]) => {
      const { DataStore, createOldFile, watchPage } = datastore;
      await createOldFile('old', scanCount, itemCount);
      const times = await watchPage(() => DataStore.startAndInit('old'));
      const found = await DataStore.db?.run('SELECT versionNum FROM Version');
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
    run: async () => void (await (await manyScans()).evaluate(() => datastore.DataStore.scanStore.getAll())),
  },
  { name: 'datastore: save a scan beside 10 000 others (limit: as beside 10)', run: saveScan(manyScans) },
  {
    name: 'datastore: migrate 10 000 scans and 20 000 items from version 2.1 (limit: 30 000 ms)',
    ms: async () => (await migration()).ms,
  },
  {
    name: 'datastore: longest pause of the page meanwhile (limit: 200 ms)',
    ms: async () => (await migration()).longestPause,
  },
];
