/*
 * Leads from connecting a device to the first scan and the countdown after it, and counts the
 * scans the device was really asked for. The count comes from the log of calls, since the page
 * alone would not show a scan too many.
 */
import { type AppPage, expect, test } from './fixture';

const countScans = async (app: AppPage) =>
  (await app.bench('log')).filter(({ kind, name }) => kind === 'call' && name === 'requestColorScan').length;

test('the first page leads to a scan, then counts down to the next', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'quilletColor' });
  await app.bench('speed', 8);
  await page.getByRole('button', { name: 'Connect Device' }).click();
  await page.getByRole('button', { name: 'Color Zephor 3' }).click();
  await page.getByRole('button', { name: 'sim-16.2' }).click();
  await page.getByRole('button', { name: 'Scan Now' }).click();
  const countdown = page.getByRole('button', { name: /^[1-5]$/ });
  await countdown.click();
  // Neither a click on the countdown nor a press on the device starts a second scan while it runs.
  await app.bench('press');
  await expect(countdown).toBeVisible();
  expect(await countScans(app)).toBe(1);
  await expect(page.getByRole('button', { name: 'Scan Now' })).toBeVisible();

  // A hidden tab is not drawn, but hears of the press all the same.
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await app.bench('press');
  // That nothing happens can't be waited for, so a fixed second has to do. The scan follows when
  // the tab is shown again, without another press.
  await page.waitForTimeout(1000);
  expect(await countScans(app)).toBe(1);
  await page.getByRole('tab', { name: 'Color Match' }).click();
  await expect(countdown).toBeVisible();
  expect(await countScans(app)).toBe(2);
});
