/*
 * Runs the library manager against groups created on the service for random addresses, so that no
 * run meets another's libraries. openLibrary takes a user from the start page to the list of
 * standards with an instrument connected, and hands back its button finder, which the tests then
 * use to pick products. Measurements are followed to where they should arrive: another member's
 * page, or the upload queue while the network is away.
 */
import { randomUUID } from 'node:crypto';
import { AppPage, expect, test } from './fixture';

const name = 'Shop Paints';

/** The address of somebody who has no other library. */
const newEmail = () => `${randomUUID()}@example.com`;

/** Opens the library with a Brantix 1 in the hand. */
async function openLibrary(app: AppPage, email: string) {
  const button = (label: string) => app.page.getByRole('button', { name: label }).filter({ visible: true });
  await app.openMainPage({ edition: 'quillet' }, email);
  await app.bench('speed', 5);
  await app.bench('open', 'LibraryManager');
  await app.page.getByRole('button', { name: '5 / 5' }).click();
  await button('Continue to Libraries').click();
  // Nobody can open a library while it is on its way.
  await expect(async () => {
    if (await button(name).isVisible()) await button(name).click({ timeout: 1000 });
    await expect(button('Connect Device')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await button('Connect Device').click();
  await button('sim-11.0').click();
  await expect(button('Calibrate Device')).toBeVisible();
  await button('Skip Calibration').click();
  await expect(button('Finish Digitizing Standards')).toBeVisible();
  return button;
}

test('a standard is measured, uploaded and seen by the other members', async ({
  app,
  page,
  services,
  browser,
}) => {
  const [owner, member] = [newEmail(), newEmail()];
  await services.call('POST', 'library/groups', { name, owner, members: [member], products: 3 });
  const product = await openLibrary(app, owner);
  // A separate browser context has its own storage, so the second member can be signed in beside
  // the owner.
  const context = await browser.newContext();
  const other = new AppPage(await context.newPage(), process.env.APP_URL ?? '', services);
  const productOfOther = await openLibrary(other, member);

  await app.bench('surface', 0.2);
  await product('1: ').click();
  await product('Scan Now').click();
  await expect(page.getByText('11.0', { exact: true })).toBeVisible();
  await product('1: ').click();
  await expect(product('1: ')).toContainText('Measured 1 of 1 Colors');

  // The other member is told of the change, but the old count has to stay until they agree: 0 of 0
  // before Yes, 1 of 1 after it.
  await expect(other.page.getByText(`We have detected changes to ${name}`)).toBeVisible();
  await expect(productOfOther('1: ')).toContainText('Measured 0 of 0 Colors');
  await other.page.getByText('Yes', { exact: true }).click();
  await expect(productOfOther('1: ')).toContainText('Measured 1 of 1 Colors');
  expect([...app.errors, ...other.errors]).toEqual([]);
});

test('what is measured without a network goes up when it returns', async ({ app, page, services }) => {
  const email = newEmail();
  await services.call('POST', 'library/groups', { name, owner: email, members: [], products: 3 });
  const product = await openLibrary(app, email);
  // Cut off only now, because signing in and opening the library need the service.
  await page.context().setOffline(true);
  await product('1: ').click();
  await product('Scan Now').click();
  // The same locator is used for both checks: the notice has to appear offline and vanish by
  // itself once the network is back, with no further click.
  const waiting = page.getByText('1 product waits for upload').filter({ visible: true });
  await expect(waiting).toBeVisible();
  await page.context().setOffline(false);
  await expect(waiting).toBeHidden();
  expect(app.errors).toEqual([]);
});

test('libraries that may come over Wi-Fi only do so as soon as there is one', async ({
  app,
  page,
  services,
}) => {
  const email = newEmail();
  await services.call('POST', 'library/groups', { name, owner: email, members: [], products: 3 });
  await app.openMainPage({ edition: 'quillet' }, email);
  // Both the setting and the cellular network are in place before the manager opens, so its first
  // attempt already falls under the rule. Changing to wifi is then the single thing that can bring
  // the library in.
  await app.bench('setStore', 'wifi_sync_only', 'true');
  await app.bench('phone', { network: 'cellular' });
  await app.bench('open', 'LibraryManager');
  await page.getByRole('button', { name: '5 / 5' }).click();
  await page.getByRole('button', { name: 'Continue to Libraries' }).click();
  await expect(page.getByText('No Network')).toBeVisible();
  await app.bench('phone', { network: 'wifi' });
  await expect(page.getByRole('button', { name })).toBeVisible();
  expect(app.errors).toEqual([]);
});
