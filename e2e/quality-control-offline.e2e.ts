/*
 * Deletes two jobs while offline, one that was uploaded before and one that was made without a
 * network. The first has to survive the attempt and the second has to go.
 */
import { expect, test } from './fixture';

test('without a network a draft that never went up can be deleted, and of other jobs one hears why not', async ({
  app,
  page,
}) => {
  const text = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  async function deleteJob() {
    await page.getByRole('button', { name: 'Actions' }).click();
    await text('Delete').click();
    await expect(text('Are you sure wish to delete this job?')).toBeVisible();
    // The menu and the question both say Delete, and the one of the question comes last.
    await text('Delete').last().click();
  }
  const addJob = async () => {
    await text('Add Job').click();
    await expect(text('Add Job Part')).toBeVisible();
  };

  await app.openMainPage({ edition: 'quillet', page: 'qc' });
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await addJob();
  const uploadedAt = () => page.evaluate(async () => (await qc.QCData.qcStore.fetchJobs())[0].updatedAt);
  // Job 1 must have gone up before the network is cut, or it would be a mere draft like Job 2 and
  // could be deleted.
  await expect.poll(uploadedAt).toBeTruthy();

  await app.bench('phone', { network: 'none' });
  // The network is cut twice, for the phone the app asks about and for the requests of the
  // browser.
  await page.route('**/appdata/**', (route) => route.abort());
  await deleteJob();
  await text('Cancel').click();
  await page.getByRole('link', { name: 'Back' }).click();
  await expect(text('Job 1')).toBeVisible();
  await addJob();
  await deleteJob();
  await expect(text('Job 1')).toBeVisible();
  await expect(text('Job 2')).toBeHidden();
});
