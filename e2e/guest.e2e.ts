/*
 * Begins without an account, scans and picks a color, and then signs in from the middle of saving
 * it. The sign-in is first closed and then opened again, to show that the way back leads to the
 * same color. In the end the pages of the account and the request log of the services must both
 * show what the guest had made.
 */
import { randomUUID } from 'node:crypto';
import settings from '../services/settings.server.json';
import { expect, test } from './fixture';

test('a guest can look at the sign-in and go back, and takes scans and a color along to an account', async ({
  app,
  services,
}) => {
  const { page } = app;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const email = `${randomUUID()}@example.com`;
  await services.call('POST', `accounts/${email}`, { password: settings.seedPassword });
  await app.searchOnline();
  // openMainPage would sign in at once, so the steps of a guest are taken one by one.
  await app.open({ edition: 'colorZephor' });
  await button('Continue Without Account').click();
  await app.passFirstPages();

  await app.connect();
  await button('Scan Now').click();
  await page.getByRole('button', { name: /^Mirrored Tower Yellow/ }).click();
  const save = page.getByText('Save to folder').filter({ visible: true });
  await save.click();
  await button('Log In or Create Account').click();
  await expect(button('Create Account')).toBeVisible();
  await button('Close').click();

  await save.click();
  await button('Log In or Create Account').click();
  await app.signIn(email);
  await app.passFirstPages();
  await app.bench('open', 'ScanHistory');
  // Entries are recognized by the year in their name. Exactly one means that the scan was neither
  // lost nor doubled.
  await expect(page.getByRole('button', { name: /, 20\d\d, / })).toHaveCount(1);
  await app.bench('back');
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await page.getByRole('button', { name: /^Saved Colors/ }).click();
  await expect(page.getByText('Mirrored Tower Yellow').filter({ visible: true })).toHaveCount(1);

  const wentUp = async (path: string) =>
    (await services.call<unknown[]>('GET', `log?method=POST&path=${path}`)).length > 0;
  await expect.poll(() => wentUp('/appdata/v1/spectrums')).toBe(true);
  // Not polled: when the spectrums have gone up, this request must already be in the log.
  expect(await wentUp('/cas/me/_delete')).toBe(true);
  expect(app.errors).toEqual([]);
});
