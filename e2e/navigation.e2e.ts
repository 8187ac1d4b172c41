/*
 * Drives the running app in a browser to check which tabs, menu entries and pages an edition
 * offers, and how one page gives way to another. The tests look at the app through `page`, by role
 * and visible name, and steer it through `app` from the fixture, whose `bench` calls into the
 * running app by name to open pages, go back or read its log. The lists of page names near the end
 * sort the routes for the last tests, which open one page after another over the main page and
 * expect no errors.
 */
import { expect, test } from './fixture';

test.describe('the main page', () => {
  const tabs: [string, string[]][] = [
    ['colorZephor', ['Compare', 'Color Match', 'Saved Colors']],
    ['pelmont', ['Color Match', 'Compare', 'Saved Colors']],
  ];
  for (const [edition, titles] of tabs) {
    test(`has its tabs in the order of ${edition}`, async ({ app, page }) => {
      // Given a list, `toHaveText` compares number and order too, so a tab too many fails as well
      // as one out of place.
      await app.openMainPage({ edition });
      // Before the page for a keyboard, which would never get past a long list.
      await expect(page.getByRole('tablist').first().getByRole('tab')).toHaveText(titles);
      // It is second in one edition and first in the other, so the selection must not simply
      // follow the position.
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
  // Leaves out buttons without any text, which would otherwise count as entries.
  const buttons = page.getByRole('navigation').getByRole('button').filter({ hasText: /./ });
  // The account's address is a button as well and comes last. An entry that this account should
  // not see would make the list too long.
  await expect(buttons).toHaveText([...entries, 'owner@example.com']);
});

test('the side menu leads to pages, and Back leaves one thing at a time', async ({ app, page }) => {
  await app.openMainPage();
  const openMenu = () => page.getByRole('button', { name: 'Menu' }).click();
  const entry = (name: string) => page.getByRole('navigation').getByRole('button', { name });
  // Matches only while the tab is selected, so that seeing it tells which tab is open.
  const tab = (name: string) => page.getByRole('tab', { name, selected: true });

  await openMenu();
  await entry('Settings').click();
  await expect(page.getByRole('heading', { name: 'Settings' }).first()).toBeVisible();
  // Closes the settings, so that the next menu is opened from the main page again.
  await page.keyboard.press('Escape');
  await openMenu();
  await entry('QC Jobs').click();
  await expect(tab('Compare')).toBeVisible();

  await openMenu();
  await expect(entry('Settings')).toBeVisible();
  // Must take away the menu alone: the Compare tab beneath it has to stay, and only the step back
  // after that leads to Color Match.
  await page.keyboard.press('Escape');
  await expect(entry('Settings')).toBeHidden();
  await expect(tab('Compare')).toBeVisible();
  await page.goBack();
  await expect(tab('Color Match')).toBeVisible();
});

test.describe('a link that opens the app', () => {
  // The value of `t` in the address, and the heading of the page it must lead to.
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

test('a library that is due waits for open pages, and links wait for its download', async ({ app, page }) => {
  const heading = (name: string) => page.getByRole('heading', { name });
  const close = () => page.getByRole('button', { name: 'Close' }).click();
  const productCounts = '**/ss/v2/count';
  await app.searchOnline();
  await app.openMainPage({ edition: 'pelmont' });

  // Removes any handler set for this pattern before, so that the count is left to the one held
  // back. `hold` hands over a function that lets the answer go.
  await page.unroute(productCounts);
  const answer = await app.hold(productCounts);
  await app.open({ edition: 'pelmont', t: 'sp', i: 'abc' });
  await expect(heading('Shared Folder')).toBeVisible();
  answer();
  // The folder may be closed only once the app knows that an update is due. Closed earlier, it
  // would not show that the download waits for an open page.
  await expect.poll(async () => JSON.stringify(await app.bench('log'))).toContain('should_update');
  await close();
  await expect(heading('Download Products')).toBeVisible();

  // Arrives while the download page is showing. Once the item is closed, the main page must be
  // there, not the download again.
  await app.bench('openUrl', 'https://app.example/?t=si&i=abc');
  await expect(heading('Shared Item')).toBeVisible();
  await close();
  await expect(page.getByRole('tab', { name: 'Saved Colors' })).toBeVisible();
});

test('on ios nothing lies over the bar of the match page, nor over what scrolls', async ({ app, page }) => {
  await app.openMainPage({ edition: 'colorZephor', os: 'ios' });
  await app.connect();
  // The names are matched exactly, since "Match" alone would also find "Color Match".
  for (const name of ['Measure', 'RAL', 'Match']) {
    await page.getByRole('tab', { name, exact: true }).click();
    await expect(page.getByRole('tab', { name, exact: true, selected: true })).toBeVisible();
  }
  // A click in Playwright waits until the element itself would receive it, so each of these clicks
  // fails if something lies over its target.
  await page.getByText(/^Browse Colors/).click();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByPlaceholder('Search...').click();

  await app.bench('open', 'DeviceReady');
  const header = await page.getByRole('heading', { name: 'Manage Device' }).boundingBox();
  const serial = await page.getByText('sim-16.2').first().boundingBox();
  // The serial number must begin below the lower edge of the heading: with a heading at 20 that is
  // 30 high, it has to be further down than 50. A serial without a box gives undefined, which
  // fails too.
  expect(serial?.y).toBeGreaterThan((header?.y ?? 0) + (header?.height ?? 0));
});

test('the second tap of a double tap presses nothing on the page that has come', async ({ app, page }) => {
  // Both taps come from the page itself: a busy machine would put any pause between those of the test.
  const doubleTap = async (name: string, role: 'button' | 'link' = 'button') => {
    // Measured before the first tap, since the button may be gone by the second. A button 40 wide
    // at x = 10 is tapped at x = 30.
    const button = await page.getByRole(role, { name }).filter({ visible: true }).boundingBox();
    if (!button) throw new Error(`There is no "${name}".`);
    const middle = { x: button.x + button.width / 2, y: button.y + button.height / 2 };
    // This function runs in the page and can't see the variables of the test, so the point is
    // handed over as an argument.
    await page.evaluate(async ({ x, y }) => {
      const pause = () => new Promise((resolve) => setTimeout(resolve, 50));
      const tap = () => (document.elementFromPoint(x, y) as HTMLElement).click();
      // The last double tap may still keep its place covered.
      while (!document.elementFromPoint(x, y)?.closest('a, [role=button]')) await pause();
      tap();
      await pause();
      // Looks up the element at the point anew, so it meets whatever has come there within the 50
      // ms.
      tap();
    }, middle);
  };
  await app.openMainPage();
  // Two pages lie over the main page, both with a "Close" in the header. If the second tap got
  // through, Scan History would be gone along with Help.
  await app.bench('open', 'ScanHistory');
  await app.bench('open', 'Help');
  await doubleTap('Close');
  await expect(page.getByRole('heading', { name: 'Scan History' })).toBeVisible();
  await doubleTap('Close');
  await page.getByRole('tab', { name: 'Color Match' }).click();
  await expect(page.getByRole('tab', { name: 'Color Match', selected: true })).toBeVisible();

  await app.bench('open', 'SaveToExistingPalette');
  // "Save" comes to the same place, and would ask for a name.
  await doubleTap('New Folder');
  await expect(page.getByRole('heading', { name: 'New Folder' })).toBeVisible();
  // Hovering waits until nothing covers the button any more. Only then does a missing message
  // prove that the second tap pressed nothing.
  await page.getByRole('button', { name: 'Save', exact: true }).hover();
  await expect(page.getByText('Name Required')).toBeHidden();
  // Once for the new folder and once for the page beneath it.
  await app.bench('back');
  await app.bench('back');

  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await page.getByText('0 items').filter({ visible: true }).click();
  // In its place comes the button of the side menu.
  await doubleTap('Back', 'link');
  // As with "Save", waits for the button to be free before the menu is expected to be closed.
  await page.getByRole('button', { name: 'Menu' }).hover();
  await expect(page.getByRole('navigation')).toBeHidden();
});

/** Not above the main page, but in its place. */
const basePages = ['AuthCheckScreen', 'LoginStack', 'Main'];
/** In the tabs of the main page. */
const tabPages = [
  ...['Match', 'Palettes', 'SinglePalette'],
  ...['Compare', 'QuickCompare', 'Inspect', 'QualityControl', 'Jobs'],
];
/** For whoever isn't signed in yet. */
const signInPages = ['LoginWelcome', 'Login', 'CreateAccount', 'PersonalizationSurvey'];
/**
 * These are opened like the others, and only the look for a header is left out.
 */
const pagesWithoutHeader = ['PreOnboarding', 'ConnectivityAndPermissionsCheck'];
/** Show what the page before them hands over. */
const detailPages = [
  'FilterKeyDetail',
  'MarkdownContent',
  'DeviceHelp',
  'SelectableOptionList',
  'SampleRequestOptionSelector',
  'SingleSelectionSetting',
];
/** Close while there is nothing to show, those of links when the services have said so. */
const emptyPages = ['CompareDetails', 'JobColorFormat', 'SharedPalettePreview', 'SharedItemPreview'];
/** Comes last: it closes once the library is there. */
const downloadPage = 'DownloadProducts';
/** Pages that close at once without them. */
const neededParams: Record<string, object> = { SQLiteDownload: { packageId: '2131' } };

for (const edition of ['quillet', 'pelmont']) {
  test(`every page of ${edition} opens`, async ({ app, page }) => {
    await app.openMainPage({ edition });
    const mainPage = page.getByRole('tab', { name: 'Saved Colors' });
    // Either of them will do as a sign that the page has drawn its header.
    const header = page.getByRole('heading').or(page.getByRole('button', { name: 'Close' }));
    // Asked from the app itself, so a new route is tested without being listed here, unless it
    // belongs to one of the groups above.
    const routes = await app.bench('routes');
    // Guards against a list that comes back short, with which the loop would pass while testing
    // next to nothing.
    expect(routes.length).toBeGreaterThan(46);
    // The download page is taken out here as well, and added again at the end of the loop's list.
    const others = [...basePages, ...tabPages, ...signInPages, ...detailPages, ...emptyPages, downloadPage];
    const pages = routes.filter((name) => !others.includes(name));
    for (const route of [...pages, downloadPage]) {
      // Waits for the page before to be gone. The route is given as the message, so that a failure
      // names the page.
      await expect(mainPage, route).toBeVisible();
      await app.bench('open', route, neededParams[route]);
      // The main page must be covered; a page that closed at once would leave it visible.
      await expect(mainPage, route).toBeHidden();
      if (!pagesWithoutHeader.includes(route)) await expect(header.first(), route).toBeVisible();
      await app.bench('back');
    }
    expect(app.errors).toEqual([]);
  });
}
