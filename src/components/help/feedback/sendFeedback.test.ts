/*
 * Checks the mail that sendFeedback hands to a mocked sendEmail: its recipients, its escaped body
 * and the outcome for each kind of failure. The diagnostic text is the real one, so its lines are
 * checked through the mail's body. The borders of sizeText are tested directly.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { keyValue } from '@/platform/keyValue';
import { sizeText } from './diagnosticInfoHTML';
import { sendFeedback } from './sendFeedback';

const sendEmail = jest.spyOn(cas, 'sendEmail');
const packageOf = (email?: string) => ({
  id: 7,
  package_id: 70,
  package_name: 'Paints & More',
  theme: { links: { customer_service_email: email } },
});

// The reset also drops recorded calls, so that calls[0] is the mail of the running test.
beforeEach(() => sendEmail.mockReset().mockResolvedValue({}));
afterEach(() => {
  CurrentUser.active_subscription = undefined;
});

it('mails the words as they were written, with what is known of the package', async () => {
  CurrentUser.active_subscription = packageOf('help@example.com');
  await keyValue.set('saved_device', '{"peripheral_id":"p1"}');
  expect(await sendFeedback('<b>Bold</b> & "good"')).toBe('sent');
  const [{ to, body }] = sendEmail.mock.calls[0];
  // Two addresses come first, and that of the package stands last.
  expect(to).toMatch(/^[^,\s]+,[^,\s]+,help@example\.com$/);
  expect(body).toContain('>&lt;b&gt;Bold&lt;/b&gt; &amp; &quot;good&quot;</div>');
  expect(body).toContain('Saved Device Info: {&quot;peripheral_id&quot;:&quot;p1&quot;}</div>');
  expect(body).toContain('Subscription: {&quot;package_name&quot;:&quot;Paints &amp; More&quot;,');
});

it('goes to the maker alone without a package', async () => {
  await keyValue.remove('saved_device');
  // A lone blank is text enough to be mailed.
  await sendFeedback(' ');
  const [{ to, body }] = sendEmail.mock.calls[0];
  expect(to.split(',')).toHaveLength(2);
  expect(body).toContain('Saved Device Info: not present</div>');
  expect(body).toContain('Subscription: &quot;User has not chosen a subscription.&quot;</div>');
});

it('tells why the mail did not go out', async () => {
  // The queued failures are used in order: the plain error makes the first call unreachable, the
  // RequestFailure makes the second refused.
  sendEmail.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new RequestFailure(500, {}));
  expect([await sendFeedback('Good'), await sendFeedback('Good')]).toEqual(['unreachable', 'refused']);
});

// One byte below a megabyte is still written in bytes.
it.each([
  [8 * 1024 ** 3, '8.00 GB'],
  [1024 ** 2, '1.00 MB'],
  [1024 ** 2 - 1, '1048575 bytes'],
])('writes %d bytes as %s', (bytes, text) => expect(sizeText(bytes)).toBe(text));
