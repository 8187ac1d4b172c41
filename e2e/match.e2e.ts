/*
 * Tests the page that matches scans with products, against packages seeded with known colour
 * differences. openMatchPage creates a package and an account, connects the instrument and puts
 * the near colour under it; scan then only presses the button, so each test waits for its own
 * result. What happened is read from three places: the page, the recorded search requests and the
 * scans kept in the app's database. The last two tests cover the questions the app asks after some
 * use.
 */
import { randomInt } from 'node:crypto';
import type { Page, Request } from '@playwright/test';
import settings from '../services/settings.server.json';
import { type AppPage, expect, type Services, test } from './fixture';

const near = { L: 40, a: 10, b: -20 };
/** Closest to the third product. */
const other = { L: 43, a: 10, b: -20 };

interface SearchBody {
  search: {
    skip: number;
    limit: number;
    adjusted_lab?: object;
    target_illuminant: string;
    target_observer: string;
  };
}

/** Requests of the search service that ask for a color. */
function colorSearches(page: Page) {
  const searches: SearchBody['search'][] = [];
  page.on('request', (request: Request) => {
    if (request.method() !== 'POST' || !request.url().endsWith('/ss/v2/search2')) return;
    const { search } = request.postDataJSON() as SearchBody;
    // The same address also receives searches without a colour, for instance while browsing. They
    // would upset the counts, so they are left out.
    if (search.adjusted_lab) searches.push(search);
  });
  return searches;
}

/** 45 products, the first four at known differences from the color under the instrument. */
async function openMatchPage(app: AppPage, services: Services) {
  // The upper bound is exclusive, so the id has six digits. It also makes the address, which keeps
  // the account apart from those of other tests.
  const packageId = randomInt(100_000, 1_000_000);
  const email = `${packageId}@example.com`;
  const differences = [0.42, 1.23, 2.4, 4.2];
  // With 20 products to a page, a total of 45 makes three pages, starting at 0, 20 and 40.
  await services.call('POST', `packages/${packageId}`, {
    package_name: 'Color Library',
    near,
    differences,
    total: 45,
  });
  await services.call('POST', `accounts/${email}`, {
    password: settings.seedPassword,
    packages: [packageId],
  });
  await app.searchOnline();
  // The app itself, with what other pages call to send colours to this one.
  await app.openMainPage({ edition: 'quilletColor', page: 'compare' }, email);
  await app.connect();
  await app.page.getByText(/^Browse Colors/).click();
  await app.bench('surface', near);
}

const scan = async (app: AppPage) => {
  await app.page.getByRole('button', { name: 'Scan Now' }).click();
};

/** How far the best match of each kept scan is from it. */
async function bestMatches(app: AppPage) {
  const database = (await app.bench('files')).find((name) => /appdata-.*\.db$/.test(name)) ?? '';
  const rows = await app.bench('query', database.split('/').at(-1) ?? '', 'SELECT json FROM Scans');
  // A scan kept without a match gives undefined here instead of an error, so polling can go on
  // until the match has been written.
  return rows.map(({ json }) => JSON.parse(String(json)).extra_data.top_match?.delta_e);
}

test('one scan is one search, and is kept with its best match', async ({ app, page, services }) => {
  await openMatchPage(app, services);
  const searches = colorSearches(page);
  await scan(app);
  const ratings = page.getByText(/^(EXCELLENT|GOOD|FAIR|POOR) MATCH$/);
  // allTextContents doesn't wait, so the fourth rating has to be visible before the texts are
  // read. The four seeded differences fall into four different ratings, from 0.42 as excellent to
  // 4.2 as poor.
  await expect(ratings.nth(3)).toBeVisible();
  expect((await ratings.allTextContents()).slice(0, 4)).toEqual([
    'EXCELLENT MATCH',
    'GOOD MATCH',
    'FAIR MATCH',
    'POOR MATCH',
  ]);
  expect(searches).toHaveLength(1);
  expect(searches[0]).toMatchObject({
    limit: 20,
    skip: 0,
    target_illuminant: 'D65',
    target_observer: 'TEN_DEGREE',
  });
  expect(await bestMatches(app)).toEqual([expect.closeTo(0.42, 1)]);

  // Who leaves the page meanwhile gets the same.
  await scan(app);
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await expect.poll(() => bestMatches(app)).toEqual([expect.closeTo(0.42, 1), expect.closeTo(0.42, 1)]);
});

test('a scan finds paints after a search for Corvane colours, where no tab leads back', async ({
  app,
  page,
  services,
}) => {
  await openMatchPage(app, services);
  // Listening starts before the call that triggers the request. Awaiting it makes sure that the
  // other search was under way when the scan follows.
  const isAsked = page.waitForRequest(/corvane/);
  await page.evaluate(() => compare.loadIntoCorvaneColorSearch(undefined, compare.brickOf('brick.jpg')));
  await isAsked;
  await scan(app);
  await expect(page.getByText('EXCELLENT MATCH')).toBeVisible();
});

test('each scan lists all its products page by page', async ({ app, page, services }) => {
  await openMatchPage(app, services);
  const searches = colorSearches(page);
  const readToTheEnd = async () => {
    // The wheel means the list, also above a button that floats there.
    await page.getByRole('button', { name: 'Scan Now' }).hover();
    await expect(async () => {
      await page.mouse.wheel(0, 9000);
      await page.waitForTimeout(500);
      // The whole list of offsets is compared, so a page asked for twice, such as 0, 20, 20, 40,
      // can never pass, however often the block is repeated.
      expect(searches.map(({ skip }) => skip)).toEqual([0, 20, 40]);
    }).toPass();
  };
  await scan(app);
  await expect(page.getByText('EXCELLENT MATCH')).toBeVisible();
  await readToTheEnd();
  // Emptied in place, because the request listener keeps adding to this same array.
  searches.length = 0;
  await app.bench('surface', other);
  await scan(app);
  await expect.poll(() => searches.length).toBe(1);
  await readToTheEnd();
});

test('a search without network says so, and its matches stay while the instrument is away', async ({
  app,
  page,
  services,
}) => {
  await openMatchPage(app, services);
  await app.bench('phone', { network: 'none' });
  await scan(app);
  await expect(page.getByText('No Network')).toBeVisible();
  await expect(page.getByText('Nothing Found')).toBeHidden();
  await app.bench('phone', { network: 'wifi' });
  await page.getByRole('button', { name: 'Retry' }).click();
  const match = page.getByText('EXCELLENT MATCH');
  await expect(match).toBeVisible();
  await app.bench('drop');
  await expect(page.getByRole('button', { name: 'Scan Now' })).toBeHidden();
  // Gives the page time to react to the lost connection, since the match was visible already and
  // would pass at once.
  await page.waitForTimeout(500);
  await expect(match).toBeVisible();
});

test('a late answer to the last scan changes nothing', async ({ app, page, services }) => {
  await openMatchPage(app, services);
  // The promise's resolver is taken out so that the test decides when the first answer may arrive.
  // The promise runs its function at once, so the placeholder is replaced before any route needs
  // it.
  let answerFirst = () => {};
  const isDue = new Promise<void>((resolve) => {
    answerFirst = resolve;
  });
  let count = 0;
  await page.route('**/ss/v2/search2', async (route) => {
    // Searches without a colour stop at the first operand and leave the count alone. Only the
    // first search with a colour is held back.
    const isFirstColor = route.request().postDataJSON().search.adjusted_lab && ++count === 1;
    // The answer is fetched before the wait, so it truly belongs to the first colour and only its
    // delivery is late. Meanwhile the second scan's answer passes freely.
    const answer = await route.fetch();
    if (isFirstColor) await isDue;
    await route.fulfill({ response: answer });
  });
  await scan(app);
  await expect.poll(() => count).toBe(1);
  await app.bench('surface', other);
  await scan(app);
  const names = page.getByText(/^Near \d+$/);
  await expect(names.first()).toHaveText('Near 3');
  await expect(names.nth(3)).toBeVisible();
  // How many more are drawn by now depends on the machine.
  const nearest = async () => (await names.allTextContents()).slice(0, 4);
  const before = await nearest();
  // Now the older answer arrives after the newer one is shown. The names have to be the same a
  // second later, still led by Near 3.
  answerFirst();
  await page.waitForTimeout(1000);
  expect(await nearest()).toEqual(before);
});

test('who knows the app is asked for an opinion, and can say more', async ({ app, page }) => {
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('setStore', 'review_data', JSON.stringify({ app_launches: 2, total_scans: 11 }));
  await page.getByText(/^Browse Colors/).click();
  const slider = page.getByRole('slider');
  await expect(slider).toHaveAttribute('aria-valuenow', '10');
  const { x = 0, y = 0, width = 0, height = 0 } = (await slider.boundingBox()) ?? {};
  // The handle stands near the right end at 10, so the drag starts 20 pixels inside that edge and
  // ends in the middle, at 5. One ArrowLeft then makes it 4, the score expected in the store.
  await page.mouse.move(x + width - 20, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 4 });
  await page.mouse.up();
  await expect(slider).toHaveAttribute('aria-valuenow', '5');
  await slider.press('ArrowLeft');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Give Feedback' }).click();
  await expect(page.getByLabel('Let us know what you think or how we can improve')).toBeVisible();
  const kept = JSON.parse((await app.bench('store')).review_data);
  expect(kept).toMatchObject({ last_nps_score: 4, last_nps_action: 'feedback' });
});

test('after some products the app asks for leave to send notices', async ({ app, page }) => {
  await app.openMainPage({ edition: 'quillet' });
  await page.getByText(/^Browse Colors/).click();
  const question = page.getByText('Receive Updates');
  const product = page.getByRole('button', { name: / • / }).first();
  // The question must still be hidden before each of the three products is opened, and has to be
  // there after the third has been closed.
  for (let count = 1; count <= 3; count++) {
    await expect(question).toBeHidden();
    await product.click();
    await expect(page.getByText('Details', { exact: true }).first()).toBeVisible();
    await app.bench('back');
  }
  await page.getByText('Turn on notifications').click();
  await expect.poll(async () => (await app.bench('phone')).push.granted).toBe(true);
  await expect
    .poll(async () => JSON.parse((await app.bench('store')).notification_prompt_data))
    .toMatchObject({ accepted: true, declinedCount: 0 });
});
