/*
 * Tests what the app needs from a phone, as the browser provides it: files and databases, an
 * instrument, dialogs and pictures of views. Some tests open the app and reach its native modules
 * through bench. Others open the platform page and call its global inside the browser, which they
 * may do only once that global exists. The database tests write, disturb and read again, so that a
 * stale or lost copy shows.
 */
import type { Frame, Page } from '@playwright/test';
import { zipSync } from 'fflate';
import { expect, test } from './fixture';

test.describe('storage', () => {
  const base64 = (text: string) => Buffer.from(text).toString('base64');

  test('files and databases of any name are there after a reload', async ({ app, page }) => {
    await app.open();
    // The name has a space, a # and letters outside ASCII, and the file below has a percent sign.
    // Each of them would change its meaning in an address if it were not encoded.
    const query = (sql: string) => app.bench('query', 'Größe #1.db', sql);
    await query('CREATE TABLE colors (name TEXT)');
    await query("INSERT INTO colors VALUES ('Brick')");
    await app.bench('putFile', '/documents/100 %.txt', base64('kept'));
    await page.reload();
    expect(await query('SELECT name FROM colors')).toEqual([{ name: 'Brick' }]);
    expect(await app.bench('file', '/documents/100 %.txt')).toBe(base64('kept'));
    // Databases are listed among the documents. Other files may be there too, so only these two
    // are asked for.
    expect(await app.bench('files', '/documents')).toEqual(
      expect.arrayContaining(['100 %.txt', 'Größe #1.db']),
    );
  });

  test('an unpacked database opens by its path, in place of an earlier one', async ({ app }) => {
    await app.open();
    const path = '/documents/library/colors.db';
    const query = (sql: string) => app.bench('query', path, sql);
    await query('CREATE TABLE colors AS SELECT 1 AS id');
    // Packs the database while its id is still 1. The update that follows makes the stored file
    // differ from the packed one.
    const packed = zipSync({ 'colors.db': Buffer.from(await app.bench('file', path), 'base64') });
    await query('UPDATE colors SET id = 2');
    await app.bench('putFile', '/caches/library.zip', Buffer.from(packed).toString('base64'));
    await app.bench('call', 'QIZipArchive', 'unzip', '/caches/library.zip', '/documents/library');
    // The path has been queried before, so an answer of 2 would mean that the earlier database was
    // still being read.
    expect(await query('SELECT id FROM colors')).toEqual([{ id: 1 }]);
  });

  test('a statement counts the rows it changed, not those its triggers changed', async ({ app, page }) => {
    await app.open({ page: 'platform' });
    // evaluate doesn't wait for the page's module to run, and platform is undefined until it has.
    await page.waitForFunction(() => 'platform' in globalThis);
    const changes = await page.evaluate(async () => {
      const file = await platform.database.open('triggers.db');
      await file.run('CREATE TABLE colors (name TEXT)');
      // Each insert into colors also writes to this full-text table, which keeps its contents in
      // tables of its own. A count of all rows written would therefore exceed 2.
      await file.run('CREATE VIRTUAL TABLE words USING fts5(name)');
      await file.run(
        'CREATE TRIGGER added AFTER INSERT ON colors BEGIN INSERT INTO words VALUES (new.name); END',
      );
      const inserted = await file.run("INSERT INTO colors VALUES ('Brick'), ('Moss')");
      // SQLite's own counter keeps its value through a SELECT, so passing it on would give 2 here
      // instead of 0.
      const read = await file.run('SELECT name FROM colors');
      return [inserted.changes, read.changes];
    });
    expect(changes).toEqual([2, 0]);
  });

  test('goes to the tab that was opened last, until an earlier one asks for it', async ({ app, page }) => {
    await app.open();
    const welcome = (tab: Page) => tab.getByRole('button', { name: 'Log In' });
    await expect(welcome(page)).toBeVisible();
    // A page of the same context shares its storage, so the two tabs compete for the same files.
    const other = await page.context().newPage();
    await other.goto(page.url());
    await expect(welcome(other)).toBeVisible();
    await page.getByText('Use it here').click();
    // Taking over works both ways: the tab that had the app now shows the offer to take it back.
    await expect(other.getByText('Use it here')).toBeVisible();
    await expect(welcome(page)).toBeVisible();
  });

  test('is refused once, at the start, where the browser keeps nothing, and people can still scan', async ({
    app,
    page,
  }) => {
    // An init script runs before the page's own scripts, so the app finds the flag false from the
    // start.
    await page.addInitScript(() => Object.defineProperty(window, 'isSecureContext', { value: false }));
    await app.searchOnline();
    await app.open({ edition: 'quilletColor' });
    await expect(page.getByText('Nothing can be saved here')).toHaveCount(1);
    await page.getByText('OK', { exact: true }).click();
    await app.signIn('member@example.com');
    await app.passFirstPages();
    await app.connect();
    await page.getByRole('button', { name: 'Scan Now' }).click();
    await expect(page.getByText('Your Scan')).toBeVisible();
    await expect(page.getByText('Closest Matches')).toBeVisible();
    // Neither the first message nor one about this scan may show: the refusal is told once and not
    // repeated.
    await expect(page.getByText(/Not Saved|can be saved here/)).toHaveCount(0);
  });
});

test('an instrument connects, calibrates and scans', async ({ app }) => {
  await app.open();
  // Gives the answer, or the code of the error if there is none, so that a refusal can be compared
  // like a result.
  const call = async (name: string, ...args: unknown[]) => {
    const result = await app.bench('call', 'Colorimeter', name, ...args);
    return 'answer' in result ? result.answer : result.error?.code;
  };
  // Events that carry a state are listed by its number, the others by their name, in the order of
  // the log.
  const states = async () =>
    (await app.bench('log'))
      .filter(({ kind, module }) => kind === 'event' && module === 'Colorimeter')
      .map(({ name, data }) => (data as { current_state?: number }).current_state ?? name);

  await app.bench('speed', 20);
  await app.bench('surface', '#336699', 'sim-16.2');
  await call('connectToWithAttempt', 'peripheral-sim-16.2', 'x1');
  // The connection is complete only with the last event, so the poll also keeps the scan below
  // from coming too early.
  await expect.poll(states).toEqual([3, 4, ...Array(11).fill(5), 'didPeripheralConnect']);
  expect(await call('requestColorScan')).toBe('9008');
  // The inner call finishes first, and its result is stored as the calibration. The same scan that
  // was refused with 9008 is then answered.
  await call('setCalibration', [await call('requestCalibrationScan')]);
  expect(await call('requestColorScan')).toMatchObject({ serial: 'sim-16.2', is_shutter_closed: false });
});

test.describe('the phone', () => {
  // Takes a frame as well as a page, since the phone may sit inside the panel. The arguments are
  // serialized on their way into the browser, where the texts become buttons.
  async function showDialog(phone: Page | Frame, title: string, buttons: string[]) {
    await phone.waitForFunction(() => 'platform' in globalThis);
    await phone.evaluate(
      ([heading, texts]) =>
        platform.dialogs.alert(
          heading,
          '',
          texts.map((text) => ({ text })),
        ),
      [title, buttons] as const,
    );
  }

  test('the back key closes one dialog at a time, on android only', async ({ app, page }) => {
    for (const os of ['android', 'ios']) {
      await app.open({ page: 'platform', os });
      await showDialog(page, 'First', ['One', 'Two', 'Three', 'Four']);
      await showDialog(page, 'Second', ['OK']);
      // Waits until both dialogs are drawn, so that the key meets the two of them.
      await expect(page.getByRole('button')).toHaveText(['One', 'Two', 'Three', 'Four', 'OK']);
      await page.keyboard.press('Escape');
      // Escape stands for the back key. On android it closes the dialog opened last; on ios both
      // stay.
      await expect(page.getByRole('heading')).toHaveText(os === 'ios' ? ['First', 'Second'] : ['First']);
    }
  });

  test('the panel works while a dialog fills the phone', async ({ app, page }) => {
    await page.setViewportSize({ width: 1280, height: 900 });
    await app.open({ page: 'platform', panel: '1' });
    const phone = page.frameLocator('iframe');
    // Besides checking the wrapped lines, this waits until the frame has loaded, which the use of
    // frames below needs.
    await expect(phone.getByText('every|word|stands|alone')).toBeVisible();
    // Frame 0 is the page with the panel and frame 1 the phone within it.
    await showDialog(page.frames()[1], 'First', ['OK']);
    await expect(phone.getByRole('heading', { name: 'First' })).toBeVisible();
    // The button is outside the frame, yet the dialog it closes is inside.
    await page.getByRole('button', { name: 'Back key' }).click();
    await expect(phone.getByRole('heading', { name: 'First' })).toBeHidden();
  });

  test('a view far above the screen becomes a picture', async ({ app, page }) => {
    await app.open({ page: 'platform' });
    await page.waitForFunction(() => 'platform' in globalThis);
    const colors = await page.evaluate(async () => {
      const address = (await platform.capture()) ?? '';
      const picture = await fetch(await platform.files.viewAddress(address));
      const bitmap = await createImageBitmap(await picture.blob());
      const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d');
      context?.drawImage(bitmap, 0, 0);
      // Reads one pixel as red, green, blue and alpha. Row 5 lies above the lettering, so only the
      // gradient is there.
      const at = (x: number) => [...(context?.getImageData(x, 5, 1, 1).data ?? [])];
      return [at(1), at(bitmap.width - 2)];
    });
    // The gradient runs from red to blue. Near the edges of a picture 200 wide the colors are
    // about 253 of 255, so 250 leaves a little room for rounding.
    expect(colors[0][0]).toBeGreaterThan(250);
    expect(colors[1][2]).toBeGreaterThan(250);
  });
});
