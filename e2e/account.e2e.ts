import { randomUUID } from 'node:crypto';
import settings from '../services/settings.server.json';
import { AppPage, expect, type Services, test } from './fixture';

interface Request {
  path: string;
  headers: Record<string, string>;
  body?: Record<string, unknown>;
}

const button = ({ page }: AppPage, name: string) => page.getByRole('button', { name, exact: true });
const codeField = ({ page }: AppPage) => page.getByPlaceholder('6-digit code');

async function mailedCode(services: Services, email: string): Promise<string> {
  const mails = await services.call<{ code?: string }[]>('GET', `mails?to=${encodeURIComponent(email)}`);
  const code = mails.findLast((mail) => mail.code)?.code;
  if (!code) throw new Error(`No code was mailed to ${email}`);
  return code;
}

test('signs in with a password, keeps the token out of the plain storage and stays signed in', async ({
  app,
  services,
}) => {
  const { page } = app;
  const email = `blanks-${test.info().retry}@example.com`;
  await services.call('POST', `accounts/${email}`, { password: ' pw 1 ', packages: [571, 1478, 9001] });
  await app.open({ edition: 'quillet' });
  const answer = page.waitForResponse('**/cas/api/auth');
  await app.signIn(` ${email.toUpperCase()} `, ' pw 1 ');
  const { session } = await (await answer).json();

  // Package 1478 is never offered.
  await expect(page.getByText('Packages', { exact: true })).toBeVisible();
  await expect(page.getByText('Custom Packages')).toBeVisible();
  await expect(page.getByText('Store Samples')).toHaveCount(0);

  const requests = await services.call<Request[]>('GET', 'log?service=cas&method=POST');
  const signIns = requests.filter(({ body }) => body?.u === email);
  expect(signIns).toHaveLength(1);
  const [{ path, headers, body }] = signIns;
  expect(path).toBe('/cas/api/auth');
  expect(headers).toMatchObject({ 'session-token': '' });
  expect(body).toMatchObject({ u: email, p: ' pw 1 ', device_uuid: headers.device });

  await page.getByText('Grey Test').click();
  const storedUser = async () => JSON.parse((await app.bench('store')).current_user);
  await expect.poll(async () => (await storedUser()).active_subscription.package_id).toBe(9001);

  expect(JSON.stringify(await app.bench('store')).includes(session.token)).toBe(false);
  await page.reload();
  await expect(page.getByText('Terms and Conditions Updated')).toBeVisible();
});

test('says why a sign-in failed and keeps what was typed', async ({ app }) => {
  const { page } = app;
  await app.open({ edition: 'quillet' });
  await app.signIn('member@example.com', 'wrong');
  await expect(page.getByText('Please check your username or password and try again.')).toBeVisible();

  await page.route('**/cas/api/auth', (route) => route.fulfill({ status: 500 }));
  await button(app, 'Submit').last().click();
  await expect(
    page.getByText('Please check your credentials and network connectivity and try again. (500)'),
  ).toBeVisible();
  await expect(page.getByPlaceholder('Email')).toHaveValue('member@example.com');
  await expect(page.getByPlaceholder('Password')).toHaveValue('wrong');

  await app.bench('phone', { network: 'none' });
  await button(app, 'Submit').last().click();
  await page.getByText('Retry').click();
  await expect(button(app, 'Submit').last()).toBeEnabled();
});

test('makes an account with a mailed code', async ({ app, services }) => {
  const { page } = app;
  const email = `new.painter-${test.info().retry}@example.com`;
  await app.open({ edition: 'colorZephor', os: 'ios' });
  await button(app, 'Create Account').click();
  await button(app, 'Create account with email code').click();
  await page.getByPlaceholder('Email').fill(email);
  await button(app, 'Send email code').last().click();
  await expect(page.getByText(/please review and agree to our Terms/)).toBeVisible();

  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await button(app, 'Send email code').last().click();
  await page.getByText('Send a new code').click();
  await expect(page.getByText('A new code has been sent.')).toBeVisible();
  await expect(page.getByText('Send a new code')).toHaveCount(0);
  await page.reload();
  await button(app, 'Create Account').click();
  await codeField(app).fill('000000');
  await button(app, 'Continue').last().click();
  await expect(page.getByText('Send a new code')).toBeVisible();
  await codeField(app).fill(await mailedCode(services, email));
  await button(app, 'Continue').last().click();
  await expect(page.getByText('Which industry best describes you?')).toBeVisible();
  const { current_user } = await app.bench('store');
  expect(JSON.parse(current_user).user.email).toBe(email);

  await page.getByRole('radio', { name: 'Other' }).click();
  await page.getByPlaceholder('Please specify (optional)').fill('Theatre');
  await button(app, 'Continue').last().click();
  await page.getByRole('radio', { name: 'Save and manage my own colors' }).click();
  await button(app, 'Done').click();
  const extras = async () => JSON.parse((await app.bench('store')).current_user).user.extras;
  await expect
    .poll(extras)
    .toMatchObject({ industry: 'other', industry_other: 'Theatre', use_case: 'save_manage_colors' });
  // Who has agreed here isn't asked again.
  await expect(page.getByText('Terms and Conditions Updated')).toHaveCount(0);
});

test('waits for a mailed code after a restart, too, until its page is left', async ({ app }) => {
  const { page } = app;
  await app.open({ edition: 'pelmont' });
  await button(app, 'Log In').click();
  await button(app, 'Sign in with code').click();
  await page.getByPlaceholder('Email').fill('member@example.com');
  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await button(app, 'Send email code').last().click();
  await expect(codeField(app)).toBeVisible();

  await page.reload();
  await button(app, 'Create Account').click();
  await expect(page.getByPlaceholder('Verify Password')).toBeVisible();
  await page.getByRole('link', { name: 'Back' }).click();
  await button(app, 'Log In').click();
  await expect(page.getByText('member@example.com', { exact: true })).toBeVisible();
  await expect(codeField(app)).toBeVisible();
  await page.getByRole('link', { name: 'Back' }).click();
  await button(app, 'Log In').click();
  await expect(page.getByPlaceholder('Password')).toBeVisible();
  await expect(codeField(app)).toHaveCount(0);
});

test('goes on with a new account whose choice of a package was closed', async ({ app }) => {
  const { page } = app;
  // Else the download of a library may take the place of the page.
  await app.searchOnline();
  await app.open({ edition: 'kelvor' });
  await button(app, 'Create Account').click();
  await page.getByPlaceholder('Email').fill(`${randomUUID()}@example.com`);
  for (const field of await page.getByPlaceholder(/Password/).all()) await field.fill(settings.seedPassword);
  await page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await button(app, 'Submit').last().click();
  await expect(page.getByText('Select Package')).toBeVisible();
  await button(app, 'Close').last().click();
  await expect(page.getByText('Getting Started')).toBeVisible();
});

test('takes over the session of another phone, which says so once', async ({ app, browser, services }) => {
  const email = `one.phone-${test.info().retry}@example.com`;
  await services.call('POST', `accounts/${email}`, { password: settings.seedPassword });
  const host = { edition: 'colorZephor' };
  await app.openMainPage(host, email);

  const context = await browser.newContext();
  const other = new AppPage(await context.newPage(), process.env.APP_URL ?? '', services);
  await other.open(host);
  await other.signIn(email);
  await expect(other.page.getByText('Check Your Email')).toBeVisible();
  await expect(other.page.getByText(email, { exact: true })).toHaveCSS('font-weight', '700');

  await other.page.getByText('Send a new code').click();
  await expect(other.page.getByText('A new code has been sent.')).toBeVisible();
  await expect(other.page.getByText('Send a new code')).toHaveCount(0);
  await other.page.reload();
  await button(other, 'Log In').click();
  await expect(other.page.getByText('Check Your Email')).toBeVisible();
  // The page no longer knows the password that asks for it.
  await expect(other.page.getByText('Send a new code')).toHaveCount(0);
  const code = await mailedCode(services, email);
  await codeField(other).fill(code.slice(0, 5));
  await expect(button(other, 'Continue').last()).toBeDisabled();
  await codeField(other).fill(code);
  await button(other, 'Continue').last().click();
  await expect(other.page.getByText('Terms and Conditions Updated')).toBeVisible();

  // Coming back to the front, the app asks for its profile.
  await app.bench('phone', { appState: 'background' });
  await app.bench('phone', { appState: 'active' });
  await expect(app.page.getByText('Signed out on this device')).toHaveCount(1);
  expect(await app.bench('store')).not.toHaveProperty('current_user');
  await app.page.getByText('OK', { exact: true }).click();
  await expect(button(app, 'Log In')).toBeVisible();
  await context.close();
});

test('syncs by hand, changes the password and deletes the account with it', async ({ app }) => {
  const { page } = app;
  await app.openMainPage({ edition: 'colorZephor' });
  await page.route(/\/appdata\/v1\/\w+$/, (route) => route.fulfill({ status: 503 }));
  await app.bench('open', 'AccountDetail');
  await expect(async () => {
    await page.getByText('Sync Saved Data').click();
    // While a pass runs by itself, the first answer is "Syncing".
    const answer = page.getByText(/^Sync(ing| Incomplete)$/);
    const title = await answer.textContent();
    await button(app, 'OK').click();
    expect(title).toBe('Sync Incomplete');
  }).toPass();

  await page.getByText('Change Password').click();
  const change = async (...passwords: string[]) => {
    for (const [index, password] of passwords.entries()) {
      await page.getByRole('textbox').nth(index).fill(password);
    }
    await page.keyboard.press('Enter');
  };
  await change('wrong', 'secret 2', 'secret 2');
  await expect(page.getByText('Please check your username or password and try again.')).toBeVisible();
  await change(settings.seedPassword, 'secret 2', 'secret 2');
  await button(app, 'OK').click();
  await expect(page.getByPlaceholder('Enter current password')).toHaveValue('');
  await button(app, 'Close').last().click();

  const password = page.getByLabel('Verify Password');
  await page.getByText('Delete My Account').click();
  await password.fill('secret 1');
  await page.getByText('Confirm Delete').click();
  await page.getByText('Forgot password?').click();
  await expect(page.getByText(/^Password reset request submitted/)).toBeVisible();
  await button(app, 'OK').click();
  await page.getByText('Delete My Account').click();
  await page.getByText('Confirm Delete').click();
  await button(app, 'OK').click();
  await expect(password).toHaveValue('secret 1');
  await password.fill('secret 2');
  await page.getByText('Confirm Delete').click();
  await expect(button(app, 'Log In')).toBeVisible();
});

test('takes a scan to the cloud before it signs out', async ({ app, services }) => {
  const email = `${randomUUID()}@example.com`;
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' }, email);
  await app.connect();
  await button(app, 'Scan Now').click();
  await expect(app.page.getByRole('button', { name: /^Mirrored Tower Yellow/ })).toBeVisible();
  await app.bench('open', 'AccountDetail');
  await app.page.getByText('Sign Out').click();
  await expect(button(app, 'Log In')).toBeVisible();
  expect(await services.call('GET', `store/spectrums?account=${email}`)).toHaveLength(1);
});
