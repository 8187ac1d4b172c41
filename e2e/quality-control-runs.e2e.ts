/*
 * Publishes a job with one part, measures it in three runs and follows their figures through the
 * summary, the history, a single run and the exported CSV. The surfaces are chosen so that one run
 * passes, one warns and one fails. The later checks all rest on those three results, so a change
 * to a surface changes nearly every number below.
 */
import { expect, test } from './fixture';

test('a published job is measured three times, and its runs can be looked into and taken along', async ({
  app,
  page,
}) => {
  const text = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true });
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  async function scan(name: string, surfaces: number[]) {
    await app.bench('surface', surfaces);
    // The keys of the list are 0, 1, 2, so the counts waited for are 1, 2, 3, one scan for each
    // surface.
    for (const index of surfaces.keys()) {
      await button(name).click();
      await expect(button(String(index + 1))).toBeVisible();
    }
  }

  await app.openMainPage({ edition: 'quillet' });
  // Without noise equal surfaces give equal readings, which the exact figures below need.
  await app.bench('set', { noise: 0 }, 'sim-17.0');
  await app.connect('Brantix 3', 'sim-17.0');
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await text('Add Job').click();
  await text('Add Job Part').click();
  await text('Scan New Standard').click();
  await scan('Scan Standard', [0.2, 0.2, 0.2]);
  await text('Done').click();
  await app.bench('back');
  await text('Finalize Job').click();
  await text('Ok').click();

  await text('Add Job Run').click();
  await button('Scan Sample').click();
  // Before the scan is there.
  await app.bench('back');
  await expect(text('Job Run In Progress')).toBeVisible();
  await text('Discard').click();
  await text('Discard').last().click();
  await expect(text('Job Run In Progress')).toBeHidden();

  // The limits are 1.5 and 2.25, as the CSV shows. The runs come to 1.09, 1.80 and 3.14, hence
  // pass, warn and fail, and one pass in three makes 33%.
  for (const surfaces of [
    [0.21, 0.21, 0.21],
    [0.21, 0.21, 0.23],
    [0.23, 0.23, 0.23],
  ]) {
    await text('Add Job Run').click();
    await scan('Scan Sample', surfaces);
    await text('Finished').click();
  }

  await expect(text('33%')).toBeVisible();
  // The mean of the three runs: (1.09 + 1.80 + 3.14) / 3 = 2.01.
  await text('2.01').click();
  await expect(text(/ the mean across the last 3 runs\.$/)).toBeVisible();
  // Oldest run first here, while the history below has the newest on top.
  await expect(text(/^\d\.\d\d$/)).toHaveText(['1.09', '1.80', '3.14']);
  await app.bench('back');

  await text('33%').click();
  await expect(text(/^Run \d$/)).toHaveText(['Run 3', 'Run 2', 'Run 1']);
  await expect(text(/^\d\.\d\d$/)).toHaveText(['3.14', '1.80', '1.09']);

  await button('Run 2').click();
  // These are single scans. Their mean would be 1.77, but the run counts as 1.80, because the
  // centroid averages the colors first and then takes the distance.
  await expect(text(/^\d\.\d\d$/)).toHaveText(['1.09', '1.09', '3.14']);
  const inWords =
    'Part 1, Scan 1, Pass, Scan 2, Pass, Scan 3, Fail, ΔE₀₀ x̄ · D65/10°, 1.09, Pass, 1.09, Pass, 3.14, Fail';
  await expect(button(inWords)).toBeVisible();
  await button('Actions').click();
  await text('Share As...').click();
  // The wait starts before the click, so that a quick download is not missed.
  const download = page.waitForEvent('download');
  await text('Export as CSV').click();
  const name = (await download).suggestedFilename();
  expect(name).toMatch(/ run 2 \d{4}-\d\d-\d\d\.csv$/);
  // The file comes as base64. Its last line ends in a newline, so the split leaves one empty
  // string at the end.
  const [titles, row, ...rest] = atob(await app.bench('file', `/documents/exports/${name}`)).split('\n');
  expect(titles.split(',')).toHaveLength(29);
  expect(row).toMatch(/,dE2000,centroid,D65,10,,,1\.5,2\.25,1\.7954,WARN,,,51\.8372,.*,53\.6715,.*,3,/);
  expect(rest).toEqual(['']);
  expect(app.errors).toEqual([]);
});
