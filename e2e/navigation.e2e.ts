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
    await app.passFirstPages();
    await expect(page.getByRole('tab')).toHaveCount(0);
  });
});

test('the side menu offers what the account may use', async ({ app, page }) => {
  await app.openMainPage({}, 'owner@example.com');
  await page.getByRole('button', { name: 'Menu' }).click();
  const entries = ['QC Jobs', 'Orvik Navigator', 'Scan History', 'Library Manager', 'Settings', 'Help'];
  const buttons = page.getByRole('navigation').getByRole('button').filter({ hasText: /./ });
  await expect(buttons).toHaveText([...entries, 'owner@example.com']);
});

/** Not above the main page, but in its place. */
const basePages = ['AuthCheckScreen', 'LoginStack', 'Main'];

/** The browser's title names the route in front, sometimes the one that holds it. */
const mainPage = /^(Main|Match)$/;

for (const edition of ['quillet', 'pelmont']) {
  test(`every page of ${edition} opens`, async ({ app, page }) => {
    await app.openMainPage({ edition });
    const routes = await app.bench<string[]>('routes');
    expect(routes.length).toBeGreaterThan(46);
    for (const route of routes.filter((name) => !basePages.includes(name))) {
      await expect(page, route).toHaveTitle(mainPage);
      await app.bench('open', route);
      await expect(page, route).not.toHaveTitle(mainPage);
      await app.bench('back');
    }
    expect(app.errors).toEqual([]);
  });
}
