/*
 * Measures a library of 50 000 products, first through its data store alone and then through the
 * page that lists it. Both kinds share one browser page: `openPage` saves the library, and
 * `openLibrary` goes on from there to the list. Benchmarks of the list must leave it in ascending
 * order, because the next run starts from what it finds.
 */
import type { Page } from '@playwright/test';
import { once } from '../../src/lib/once';
import { openProfile } from './openProfile';

/** A member who has all colours of a large library measured. */
const openPage = once(async () => {
  const { app, page, services } = await openProfile();
  await app.openMainPage({ page: 'library', edition: 'quillet' }, 'editor@example.com');
  // The services don't know the library, and the next sync would take it away.
  await page.route(`${services.url}/**`, (route) => route.abort());
  // Saved only after the services are cut off, while signing in above still needed them.
  await page.evaluate(() => library.saveLibrary('greys', 50_000));
  return page;
});

const evaluate = (work: () => Promise<void>) => async () => (await openPage()).evaluate(work);

const openLibrary = once(async () => {
  const page = await openPage();
  await page.evaluate(async () => {
    // The group is chosen before the screen opens, so that the list shows the grey products from
    // the start.
    await window.bench?.setStore('selected_product_group', 'greys');
    await window.bench?.open('LibraryManager', { screen: 'ProductsPage' });
  });
  await seeFirst(page, '1: Grey 1');
  return page;
});

/** Looks at every frame whether the list begins with a product. */
const seeFirst = async (page: Page, title: string) =>
  void (await page.waitForFunction((wanted) => {
    // Buttons without a product title add nothing, so the first entry is the topmost product in
    // document order. While there is none, the result is undefined and the wait goes on.
    const titles = [...document.querySelectorAll('[role=button]')].flatMap(
      ({ textContent }) => textContent?.match(/^\d+: Grey \d+/) ?? [],
    );
    return titles[0]?.startsWith(wanted);
  }, title));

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
      // Among the numbers up to 50 000, `4999*` fits 4999 itself and 49990 to 49999: 1 + 10 = 11.
      if (found.length !== 11) throw new Error('The search has failed');
    }),
  },
  {
    name: 'library page: turn the order of 50 000 measured products and back (limit: 2000 ms)',
    run: async () => {
      const page = await openLibrary();
      await page.getByRole('button', { name: 'Ascending' }).click();
      await seeFirst(page, '50000: Grey 50000');
      // The button bears the name of the present order. Turning it back is part of the measurement
      // and also lets the next run find `Ascending` again.
      await page.getByRole('button', { name: 'Descending' }).click();
      await seeFirst(page, '1: Grey 1');
    },
  },
  {
    name: 'library page: longest frame while scrolling to the 300th product (limit: 100 ms)',
    ms: async () => {
      const page = await openLibrary();
      // Not awaited here: the page notes its frames for three seconds while the wheel turns below.
      // Frames after that no longer count.
      const longestFrame = page.evaluate(async () => {
        const times = [performance.now()];
        while (times[times.length - 1] - times[0] < 3000) {
          times.push(await new Promise<number>(requestAnimationFrame));
        }
        // `slice(1)` shifts the index by one, so each time is compared with the one before it: 0,
        // 16, 50 give 16 and 34, and the result is 34.
        return Math.max(...times.slice(1).map((time, index) => time - times[index]));
      });
      await page.mouse.move(200, 600);
      while (!(await page.getByText('300: Grey 300').isVisible())) {
        await page.mouse.wheel(0, 600);
        await page.waitForTimeout(30);
      }
      return longestFrame;
    },
  },
];
