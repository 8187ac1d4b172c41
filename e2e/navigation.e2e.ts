import { expect, test } from './fixture';

test.describe('the main page', () => {
  const tabs: [string, string[]][] = [
    ['colorZephor', ['Compare', 'Color Match', 'Saved Colors']],
    ['pelmont', ['Color Match', 'Compare', 'Saved Colors']],
  ];
  for (const [edition, titles] of tabs) {
    test(`has its tabs in the order of ${edition}`, async ({ app, page }) => {
      await app.openMainPage({ edition });
      await expect(page.getByRole('tab')).toHaveText(titles);
      await expect(page.getByRole('tab', { name: 'Color Match' })).toHaveAttribute('aria-selected', 'true');
    });
  }

  test('has no tabs in daxmoor', async ({ app, page }) => {
    await app.open({ edition: 'daxmoor' });
    await page.getByRole('checkbox').check();
    await page.getByRole('button', { name: 'Agree' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(0);
  });
});

test('the side menu offers what the account may use', async ({ app, page }) => {
  await app.openMainPage();
  await page.getByRole('button', { name: 'Menu' }).click();
  const entries = ['QC Jobs', 'Orvik Navigator', 'Scan History', 'Library Manager', 'Settings', 'Help'];
  await expect(page.getByRole('navigation').getByRole('button')).toHaveText([
    ...entries,
    'owner@example.com',
  ]);
});

for (const edition of ['quillet', 'pelmont']) {
  test(`every page of ${edition} opens`, async ({ app }) => {
    await app.openMainPage({ edition });
    const routes = await app.bench<string[]>('routes');
    expect(routes.length).toBeGreaterThan(46);
    for (const route of routes) {
      await app.bench('open', route);
      await app.bench('back');
    }
    expect(app.errors).toEqual([]);
  });
}
