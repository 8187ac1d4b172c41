/*
 * Drives the request for a custom match from the dialog's button to the mail, with the platform's
 * alert and the mail service replaced by spies. A test opens the dialog, presses a button by its
 * text, lets the pending promises run and then reads the title of the latest alert. The spies are
 * shared by all cases, so they are reset and a user is signed in again before each one.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { Product } from '@/color/Product';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { requestFalcrestCustomMatch } from './requestFalcrestCustomMatch';

provideTestEnvironment();

/**
 * Wraps a product with a single colour that differs from the others only in lightness.
 */
const found = (name: string, L: number) => {
  const lab = { L, a: 0, b: 0, illuminant: 'D50', observer: '2°' };
  const product = Product.fromJSON({ product_attributes: [{ k: 'name', v: name }], colors: [{ lab }] });
  return { productWithSelectedColor: product.asWrapper() };
};
const custom = found('Marble', 74);
const all = [custom, found('<b>Chalk</b>', 77)];
const scan = labScan({ L: 74, a: 0, b: 0 });

const alert = jest.spyOn(dialogs, 'alert').mockReturnValue();
const sendEmail = jest.spyOn(cas, 'sendEmail');
/**
 * Works on the latest alert only; without a text it presses the first button.
 */
const press = (text?: string) =>
  alert.mock.lastCall?.[2]?.find((button) => !text || button.text === text)?.onPress?.();
const shownTitle = () => alert.mock.lastCall?.[0];
/**
 * A timer of zero runs after the promise callbacks already queued, so the mail's outcome has been
 * handled by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 0));

const signIn = (email: string) => {
  CurrentUser.user = { email } as typeof CurrentUser.user;
};

beforeEach(() => {
  alert.mockClear();
  sendEmail.mockReset();
  signIn('me@example.com');
});

it('says that a request was sent only once it was, and sends none meanwhile', async () => {
  let accept = (_: unknown) => {};
  sendEmail.mockReturnValue(new Promise((resolve) => (accept = resolve)) as never);
  requestFalcrestCustomMatch(custom, scan, all);
  press('Confirm request');
  // Ignored because the first mail is still unanswered; otherwise the alert would have been called
  // twice below.
  requestFalcrestCustomMatch(custom, scan, all);
  await settled();
  expect(alert).toHaveBeenCalledTimes(1);

  accept({});
  await settled();
  expect(shownTitle()).toBe('Request Sent');
  press();
  expect(sendEmail).toHaveBeenCalledTimes(1);
  const { body } = sendEmail.mock.calls[0][0];
  expect(body).toContain('&lt;b&gt;Chalk&lt;/b&gt;');
  // The difference of the closest standard, not of the colour that is asked for.
  expect(body).toMatch(/<td>2\.\d\d<\/td><\/tr>\n<\/table>\n<h2>Color Data/);
});

it.each([
  ['the services refuse it', 'me@example.com', scan, all, 1],
  ['there is no standard to compare with', 'me@example.com', scan, [custom], 0],
  ['no colour was scanned', 'me@example.com', null, all, 0],
  ['the firm could answer nobody', '', scan, all, 0],
])('says that something went wrong when %s', async (_, email, wrapper, results, mails) => {
  // The last column counts the mails tried: a refused one counts as 1, while a request that yields
  // no mail stays at 0.
  signIn(email);
  sendEmail.mockRejectedValue(new Error('offline'));
  requestFalcrestCustomMatch(custom, wrapper, results);
  press('Confirm request');
  await settled();
  expect(shownTitle()).toBe(strings.errors.general_error_title);
  expect(sendEmail).toHaveBeenCalledTimes(mails);
  press();
});
