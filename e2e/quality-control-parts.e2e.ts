/*
 * Sets up one part of a job with a standard, limits and a number of scans, going back and forth
 * between the part and its job. Leaving a part by the back button either drops it or keeps it,
 * depending on whether anything was entered.
 */
import { expect, test } from './fixture';

test('a part gets its standard and limits, and one that was left as it came is gone', async ({
  app,
  page,
}) => {
  const text = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const scan = page.getByRole('button', { name: 'Scan Standard' });

  await app.openMainPage({ edition: 'quillet' });
  await app.connect('Brantix 3', 'sim-17.0');
  await app.bench('surface', 0.2);
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await text('Add Job').click();

  await text('Add Job Part').click();
  await expect(text('Add tolerance')).toBeVisible();
  await app.bench('back');
  // Nothing was entered for this part, so going back leaves no Part 1 behind.
  await expect(text('Add Job Part')).toBeVisible();
  await expect(text('Part 1')).toBeHidden();

  await text('Add Job Part').click();
  await text('Scan New Standard').click();
  for (const count of ['1', '2', '3']) {
    await scan.click();
    await expect(page.getByRole('button', { name: count, exact: true })).toBeVisible();
  }
  await expect(text('51.84')).toBeVisible();
  await text('Done').click();
  await expect(text('3 Scans')).toBeVisible();

  await text('CIE Lab ΔE 2000').click();
  // A Warn of 3 is above the Fail that is set at this point, which brings up the message. Raising
  // Fail to 4.5 puts the two in order again.
  await field('Warn').fill('3');
  await expect(text("Warn can't be greater than Fail.")).toBeVisible();
  // The number is typed with a decimal comma and shown with a point.
  await field('Fail').fill('4,5');
  await text('OK').click();
  await expect(text('4.5')).toBeVisible();

  await text('Add tolerance').click();
  await text('Gloss').click();
  await text('Worst Scan').click();
  await text('Add').click();
  await expect(text('Gloss ΔGU')).toBeVisible();

  await text('Number of Scans').click();
  await text('1').click();
  await text('Continue').click();
  await app.bench('back');
  await expect(text('CIE Lab ΔE 2000')).toBeVisible();
  // Once the number of scans is 1, the gloss limit on the worst scan is no longer listed, while
  // the one for ΔE 2000 stays.
  await expect(text('Gloss ΔGU')).toBeHidden();
  expect(app.errors).toEqual([]);
});
