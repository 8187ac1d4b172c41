import { randomUUID } from 'node:crypto';
import type { Locator, Page } from '@playwright/test';
import settings from '../services/settings.server.json';
import { expect, test } from './fixture';

const mostStops = 40;

/** Goes on with Tab until a control has the focus. */
async function reach(page: Page, control: Locator) {
  await expect(control).toBeVisible();
  for (let stop = 0; stop < mostStops; stop += 1) {
    if (await control.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press('Tab');
  }
  throw new Error(`The Tab key doesn't reach ${control}.`);
}

test('a colour is scanned, saved and compared without a mouse', async ({ app, page, services }) => {
  test.slow();
  const press = async (name: string | RegExp, role: 'button' | 'tab' = 'button') => {
    await reach(page, page.getByRole(role, { name }).first());
    await page.keyboard.press(role === 'tab' ? 'Space' : 'Enter');
  };
  const type = async (field: string, text: string) => {
    await reach(page, page.getByPlaceholder(field));
    await page.keyboard.type(text);
  };
  const email = `${randomUUID()}@example.com`;
  await services.call('POST', `accounts/${email}`, { password: settings.seedPassword });
  await app.searchOnline();
  await app.open({ edition: 'quillet' });
  await app.bench('speed', 5);

  await press('Log In');
  await type('Email', email);
  await type('Password', settings.seedPassword);
  await page.keyboard.press('Enter');
  await press('Close');
  await reach(page, page.getByRole('checkbox'));
  await page.keyboard.press('Space');
  await press('Agree');
  await expect(page.getByRole('heading', { name: 'Getting Started' })).toBeVisible();
  await press('Continue');

  await press('Connect Device');
  await press('Brantix 3');
  await press('sim-17.0');
  await press('Scan Now');
  await press(/^Scanned Color/);
  await press('Save to folder');
  await press('Save');
  await press('Done');
  await expect(page.getByRole('button', { name: 'Save to folder', pressed: true })).toBeVisible();
  await press('Load into Compare');
  await press('As standard');

  await app.bench('surface', 0.5);
  await press('Scan Sample');
  await expect(page.getByRole('img', { name: 'Different colors' })).toBeVisible();
});
