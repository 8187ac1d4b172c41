/*
 * Holds back the search for job steps, so that a job can be listed and opened before its contents
 * have come.
 */
import { expect, test } from './fixture';

test('on a new phone jobs are listed at once, and open when all of them is there', async ({ app, page }) => {
  // The hold has to be in place before the app opens, or the steps could arrive before the first
  // check.
  const goOn = await app.hold('**/_sync/job-steps/_search');
  await app.openMainPage({ edition: 'quillet' }, 'owner@example.com');
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await expect(page.getByText('Still loading').first()).toBeVisible();
  await page.getByText('Garden Furniture').click();
  await expect(page.getByText(/^This job is on its way/)).toBeVisible();
  await expect(page.getByText('Add Job Run')).toBeHidden();
  goOn();
  await expect(page.getByText('Add Job Run')).toBeVisible();
  // Being in the document is enough here; the part may be out of sight.
  await expect(page.getByText('Table Top').first()).toBeAttached();
});
