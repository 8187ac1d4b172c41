import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import { type AppPage, expect, test } from './fixture';

const serial = 'sim-17.0';

async function open(app: AppPage, edition = 'quillet') {
  const email = `${randomUUID()}@example.com`;
  await app.searchOnline();
  await app.openMainPage({ page: 'compare', edition }, email);
  const countKept = async () => {
    const sql = 'SELECT count(*) AS count FROM InspectionResults';
    const [{ count }] = await app.bench('query', `appdata-${email}_app_content.db`, sql);
    return count;
  };
  return { countKept };
}

/** Opens the comparison with a Brantix 3 in hand. */
async function connect(app: AppPage, page: Page) {
  await page.getByRole('tab', { name: 'Compare' }).click();
  await expect(page.getByRole('button', { name: 'Connect Device' })).toHaveCount(1);
  await app.pair(serial);
}

const compareBrickAndRose = (page: Page) =>
  page.evaluate(() => {
    compare.storeActions.setIlluminant('D50');
    compare.storeActions.setStdObserver('TWO_DEGREE');
    compare.navigateToCompare(undefined, {
      standardWrapper: compare.brick(),
      sampleWrapper: compare.rose(),
    });
  });

/** A half of the ring, which can be pressed as soon as it has a colour. */
const half = (page: Page, name: 'Standard' | 'Sample') => page.getByRole('button', { name, exact: true });

test('colours that other pages send are compared, and each pair is kept once', async ({ app, page }) => {
  const { countKept } = await open(app);
  const sendSample = () =>
    page.evaluate(() => compare.navigateToCompare(undefined, { sampleWrapper: compare.rose() }));
  await page.evaluate(() => {
    compare.storeActions.setIlluminant('D50');
    compare.storeActions.setStdObserver('TWO_DEGREE');
    compare.navigateToCompare(undefined, { standardWrapper: compare.brick() });
  });
  await expect(half(page, 'Standard')).toBeVisible();
  await sendSample();
  await expect(page.getByText('2.53')).toBeVisible();
  await expect(page.getByText('Perceivable color difference')).toBeVisible();
  await expect.poll(countKept).toBe(1);

  await page.evaluate(() => compare.storeActions.setDeltaEType('de_cmc_21'));
  await expect(page.getByText('1.66')).toBeVisible();
  await half(page, 'Sample').click();
  await page.getByRole('button', { name: 'Clear Sample' }).click();
  await expect(page.getByText('--', { exact: true })).toBeVisible();
  expect(await countKept()).toBe(1);

  await sendSample();
  await expect.poll(countKept).toBe(2);
  await page.evaluate(() => {
    const { currentInspection } = compare.store.getState().compare;
    compare.storeActions.clearCurrentCompare();
    if (currentInspection) compare.loadInspectionIntoCompare(undefined, currentInspection);
  });
  await expect(page.getByText('1.66')).toBeVisible();
  expect(await countKept()).toBe(2);
  expect(app.errors).toEqual([]);
});

test('who looks for colours like one of the two can go on comparing', async ({ app, page }) => {
  await open(app);
  await compareBrickAndRose(page);
  await half(page, 'Standard').click();
  await page.getByRole('button', { name: 'Find similar colors' }).click();
  await expect(page.getByText('Closest Matches')).toBeVisible();
  await page.getByRole('tab', { name: 'Compare' }).click();
  await half(page, 'Sample').click();
  await page.getByRole('button', { name: 'Clear Sample' }).click();
  await expect(half(page, 'Sample')).toBeHidden();
  expect(app.errors).toEqual([]);
});

test('each scan goes to its side', async ({ app, page }) => {
  const { countKept } = await open(app);
  await connect(app, page);

  await app.bench('surface', 0.5, serial);
  await page.getByRole('button', { name: 'Scan Sample' }).click();
  await expect(half(page, 'Sample')).toBeVisible();
  await page.getByRole('button', { name: 'Scan Standard' }).click();
  await page.getByRole('button', { name: '12 / 12' }).click();
  await expect(page.getByText('0.00').filter({ visible: true }).last()).toBeInViewport();

  // The instrument rests after each scan.
  const press = async (surface: number) => {
    await expect(page.getByRole('button', { name: 'Scan Standard' })).toBeEnabled();
    await app.bench('surface', surface, serial);
    await app.bench('press', serial);
  };
  await page.evaluate(() => compare.storeActions.clearCurrentCompare());
  await press(0.5);
  await expect(half(page, 'Standard')).toBeVisible();
  await press(0.5);
  await expect(half(page, 'Sample')).toBeVisible();
  await press(0.2);
  await expect(page.getByText('Different colors')).toBeVisible();
  await expect.poll(countKept).toBe(3);
});

test('the tab with large swatches compares in words, and in numbers when asked', async ({ app, page }) => {
  await open(app, 'colorZephor');
  await page.getByRole('tab', { name: 'Compare' }).click();
  await expect(page.getByText('SCAN COLORS TO COMPARE')).toBeVisible();
  await compareBrickAndRose(page);
  await expect(page.getByText('FAIR MATCH')).toBeVisible();
  await expect(page.getByText('Noticeable color difference')).toBeVisible();

  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('button', { name: 'Switch to Advanced Mode' }).click();
  await expect(page.getByText('∆E 2000 | D50 | 2°')).toBeVisible();
  await expect(page.getByText('2.53')).toBeVisible();

  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('button', { name: 'Switch to Basic Mode' }).click();
  await page.getByRole('button', { name: 'Clear Sample' }).click();
  await expect(page.getByText('SCAN COLORS TO COMPARE')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Clear Standard' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Clear Sample' })).toBeHidden();
  expect(app.errors).toEqual([]);
});

test('the details of a comparison close when a side goes away', async ({ app, page }) => {
  await open(app, 'pelmont');
  await compareBrickAndRose(page);
  await page.getByText('Details', { exact: true }).click();
  await expect(page.getByText('∆E 1976')).toBeVisible();
  await expect(page.getByText('2.90')).toBeVisible();
  await expect(page.getByRole('button', { name: '3 / 3' })).toBeVisible();

  await page.evaluate(() => compare.storeActions.setCurrentCompareSample(undefined));
  await expect(page.getByText('SCAN COLORS TO COMPARE')).toBeVisible();
  await expect(page.getByText('Details', { exact: true })).toBeHidden();
  expect(app.errors).toEqual([]);
});

test('a comparison is shared as one picture, also without those of its products', async ({ app, page }) => {
  await open(app);
  await page.evaluate(() =>
    compare.navigateToCompare(undefined, {
      standardWrapper: compare.brickOf('no-answer.jpg'),
      sampleWrapper: compare.brickOf('missing.jpg'),
    }),
  );
  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('button', { name: 'Share as...' }).click();
  await page.getByRole('button', { name: 'Share As Image' }).click();
  const sharedFiles = async () => {
    const calls = (await app.bench('log')).filter(
      ({ module, name }) => module === 'share' && name === 'file',
    );
    return calls.map(({ data }) => (data as { url: string }).url.replace('file://', ''));
  };
  await expect.poll(sharedFiles).toHaveLength(1);
  const picture = await app.bench('file', (await sharedFiles())[0]);
  const width = await page.evaluate(async (base64) => {
    const answer = await fetch(`data:image/jpeg;base64,${base64}`);
    return (await createImageBitmap(await answer.blob())).width;
  }, picture);
  expect(width).toBe(2 * 600);
  expect(app.errors).toEqual([]);
});

test('a finger reads values off the curves while the page stays', async ({ app, page }) => {
  await open(app);
  await connect(app, page);
  await page.getByRole('button', { name: 'Scan Sample' }).click();
  await expect(half(page, 'Sample')).toBeVisible();
  await page.getByRole('button', { name: 'Scan Standard' }).click();
  await page.getByRole('button', { name: '2 / 4' }).click();
  const axisTitle = page.getByText('Wavelength (nm)');
  await expect(axisTitle).toBeInViewport({ ratio: 1 });

  const { x, y } = (await axisTitle.boundingBox()) ?? { x: 0, y: 0 };
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', right: number) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + right, y: y - 100 }] });
  const values = page.getByText(/^-?\d+\.\d\d%$/);
  await touch('touchStart', 50);
  await expect(values).toHaveCount(3);
  const isPagerLocked = () =>
    axisTitle.evaluate((title) => {
      let view: Element | null = title;
      while (view && view.scrollWidth <= view.clientWidth) view = view.parentElement;
      return view && getComputedStyle(view).overflowX === 'hidden';
    });
  await expect.poll(isPagerLocked).toBe(true);
  for (let right = 40; right >= -60; right -= 20) await touch('touchMove', right);
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect(values).toHaveCount(0);
  await expect(axisTitle).toBeInViewport({ ratio: 1 });
  expect(app.errors).toEqual([]);
});
