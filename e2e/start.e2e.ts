import { expect, test } from './fixture';

for (const edition of ['quillet', 'pelmont']) {
  test(`starts as ${edition}`, async ({ app, page }) => {
    await app.open({ edition });
    await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
    expect(app.errors).toEqual([]);
  });
}

test('keeps its databases over a reload', async ({ app, page }) => {
  await app.open();
  const query = (sql: string) => app.bench('query', 'kept.db', sql);
  await query('CREATE TABLE colors (name TEXT)');
  await query("INSERT INTO colors VALUES ('Brick')");
  await page.reload();
  expect(await query('SELECT name FROM colors')).toEqual([{ name: 'Brick' }]);
});
