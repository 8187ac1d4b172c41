/*
 * Runs `downloadProducts` against a simulated cloud that changes while it is being read. The
 * mocked `fetchProducts` and the first test share `cloud` and `now`; the test downloads until the
 * library counts as whole, then compares the store with the cloud. The second test breaks off an
 * update of a library that was downloaded before.
 */
import { randomOf } from '../sync/testing/randomOf';
import { productsAPI } from './colorLibraryAPI';
import { downloadProducts } from './downloadProducts';
import { LibraryDataStore } from './LibraryDataStore';
import { LibraryWork } from './LibraryWork';

const dbid = 'paints';
const toTime = (second: number) => new Date(2026, 0, 1, 12, 0, second).toISOString();

/** The variable has other ones tried, as in `SEEDS=20,21,22`. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [1, 2, 3, 4];

it.each(seeds)(
  'misses no product, whatever colleagues do and however often it is interrupted, seed %s',
  async (seed) => {
    const { below, pick } = randomOf(seed * 7919);
    let now = 0;
    // With 1 each product has a time of its own, with 700 they share eight times, and with 10,000
    // all have the same.
    const perTime = pick([1, 700, 10_000]) ?? 1;
    let cloud = Array.from({ length: 5000 }, (_, index) => {
      if (index % perTime === 0) now++;
      return { dbid: `${index}`, updated_at: toTime(now) };
    });
    function change() {
      now++;
      for (let changes = below(20); changes > 0; changes--) {
        const changed = pick(cloud);
        cloud = cloud.filter((product) => product !== changed);
        const id = below(4) === 0 ? `new ${now} ${changes}` : changed?.dbid;
        // What changed moves to the end with the newest time, which keeps `cloud` sorted by time
        // as the service's answers are, but shifts the places of later pages.
        if (id && below(4) > 0) cloud.push({ dbid: id, updated_at: toTime(now) });
      }
    }
    jest.spyOn(productsAPI, 'fetchProducts').mockImplementation(async ({ updated_after, from, size }) => {
      if (below(2) === 0) change();
      const docs = cloud.filter(({ updated_at }) => updated_at > updated_after);
      return { count: docs.length, docs: docs.slice(from, from + size) };
    });

    await LibraryDataStore.startAndInit(`${seed}@example.com`);
    const work = new LibraryWork(async () => below(3) > 0);
    const stored = () => LibraryDataStore.getProductIds({ productGroupID: dbid });
    while (!(await LibraryDataStore.isWhole(dbid))) {
      change();
      const group = { dbid, updated_at: toTime(now) };
      // The answers tell only of products that exist, so the test itself removes those that the
      // cloud has lost.
      const gone = (await stored()).filter((id) => !cloud.some((product) => product.dbid === id));
      await LibraryDataStore.deleteProducts(gone);
      // An interrupted download rejects; the loop then goes on with what has been stored so far.
      await downloadProducts(work, group, { isForUpload: below(3) === 0 }).catch(() => {});
    }
    const products = await LibraryDataStore.getProducts(await stored());
    const times = new Map(products.map((product) => [product.dbid, product.updated_at]));
    // A product that is missing from the store has no time here, and so fails like an outdated
    // one.
    expect(cloud.filter((product) => times.get(product.dbid) !== product.updated_at)).toEqual([]);
  },
);

it('takes no library for incomplete because many changes of it are cut off', async () => {
  let second = 1;
  jest.spyOn(productsAPI, 'fetchProducts').mockImplementation(async ({ from, size }) => {
    const docs = Array.from({ length: 1500 }, (_, index) => ({
      dbid: `${index}`,
      updated_at: toTime(second),
    }));
    return { count: docs.length, docs: docs.slice(from, from + size) };
  });
  await LibraryDataStore.startAndInit('changed@example.com');
  let isAllowed = true;
  const work = new LibraryWork(async () => isAllowed);
  await downloadProducts(work, { dbid, updated_at: toTime(1) });
  // From now on all 1500 products are newer than the stored ones, and the work is refused.
  [second, isAllowed] = [2, false];
  await expect(downloadProducts(work, { dbid, updated_at: toTime(2) })).rejects.toThrow();
  expect(await LibraryDataStore.isWhole(dbid)).toBe(true);
});
