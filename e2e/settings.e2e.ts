/*
 * Offers a printing profile from a made-up manifest, lets its download fail once and then succeed,
 * and watches the stored choice. The choice must change after a good download and stay as it was
 * after a failed one.
 */
import { expect, test } from './fixture';

test('a printing profile is downloaded before it is chosen', async ({ app, page }) => {
  const profile = { id: 'Other.icc', name: 'Other press', group: 'reference', iccVersion: '2.4' };
  await page.route('**/icc-profiles/v1/manifest.json', (route) =>
    route.fulfill({ json: { profiles: [{ ...profile, file: 'Other.icc', bytes: 654_372 }] } }),
  );
  // The route reads this at each request, so setting it to 200 later lets the same address
  // succeed.
  let status = 500;
  await page.route('**/icc-profiles/v1/profiles/Other.icc', (route) =>
    route.fulfill({ status, body: Buffer.alloc(654_372) }),
  );
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('open', 'Settings', { screen: 'ColorFormatScreen' });
  await page.getByRole('radio', { name: 'CMYK' }).click();
  await expect(page.getByText('CMYK uses D50 / 2°')).toBeVisible();

  await page.getByRole('button', { name: /^ICC Profile/ }).click();
  await page.getByRole('radio', { name: 'Coated GRACoL 2006' }).click();
  // Reads the choice from the store of the app and not from the page.
  const chosen = async () => (await app.bench('store'))['cmyk-profile'];
  await expect.poll(chosen).toBe('CoatedGRACoL2006.icc');

  const row = page.getByRole('radio', { name: 'Other press' });
  // 654,372 bytes / 1024 = 639.03, shown as 639 KB.
  await expect(row).toContainText('639 KB');
  await row.click();
  await expect(page.getByText('Tap to retry')).toHaveCSS('color', 'rgb(214, 69, 69)');
  expect(await chosen()).toBe('CoatedGRACoL2006.icc');

  status = 200;
  await row.click();
  await expect.poll(chosen).toBe('Other.icc');

  // Going back to the first profile before the reload shows that the latest choice is the one
  // kept.
  await page.getByRole('radio', { name: 'Coated GRACoL 2006' }).click();
  await expect.poll(chosen).toBe('CoatedGRACoL2006.icc');
  await page.reload();
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  await app.bench('open', 'Settings');
  await expect(page.getByText('CMYK · CoatedGRACoL2006')).toBeVisible();
});
