import { once } from '../../src/color-science/once';
import { openProfile } from './openProfile';

/** A member who has all colours of a large library measured. */
const openPage = once(async () => {
  const { app, page } = await openProfile();
  await app.openMainPage({ page: 'library', edition: 'quillet' }, 'editor@example.com');
  await page.evaluate(() => library.saveLibrary('greys', 50_000));
  return page;
});

const evaluate = (work: () => Promise<void>) => async () => (await openPage()).evaluate(work);

export const benchmarks = [
  {
    name: 'library: sort 50 000 measured products and read the first 25 (limit: 1000 ms)',
    run: evaluate(async () => {
      const { LibraryDataStore } = library;
      const ids = await LibraryDataStore.getProductIds({ productGroupID: 'greys', sortKey: 'name' });
      const products = await LibraryDataStore.getProducts(ids.slice(0, 25));
      if (products.length < 25) throw new Error('The library is not there');
    }),
  },
  {
    name: 'library: search them (limit: 1000 ms)',
    run: evaluate(async () => {
      const query = { productGroupID: 'greys', searchString: 'grey a4999*' };
      const found = await library.LibraryDataStore.getProductIds(query);
      if (found.length !== 11) throw new Error('The search has failed');
    }),
  },
];
