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
    await app.searchOnline();
    await app.openMainPage({ edition: 'daxmoor' });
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

test('the side menu leads to pages, and Back leaves one thing at a time', async ({ app, page }) => {
  await app.openMainPage();
  const openMenu = () => page.getByRole('button', { name: 'Menu' }).click();
  const entry = (name: string) => page.getByRole('navigation').getByRole('button', { name });
  const tab = (name: string) => page.getByRole('tab', { name, selected: true });

  await openMenu();
  await entry('Settings').click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await page.keyboard.press('Escape');
  await openMenu();
  await entry('QC Jobs').click();
  await expect(tab('Compare')).toBeVisible();

  await openMenu();
  await expect(entry('Settings')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(entry('Settings')).toBeHidden();
  await expect(tab('Compare')).toBeVisible();
  await page.goBack();
  await expect(tab('Color Match')).toBeVisible();
});

test.describe('a link that opens the app', () => {
  const links = [
    ['sp', 'Shared Folder'],
    ['si', 'Shared Item'],
  ];
  for (const [t, title] of links) {
    test(`leads to the ${title}`, async ({ app, page }) => {
      await app.open({ a: 'quillet', t, i: 'abc' });
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
    });
  }
});

/** Not above the main page, but in its place. */
const basePages = ['AuthCheckScreen', 'LoginStack', 'Main'];
const pagesWithoutHeader = ['PreOnboarding'];

for (const edition of ['quillet', 'pelmont']) {
  test(`every page of ${edition} opens`, async ({ app, page }) => {
    await app.openMainPage({ edition });
    const mainPage = page.getByRole('tablist');
    const header = page.getByRole('heading').or(page.getByRole('button', { name: 'Close' }));
    const routes = await app.bench('routes');
    expect(routes.length).toBeGreaterThan(46);
    for (const route of routes.filter((name) => !basePages.includes(name))) {
      await expect(mainPage, route).toBeVisible();
      await app.bench('open', route);
      await expect(mainPage, route).toBeHidden();
      if (!pagesWithoutHeader.includes(route)) await expect(header.first(), route).toBeVisible();
      await app.bench('back');
    }
    expect(app.errors).toEqual([]);
  });
}
