/*
 * Covers the ways a user gets help or writes to the makers, with the failures each way must
 * survive. The pages show what the user is told, while the log and the mails of the local services
 * show what was really sent. Failures are made by routes in the browser, so such requests never
 * reach the services and leave no trace in their log.
 */
import { randomUUID } from 'node:crypto';
import { expect, test } from './fixture';

/**
 * An entry in the log of the services, as far as these tests read it.
 */
interface Request {
  path: string;
  query?: Record<string, string>;
  headers: Record<string, string>;
  body?: Record<string, unknown>;
}

test('a help page comes in the language of the phone, with a card for each light', async ({
  app,
  page,
  services,
}) => {
  await app.openMainPage({ edition: 'pelmont' });
  // The first start runs in the default language, because signing in and the first pages are
  // passed by their English labels. The second finds the user signed in and needs only the
  // language.
  await app.open({ edition: 'pelmont', lang: 'fr-CA' });
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  await app.bench('open', 'Help');
  await page.getByText('Tolvane+™').click();
  await page.getByTestId('HelpButton-tolvane-plus-Battery').click();
  await expect(page.getByText('Bleu fixe')).toBeVisible();

  const log = await services.call<Request[]>('GET', 'log');
  const request = log.find(({ path }) => path === '/content/devices/tolvane-plus/battery');
  // The region is dropped: fr-CA asks for fr.
  expect(request?.query).toEqual({ lang: 'fr' });
  expect(request?.headers).not.toHaveProperty('cast');
  expect(request?.headers).not.toHaveProperty('session-token');
  // The wishes form one piece of the path, so their order counts in the comparison below.
  const wishes = 'width=280,quality=85,format=auto,fit=scale-down';
  expect(log.some(({ path }) => path.startsWith(`/cdn-cgi/image/${wishes}/images/led/`))).toBe(true);

  await page.route('**/content/**', (route) => route.fulfill({ status: 500 }));
  await app.bench('open', 'Help', {
    screen: 'MarkdownContent',
    params: { contentPath: '/content/app-faq', title: 'FAQ' },
  });
  // The message repeats status and reason, which the browser gets from the faked answer.
  await expect(page.getByText('Failed to fetch content: 500 Internal Server Error')).toBeVisible();
});

test('without a network a help page and a shared folder offer another try', async ({ app, page }) => {
  await app.openMainPage();
  // The phone reports no network and the requests fail as well, so the app meets the same state
  // whichever of the two it goes by.
  await app.bench('phone', { network: 'none' });
  const pages = /\/content\/|\/sharedPalette\//;
  await page.route(pages, (route) => route.abort());
  await app.bench('open', 'SharedPalettePreview', { screen: 'SharedPreview', params: { paletteID: 'abc' } });
  await expect(page.getByText('No Network')).toBeVisible();
  await app.bench('back');
  await app.bench('open', 'Help', {
    screen: 'MarkdownContent',
    params: { contentPath: '/content/app-faq', title: 'FAQ' },
  });
  await expect(page.getByText('No Network')).toBeVisible();
  // Requests and phone have to recover before Retry is pressed, as the test presses it only once.
  await page.unroute(pages);
  await app.bench('phone', { network: 'auto' });
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText('No Network')).toBeHidden();
  // The retry must not trade one message for the other.
  await expect(page.getByText('Failed to fetch')).toBeHidden();
});

test('a request for support arrives, also when one of its files does not', async ({
  app,
  page,
  services,
}) => {
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('open', 'Help', { screen: 'ContactSupport' });
  const submit = page.getByRole('button', { name: 'Submit' }).last();
  // The address is that of the account and can't be changed here.
  await expect(page.getByLabel('Email', { exact: true })).not.toBeEditable();

  const description = page.getByLabel('Description');
  // One letter is refused and two, as filled in below, are enough.
  await description.fill('a');
  await submit.click();
  await expect(page.getByText('Description Required')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();

  await description.fill('ab');
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Add Files').click();
  const file = (name: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) });
  await (await chooser).setFiles([file('first.txt'), file('second.txt')]);
  await expect(page.getByText('second.txt')).toBeVisible();
  // Only the first upload fails. Which file that is isn't settled, so the message may name either.
  await page.route('**/images/_upload', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await submit.click();
  await expect(page.getByText('Support Ticket Created')).toBeVisible();
  await expect(page.getByText(/could not be uploaded: (first|second)\.txt$/)).toBeVisible();

  const requests = await services.call<Request[]>('GET', 'log?service=support&method=POST');
  // The newest entry is this test's request. Without one, the empty object lets the check of the
  // path fail with a clear message.
  const { path, body } = requests.at(-1) ?? {};
  expect(path).toBe('/support/Prod/support_request');
  // Arrays must agree in length here, so one attachment means that the file that failed is left
  // out. The Z at the end of the time stands for UTC.
  expect(body).toMatchObject({
    issueType: 'general_app',
    description: 'ab',
    timestamp: expect.stringMatching(/Z$/),
    attachments: [{ type: 'text/plain' }],
    diagnosticInfo: { custom_fields: expect.arrayContaining([expect.objectContaining({ code: 'email' })]) },
  });
});

test('words on the app reach its makers, after a failure too', async ({ app, page, services }) => {
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('open', 'AppFeedback');
  const submit = page.getByRole('button', { name: 'Submit' });
  await submit.click();
  await expect(page.getByText('Please add feedback before submitting.')).toBeVisible();
  // The random part sets these words apart from other mails on the shared server.
  const words = `Good ${randomUUID()}`;
  await page.getByLabel('Feedback').fill(words);
  await page.route('**/api/_noti', (route) => route.abort());
  await submit.click();
  await expect(page.getByText(/^Please check your internet connection/)).toBeVisible();
  await page.unroute('**/api/_noti');
  // Nothing is filled in again, so the words must have outlasted the failure.
  await submit.click();
  await expect(submit).toBeHidden();
  const mails = await services.call<{ body: string }[]>('GET', 'mails');
  // Exactly one mail: the aborted try sent none and the second did not send twice.
  expect(mails.filter(({ body }) => body.includes(words))).toHaveLength(1);
});
