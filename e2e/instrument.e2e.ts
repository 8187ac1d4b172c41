/*
 * Checks how the app finds, loses and remembers an instrument, by reading the page's global
 * instrument object and the bench's log of native calls. Most of the tests begin with pair, which
 * ends once the last recorded state is DEVICE_READY. They then change one thing, such as the
 * battery or the stored entry, and compare the states, calls or store that follow.
 */
import type { Page } from '@playwright/test';
import { type AppPage, expect, test } from './fixture';

const states = (page: Page) => page.evaluate(() => instrument.states);

/** Searches, and connects to the Color Zephor 3 that lies near. */
async function pair(app: AppPage, page: Page) {
  await app.searchOnline();
  await app.openMainPage({ edition: 'quilletColor', page: 'instrument' });
  await app.bench('speed', 5);
  await page.evaluate(() => instrument.AppConnectionManager.startDiscovery());
  const isFound = () =>
    page.evaluate(() =>
      instrument.ConnectionManager.discoveredDevices.some(({ serial }) => serial === 'sim-16.2'),
    );
  await expect.poll(isFound).toBe(true);
  // The device is looked up again because objects inside the page can't be held by the test. The
  // promise of connect isn't awaited; the states polled below tell when the connection is ready.
  await page.evaluate(() => {
    const found = instrument.ConnectionManager.discoveredDevices.find(({ serial }) => serial === 'sim-16.2');
    if (found) void instrument.ConnectionManager.connect(found);
  });
  await expect.poll(async () => (await states(page)).at(-1)).toBe('DEVICE_READY');
}

test('a paired instrument is found again after a reload', async ({ app, page }) => {
  await pair(app, page);
  await page.reload();
  await expect.poll(async () => (await states(page)).at(-1)).toBe('DEVICE_READY');
  // The reload discards the page's globals, so this state comes from the new start and shows that
  // the saved instrument was used instead of a search.
  expect(await states(page)).toContain('CONNECTING_TO_SAVED');
});

test('a dead battery leads to the help with charging, and nobody looks for the instrument', async ({
  app,
  page,
}) => {
  await pair(app, page);
  // Pairing itself runs a discovery, so without an empty log the check for discoverPeripherals at
  // the end would find that earlier one.
  await app.bench('clearLog');
  await app.bench('set', { battery: { volts: 3.7, percent: 0 } });
  await page.evaluate(() => instrument.ConnectionManager.connectedDevice?.getDeviceInfo());
  await expect(page.getByText('Charge your device').first()).toBeVisible();
  await expect.poll(async () => (await states(page)).at(-1)).toBe('DISCONNECTED');
  // An absence can't be polled for. The second gives a reconnection attempt time to reach the log
  // before it is read.
  await page.waitForTimeout(1000);
  const calls = (await app.bench('log')).map(({ name }) => name);
  expect(calls).toContain('disconnect');
  expect(calls).not.toContain('discoverPeripherals');
});

test('a damaged entry of the saved instrument disturbs no start', async ({ app, page }) => {
  await app.openMainPage();
  // A lone brace can't be parsed as JSON. It is stored before the reload so that the next start
  // reads it, and that start has to drop the entry.
  await app.bench('setStore', 'saved_device', '{');
  await page.reload();
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  expect(await app.bench('store')).not.toHaveProperty('saved_device');
});

test('the time to keep the instrument awake holds at once', async ({ app, page }) => {
  await pair(app, page);
  await app.bench('clearLog');
  await app.bench('open', 'Settings');
  await page.getByRole('button', { name: 'Keep Color Sensor Awake' }).click();
  await page.getByRole('radio', { name: '999 minutes' }).click();
  await expect.poll(async () => (await app.bench('store')).keep_alive_time).toBe('999');
  // The log is read once, so both calls have to be there by the time the store holds 999: first
  // off, then on.
  const calls = (await app.bench('log')).filter(
    ({ kind, name }) => kind === 'call' && name === 'setKeepAlive',
  );
  expect(calls.map(({ data }) => data)).toEqual([[false], [true]]);
});
