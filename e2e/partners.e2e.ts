/*
 * Drives three partner editions of the app from start to finish: a color lookup and a store
 * finder, the judging and upload of a print, and the painting of a wall. The app fixture opens an
 * edition and steers the simulated instrument through bench, while services prepares accounts and
 * reads back what was sent. Each test ends by checking that the app collected no errors.
 */
import { expect, test } from './fixture';

test('a scanned coating is looked up at the partner, with its color in the address', async ({
  app,
  page,
}) => {
  await app.openMainPage({ edition: 'daxmoor' });
  await app.bench('speed', 10);
  // Before a scan there is no color to look up, so the button must be off.
  await expect(page.getByRole('button', { name: 'Find Your Color' })).toBeDisabled();
  await page.getByRole('button', { name: 'Connect Device' }).click();
  await page.getByText('sim-11.1').click();
  await page.getByRole('button', { name: 'Scan Now' }).click();

  // This locator matches only the enabled button, so waiting for it is waiting for the scan to
  // finish.
  const search = page.getByRole('button', { name: 'Find Your Color', disabled: false });
  await expect(search).toBeVisible();
  // Starts listening before the click. A popup that opened before the wait began would be missed.
  const partner = page.waitForEvent('popup');
  await search.click();
  // The app keeps its own address, since the partner opens in a window of its own.
  await expect(page).toHaveURL(/edition=daxmoor/);
  // The id is 36 word characters or hyphens, the length of a UUID. Nothing closes the pattern
  // after L=70, so decimals may follow.
  await expect(await partner).toHaveURL(
    /products-listing\?v=1\.0&id=[\w-]{36}&device_serial=sim-11\.1&.*&L=70/,
  );
  expect(app.errors).toEqual([]);
});

test('stores near another place are found, and shown on the map', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'pelmont' });
  await app.bench('open', 'POStoreFinder');
  await page.getByPlaceholder('Search by address, city or zip').fill('Louisville');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Louisville • Highlands')).toBeVisible();

  await page.getByText('Louisville • Shively').click();
  // Matches a text such as "Store #12 • 3.4 mi", whatever the number and the distance.
  await expect(page.getByText(/^Store #\d+ • [\d.]+ mi$/)).toBeVisible();
  await expect(page.getByText('Shively', { exact: true })).toBeVisible();

  // Fails one geocode request only. The search for Dayton hits it, and the request made by Retry
  // goes through.
  await page.route('**/geocode?*', (route) => route.abort(), { times: 1 });
  await page.getByPlaceholder('Search by address, city or zip').fill('Dayton');
  await page.keyboard.press('Enter');
  await page.getByText('Retry').click();
  await expect(page.getByText('Dayton • Oakwood')).toBeVisible();
  expect(app.errors).toEqual([]);
});

test('a print is judged by its track and sent in, without a press of the instrument left over', async ({
  app,
  page,
  services,
}) => {
  // The account must have this feature before the app opens with its address.
  await services.call('POST', 'accounts/printer@example.com', {
    user_features: [{ id: 'has_chroma_checker_access', options: {} }],
  });
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' }, 'printer@example.com');
  // One value for each of the two scans below: 0.21 passes and 0.23 fails.
  await app.bench('surface', [0.21, 0.23], 'sim-11.1');
  await app.bench('speed', 10);
  await app.bench('open', 'Connect');
  await page.getByText('Show 2 more devices').click();
  await page.getByText('sim-11.1').click();
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('ChromaChecker').click();
  await page.getByPlaceholder('account').fill('demo');
  await page.getByPlaceholder('operator name').fill('operator');
  // The password holds characters that markup reserves, so it arrives whole only if it is escaped
  // there. It is also odd enough to be searched for in the store afterwards.
  await page.getByPlaceholder('operator password').fill('a<b&c');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Product, Bottle Label' }).click();
  await page.getByText('Box').click();
  await page.getByRole('radio', { name: 'Lid, Cyan' }).click();

  // Screens that are mounted but hidden can hold a button of the same name, so only the visible
  // one counts.
  const scan = page.getByRole('button', { name: 'Scan Now' }).filter({ visible: true });
  await scan.click();
  await expect(page.getByText('PASS')).toBeVisible();
  await expect(page.getByText('< 2.0 ΔE₀₀')).toBeVisible();
  await page.getByRole('button', { name: 'Upload' }).click();
  await page.getByText('Ok', { exact: true }).click();
  await scan.click();
  await expect(page.getByText('FAIL')).toBeVisible();
  // Read after the failed scan, which was not uploaded, so the last measurement is still the one
  // of 0.21.
  const measurements = await services.call<unknown[]>('GET', 'measurements');
  expect(measurements.at(-1)).toMatchObject({ TrackID: '7', Spectral: { NM_400: '0.21', NM_700: '0.21' } });
  expect(JSON.stringify(await app.bench('store'))).not.toContain('a<b&c');

  // Presses the instrument's own button while the failed result is showing.
  await app.bench('press', 'sim-11.1');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  // That no scan follows can't be waited for as an event, so this gives a late one time to appear
  // in the log. The two scans counted below are those asked for on the screen.
  await page.waitForTimeout(500);
  const scans = (await app.bench('log')).filter(
    ({ kind, name }) => kind === 'call' && name === 'requestColorScan',
  );
  expect(scans).toHaveLength(2);
  expect(app.errors).toEqual([]);
});

test('a wall is painted where it is tapped, also on an enlarged photo', async ({ app, page }) => {
  // The points tapped below are screen pixels, so they hold for this size only.
  await page.setViewportSize({ width: 400, height: 800 });
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' });
  const sent: unknown[] = [];
  // Listens before the painter opens, so that no request is missed, and keeps the tap points of
  // each one.
  page.on('request', (request) => {
    if (!request.url().endsWith('/recolor') || request.method() !== 'POST') return;
    const { selections } = request.postDataJSON();
    sent.push(selections.map(({ tap_x, tap_y }: Record<string, number>) => [tap_x, tap_y]));
  });
  await app.bench('open', 'WallPainter');
  await page.getByText('OK', { exact: true }).click();
  await expect(page.getByText('Tap on a wall to recolor it')).toBeVisible();
  await page.mouse.click(200, 100);
  await page.mouse.click(200, 400);
  // The tap at height 100 sent nothing. The one at 400 sent a single selection, in the photo's
  // coordinates rather than the screen's.
  await expect.poll(() => sent).toEqual([[[600, 400]]]);

  await page.mouse.move(200, 400);
  // Enlarges the photo around the pointer, so the point under it, 600 by 400, stays where it is.
  for (let turns = 0; turns < 10; turns += 1) await page.mouse.wheel(0, -200);
  await page.route('**/walls/recolor', (route) => route.fulfill({ status: 503 }));
  await page.mouse.click(100, 400);
  await expect(page.getByText('Wall recolor failed (503): ')).toBeVisible();
  // The second request carries both taps. On the enlarged photo, 100 screen pixels to the left of
  // 600 are only 60 photo pixels, hence 540. The request is noted even though the route answers it
  // with 503.
  expect(sent[1]).toEqual([
    [600, 400],
    [540, 400],
  ]);
  expect(app.errors).toEqual([]);
});
