/*
 * Drives the scan history with page clicks, while bench commands set the measured surface and the
 * network and read the app's log and files. The first test follows one scan from the button to its
 * deletion, so its steps build on the record left by the ones before. The second multiplies a
 * stored scan by SQL until there are more records than the edit buttons count. The third blocks
 * the account's requests before the app starts, then lets them through.
 */
import { expect, test } from './fixture';

test('a scan is in the history at once, to annotate, export, search again and delete', async ({
  app,
  page,
}) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.connect();
  const shown = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
  const cards = page.getByRole('button', { name: /, 20\d\d, / });
  const openHistory = () => app.bench('open', 'ScanHistory');

  await app.bench('surface', { L: 40, a: 10, b: -20 });
  await shown('Scan Now').click();
  // Either text shows that the scan has come through. Both may be on the page at once, and a
  // locator that finds two elements fails the expectation, hence first().
  await expect(
    page
      .getByText('View Scan History')
      .or(page.getByText(/MATCH$/))
      .first(),
  ).toBeVisible();
  await openHistory();
  await expect(cards).toHaveCount(1);
  const notes = page.getByPlaceholder('Enter Notes');
  await shown('Enter Notes').click();
  await notes.fill('Front door');
  await shown('Enter Notes').click();
  await expect(notes).toHaveCount(0);

  await cards.click();
  await expect(cards).toHaveCount(0);
  await openHistory();
  await expect(page.getByText('Front door').filter({ visible: true })).toHaveCount(1);

  await shown('Edit').click();
  await page.getByRole('checkbox', { name: /, 20\d\d, / }).click({ position: { x: 40, y: 15 } });
  await shown('Export 1 item').click();
  const shares = async () =>
    (await app.bench('log')).filter((entry) => JSON.stringify(entry).includes('.csv'));
  await expect.poll(async () => (await shares()).length).toBeGreaterThan(0);

  await shown('Edit').click();
  await shown('Delete all').click();
  await page.getByText('Confirm Delete').click();
  await expect(cards).toHaveCount(0);
  await shown('Edit').click();
  await expect(shown('Done')).toBeVisible();
  await expect(shown(/^(Export|Delete)/)).toHaveCount(0);
  expect(app.errors).toEqual([]);
});

test('what is done without a selection says how many records it means', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.connect();
  await app.bench('press');
  // The pattern finds the database by its path, but the query command is given the bare file name,
  // so the folders are cut off.
  const database = (await app.bench('files')).find((name) => /appdata-.*\.db$/.test(name)) ?? '';
  const query = (sql: string) => app.bench('query', database.split('/').at(-1) ?? '', sql);
  await expect.poll(async () => (await query('SELECT uuid FROM Scans')).length).toBe(1);
  const columns = 'locallyCreatedAtUnix, locallyUpdatedAtUnix, isSynced, isDeleted, syncFailCount';
  // The recursion counts n from 1 to 34, and the join makes one copy for each n, so 35 scans exist
  // with the original. Appending n keeps the uuids distinct, and the same replacement inside the
  // json keeps both in step. Deleting 30 must therefore leave 5.
  await query(`WITH RECURSIVE copies(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM copies WHERE n < 34)
    INSERT INTO Scans (uuid, ${columns}, json)
    SELECT uuid || n, ${columns}, replace(json, uuid, uuid || n) FROM Scans, copies`);

  await app.bench('open', 'ScanHistory');
  const button = (name: string) => page.getByRole('button', { name }).filter({ visible: true });
  await button('Edit').click();
  await expect(button('Export 30 items')).toBeVisible();
  await button('Delete 30 items').click();
  await page.getByText('Confirm Delete').click();
  await button('Edit').click();
  await expect(button('Export all')).toBeVisible();
  expect(await query('SELECT uuid FROM Scans WHERE isDeleted = 0')).toHaveLength(5);
});

test('a new phone says when it gets no answer, and what the account holds once it does', async ({
  app,
  page,
}) => {
  const text = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  await page.route('**/appdata/**', (route) => route.abort());
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.bench('open', 'ScanHistory');
  await expect(text('No Network')).toBeVisible();
  await app.bench('open', 'Palettes');
  await expect(text('No Network')).toBeVisible();
  await page.unroute('**/appdata/**');
  // Palettes is still open here, and it has to fill itself once the network changes from none to
  // auto, without being opened again.
  for (const network of ['none', 'auto'] as const) await app.bench('phone', { network });
  await expect(text('No Saved Color Folders')).toBeVisible();
  await app.bench('open', 'ScanHistory');
  await expect(text('Nothing Found')).toBeVisible();
});
