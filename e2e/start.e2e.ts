/*
 * Checks that the app starts in two editions, and that someone who declines a large download can
 * go on and is asked again later. The size of the library is pretended, so the offer appears
 * although the file behind it is small.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { expect, test } from './fixture';

for (const edition of ['quillet', 'pelmont']) {
  test(`starts as ${edition}`, async ({ app, page }) => {
    await app.open({ edition });
    await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
    expect(app.errors).toEqual([]);
  });
}

test('a declined library leaves the app to be used, and is offered at the next start', async ({
  app,
  page,
  services,
}) => {
  const id = randomInt(100_000, 1_000_000);
  const email = `${randomUUID()}@example.com`;
  const products = [{ name: 'Slate', code: 'S-1', lab: { L: 60, a: 3, b: 4 } }];
  await services.call('POST', `packages/${id}`, { package_name: 'Color Library', products });
  await services.call('POST', `accounts/${email}`, { packages: [id] });
  await page.route(`**/qp-dbs-${id}.zip`, async (route) => {
    // A request for a range gets its total rewritten to 30,000,000 bytes, which the app shows as
    // 30MB. Requests without a range pass unchanged, so the download itself brings the true file.
    if (!route.request().headers().range) return route.continue();
    const response = await route.fetch();
    const headers = { ...response.headers(), 'content-range': 'bytes 0-0/30000000' };
    return route.fulfill({ response, headers });
  });
  const offer = page.getByText('30MB Download Required');
  // Declines the offer whenever it turns up during the steps that follow.
  await page.addLocatorHandler(offer, () => page.getByRole('button', { name: 'Cancel' }).last().click());
  await app.openMainPage({ edition: 'kestrin' }, email);
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await expect(page.getByRole('button', { name: 'New Folder' })).toBeVisible();

  // Left in place, the handler could cancel the very offer that has to be seen after the reload.
  await page.removeLocatorHandler(offer);
  await page.reload();
  await expect(offer).toBeVisible();
  await page.getByRole('button', { name: 'Download' }).click();
  await page.getByText(/^Browse Colors/).click();
  // The color comes from the package made above, so finding it shows that the library has arrived.
  await expect(page.getByText('S-1')).toBeVisible();
});
