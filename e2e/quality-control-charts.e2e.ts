/*
 * Takes five scans of one standard in the browser and checks how the table, the charts and the
 * mark on a scan follow them. The surface values are set before the first scan, so each press of
 * the scan button uses up the next one. Scans are taken in three rounds, because some figures are
 * checked after three, four and five of them.
 */
import { expect, test } from './fixture';

test('the scans of a standard are compared in a table and in charts', async ({ app, page }) => {
  const text = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true });
  await app.openMainPage({ edition: 'quillet' });
  await app.connect('Brantix 3', 'sim-17.0');
  await app.bench('speed', 10);
  await app.bench('surface', [0.2, 0.2, 0.23, 0.2, 0.21]);
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await text('Add Job').click();
  await text('Add Job Part').click();
  await text('Scan New Standard').click();
  const scanUpTo = async (from: number, to: number) => {
    for (let count = from; count <= to; count++) {
      await page.getByRole('button', { name: 'Scan Standard' }).click();
      // The button named after the count shows that the scan has arrived, so the next press waits
      // for it.
      await expect(page.getByRole('button', { name: String(count), exact: true })).toBeVisible();
    }
  };

  await scanUpTo(1, 3);
  await text('Scans').click();
  // Scans 1 and 2 share the surface 0.2 and so one figure; scan 3, at 0.23, stands apart.
  await expect(text('1.09')).toHaveCount(2);
  await expect(text('2.04')).toHaveCount(1);

  await text('Charts').click();
  await scanUpTo(4, 4);
  await expect(text(/^x̄ = /)).toBeVisible();
  // Four scans give a mean but no 3σ yet; the fifth brings it.
  await expect(text(/^3σ = /)).toBeHidden();
  await scanUpTo(5, 5);
  await expect(text(/^3σ = /)).toBeVisible();

  const bar = await page.locator('rect[fill="#FFFFFF"]').nth(2).boundingBox();
  if (!bar) throw new Error('There is no chart.');
  await page.mouse.move(bar.x + bar.width / 2, bar.y + bar.height / 2);
  await page.mouse.down();
  // The reading is looked for while the mouse is still down, and the title of the chart after the
  // release.
  await expect(text('scan 3')).toBeVisible();
  await expect(text('2.26 ΔE₀₀')).toBeVisible();
  await page.mouse.up();
  await expect(text('scan # vs ΔE₀₀')).toBeVisible();

  // The newest scan is marked until another one is chosen.
  await text('Scans').click();
  const marked = page.getByRole('radio', { checked: true });
  await expect(marked).toContainText('52.95');
  await text('55.07').click();
  await expect(marked).toContainText('55.07');
  expect(app.errors).toEqual([]);
});
