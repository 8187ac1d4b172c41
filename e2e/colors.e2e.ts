import { readFileSync } from 'node:fs';
import type { Request } from '@playwright/test';
import { expect, test } from './fixture';

const profile = 'GRACoL2013_CRPC6.icc';

test('the newer printing profile replaces the built-in one, at the latest when there is a network', async ({
  app,
  page,
}) => {
  const requests: Request[] = [];
  page.on('request', (request) => {
    if (request.url().includes('/icc-profiles/')) requests.push(request);
  });
  const chosen = async () => {
    const store = await app.bench('store');
    return [store['cmyk-profile'], store['cmyk-intent'], store['cmyk-pending-modern-default']];
  };

  await page.route('**/icc-profiles/**', (route) => route.abort());
  await app.open();
  await expect.poll(chosen).toEqual(['CoatedGRACoL2006.icc', 'Relative', '1']);
  await page.unroute('**/icc-profiles/**');
  requests.length = 0;
  await page.reload();
  await expect.poll(chosen).toEqual([profile, 'Relative', undefined]);
  expect(requests.map((request) => request.url().split('/').pop())).toEqual(['manifest.json', profile]);
  for (const request of requests) expect(await request.allHeaders()).not.toHaveProperty('cast');
});

test('an imported profile gives the same values after a restart', async ({ app, page }) => {
  await app.open({ page: 'colors' });
  await expect(page.getByText('GRACoL 2013 (CRPC6)')).toBeVisible();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Import').click();
  const buffer = readFileSync(`services/seed/icc-profiles/${profile}`);
  await (await chooser).setFiles({ name: 'My.ICC', mimeType: 'application/octet-stream', buffer });
  await page.getByText('My', { exact: true }).click();
  await page.getByText('CMYK', { exact: true }).click();

  const expectValues = async () => {
    await expect(page.getByText('45/0 M2 · My').first()).toBeVisible();
    await expect(page.getByText('0.49')).toBeVisible();
  };
  await expectValues();
  await page.reload();
  await expectValues();
});
