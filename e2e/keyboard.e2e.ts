/*
 * Walks through whole tasks with the keyboard alone: logging in, scanning, comparing, quality
 * control and choosing a notation. The typist's press and type both go through reach, which sends
 * Tab until the wanted control has the focus, so a control outside the tab order fails the test.
 * Bench commands do what no key could, such as changing the surface under the instrument.
 */
import { randomUUID } from 'node:crypto';
import type { Locator, Page } from '@playwright/test';
import settings from '../services/settings.server.json';
import { expect, test } from './fixture';

const mostStops = 40;

/** Goes on with Tab until a control has the focus. */
async function reach(page: Page, control: Locator) {
  await expect(control).toBeVisible();
  // The focus is checked before each Tab, so a control that already has it costs no key press. The
  // result of the 40th Tab is no longer checked, which puts the farthest reachable control 39
  // presses away. The limit also ends the loop when the focus goes round without ever meeting the
  // control.
  for (let stop = 0; stop < mostStops; stop += 1) {
    if (await control.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press('Tab');
  }
  throw new Error(`The Tab key doesn't reach ${control}.`);
}

/** Presses and types by keyboard alone. */
function typist(page: Page) {
  return {
    async press(name: string | RegExp, role: 'button' | 'tab' | 'link' = 'button') {
      // Several controls can match a name, and evaluate in reach accepts a single element, so the
      // first one is taken.
      await reach(page, page.getByRole(role, { name }).first());
      // Tabs are activated with Space, while buttons and links get Enter.
      await page.keyboard.press(role === 'tab' ? 'Space' : 'Enter');
    },
    async type(field: string, text: string) {
      await reach(page, page.getByPlaceholder(field));
      await page.keyboard.type(text);
    },
  };
}

test('a colour is scanned, saved and compared without a mouse', async ({ app, page, services }) => {
  const { press, type } = typist(page);
  // A random address gives each run an account of its own, without traces of earlier runs.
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

  const dot = (name: string) => page.getByRole('button', { name, exact: true });
  // The twelve dots act as one stop for Tab: the arrow key moves both the focus and the pressed
  // state from 1 to 2, and the next Tab has to leave the group. The last check looks for a dot
  // that still has the focus and expects none.
  await reach(page, dot('1 / 12'));
  await page.keyboard.press('ArrowRight');
  await expect(dot('2 / 12')).toBeFocused();
  await expect(dot('2 / 12')).toHaveAttribute('aria-pressed', 'true');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: / \/ 12$/ }).and(page.locator(':focus'))).toHaveCount(0);
});

test('a job of quality control is made and measured without a mouse', async ({ app, page }) => {
  const { press } = typist(page);
  async function scan(name: string) {
    // Waiting for the button that shows the new count keeps the next press from coming before the
    // scan is counted. Three rounds give the 3 Scans expected below.
    for (const count of ['1', '2', '3']) {
      await press(name);
      await expect(page.getByRole('button', { name: count, exact: true })).toBeVisible();
    }
  }
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' });
  await app.connect('Brantix 3', 'sim-17.0');
  await app.bench('surface', 0.2);

  await press('Compare', 'tab');
  await press('Quality Control', 'tab');
  await press('Add Job');
  await press(/^Add Job Part/);
  await press(/^Scan New Standard/);
  await scan('Scan Standard');
  await press('Done');
  await expect(page.getByText('3 Scans')).toBeVisible();
  await press('Back', 'link');
  await press('Finalize Job');
  await press('Ok');
  await press('Add Job Run');
  await scan('Scan Sample');
  await press('Finished');
  await expect(page.getByRole('button', { name: /^100% Pass/ })).toBeVisible();
});

test('terms are read, and a notation is chosen, without a mouse', async ({ app, page }) => {
  const { press } = typist(page);
  await app.searchOnline();
  await app.open({ edition: 'quillet' });
  await press('Create Account');
  // The wait starts before the key press, since a popup that opens first would be missed.
  const terms = page.waitForEvent('popup');
  await press('Terms of Use', 'link');
  await terms;

  await app.openMainPage({ edition: 'quillet' });
  await app.bench('open', 'OrvikNavigator');
  await reach(page, page.getByRole('slider', { name: 'Hue' }));
  await page.keyboard.press('ArrowLeft');
  await reach(page, page.getByRole('slider', { name: 'Nuance' }));
  await page.keyboard.press('ArrowUp');
  await expect(page.getByRole('button', { name: 'S 2070-R10B' })).toBeVisible();
});
