import { type AppPage, expect, test } from './fixture';

const databaseOf = (email: string) => `appdata-${email}_app_content.db`;

async function column(app: AppPage, email: string, sql: string) {
  const rows = await app.bench('query', databaseOf(email), sql);
  return rows.flatMap((row) => Object.values(row));
}

const schema = (type: string) =>
  `SELECT name FROM sqlite_master WHERE type = '${type}' AND name NOT LIKE 'sqlite_%' ORDER BY name`;

for (const { edition, qcTables } of [
  { edition: 'colorZephor', qcTables: 0 },
  { edition: 'quillet', qcTables: 7 },
]) {
  test(`a new account in ${edition} gets a database that outlives a reload`, async ({ app, page }) => {
    const email = `store-${qcTables}@example.com`;
    await app.openMainPage({ edition }, email);
    const version = () => column(app, email, 'SELECT id, versionNum FROM Version').catch(() => []);
    await expect.poll(version).toEqual([1, 62]);
    const tables = await column(app, email, schema('table'));
    expect(tables.filter((name) => String(name).startsWith('qc'))).toHaveLength(qcTables);
    const indexes = await column(app, email, schema('index'));
    expect(indexes.filter((name) => !String(name).startsWith('idx_qc'))).toHaveLength(9);

    await column(app, email, "INSERT INTO Scans (uuid, isSynced, isDeleted, json) VALUES ('a', 1, 0, '{}')");
    await page.reload();
    await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
    expect(await column(app, email, 'SELECT uuid FROM Scans')).toEqual(['a']);
    expect(app.errors).toEqual([]);
  });
}
