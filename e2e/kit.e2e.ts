/*
 * Tests the shared controls on the kit page, mostly by the geometry and styles the browser
 * computed. The first test runs on a fake clock so that the sheet can be examined in the middle of
 * its animation; the others use real time and poll until the layout has settled. Small helpers
 * read the sheet, a label's size or a text's lines inside the page and return plain values to
 * compare.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixture';

/** How far down the sheet with this row has slid, and how dark the screen behind it is. */
const sheetOf = (row: Locator) =>
  row.evaluate((element) => {
    const dialog = element.closest('[role="dialog"]');
    // The slide and the shade sit on unnamed elements inside the dialog, so they are recognised by
    // computed style: the first with a transform, and the first with a translucent black
    // background. Without any transform the matrix is the identity and below is 0.
    const parts = [...(dialog?.querySelectorAll('*') ?? [])].map((part) => getComputedStyle(part));
    const slid = parts.find(({ transform }) => transform !== 'none');
    const backdrop = parts.find(({ backgroundColor }) => backgroundColor.startsWith('rgba(0, 0, 0, 0.4'));
    return {
      below: new DOMMatrix(slid?.transform).m42,
      shade: Number(backdrop?.opacity),
      color: backdrop?.backgroundColor,
    };
  });

test('an action sheet slides up and down under a darkening backdrop', async ({ app, page }) => {
  await page.clock.install();
  await app.open({ page: 'kit' });
  const open = page.getByRole('button', { name: 'Actions' });
  const row = page.getByText('Rename');
  await open.scrollIntoViewIfNeeded();
  // From here time moves only through runFor, so the sheet is measured at an exact moment however
  // slow the machine is.
  await page.clock.pauseAt(Date.now() + 60_000);

  await open.click();
  await page.clock.runFor(250);
  const halfway = await sheetOf(row);
  expect(halfway.below).toBeGreaterThan(0);
  expect(halfway.below).toBeLessThan(844);
  // Shade and position have to move together over a travel of 844 pixels: a sheet that is still
  // 211 pixels down goes with a shade of 0.75.
  expect(halfway.shade).toBeCloseTo(1 - halfway.below / 844);
  await page.clock.runFor(270);
  expect(await sheetOf(row)).toEqual({ below: 0, shade: 1, color: 'rgba(0, 0, 0, 0.47)' });

  await page.keyboard.press('Escape');
  // The row must outlive the first 330 ms of the closing animation and be gone 40 ms later, so
  // removing it too early fails as well as too late.
  await page.clock.runFor(330);
  await expect(row).toHaveCount(1);
  await page.clock.runFor(40);
  await expect(row).toHaveCount(0);
});

test('an action sheet leaves by a tap outside or the back key, and stays when opened again', async ({
  app,
  page,
}) => {
  await app.open({ page: 'kit' });
  const open = page.getByRole('button', { name: 'Actions' });
  const row = page.getByText('Rename');
  for (const leave of [() => page.mouse.click(195, 80), () => page.goBack()]) {
    await open.click();
    await leave();
    await expect(row).toHaveCount(0);
  }
  await expect(page.getByText('Last action: Nothing')).toBeVisible();

  await open.click();
  await page.getByText('Close and open again').click();
  // Long enough for the first closing to finish, which must not take the reopened sheet with it.
  await page.waitForTimeout(600);
  await expect(row).toBeInViewport();
});

test('the buttons of one bar write in one size, whatever their words need', async ({ app, page }) => {
  await app.open({ page: 'kit' });
  const lookOf = (label: string) =>
    page.getByText(label).evaluate((element) => {
      const size = Number.parseFloat(getComputedStyle(element).fontSize);
      // Line height exceeds the font size, so the division is rounded down: at 16 pixels with
      // lines of 20, one line gives 1.25 and counts as 1, two give 2.5 and count as 2.
      return { size, lines: Math.floor(element.clientHeight / size) };
    });
  await expect.poll(() => lookOf('Wiederherstellen')).toMatchObject({ lines: 1 });
  const { size } = await lookOf('Wiederherstellen');
  await expect.poll(() => lookOf('Zurücksetzen')).toEqual({ size, lines: 1 });
  await expect.poll(() => lookOf('Als Standard speichern')).toEqual({ size, lines: 2 });
});

test('a list asks for one page at a time', async ({ app, page }) => {
  await app.open({ page: 'kit' });
  const list = page.getByTestId('list');
  const count = page.getByText(/\d+ requests, \d+ rows/);
  const scroll = (end: 'top' | 'bottom') =>
    list.evaluate((element, end) => {
      element.scrollTop = end === 'top' ? 0 : element.scrollHeight;
    }, end);
  // Rows are laid out a few at a time, so that the first end is not yet the last.
  const scrollUntil = (text: string) =>
    expect(async () => {
      await scroll('bottom');
      await expect(count).toContainText(text, { timeout: 100 });
    }).toPass();

  await expect(count).toHaveText('0 requests, 30 rows');
  await scrollUntil('1 requests');
  // Leaving the end and coming back while the first page may still be loading must not start a
  // second request. The count stays at 1 while the rows grow from 30 to 60.
  await scroll('top');
  await page.waitForTimeout(50);
  await scroll('bottom');
  await expect(count).toHaveText('1 requests, 60 rows');
  await scrollUntil('2 requests');
});

/** The widths of a text's lines as the browser laid them out. */
const lineWidths = (page: Page, testId: string) =>
  page.getByTestId(testId).evaluate((element) => {
    const range = document.createRange();
    range.selectNodeContents(element);
    const widths = new Map<number, number>();
    // A line can consist of several rectangles whose tops differ by fractions. Rounding the top
    // gives them one key, so the map holds one width per line, in the order the lines were met.
    for (const { top, width } of range.getClientRects()) widths.set(Math.round(top), width);
    return [...widths.values()];
  });

test('texts fit their lines', async ({ app, page }) => {
  await app.open({ page: 'kit' });
  await expect.poll(async () => (await lineWidths(page, 'fitted')).length).toBe(2);
  await expect
    .poll(async () => {
      // With a single line, last is undefined and the ratio NaN, which fails the comparison and
      // makes the poll try again.
      const [first, last] = await lineWidths(page, 'balanced');
      return last / first;
    })
    .toBeGreaterThan(0.33);
});
