/*
 * Tests what can be done with a color once it is open: reading its values, scrolling its details,
 * finding colors that go with it and ordering one. openLibrary creates a package and an account on
 * the services and opens the app with them, and openProduct then goes from the main page to one
 * color. The tests that don't call openLibrary use the products of other editions.
 */
import { randomInt } from 'node:crypto';
import type { Page, Request } from '@playwright/test';
import settings from '../services/settings.server.json';
import { type AppPage, expect, type Services, test } from './fixture';

/**
 * A curve of 31 points that rises from about 0.1 to 0.5 at index 13 and falls again, so this
 * product has a spectrum where the others have Lab values.
 */
const bell = Array.from({ length: 31 }, (_, index) => 0.1 + 0.4 * Math.exp(-((index - 13) ** 2) / 20));

async function openLibrary(app: AppPage, services: Services) {
  // Tests run in parallel and may be retried, so each call gets a package and an account of its
  // own. The upper bound is excluded, which keeps the number at six digits.
  const packageId = randomInt(100_000, 1_000_000);
  const email = `${packageId}@example.com`;
  await services.call('POST', `packages/${packageId}`, {
    package_name: 'Color Library',
    products: [
      { name: 'Terra', code: 'T1', lab: { L: 60, a: 30, b: 40 }, batches: ['95'] },
      { name: 'Clay', code: 'K1', lab: { L: 61, a: 30, b: 41 }, batches: ['95'] },
      { name: 'Moss', code: 'M1', curve: bell },
    ],
  });
  // Comes after the package, because the account refers to it by its id.
  await services.call('POST', `accounts/${email}`, {
    password: settings.seedPassword,
    packages: [packageId],
  });
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' }, email);
}

async function openProduct(page: Page, name: string) {
  await page.getByText(/^Browse Colors/).click();
  await page.getByText(name, { exact: true }).click();
}

/** A row of the table of values, as one text. */
const row = (page: Page, title: string) => page.getByText(title, { exact: true }).locator('..');

test('a color shows its values under the chosen light', async ({ app, page, services }) => {
  await openLibrary(app, services);
  await openProduct(page, 'Terra');
  // Terra was given with L 60, but that is its value under D50. Under D65 the same color comes to
  // 59.5.
  await expect(row(page, 'D65 2° Lab')).toContainText('L59.5');
  // Kept to compare later: OKLab must not move with the chosen light.
  const fixed = await row(page, 'OKLab').textContent();

  await app.bench('setStore', 'selected_illuminant', 'D50');
  await app.bench('setStore', 'selected_std_observer', 'TWO_DEGREE');
  // The settings were changed in the store behind the app, so it is started again to read them.
  // That leads back to the main page, and the product has to be opened anew.
  await page.reload();
  await openProduct(page, 'Terra');
  await expect(row(page, 'D50 2° Lab')).toHaveText('D50 2° LabL60.0a30.0b40.0');
  // Follows from the Lab values: C is the root of 30² + 40², which is 50, and H is the angle of b
  // 40 over a 30, 53.1 degrees.
  await expect(row(page, 'LCH')).toHaveText('LCHL60.0C50.0H53.1');
  await expect(row(page, 'OKLab')).toHaveText(fixed ?? '');
  // The ring in this title is another character than the degree sign in the Lab row, and the exact
  // match depends on it. The numbers are checked for their form only.
  await expect(row(page, 'D50 2˚ CMYK')).toHaveText(/^D50 2˚ CMYKC\d\.\d\dM\d\.\d\dY\d\.\d\dK\d\.\d\d$/);
});

test('the banner of a color gives way to its details, and its tabs stay in reach', async ({
  app,
  page,
  services,
}) => {
  await openLibrary(app, services);
  await openProduct(page, 'Moss');
  // An earlier tablist can be on the page as well, so the last one is taken.
  const tabs = page.getByRole('tablist').last().getByRole('tab');
  await expect(tabs).toHaveText(['Details', 'Vizualizations', 'Coordinate']);
  const topOf = async () => (await tabs.first().boundingBox())?.y ?? 0;
  const before = await topOf();
  // The wheel acts on what is under the pointer, so it is moved over the details first.
  await page.mouse.move(200, 700);
  await page.mouse.wheel(0, 2000);
  // The tabs must have risen by more than 50 pixels, which shows that the banner made room.
  await expect.poll(topOf).toBeLessThan(before - 50);
  await tabs.nth(1).click();
  await expect(page.getByText('Brantix Graph')).toBeVisible();
  await expect(page.getByText('Lab Plot')).toBeAttached();
});

test('a scan is matched first, then come the colors that go with it, and all are asked for once', async ({
  app,
  page,
}) => {
  const steps: string[] = [];
  // Makes a listener that writes down color searches with their limit, such as "asks for 20".
  // Other requests, and searches without an adjusted_lab, are passed over.
  const note = (step: string) => (request: Request) => {
    if (request.method() !== 'POST' || !request.url().endsWith('/ss/v2/search2')) return;
    const { adjusted_lab, limit } = request.postDataJSON().search;
    if (adjusted_lab) steps.push(`${step} ${limit}`);
  };
  page.on('request', note('asks for'));
  // A response leads back to its request, so question and answer are told apart only by the word
  // before the limit.
  page.on('response', (response) => note('gets')(response.request()));
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.connect();
  await page.getByText('Measure', { exact: true }).click();
  await app.bench('surface', { L: 50, a: 40, b: 20 });
  await page.getByRole('button', { name: 'Scan Now' }).click();
  const searches = () => steps.filter((step) => step === 'gets 1').length;
  await expect.poll(searches).toBe(7);
  // The first search for a matching color starts only after the 20 matches have arrived. The order
  // of the later ones is left open.
  expect(steps.slice(0, 3)).toEqual(['asks for 20', 'gets 20', 'asks for 1']);

  const product = page.getByRole('button', { name: /^[A-Z]{2} \d{5}$/ }).first();
  const code = (await product.textContent()) ?? '';
  await page.getByText('Match', { exact: true }).click();
  await expect(page.getByText(/ MATCH$/).first()).toBeVisible();
  // Empties the array in place, because the listeners keep adding to this same one.
  steps.length = 0;
  await page.getByText('Measure', { exact: true }).click();
  await product.click();
  await expect(page.getByText('Load into Match')).toBeVisible();
  await expect(page.getByText(code, { exact: true }).last()).toBeVisible();
  // Opening a color already found must use what was loaded, without a new search.
  expect(steps).toEqual([]);
});

test('a similar color opens above the first, once', async ({ app, page, services }) => {
  await openLibrary(app, services);
  await openProduct(page, 'Terra');
  await page.getByRole('tab', { name: 'Coordinate' }).click();
  // The second click comes before the new screen has settled, and must not open the color twice.
  await page.getByRole('button', { name: 'Test K1' }).dblclick();
  await expect(row(page, 'name')).toHaveText('nameClay');
  await app.bench('back');
  // One step back is enough to reach the first color, with its tab still chosen. A second copy of
  // Clay would be in the way here.
  await expect(page.getByRole('tab', { name: 'Coordinate', selected: true })).toBeVisible();
});

test('a steel that goes with a saved one can be ordered too', async ({ app, page }) => {
  // Screens underneath can hold the same words, so only visible text is matched.
  const text = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  await app.searchOnline();
  await app.openMainPage({ edition: 'mirvo' });
  // The disclaimers may come only now.
  await page.addLocatorHandler(text("Don't show again"), (button) => button.click());
  await page.getByText(/^Browse Colors/).click();
  await text('Anthracite').click();
  await text('Save to folder').click();
  await page.getByRole('button', { name: 'Save, Saved Colors' }).click();
  await text('Done').click();
  // Leaves the product, so that the saved color is reached through its folder and not from the
  // list.
  await app.bench('back');
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await text('1 item').click();
  await page.getByRole('button', { name: /^Anthracite/ }).click();
  await page.getByRole('tab', { name: 'Coordinating Colors' }).click();
  // This color was never saved itself; it is reached from the saved one, and its sample request
  // must still lead to the address form.
  await text('Sunwarmed Pathway Grey').click();
  await text('Request sample').click();
  await expect(text('Shipping Address')).toBeVisible();
});
