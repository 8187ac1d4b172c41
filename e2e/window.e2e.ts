/*
 * Checks in a browser how the app lies in a wide window, and that its colors stay exact. The first
 * test compares the boxes of the tabs and of a sheet with one column, then scrolls a page with the
 * mouse outside it. The second reads a pixel of a swatch from screenshots, first plain and then
 * under settings that could repaint it.
 */
import sharp from 'sharp';
import { expect, test } from './fixture';

test.use({ viewport: { width: 1280, height: 720 } });

test('a wide window shows the app as a column, which keeps its sheets and scrolls from beside it', async ({
  app,
  page,
}) => {
  // Centered in the viewport: (1280 - 480) / 2 = 400.
  const column = { x: 400, width: 480 };
  await app.openMainPage({ edition: 'quillet' });
  expect(await page.getByRole('tablist').first().boundingBox()).toMatchObject(column);
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('button', { name: 'Actions' }).click();
  expect(await page.getByRole('dialog').boundingBox()).toMatchObject(column);
  await page.keyboard.press('Escape');

  await app.bench('open', 'Settings');
  const last = page.getByText('View Privacy Policy');
  await expect(last).not.toBeInViewport();
  // Left of the column, which begins at x = 400.
  await page.mouse.move(100, 300);
  // Until the page has slid in, the wheel means the one below.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(last).toBeInViewport({ timeout: 500 });
  }).toPass();
  expect(app.errors).toEqual([]);
});

test('neither a contrast theme nor a browser that darkens pages changes a color', async ({
  app,
  context,
  page,
}) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('open', 'BrowseColors');
  const name = page.getByTestId('BrowseColorsSearchResultsList').getByText('Summery Dune Green');
  /** Of the swatch above the name. */
  const seen = async () => {
    const { x = 0, y = 0 } = (await name.boundingBox()) ?? {};
    // One pixel, 50 above the top of the name; without alpha it gives three numbers, as paint has.
    const picture = await page.screenshot({ clip: { x, y: y - 50, width: 1, height: 1 } });
    return [...(await sharp(picture).removeAlpha().raw().toBuffer())];
  };
  const paint = [235, 244, 222];
  await expect.poll(seen).toEqual(paint);

  await page.emulateMedia({ forcedColors: 'active' });
  expect(await seen()).toEqual(paint);

  // It darkens pages only where the system is dark, too.
  await page.emulateMedia({ forcedColors: null, colorScheme: 'dark' });
  const browser = await context.newCDPSession(page);
  await browser.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  expect(await seen()).toEqual(paint);
});
