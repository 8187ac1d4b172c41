import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import { AppPage, expect, test } from './fixture';

const edition = { edition: 'quillet' };
const textOn = (page: Page) => (name: string | RegExp) =>
  page.getByText(name, { exact: true }).filter({ visible: true });

test('whom the owner invites opens the link of the mail and measures the job', async ({
  app: owner,
  page,
  browser,
  services,
}) => {
  const id = randomUUID();
  const email = `inspector-${id}@example.com`;
  const memberPage = await (await browser.newContext()).newPage();
  const member = new AppPage(memberPage, process.env.APP_URL ?? '', services);
  await Promise.all([owner.openMainPage(edition), member.openMainPage(edition, email)]);
  await Promise.all([owner.connect('Brantix 3', 'sim-17.0'), member.connect('Brantix 3', 'sim-17.0')]);

  const text = textOn(page);
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await text('Add Job').click();
  await page.getByRole('textbox', { name: 'name' }).fill('A & <B>');
  await text('Add Job Part').click();
  await text('Scan New Standard').click();
  await page.getByRole('button', { name: 'Scan Standard' }).click();
  await expect(page.getByRole('button', { name: '1', exact: true })).toBeVisible();
  await text('Done').click();
  await owner.bench('back');
  await text('Finalize Job').click();
  await text('Ok').click();

  await expect(text('Add Job Run')).toBeVisible();
  await page.getByRole('button', { name: 'Actions' }).click();
  await text('Manage Team Access').click();
  await page.getByRole('button', { name: /^Add Team Member/ }).click();
  await page.getByLabel('User Email').fill(`Inspector-${id}@Example.com`);
  await page.getByRole('button', { name: 'Save' }).last().click();
  await expect(text(email)).toBeVisible();
  await expect(text('Member • Pending')).toBeVisible();

  let mail = '';
  await expect(async () => {
    const mails = await services.call<{ subject: string; body: string }[]>('GET', `mails?to=${email}`);
    expect(mails.map(({ subject }) => subject)).toEqual(['Access Granted to QC Job']);
    mail = mails[0].body;
  }).toPass();
  const [, link] = /<a href="([^"]*t=jobs[^"]*)"/.exec(mail) ?? [];
  await member.bench('openUrl', link.replaceAll('&amp;', '&'));

  const memberText = textOn(memberPage);
  await memberText('Add Job Run').click();
  await memberPage.getByRole('button', { name: 'Scan Sample' }).click();
  await expect(memberPage.getByRole('button', { name: '1', exact: true })).toBeVisible();
  // The page scrolls to them.
  const notes = memberPage.getByRole('textbox', { name: 'Job Run notes' });
  await notes.pressSequentially('Scratched');
  await expect(notes).toHaveValue('Scratched');
  await expect(text('Member • Accepted')).toBeVisible();
  await owner.bench('back');
  await expect(text('Job Run In Progress')).toBeVisible();
  expect([...owner.errors, ...member.errors]).toEqual([]);
});
