/*
 * Measures the app in a real browser: its start, tab changes, file storage, colour search and
 * instrument read-outs. The setups are wrapped in `once`, so benchmarks that name the same setup
 * share one browser profile, and whatever a run leaves in the page or on the disk is there for the
 * next. The first call of a benchmark also waits for its setup if nobody has asked for it yet.
 * Entries with `run` leave the timing to their caller, while an entry with `ms` returns a figure
 * that it has taken from the page.
 */
import type { Page } from '@playwright/test';
import type { Services } from '../../e2e/fixture';
import { once } from '../../src/lib/once';
import { openProfile } from './openProfile';
import { slowDown, takeLongestPause, watchPauses } from './pauses';

const newUser = once(openProfile);

const signedInUser = once(async () => {
  const user = await openProfile();
  await user.app.openMainPage({}, 'owner@example.com');
  return user;
});

/** A known user of a phone as slow as cheap ones are. */
const slowPhone = once(async () => {
  const user = await openProfile();
  await user.app.openMainPage({}, 'member@example.com');
  // Once for each version, at its second start, the browser stores the code that it has compiled.
  await startAsKnownUser(user);
  // The watcher is an init script, which takes effect only in pages loaded after this, so it first
  // counts at the next start. The slowdown comes last, so that signing in and the second start
  // still go at full speed. The session stays open because the throttling ends with it.
  await watchPauses(user.page);
  await slowDown(await user.page.context().newCDPSession(user.page));
  return user;
});

/** A call of the phone's own modules that must succeed. Its answer stays in the page: bringing it here takes longer. */
async function callNative(page: Page, module: string, name: string, ...args: unknown[]): Promise<void> {
  // `evaluate` hands over a single argument, so module, name and arguments travel as one tuple.
  const error = await page.evaluate(
    async ([module, name, args]) => {
      if (!window.bench) throw new Error('The page has no bench');
      const answer = await window.bench.call(module, name, ...args);
      return 'error' in answer ? answer.error : undefined;
    },
    [module, name, args] as const,
  );
  // An error found in the page is thrown here, or a call that failed at once would pass for a very
  // fast one.
  if (error) throw new Error(`${module}.${name}: ${error.message}`);
}

const archiveOf = ({ url }: Services, packageId: number) =>
  `${url}/store/quillet-product-db-zips/v1/qp-dbs-${packageId}.zip`;

const library = { archive: '/documents/library.zip', folder: '/documents/library' };

const storage = once(async () => {
  const { page, app, services } = await openProfile();
  await app.open({ page: 'platform' });
  const addresses = [archiveOf(services, 2131), library.archive];
  // Source and target travel as one array. The unpacking benchmark needs both the zip at this
  // target and the number 2131, which is part of the database name that it queries.
  await page.evaluate(([from, to]) => platform.files.download(from, to), addresses);
  return { page, app };
});

const largestLibraryOfPhones = 9002;

const searcher = once(async () => {
  const { app, page, services } = await openProfile();
  await app.open({ page: 'platform' });
  const package_id = largestLibraryOfPhones;
  const urls = [archiveOf(services, package_id)];
  // The download must be complete before the start, which names the same package.
  await callNative(page, 'QuilletColor', 'download', { package_id, urls });
  await callNative(page, 'QuilletColor', 'start', {
    package_id,
    device_api_key: 'key',
    session_token: 'token',
  });
  return page;
});

const instrumentLayer = once(async () => {
  const { app, page } = await openProfile();
  await app.open({ page: 'instrument' });
  await page.waitForFunction(() => 'instrument' in globalThis);
  return page;
});

let searches = 0;

const searchByColor = async () => {
  // The counter gives successive searches different colours: the first has L 31, the 39th has 69,
  // the 40th falls back to 30. A colour returns only after 40 searches.
  const lab = { L: 30 + (++searches % 40), a: 12, b: 8, illuminant: 'D65', observer: 'TEN_DEGREE' };
  await callNative(await searcher(), 'QuilletColor', 'search', {
    color_term: { batched_labs: [{ ...lab, batch: 'cz2-2' }], model: '16.0' },
    color_search_opts: { illuminant: lab.illuminant, observer: lab.observer, max_delta_e: 10 },
    limit: 20,
  });
};

/** Looks at every frame; a locator looks twice a second in the end. */
const seeElement = async (page: Page, selector: string) =>
  void (await page.waitForFunction((wanted) => document.querySelector(wanted), selector));

/** Up to the main page. */
async function startAsKnownUser({ app, page }: Awaited<ReturnType<typeof openProfile>>): Promise<void> {
  await app.open();
  await seeElement(page, '[role=tablist]');
}

export const benchmarks = [
  {
    name: 'browser: from the address to the login',
    run: async () => {
      // No benchmark signs this user in, so each start ends at the login again.
      const { app, page } = await newUser();
      await app.open();
      await seeElement(page, 'button, [role=button]');
    },
  },
  {
    name: 'browser: from the address to the main page of a known user',
    run: async () => startAsKnownUser(await signedInUser()),
  },
  {
    name: 'browser: longest pause of a start on a cheap phone (limit: 1000 ms)',
    ms: async () => {
      const user = await slowPhone();
      await startAsKnownUser(user);
      // What waits for the main page comes now.
      await user.page.waitForTimeout(3000);
      // Reading also sets the value back to 0. The init script does so at each load as well, so
      // the figure covers this start and the three seconds after it.
      return takeLongestPause(user.page);
    },
  },
  {
    // Each takes one of 60 frames a second at least.
    name: 'browser: two changes between visited tabs, each up to its picture (limit: 34 ms)',
    // A run ends on the second tab, so the first click of the next run is a real change again.
    // `requestAnimationFrame` serves as the executor of the promise, which resolves with the next
    // frame: two frames at 60 a second take 33.3 ms, just under the limit.
    run: async () => {
      const { page } = await signedInUser();
      await page.evaluate(async () => {
        const tabs = document.querySelectorAll<HTMLElement>('[role=tab]');
        for (const tab of [tabs[0], tabs[1]]) {
          tab.click();
          await new Promise(requestAnimationFrame);
        }
      });
    },
  },
  {
    name: 'browser: unpack and open a library with a million colours (limit: 3000 ms)',
    run: async () => {
      const { app, page } = await storage();
      await callNative(page, 'QIZipArchive', 'unzip', library.archive, library.folder);
      await app.bench('query', `${library.folder}/qp-2131.db`, 'SELECT * FROM metadata');
    },
  },
  { name: 'browser: search 40 000 products by colour (limit: 50 ms)', run: searchByColor },
  {
    name: 'browser: 10 000 read-outs of the target batch, as lists make them (limit: 16 ms)',
    run: async () => {
      const page = await instrumentLayer();
      // The loop runs inside the page, so the way there and back counts once and not 10 000 times.
      await page.evaluate(() => {
        for (let count = 0; count < 10_000; count++) instrument.reduxTargetBatch();
      });
    },
  },
  {
    name: 'browser: 10 000 lines of 500 bytes appended one by one (limit: 10 000 ms)',
    run: async () => {
      const { page } = await storage();
      await page.evaluate(async () => {
        const { files } = platform;
        // 499 letters and the line break make 500 bytes, so a run writes 5 MB.
        const line = `${'x'.repeat(499)}\n`;
        // Each run starts without the file, or appending would go on at the end of the previous
        // run's lines.
        await files.remove('/documents/lines.txt');
        for (let count = 0; count < 10_000; count++) await files.appendText('/documents/lines.txt', line);
      });
    },
  },
];
