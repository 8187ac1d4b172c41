import { type AppPage, expect, test } from './fixture';

async function openConnectPage(app: AppPage) {
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.bench('open', 'Connect');
  await app.page.getByRole('button', { name: 'Color Zephor 3' }).click();
}

const step = (app: AppPage) => app.page.locator('[aria-current=step]');

test('an instrument connects step by step, whatever its user does meanwhile, and the page closes by itself', async ({
  app,
  page,
}) => {
  await openConnectPage(app);
  await app.bench('hold', 5, 40);
  await page.getByRole('button', { name: 'sim-16.2' }).click();
  await expect(step(app)).toContainText('Downloading alignment data');
  const download = page.getByRole('progressbar', { name: 'Downloading alignment data' });
  await expect(download).toHaveAttribute('aria-valuenow', '40');
  await app.bench('phone', { appState: 'background' });
  await app.bench('phone', { appState: 'active' });
  await app.bench('release');
  await expect(step(app)).toContainText('Calibrating your device');
  await expect(step(app)).toContainText('Connection successful');
  await app.bench('press');
  await expect(page.getByText('Getting Connected')).toBeHidden();
  expect(await app.bench('store')).toHaveProperty('saved_device');
  expect((await app.bench('log')).map(({ name }) => name)).not.toContain('requestColorScan');
});

test('an instrument that answers late stays, though its user gives it up by then', async ({ app, page }) => {
  await openConnectPage(app);
  await app.bench('hold', 4);
  await page.getByRole('button', { name: 'sim-16.2' }).click();
  await expect(page.getByText('Connection Timeout')).toBeVisible();
  await app.bench('hold', 5, 40);
  await app.bench('set', { awake: true }, 'sim-16.2');
  await expect(step(app)).toContainText('Downloading alignment data');
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await app.bench('release');
  await expect(step(app)).toContainText('Connection successful');
  await expect(page.getByText('Getting Connected')).toBeHidden();
  expect(await app.bench('store')).toHaveProperty('saved_device');
});

test('an instrument that does not answer is forgotten, and the next search finds it', async ({
  app,
  page,
}) => {
  await openConnectPage(app);
  await app.bench('hold', 4);
  await page.getByRole('button', { name: 'sim-16.2' }).click();
  await expect(step(app)).toContainText('Establishing connection');
  await expect(page.getByText('Connection Timeout')).toBeVisible();
  await page.getByRole('button', { name: 'Get Help' }).click();
  await expect(page.getByText('Connection Help')).toBeVisible();
  expect(await app.bench('store')).not.toHaveProperty('saved_device');
  await app.bench('release');
  await app.bench('back');
  await page.getByRole('button', { name: 'Color Zephor 3' }).click();
  await expect(page.getByRole('button', { name: 'sim-16.2' })).toBeVisible();
});

test('after the help with charging the search goes on', async ({ app, page }) => {
  await openConnectPage(app);
  await app.bench('set', { battery: { percent: 0 } }, 'sim-16.2');
  await page.getByRole('button', { name: 'sim-16.2' }).click();
  await expect(page.getByRole('heading', { name: 'Charge your device' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('button', { name: /sim-/ }).first()).toBeVisible();
});
