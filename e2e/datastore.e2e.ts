/*
 * Reads and writes the app's SQLite files through the bench while driving the app itself, to show
 * that its data survives a reload, noise written over the file and the import of an older
 * database. The email of a test also names its database and contains the retry number, so a retry
 * starts with an account and a file of its own. What the app does at its start is awaited by
 * polling, and the polled queries turn an error into an empty list, because the file or table may
 * not exist yet.
 */
import type { Page } from '@playwright/test';
import { post, signedIn } from '../services/testing/client';
import { type AppPage, expect, test } from './fixture';

const databaseOf = (email: string) => `appdata-${email}_app_content.db`;

/**
 * Puts the values of all rows into one flat list, row after row in the order of the selected
 * columns: a single row with id 1 and versionNum 62 becomes [1, 62]. A test can so check the
 * number of rows and their content in one comparison.
 */
async function column(app: AppPage, email: string, sql: string) {
  const rows = await app.bench('query', databaseOf(email), sql);
  return rows.flatMap((row) => Object.values(row));
}

/**
 * Leaves out the names SQLite reserves for itself, such as the automatic indexes of unique
 * columns, which would upset the counts below.
 */
const schema = (type: string) =>
  `SELECT name FROM sqlite_master WHERE type = '${type}' AND name NOT LIKE 'sqlite_%' ORDER BY name`;

for (const { edition, qcTables } of [
  { edition: 'colorZephor', qcTables: 0 },
  { edition: 'quillet', qcTables: 9 },
]) {
  test(`a new account in ${edition} gets a database that outlives a reload`, async ({ app, page }) => {
    // The table count keeps the two editions apart on the shared server: store-0-0 and store-9-0
    // on the first try.
    const email = `store-${qcTables}-${test.info().retry}@example.com`;
    await app.openMainPage({ edition }, email);
    const version = () => column(app, email, 'SELECT id, versionNum FROM Version').catch(() => []);
    await expect.poll(version).toEqual([1, 62]);
    const tables = await column(app, email, schema('table'));
    expect(tables.filter((name) => String(name).startsWith('qc'))).toHaveLength(qcTables);
    const indexes = await column(app, email, schema('index'));
    expect(indexes.filter((name) => !String(name).startsWith('idx_qc'))).toHaveLength(9);

    // Only the test writes this row, straight into the file, so finding it later shows that the
    // file itself was kept.
    await column(app, email, "INSERT INTO Scans (uuid, isSynced, isDeleted, json) VALUES ('a', 1, 0, '{}')");
    await page.reload();
    await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
    expect(await column(app, email, 'SELECT uuid FROM Scans')).toEqual(['a']);
    expect(app.errors).toEqual([]);
  });
}

/** From a page without the app, which would hold the files. Each begins with its name, then comes what it holds. */
async function overwriteWithNoise(page: Page, database: string) {
  // The private file system belongs to an origin. The new address keeps that of the current page
  // and replaces the rest, so the same files are in reach.
  await page.goto(new URL('/workers/storage.js', page.url()).href);
  const overwritten = await page.evaluate(async (name) => {
    const root = await navigator.storage.getDirectory();
    const pool = await (await root.getDirectoryHandle('.databases')).getDirectoryHandle('.opaque');
    let count = 0;
    for await (const handle of (
      pool as unknown as { values(): AsyncIterable<FileSystemFileHandle> }
    ).values()) {
      const file = await handle.getFile();
      // The address in the name has an @, which can stand as %40 in the stored path.
      const path = decodeURIComponent(await file.slice(0, 512).text());
      // A journal's path contains the database's name as well, so the name alone would not tell
      // them apart.
      if (!path.includes(name) || path.includes('-journal')) continue;
      const writer = await handle.createWritable({ keepExistingData: true });
      // The first 4096 bytes stay, so the file still goes by its name: of 12288 bytes, the last
      // 8192 become sevens. Without keepExistingData the start would be lost too.
      await writer.write({ type: 'write', position: 4096, data: new Uint8Array(file.size - 4096).fill(7) });
      // Only closing puts the written data into the file.
      await writer.close();
      count++;
    }
    return count;
  }, database);
  expect(overwritten).toBe(1);
}

test('a damaged database is told of, and the cloud brings its folders back', async ({
  app,
  page,
  services,
}) => {
  const email = `damaged-${test.info().retry}@example.com`;
  await app.openMainPage({ edition: 'colorZephor' }, email);
  const folder = { _id: 'walls', name: 'Walls', notes: '', isDeleted: false };
  const other = await signedIn(services.url, email, { device: 'phone-2' });
  // A second device gives the folder to the cloud, so a copy exists outside this phone.
  await post(`${services.url}/appdata/v1/palettes`, other, { palettes: [folder] });
  await page.reload();
  const names = () => column(app, email, 'SELECT name FROM Palettes').catch(() => []);
  await expect.poll(names).toEqual(['Walls']);

  await overwriteWithNoise(page, databaseOf(email));
  // The page still stands on the bare script, so the app has to be opened anew, not reloaded.
  await app.open({ edition: 'colorZephor' });
  await expect(page.getByText('Saved Data Was Damaged')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  await expect.poll(names).toEqual(['Walls']);
});

test('what the earlier generation of the app has saved comes along once', async ({ app, page }) => {
  const email = `legacy-${test.info().retry}@example.com`;
  // Opened without signing in, so that the old database is in place before its owner's account
  // first appears.
  await app.open({ edition: 'colorZephor', os: 'android' });
  const legacy = '/databases/color_zephor.db';
  await app.bench('query', legacy, 'CREATE TABLE palettes (Id, ownerEmail, name, locallyCreatedAt)');
  await app.bench('query', legacy, "INSERT INTO palettes VALUES ('old', ?, 'Kitchen', 1517630706000)", [
    email,
  ]);
  await app.openMainPage({ edition: 'colorZephor', os: 'android' }, email);
  const folders = () => column(app, email, 'SELECT name, isDeleted, isSynced FROM Palettes').catch(() => []);
  await expect.poll(folders).toEqual(['Kitchen', 0, 1]);

  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await page.getByRole('button', { name: /^Kitchen/ }).click();
  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByText('Delete Folder').click();
  await page.getByText('Confirm Delete').click();
  const deleted = ['Kitchen', 1, 1];
  await expect.poll(folders).toEqual(deleted);
  // As if the phone had been full when the import was done.
  await app.bench('setStore', `${email}-leg-mig-completed`, null);
  await page.reload();
  const isImported = async () => `${email}-leg-mig-completed` in (await app.bench('store'));
  // Once the mark is back, the second import is over. Read earlier, the folder could look right
  // merely because the import had not run yet.
  await expect.poll(isImported).toBe(true);
  // Comparing the flat list also rules out a second copy of the folder, which would add three more
  // values.
  expect(await folders()).toEqual(deleted);
  expect(app.errors).toEqual([]);
});
