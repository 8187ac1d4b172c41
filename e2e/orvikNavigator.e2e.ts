import { randomUUID } from 'node:crypto';
import type { Locator } from '@playwright/test';
import { expect, test } from './fixture';

const serial = 'sim-17.0';

/** The middle of a picture, whichever way it is turned. */
async function middleOf(picture: Locator) {
  // Waits until the page has slid in.
  await picture.scrollIntoViewIfNeeded();
  const box = await picture.boundingBox();
  if (!box) throw new Error('The picture does not show');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

test('a notation is found on the wheel, on the triangle, among the greys and by a scan', async ({
  app,
  page,
}) => {
  const email = `${randomUUID()}@example.com`;
  const wheel = page.locator('img[src*="color-wheel"]');
  const knob = page.locator('img[src*="picker"]');
  /** The head comes before the greys, which are buttons too. */
  const selected = (notation: string) =>
    page
      .getByRole('button', { name: /^S \d{4}-/ })
      .first()
      .and(page.getByRole('button', { name: notation, exact: true }));

  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet', page: 'instrument' }, email);
  await app.pair(serial);
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Orvik Navigator').click();
  await expect(selected('S 3070-R20B')).toContainText('Red 80% Blue 20%');

  // Until the menu is gone, it lies over the wheel.
  await expect(page.getByRole('navigation')).toBeHidden();
  // The hand goes from the left upwards, by a quarter turn towards yellow.
  const center = await middleOf(wheel);
  const hold = (degrees: number) => {
    const angle = ((180 + degrees) * Math.PI) / 180;
    return page.mouse.move(center.x + 120 * Math.cos(angle), center.y + 120 * Math.sin(angle));
  };
  await hold(0);
  await page.mouse.down();
  for (let degrees = 0; degrees <= 90; degrees += 3) await hold(degrees);
  await expect(selected('S 3070-R20B')).toContainText('Y20R');
  // Without momentum it rests where it is.
  await page.waitForTimeout(200);
  await page.mouse.up();
  await expect(selected('S 3070-Y20R')).toBeVisible();

  // A fifth of the triangle towards the greys: two steps less chromatic, and one blacker.
  const grip = await middleOf(knob);
  const width = await wheel.evaluate((picture) => picture.parentElement?.offsetWidth ?? 0);
  await page.mouse.move(grip.x, grip.y);
  await page.mouse.down();
  await page.mouse.move(grip.x - 0.2 * 0.57 * width, grip.y, { steps: 10 });
  await page.mouse.up();
  await expect(selected('S 4050-Y20R')).toBeVisible();

  await page.getByRole('button', { name: 'S 0300-N' }).click();
  await expect(selected('S 0300-N')).toContainText('Neutral');

  await app.bench('surface', 0.19, serial);
  await page.getByRole('button', { name: 'Scan Now' }).click();
  await expect(selected('S 6500-N')).toBeVisible();
  const scans = await app.bench('query', `appdata-${email}_app_content.db`, 'SELECT json FROM Scans');
  expect(scans.map(({ json }) => JSON.parse(String(json)).extra_data.top_match.delta_e)).toEqual([
    expect.any(Number),
  ]);

  await selected('S 6500-N').click();
  await expect(page.getByRole('tab', { name: 'Color Match' })).toBeVisible();
  await expect(page.getByText('(nuance)')).toBeVisible();
  expect(app.errors).toEqual([]);
});
