/*
 * Has two people work on one job at the same time, each in a browser context of their own, and
 * checks what one sees of the other's work. The member fixture does the shared groundwork: the
 * owner publishes a job and invites an address, and the member opens the link from the mail. Each
 * test then starts with the member in the job and the owner still on the page for team access.
 * From there both pages are driven in turn, and a check on one page often waits for what was done
 * on the other.
 */
import { randomUUID } from 'node:crypto';
import type { Browser, Page } from '@playwright/test';
import { AppPage, expect, type Services, test as soloTest } from './fixture';

const edition = { edition: 'quillet' };
const textOn = (page: Page) => (name: string | RegExp) =>
  page.getByText(name, { exact: true }).filter({ visible: true });

/** Takes the scan that will be so many. */
const scanOn = (page: Page) => async (name: string, count: number) => {
  await page.getByRole('button', { name }).click();
  await expect(page.getByRole('button', { name: String(count), exact: true })).toBeVisible();
};

/** Has the owner publish a job and invite somebody, who opens the link of the mail. */
async function shareJob(owner: AppPage, browser: Browser, services: Services) {
  const { page } = owner;
  // A new address for each test keeps its mails and its membership apart from those of other
  // tests.
  const id = randomUUID();
  const email = `inspector-${id}@example.com`;
  // A context has its own storage, so the member's session does not mix with the owner's.
  const memberPage = await (await browser.newContext()).newPage();
  const member = new AppPage(memberPage, process.env.APP_URL ?? '', services);
  await Promise.all([
    owner.openMainPage({ ...edition, os: 'android' }),
    member.openMainPage({ ...edition, os: 'ios' }, email),
  ]);
  await Promise.all([owner.connect('Brantix 3', 'sim-17.0'), member.connect('Brantix 3', 'sim-17.0')]);

  const text = textOn(page);
  await page.getByRole('tab', { name: 'Compare' }).click();
  await page.getByRole('tab', { name: 'Quality Control' }).click();
  await text('Add Job').click();
  // The name holds characters that have a meaning in HTML.
  await page.getByRole('textbox', { name: 'name' }).fill('A & <B>');
  await text('Add Job Part').click();
  await text('Scan New Standard').click();
  await scanOn(page)('Scan Standard', 1);
  await text('Done').click();
  await owner.bench('back');
  await text('Finalize Job').click();
  await text('Ok').click();

  await expect(text('Add Job Run')).toBeVisible();
  await page.getByRole('button', { name: 'Actions' }).click();
  await text('Manage Team Access').click();
  await page.getByRole('button', { name: /^Add Team Member/ }).click();
  // The address is typed with capitals, yet the list shows it in lower case and the mail goes to
  // that form.
  await page.getByLabel('User Email').fill(`Inspector-${id}@Example.com`);
  await page.getByRole('button', { name: 'Save' }).last().click();
  await expect(text(email)).toBeVisible();
  await expect(text('Member • Pending')).toBeVisible();

  let mail = '';
  // The mail takes a while, so the block is repeated until exactly one has come, with this
  // subject.
  await expect(async () => {
    const mails = await services.call<{ subject: string; body: string }[]>('GET', `mails?to=${email}`);
    expect(mails.map(({ subject }) => subject)).toEqual(['Access Granted to QC Job']);
    mail = mails[0].body;
  }).toPass();
  const [, link] = /<a href="([^"]*t=jobs[^"]*)"/.exec(mail) ?? [];
  // In the HTML of the mail each & of the link is written as &amp;, which has to be undone before
  // it can be opened as an address.
  await member.bench('openUrl', link.replaceAll('&amp;', '&'));
  return member;
}

/** The member has the job of the owner open. */
const test = soloTest.extend<{ member: AppPage }>({
  // Asking for app here opens the owner's side in the same test, so a test that takes both gets
  // the two ends of one job.
  member: async ({ app, browser, services }, use) => use(await shareJob(app, browser, services)),
});

test('whom the owner invites opens the link of the mail and measures the job', async ({
  app: owner,
  page,
  member,
}) => {
  const [text, memberText] = [textOn(page), textOn(member.page)];
  await memberText('Add Job Run').click();
  await scanOn(member.page)('Scan Sample', 1);
  // The page scrolls to them.
  const notes = member.page.getByRole('textbox', { name: 'Job Run notes' });
  // The text goes in key by key, so the check after it would notice letters lost on the way.
  await notes.pressSequentially('Scratched');
  await expect(notes).toHaveValue('Scratched');
  await expect(text('Member • Accepted')).toBeVisible();
  await owner.bench('back');
  await expect(text('Job Run In Progress')).toBeVisible();
  expect([...owner.errors, ...member.errors]).toEqual([]);
});

test('a run ends for whoever measures in it when a colleague finishes it, discards it or leaves it empty', async ({
  app: owner,
  page,
  member,
}) => {
  const [text, memberText] = [textOn(page), textOn(member.page)];
  const [scan, memberScan] = [scanOn(page), scanOn(member.page)];
  const undo = member.page.getByRole('button', { name: 'Undo' });
  // The owner is still on the team page, where the acceptance shows up; going back earlier would
  // leave nothing to check it on.
  await expect(text('Member • Accepted')).toBeVisible();
  await owner.bench('back');
  // Leaves both in the same run with one scan taken. The Undo button tells that the member's page
  // is ready for measuring.
  const startRun = async () => {
    await text('Add Job Run').click();
    await scan('Scan Sample', 1);
    await memberText('Resume').click();
    await expect(undo).toBeVisible();
  };

  await startRun();
  // The member takes scan 2 offline while the owner takes scans 2 and 3 and finishes. Once online
  // again, the member gets the result instead of going on measuring.
  await member.page.context().setOffline(true);
  await memberScan('Scan Sample', 2);
  for (const count of [2, 3]) await scan('Scan Sample', count);
  await text('Finished').click();
  await member.page.context().setOffline(false);
  await expect(memberText('Result')).toBeVisible();
  await expect(undo).toBeHidden();
  await memberText('OK').click();
  await member.bench('back');

  await startRun();
  await owner.bench('back');
  await text('Discard').click();
  await text('Discard').last().click();
  await expect(memberText('Run Discarded')).toBeVisible();
  await memberText('OK').click();

  // No scan is taken this time, so the run is still empty when the owner goes back, and that alone
  // discards it for the member as well.
  await text('Add Job Run').click();
  await memberText('Resume').click();
  await expect(memberText('Scan Sample')).toBeVisible();
  await owner.bench('back');
  await expect(memberText('Run Discarded')).toBeVisible();
  await expect(memberText('Add Job Run')).toBeVisible();
});

test('runs that a colleague has finished meanwhile are kept when all unfinished ones are discarded', async ({
  app: owner,
  page,
  member,
}) => {
  const [text, memberText] = [textOn(page), textOn(member.page)];
  await expect(text('Member • Accepted')).toBeVisible();
  await owner.bench('back');
  // With one run unfinished already, the second start has one more question to answer, Start New.
  for (const start of [['Add Job Run'], ['Add Job Run', 'Start New']]) {
    for (const button of start) await text(button).click();
    await scanOn(page)('Scan Sample', 1);
    await owner.bench('back');
  }
  await text('Manage').click();
  // This opens the question and leaves it open. The owner confirms after the member has finished
  // both runs, so the confirmation meets a list that has changed since.
  await text('Discard All').click();

  await memberText('Manage').click();
  for (const run of ['Run 1', 'Run 2']) {
    await memberText(run).click();
    // The owner took scan 1 of each run, so the member goes on with 2 and 3.
    for (const count of [2, 3]) await scanOn(member.page)('Scan Sample', count);
    await memberText('Finished').click();
  }
  await expect(text('No unfinished runs')).toBeVisible();
  await text('Discard All').last().click();
  await owner.bench('back');
  await text('History').click();
  // Both runs are in the history, so the late confirmation has removed neither.
  await expect(text(/^Today at/)).toHaveCount(2);
  expect([...owner.errors, ...member.errors]).toEqual([]);
});
