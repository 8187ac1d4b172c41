/*
 * Takes saved colors, folders and their pictures through the pages a user would use, and looks
 * into the app's database where the pages can't tell enough. The library is replaced by one that
 * counts as searched online, which has to be arranged before the app opens. Pages that were left
 * stay in the document, so many locators ask for visible elements only. The tests cover storing
 * and moving, searching, waiting for a slow service, and what becomes of pictures on their way up.
 */
import { randomInt } from 'node:crypto';
import sharp from 'sharp';
import { type AppPage, expect, type Services, test } from './fixture';

/** A user whose library has two products, with the list of them open. Gives the address. */
async function openProducts(app: AppPage, services: Services) {
  // From 100000 to 999999, as the upper bound is excluded. One number serves the package and the
  // email, so tests sharing the server don't get in each other's way.
  const id = randomInt(100_000, 1_000_000);
  const email = `folders-${id}@example.com`;
  const products = [
    { name: 'Terra', code: 'T-1', lab: { L: 60, a: 30, b: 40 } },
    { name: 'Olive', code: 'O-2', lab: { L: 55, a: -8, b: 30 } },
  ];
  // The package is made before the account that refers to it. openMainPage then posts the same
  // account again, this time with its password.
  await services.call('POST', `packages/${id}`, { package_name: 'Color Library', products });
  await services.call('POST', `accounts/${email}`, { packages: [id] });
  await app.searchOnline();
  await app.openMainPage({ edition: 'kelvor' }, email);
  await app.page.getByRole('tab', { name: 'Color Match' }).click();
  return email;
}

test('a saved color is found again after a restart, moves to another folder and can be deleted', async ({
  app,
  page,
  services,
}) => {
  // Pages below the one in front stay in the document.
  const text = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true });
  // With a regular expression, exact has no effect: /^Saved, / finds every name that begins so.
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true });

  const email = await openProducts(app, services);
  await text('Terra').click();
  // Not even for a moment are the folders of a new account called missing.
  await page.evaluate(() => {
    // An error printed in the page ends up in app.errors, where the check after saving finds it.
    // The observer sees even a text that is gone again before a locator could look. It lasts until
    // the page is reloaded.
    const denial = 'No Saved Color Folders';
    new MutationObserver(() => {
      if (document.body.textContent?.includes(denial)) console.error(denial);
    }).observe(document.body, { childList: true, subtree: true });
  });
  await text('Save to folder').click();
  await button('Save, Saved Colors').click();
  expect(app.errors).toEqual([]);
  await page.getByPlaceholder('Notes').fill('for the door');
  await text('Done').click();
  await expect(button('Saved')).toBeVisible();

  // A page that is reloaded ends in the middle of what it writes.
  const file = `/documents/appdata-${email}_app_content.db`;
  const stored = "SELECT 1 FROM PaletteItems WHERE json LIKE '%for the door%'";
  await expect.poll(() => app.bench('query', file, stored)).toHaveLength(1);
  await page.reload();
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await text('1 item').click();
  await button(/Terra/).click();
  await expect(text('for the door')).toBeVisible();

  await text('Move to...').click();
  await text('New Folder').click();
  await page.getByLabel('Folder Name').fill('Kitchen');
  await text('Save').click();
  // One button, not two: the color has moved to Kitchen and was not copied there.
  await expect(button(/^Saved, /)).toHaveCount(1);
  await text('Done').click();
  // Done leads back to the folder the color has left, which is now empty.
  await expect(text('No Colors Saved')).toBeVisible();

  await app.bench('back');
  await text('Kitchen').click();
  await button(/Terra/).click();
  await text('Delete from Kitchen').click();
  await text('Confirm Delete').click();
  await expect(text('No Colors Saved')).toBeVisible();
  expect(app.errors).toEqual([]);
});

test('a search among folders begins at its first match, however far the list was scrolled', async ({
  app,
  page,
  services,
}) => {
  const email = await openProducts(app, services);
  const file = `/documents/appdata-${email}_app_content.db`;
  // A start that is still under way would take folders that the cloud doesn't know for those of another account.
  await expect(() => app.bench('query', file, 'SELECT id FROM AccountPackages')).toPass();
  // One statement makes 40 folders from the numbers 1 to 40, each number being both uuid and time
  // of creation. Odd ones are walls and even ones doors, so 39 gives Wall 39 and 40 gives Door 40.
  // They count as synced, so they don't look like changes still to be sent.
  await app.bench(
    'query',
    file,
    `INSERT INTO Palettes (uuid, locallyCreatedAtUnix, isSynced, isDeleted, name, json)
      SELECT value, value, 1, 0, iif(value % 2, 'Wall ', 'Door ') || value, '{}'
      FROM json_each('[${Array.from({ length: 40 }, (_, index) => index + 1)}]')`,
  );
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  // The wheel scrolls what lies under the mouse, so the mouse has to be over the list first.
  await page.getByText('Door 40').hover();
  await page.mouse.wheel(0, 10_000);
  await expect(page.getByText('Door 40')).not.toBeInViewport();
  await page.getByRole('button', { name: 'Search' }).filter({ visible: true }).click();
  await page.getByRole('textbox').fill('Wall');
  // The newest wall comes first among the matches. It is in view only if the list went back to its
  // top.
  await expect(page.getByText('Wall 39')).toBeInViewport();
});

test('the folders and the history of a new phone are awaited, not denied', async ({ app, page }) => {
  await app.searchOnline();
  // Has to be in place before the app opens, as the request may go out during the start. A held
  // request no longer counts as open, or passFirstPages would wait for it without end.
  const release = await app.hold('**/palettes/_all');
  const isAsked = page.waitForRequest('**/palettes/_all');
  await app.openMainPage({ edition: 'kelvor' });
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  // From here on the request is known to be waiting, so Loading is shown because of it.
  await isAsked;
  await expect(page.getByText('Loading')).toBeVisible();
  // A service that says nothing can take minutes to end the wait.
  await expect(page.getByText('New Folder')).toBeVisible();
  await app.bench('open', 'ScanHistory');
  await expect(page.getByText('Loading').filter({ visible: true })).toHaveCount(1);
  // Only after the answer may the pages say that there is nothing.
  release();
  await expect(page.getByText('Nothing Found')).toBeVisible();
  await app.bench('back');
  await expect(page.getByText('No Saved Color Folders')).toBeVisible();
});

for (const os of ['android', 'ios']) {
  test(`a file that the browser can't draw becomes no picture on ${os}`, async ({ app, page }) => {
    await app.searchOnline();
    await app.openMainPage({ edition: 'kelvor', os });
    const palette = { uuid: 'p', name: 'Wall', notes: '' };
    await app.bench('open', 'SinglePaletteScreen', { screen: 'SinglePalette', params: { palette } });
    for (const [type, content] of [
      ['image/heic', 'ftypheic'],
      ['image/svg+xml', '<svg xmlns="http://www.w3.org/2000/svg"><path d="M0 0h9v9"/></svg>'],
    ]) {
      // The chooser is awaited before the click that opens it, or its event could be missed.
      const chooser = page.waitForEvent('filechooser');
      await page.getByRole('button', { name: 'Add Image' }).click();
      await (await chooser).setFiles({ name: 'a', mimeType: type, buffer: Buffer.from(content) });
      await expect(page.getByText("Picture Can't Be Used")).toBeVisible();
      await page.getByText('OK', { exact: true }).click();
    }
    // Neither file has left an entry in the folder.
    await expect(page.getByText('No Colors Saved')).toBeVisible();
  });
}

test('pictures go up as they are, unless they are large, tell their place or are in a rare format', async ({
  app,
  page,
}) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'kelvor' });
  await page.getByRole('tab', { name: 'Saved Colors' }).click();
  await page.getByRole('button', { name: 'New Folder' }).click();
  await page.getByLabel('Folder Name').fill('Wall');
  await page.getByText('Save', { exact: true }).click();
  await page.getByText('Wall', { exact: true }).click();

  // Sends a picture through the app and gives back the bytes the service stored. Both waits begin
  // before the click. Every picture is passed off as a JPEG, so its format has to be told from its
  // content.
  async function upload(buffer: Buffer): Promise<Buffer> {
    const chooser = page.waitForEvent('filechooser');
    const sent = page.waitForResponse('**/images/_upload');
    await page.getByRole('button', { name: 'Add Image' }).click();
    // The type that a browser takes from a file's name.
    await (await chooser).setFiles({ name: 'a.jpg', mimeType: 'image/jpeg', buffer });
    const { imageURL } = await (await sent).json();
    return (await page.request.get(imageURL)).body();
  }
  // Red but fully transparent. As a JPEG, which knows no transparency, it turns black.
  const glass = (width: number, height: number) =>
    sharp({ create: { width, height, channels: 4, background: { r: 255, g: 0, b: 0, alpha: 0 } } });
  // Small and without a place, so it must arrive byte for byte, with its orientation still in the
  // metadata.
  const turned = await glass(60, 40).withMetadata({ orientation: 6 }).jpeg().toBuffer();
  expect(await upload(turned)).toEqual(turned);

  // IFD3 is the part of Exif for the position; the latitude is written as fractions for degrees,
  // minutes and seconds.
  const position = { IFD3: { GPSLatitudeRef: 'N', GPSLatitude: '52/1 31/1 12/1' } };
  const corner = { left: 0, top: 0, width: 1, height: 1 };
  // Orientation 6 means a quarter turn, so 3000 by 1500 is seen as 1500 by 3000. With the longer
  // side limited to 2048, the other becomes 1500 * 2048 / 3000 = 1024. The small pictures keep
  // their 60 by 40, whether they lose their place or change format.
  for (const [picture, format, width, height, pixel] of [
    [glass(3000, 1500).withMetadata({ orientation: 6 }).jpeg(), 'jpeg', 1024, 2048, [0, 0, 0]],
    [glass(1500, 3000).png(), 'png', 1024, 2048, [0, 0, 0, 0]],
    [glass(60, 40).gif(), 'jpeg', 60, 40, [255, 255, 255]],
    [glass(60, 40).withExif(position).jpeg(), 'jpeg', 60, 40, [0, 0, 0]],
    [glass(60, 40).withExif(position).png(), 'png', 60, 40, [0, 0, 0, 0]],
    [glass(60, 40).withExif(position).webp(), 'webp', 60, 40, [0, 0, 0, 0]],
  ] as const) {
    const stored = sharp(await upload(await picture.toBuffer()));
    // With the Exif data goes the orientation too, so the turn must be in the pixels themselves.
    expect((await stored.metadata()).exif).toBeUndefined();
    expect(await stored.metadata()).toMatchObject({ format, width, height });
    // Three values for a JPEG, four where transparency is kept. The transparent GIF must become
    // white, not black.
    expect([...(await stored.extract(corner).raw().toBuffer())]).toEqual(pixel);
  }
});
