/*
 * Opens a job with three runs on its Trends tab and checks the charts, the hiding of one of them
 * and the drift map with its slider. The job is made by a call inside the page, and its id is kept
 * so that the same job can be opened again after a reload. From there on the slider is the common
 * thread: buttons, playback, a click on the map and a drag all move it, and its accessible name
 * tells which run is shown.
 */
import { expect, test } from './fixture';

test('shows how a part drifts from run to run, and keeps charts hidden', async ({ app, page }) => {
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true });
  const text = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  const deltaE76 = 'ΔE 76 · Centroid';
  const restoreDeltaE2000 = 'ΔE 2000 · Centroid · D65/10° — Restore chart';
  // Matches both titles in the order of the page, so that their order can be checked as well.
  const titles = text('ΔE 2000 · Centroid · D65/10°').or(text(deltaE76));

  await app.openMainPage({ page: 'qc', edition: 'quillet' });
  const jobUUID = await page.evaluate(async () => {
    const limit = { id: 'x', kind: 'deltaE', metric: 'de_76', stat: 'centroid', warn: 2, fail: 4 } as const;
    return (await qc.saveJob(1, 3, [limit])).uuid;
  });
  async function openTrends() {
    await app.bench('open', 'PublishedJobDetail', { jobUUID });
    await page.getByRole('tab', { name: 'Trends' }).click();
  }
  await openTrends();
  await expect(text('x̄ = 2.12')).toBeVisible();
  await expect(text('3σ = 4.62')).toBeVisible();

  await button('Hide chart').first().click();
  await expect(button(restoreDeltaE2000)).toBeVisible();
  // The reload shows that the choice to hide a chart is stored and not just held by the page.
  await page.reload();
  await app.passFirstPages();
  await openTrends();
  await expect(text(deltaE76)).toBeVisible();
  // The drift map comes last, and moves what is below it.
  const position = page.getByRole('slider');
  await expect(position).toHaveAccessibleName('Run #3, 3 of 3');
  await button(restoreDeltaE2000).click();
  // The restored chart takes its old place before ΔE 76 instead of going to the end.
  await expect(titles).toHaveText(['ΔE 2000 · Centroid · D65/10°', deltaE76]);

  await button('Previous run').click();
  await expect(position).toHaveAccessibleName('Run #2, 2 of 3');
  await expect(text('Warn').last()).toBeVisible();
  await button('Next run').click();
  await button('Play run history').click();
  // Playing from the last run starts over at the first, and stops at the third, where the button
  // offers to play again.
  await expect(position).toHaveAccessibleName('Run #1, 1 of 3');
  await expect(position).toHaveAccessibleName('Run #3, 3 of 3');
  await expect(button('Play run history')).toBeVisible();

  const firstRun = page.locator('svg', { hasText: '∆L' }).locator('circle').first();
  // The click below goes to a point of the window, so the dot has to be scrolled into view before
  // it is measured.
  await firstRun.evaluate((dot) => dot.scrollIntoView({ block: 'center', inline: 'center' }));
  const dot = await firstRun.boundingBox();
  if (!dot) throw new Error('The drift map is not on the page.');
  await page.mouse.click(dot.x + dot.width / 2, dot.y + dot.height / 2);
  await expect(position).toHaveAccessibleName('Run #1, 1 of 3');
  // Moves off Run 1, so that the check after the drag can't be met by the old position.
  await button('Next run').click();

  const track = await position.boundingBox();
  if (!track) throw new Error('The scrubber is not on the page.');
  await page.mouse.move(track.x + track.width - 10, track.y + track.height / 2);
  await page.mouse.down();
  // The mouse ends 20 pixels left of the track and 100 below its top. The drag goes on out there
  // and stops at the first run.
  await page.mouse.move(track.x - 20, track.y + 100);
  await page.mouse.up();
  await expect(position).toHaveAccessibleName('Run #1, 1 of 3');

  const heightOfMap = async () =>
    (await page.locator('svg', { hasText: '∆L' }).first().boundingBox())?.height ?? 0;
  const usual = await heightOfMap();
  await page.setViewportSize({ width: 390, height: 300 });
  // A map without a box counts as height 0 and would pass here; the check for more than 200 rules
  // that out.
  await expect.poll(heightOfMap).toBeLessThan(usual);
  expect(await heightOfMap()).toBeGreaterThan(200);

  // Whoever asks for less motion is not offered the playback.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await expect(button('Play run history')).toBeHidden();
  expect(app.errors).toEqual([]);
});
