/*
 * Follows a scan and a job from the page that shows them to the file the browser downloads. The
 * scan comes from a simulated instrument with fixed readings, so the numbers in its table can be
 * checked as well as the name of the file. Each wait for a download starts before the click that
 * causes it, since the event could otherwise pass unnoticed.
 */
import { expect, test } from './fixture';

test('a scan in a folder leaves the app as a table', async ({ app, page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' });
  // Without noise the surface set next is read exactly: 0.2 ends the table's row as 0.20000.
  await app.bench('set', { noise: 0 }, 'sim-11.0');
  await app.bench('surface', 0.2, 'sim-11.0');
  await app.connect('Brantix 1', 'sim-11.0');

  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await button('New Folder').click();
  // Slash and colon don't belong in a file name: the export is called A B C, followed by the date.
  await page.getByLabel('Folder Name').fill('A/B: C');
  await page.getByText('Save', { exact: true }).filter({ visible: true }).click();
  await page.getByText('A/B: C').filter({ visible: true }).click();
  await button('Scan Now').click();
  await expect(page.getByText('Scanned Color')).toBeVisible();

  await button('Actions').click();
  await page.getByText('Share as...').click();
  const download = page.waitForEvent('download');
  await page.getByText('Export as CSV').click();
  const name = (await download).suggestedFilename();
  expect(name).toMatch(/^A B C \d{4}-\d\d-\d\d\.csv$/);
  const table = atob(await app.bench('file', `/documents/exports/${name}`));
  expect(table).toMatch(/^datetime,name,.*\n.*,D65,10,51\.8372,.*,0\.20000\n$/);
  expect(app.errors).toEqual([]);
});

test('a job is exported in one format after the other', async ({ app, page }) => {
  await app.openMainPage({ page: 'qc', edition: 'quillet' });
  const jobUUID = await page.evaluate(async () => (await qc.saveJob(1, 1)).uuid);
  await app.bench('open', 'PublishedJobDetail', { jobUUID });
  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByText('Share as...').click();
  // The choice of formats is opened once, so it has to stay usable after the first export.
  for (const format of ['QTX', 'CSV']) {
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: `Export as ${format}` }).click();
    expect((await download).suggestedFilename()).toMatch(new RegExp(`\\.${format}$`, 'i'));
  }
});
