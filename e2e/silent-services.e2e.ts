import { randomUUID } from 'node:crypto';
import settings from '../services/settings.server.json';
import { type AppPage, expect, test } from './fixture';

const button = ({ page }: AppPage, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

/** A service takes the request and says nothing, for longer than the app waits. */
async function withoutAnswer({ page }: AppPage, address: string, press: () => Promise<unknown>) {
  await page.route(address, () => {});
  const asked = page.waitForRequest(address);
  await press();
  await asked;
  await page.clock.fastForward(61_000);
  await page.unroute(address);
}

test.beforeEach(({ page }) => page.clock.install());

test('signs in, chooses brands and deletes the account at the second press', async ({
  app,
  page,
  services,
}) => {
  const email = `${randomUUID()}@example.com`;
  await services.call('POST', `accounts/${email}`, { password: settings.seedPassword });
  await app.open({ edition: 'colorZephor' });
  await withoutAnswer(app, '**/api/session_login', () => app.signIn(email));
  await expect(page.getByText(/^Please check your credentials and network/)).toBeVisible();
  await button(app, 'Submit').click();

  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await withoutAnswer(app, '**/filters3', () => button(app, 'Agree').click());
  await expect(page.getByText(/^Please try again or contact support/)).toBeVisible();
  await button(app, 'Retry').click();
  await expect(page.getByText(/^Selected brands/)).toBeVisible();
  await app.passFirstPages();

  await app.bench('open', 'AccountDetail');
  await page.getByText('Delete My Account').click();
  await page.getByLabel('Verify Password').fill(settings.seedPassword);
  await withoutAnswer(app, '**/me/_delete', () => page.getByText('Confirm Delete').click());
  await expect(page.getByText(/^Please check your credentials and network/)).toBeVisible();
  await button(app, 'OK').click();
  await page.getByText('Confirm Delete').click();
  await expect(button(app, 'Log In')).toBeVisible();
});

test('makes an account at the second press', async ({ app, page }) => {
  await app.open({ edition: 'kelvor' });
  await button(app, 'Create Account').click();
  await page.getByPlaceholder('Email').fill(`${randomUUID()}@example.com`);
  for (const field of await page.getByPlaceholder(/Password/).all()) await field.fill(settings.seedPassword);
  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await withoutAnswer(app, '**/api/account', () => button(app, 'Submit').click());
  await expect(page.getByText('Network request failed')).toBeVisible();
  await button(app, 'Submit').click();
  await expect(page.getByText('Select Package')).toBeVisible();
});

test('asks for support, opens a shared folder and paints a wall at the second press', async ({
  app,
  page,
}) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('open', 'Help', { screen: 'ContactSupport' });
  await page.getByLabel('Description').fill('It is slow.');
  await withoutAnswer(app, '**/support_request', () => button(app, 'Submit').last().click());
  await expect(page.getByText('Failed to submit support request. Please try again.')).toBeVisible();
  await button(app, 'OK').click();
  await button(app, 'Submit').last().click();
  await expect(page.getByText('Support Ticket Created')).toBeVisible();
  await button(app, 'OK').click();

  await withoutAnswer(app, '**/sharedPalette/*', () =>
    app.bench('open', 'SharedPalettePreview', { screen: 'SharedPreview', params: { paletteID: 'abc' } }),
  );
  await button(app, 'Retry').click();
  await expect(page.getByText('Copy to saved folders')).toBeVisible();
  await app.bench('back');

  await app.bench('open', 'WallPainter');
  await button(app, 'OK').click();
  await expect(page.getByText('Tap on a wall to recolor it')).toBeVisible();
  await withoutAnswer(app, '**/walls/recolor', () => page.mouse.click(200, 400));
  await expect(page.getByText('Recolor Error')).toBeVisible();
  await button(app, 'OK').click();
  const answer = page.waitForResponse('**/walls/recolor');
  await page.mouse.click(200, 400);
  expect((await answer).ok()).toBe(true);
});
