/*
 * Checks that the app gets over a service that takes a request and never answers. Each case has
 * the same shape: the first request is left hanging, the clock is moved past the app's patience, a
 * message appears, and a second press succeeds. One helper does the hanging and the waiting, and
 * the tests supply the address and the press. They run on a clock that the test controls, so no
 * real minute and a half goes by.
 */
import { randomInt, randomUUID } from 'node:crypto';
import settings from '../services/settings.server.json';
import { type AppPage, expect, test } from './fixture';

/**
 * Where a dialog lies over a page with a button of the same name, the last one is taken, which
 * comes later in the document.
 */
const button = ({ page }: AppPage, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** A service takes one request and says nothing, for longer than the app waits. */
async function withoutAnswer({ page }: AppPage, address: string, press: () => Promise<unknown>) {
  // The empty handler neither answers nor aborts, so the request stays open. It serves one
  // request, and the next goes through to the service.
  await page.route(address, () => {}, { times: 1 });
  // The wait is set up before the press, and the clock moves after the request has gone out. Moved
  // earlier, it could pass before the app had begun to wait.
  const asked = page.waitForRequest(address);
  await press();
  await asked;
  await page.clock.fastForward(90_000);
}

// The clock has to be in place before the app opens, so that the timers of the app run on it.
test.beforeEach(({ page }) => page.clock.install());

test('signs in at the second press', async ({ app, page }) => {
  await app.open({ edition: 'quillet' });
  await withoutAnswer(app, '**/api/auth', () => app.signIn());
  await expect(page.getByText(/^Please check your credentials and network/)).toBeVisible();
  // The form still holds what was typed, so pressing again is enough.
  await button(app, 'Submit').click();
  await expect(page.getByText('Packages', { exact: true })).toBeVisible();
});

test('chooses brands and deletes the account at the second press', async ({ app, page, services }) => {
  const email = `${randomUUID()}@example.com`;
  // This account is deleted at the end, so the test makes one of its own.
  await services.call('POST', `accounts/${email}`, { password: settings.seedPassword });
  const sendLogos = await app.hold('**/logos/**');
  await app.open({ edition: 'colorZephor' });
  await app.signIn(email);
  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await withoutAnswer(app, '**/filters3', () => button(app, 'Agree').click());
  await expect(page.getByText(/^Please try again or contact support/)).toBeVisible();
  await button(app, 'Retry').click();
  await expect(page.getByText(/^Selected brands/)).toBeVisible();
  const name = page.getByText('Azurbeck', { exact: true });
  // The name of the brand stands in while its logo is held back, and goes once the logo has come.
  await expect(name).toBeVisible();
  sendLogos();
  await expect(name).toBeHidden();
  await app.passFirstPages();

  await app.bench('open', 'AccountDetail');
  await page.getByText('Delete My Account').click();
  await page.getByLabel('Verify Password').fill(settings.seedPassword);
  await withoutAnswer(app, '**/me/_delete', () => page.getByText('Confirm Delete').click());
  await expect(page.getByText(/^Please check your credentials and network/)).toBeVisible();
  await button(app, 'OK').click();
  // The password is not typed again: the form has kept it through the failed attempt.
  await page.getByText('Confirm Delete').click();
  await expect(button(app, 'Log In')).toBeVisible();
});

test('makes an account at the second press', async ({ app, page }) => {
  await app.open({ edition: 'kelvor' });
  await button(app, 'Create Account').click();
  await page.getByPlaceholder('Email').fill(`${randomUUID()}@example.com`);
  // Listing the fields does not wait for them, but filling in the email before it has made sure
  // that the form is there.
  for (const field of await page.getByPlaceholder(/Password/).all()) await field.fill(settings.seedPassword);
  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await withoutAnswer(app, '**/api/account', () => button(app, 'Submit').click());
  await expect(page.getByText(/^We are having trouble communicating with our servers/)).toBeVisible();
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
  await withoutAnswer(app, '**/support_request', () => button(app, 'Submit').click());
  await expect(page.getByText('Failed to submit support request. Please try again.')).toBeVisible();
  await button(app, 'OK').click();
  // The first OK closes the message and leaves the description in place, so Submit can go out
  // again as it is.
  await button(app, 'Submit').click();
  await expect(page.getByText('Support Ticket Created')).toBeVisible();
  await button(app, 'OK').click();

  // Opening the page sends the request by itself, so here the opening takes the place of the
  // press.
  await withoutAnswer(app, '**/sharedPalette/*', () =>
    app.bench('open', 'SharedPalettePreview', { screen: 'SharedPreview', params: { paletteID: 'abc' } }),
  );
  await button(app, 'Retry').click();
  await expect(page.getByText('Copy to saved folders')).toBeVisible();
  await app.bench('back');

  await app.bench('open', 'WallPainter');
  await button(app, 'OK').click();
  // The hint has to be gone before the wall is tapped, or it would be in the way of the click.
  await expect(button(app, 'OK')).toBeHidden();
  await expect(page.getByText('Tap on a wall to recolor it')).toBeVisible();
  // A plain click at a point of the window, since a wall in a picture is no element to look for.
  const tapWall = () => page.mouse.click(200, 400);
  await withoutAnswer(app, '**/walls/recolor', tapWall);
  await expect(page.getByText('Recolor Error')).toBeVisible();
  await button(app, 'OK').click();
  // Listening starts before the tap. The answer itself is checked, as the second attempt is judged
  // by its status and not by a text on the page.
  const answer = page.waitForResponse('**/walls/recolor');
  await tapWall();
  expect((await answer).ok()).toBe(true);
});

test('orders a sample and shares a folder at the second press', async ({ app, page, services }) => {
  const text = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true });
  const id = randomInt(100_000, 1_000_000);
  const email = `steel-${id}@example.com`;
  const steel = { name: 'Slate', code: 'S-1', lab: { L: 60, a: 3, b: 4 } };
  // The package is made before the account that refers to it, and the random number keeps both
  // apart from other runs.
  await services.call('POST', `packages/${id}`, { package_name: 'Steel', products: [steel] });
  await services.call('POST', `accounts/${email}`, { packages: [id] });
  await app.searchOnline();
  // The disclaimer may come up at various moments, so a handler clicks it away whenever it stands
  // in the way of a step.
  await page.addLocatorHandler(text("Don't show again"), (disclaimers) => disclaimers.click());
  await app.openMainPage({ edition: 'mirvo' }, email);
  await text(/^Browse Colors/).click();
  await text('S-1').click();

  await text('Request sample').click();
  await button(app, 'More').click();
  await page.getByLabel('Email:').fill(email);
  await withoutAnswer(app, '**/api/_noti', () => button(app, 'Submit').click());
  // Without an answer the app can't know whether the order went through, and the message says so.
  await expect(text(/may have arrived all the same/)).toBeVisible();
  await button(app, 'Ok').click();
  await button(app, 'Submit').click();
  await expect(text('Request Submitted')).toBeVisible();
  await button(app, 'Ok').click();

  await text('Save to folder').click();
  await button(app, 'Save, Saved Colors').click();
  await text('Done').click();
  await app.bench('back');
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await text('1 item').click();
  // The whole way through the menus is one press here, because after the failure it has to be gone
  // through again from the start.
  const shareLink = async () => {
    await button(app, 'Actions').click();
    await text('Share as...').click();
    await text('Share As Link').click();
  };
  await withoutAnswer(app, '**/dudurur/share', shareLink);
  await expect(text(/^There was a problem sharing your folder/)).toBeVisible();
  await button(app, 'OK').click();
  await shareLink();
  await expect(text('Share via...')).toBeVisible();
});
