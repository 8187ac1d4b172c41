import { expect, test } from './fixture';

for (const edition of ['quillet', 'pelmont']) {
  test(`starts as ${edition}`, async ({ app, page }) => {
    await app.open({ edition });
    await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
    expect(app.errors).toEqual([]);
  });
}
