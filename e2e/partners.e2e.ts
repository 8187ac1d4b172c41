import { expect, test } from './fixture';

test('a scanned coating is looked up at the partner, with its color in the address', async ({
  app,
  page,
}) => {
  await app.openMainPage({ edition: 'daxmoor' });
  await app.bench('speed', 10);
  await expect(page.getByRole('button', { name: 'Find Your Color' })).toBeDisabled();
  await page.getByRole('button', { name: 'Connect Device' }).click();
  await page.getByText('sim-11.1').click();
  await page.getByRole('button', { name: 'Scan Now' }).click({ timeout: 30_000 });

  const search = page.getByRole('button', { name: 'Find Your Color', disabled: false });
  await expect(search).toBeVisible({ timeout: 20_000 });
  const partner = page.waitForEvent('popup');
  await search.click();
  await expect(page).toHaveURL(/edition=daxmoor/);
  await expect(await partner).toHaveURL(
    /products-listing\?v=1\.0&id=[\w-]{36}&device_serial=sim-11\.1&.*&L=70/,
  );
  expect(app.errors).toEqual([]);
});

test('stores near another place are found, and shown on the map', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'pelmont' });
  await app.bench('open', 'POStoreFinder');
  await page.getByPlaceholder('Search by address, city or zip').fill('Louisville');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Louisville • Highlands')).toBeVisible();

  await page.getByText('Louisville • Shively').click();
  await expect(page.getByText(/^Store #\d+ • [\d.]+ mi$/)).toBeVisible();
  await expect(page.getByText('Shively', { exact: true })).toBeVisible();
  expect(app.errors).toEqual([]);
});
