/*
 * Narrows the product list through the filter page and then widens it again, judging the result by
 * the accessible names of the products. A brand is chosen first and one of its collections after
 * it; clearing must undo both.
 */
import { expect, test } from './fixture';

test('a brand and one of its collections narrow the products, until all filters are cleared', async ({
  app,
  page,
}) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'quilletColor' });
  await page.getByText(/^Browse Colors/).click();
  const openFilters = page.getByRole('button', { name: 'Filters' });
  await openFilters.click();
  await page.getByRole('button', { name: 'Brand' }).click();
  await page.getByRole('button', { name: 'Horvane' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.getByRole('button', { name: 'Studio' }).click();
  await page.getByRole('button', { name: 'Show Results' }).click();
  const products = page.getByRole('button', { name: / • / });
  await expect(products.first()).toHaveAccessibleName(/Horvane • Horvane Studio$/);
  // An empty list would pass this too, so the line above first waits for a product of the chosen
  // collection.
  await expect(page.getByRole('button', { name: /Horvane Classics$/ })).toHaveCount(0);

  await openFilters.click();
  const search = page.getByPlaceholder('Search Filters');
  // A search without a match must not lock the user in: emptying the field brings the filters
  // back.
  await search.fill('no such filter');
  await expect(page.getByText('Nothing Found')).toBeVisible();
  await search.fill('');
  await expect(page.getByText('Nothing Found')).toBeHidden();
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(page.getByRole('button', { name: 'Brand', exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Show Results' }).click();
  // Looks at the first product only, since the full list may well contain Horvane further down.
  await expect(products.first()).not.toHaveAccessibleName(/Horvane/);
});
