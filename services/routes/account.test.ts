/*
 * Tests accounts, sessions, profiles and mails over HTTP, against services that are started once
 * for the whole file. Accounts, mails and counted failures outlive a test, so a test that locks,
 * changes or takes over an account works with an address of its own. Codes and links are read back
 * from the mails that the services keep under /_test/mails. Whether a session still lives is asked
 * through profileStatus: 200 means yes, 401 that it has ended.
 */
import { developmentSettings as settings } from '../settings';
import { appHeaders, get, post, signedIn } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
/**
 * Reads the url when it is called. `services` is set in beforeAll, so this works inside tests but
 * not in the tables of it.each, which are built earlier.
 */
const at = (path: string) => services.url + path;

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

const formHeaders = { 'Content-Type': 'application/x-www-form-urlencoded' };
/**
 * The list is in the order of sending as far as these tests rely on it: the last entry counts as
 * the newest. Without any mail this is undefined, and the test fails where it reads a field.
 */
const lastMail = async (to: string) => (await get(at(`/_test/mails?to=${to}`))).json.at(-1);
/** Opens the page that the last mail leads to, and presses its button. */
async function followMail(to: string, filledIn: object = {}) {
  // In the HTML of the mail the link has its & escaped, which has to be undone before the link is
  // requested.
  const link = (await lastMail(to)).body.match(/href="([^"]+)"/)[1].replaceAll('&amp;', '&');
  const page = (await get(link)).bytes.toString();
  // A browser would send the hidden fields of the form along, so they are collected here.
  // `filledIn` is spread after them and wins where a name occurs twice.
  const hidden = [...page.matchAll(/type="hidden" name="(\w+)" value="([^"]*)"/g)];
  const fields = { ...Object.fromEntries(hidden.map(([, name, value]) => [name, value])), ...filledIn };
  return send('POST', link, formHeaders, String(new URLSearchParams(fields)));
}
/**
 * Returns headers for the new session, ready for further requests. The address is still unproven
 * at that point, which several tests below depend on.
 */
const signUp = async (email: string, password: string, device?: string) => {
  const form = { email, nickname: 'New', password, password_2: password };
  const { json } = await post(at('/cas/api/account'), appHeaders(undefined, device), form);
  return { ...appHeaders(undefined, device), 'Session-Token': json.session.token };
};
const profileStatus = async (headers: Record<string, string>) => (await get(at('/cas/me'), headers)).status;
/**
 * Passing undefined as the password picks the one of the seeded accounts, which leaves room to
 * name another device as the third argument.
 */
const credentials = (u: string, p = settings.seedPassword, device_uuid = 'phone-1') => ({
  u,
  p,
  device_uuid,
});

it('keeps sessions and package numbers over a restart', async () => {
  const owner = await signedIn(services.url, 'owner@example.com');
  const before = await get(at('/cas/me'), owner);
  await services.restart();
  const after = await get(at('/cas/me'), owner);
  expect(after.status).toBe(200);
  expect(after.json.user).toEqual(before.json.user);
  // Compares the pairs of subscription and package number, in order, rather than whole
  // subscriptions.
  const numbers = ({ json }: typeof after) =>
    json.subscriptions.map(({ id, package_id }: { id: number; package_id: number }) => [id, package_id]);
  expect(numbers(after)).toEqual(numbers(before));
});

it.each([
  ['a wrong password', credentials('owner@example.com', 'wrong'), 401, 'qi-authentication-failure'],
  ['an unknown address', credentials('nobody@example.com'), 401, 'qi-no-account'],
  ['an unverified address', credentials('unverified@example.com'), 401, 'qi-email-verification-failed'],
  ['an address that is none', credentials('owner/x@example.com'), 400, 'qi-bad-request'],
  ['a missing password', { u: 'owner@example.com' }, 400, 'qi-bad-request'],
])('refuses %s', async (_, body, status, message) => {
  const answer = await post(at('/cas/api/auth'), appHeaders(), body);
  expect([answer.status, answer.json.message]).toEqual([status, message]);
});

it('lets nobody in without the token of the app', async () => {
  // CAST comes after the spread and so replaces the valid token among the headers.
  const answer = await get(at('/cas/platform'), { ...appHeaders(), CAST: 'wrong' });
  expect([answer.status, answer.json]).toEqual([403, { message: 'qi-invalid-api-token', data: {} }]);
});

it('stops guessing after ten failed sign-ins', async () => {
  const guess = async () =>
    (await post(at('/cas/api/auth'), appHeaders(), credentials('inspector@example.com', 'guess'))).status;
  // The guesses run at the same time, so the limit must hold for requests that overlap, and which
  // two get 429 is open. Sorting makes the answers comparable: ten times 401, then 429 twice.
  const answers = await Promise.all(Array.from({ length: 12 }, guess));
  expect(answers.sort()).toEqual([...Array(10).fill(401), 429, 429]);
});

it('lets whoever has guessed too often in with a new password by mail', async () => {
  const email = 'forgetful@example.com';
  await signUp(email, 'forgotten 1');
  const signIn = async (password: string) =>
    (await post(at('/cas/api/auth'), appHeaders(), credentials(email, password))).status;
  // Ten failures use up the limit, so even the right password gets 429 next. signIn is wrapped
  // because Array.from hands its callback a value and an index, and the value, undefined, would
  // select the seed password.
  await Promise.all(Array.from({ length: 10 }, () => signIn('guess')));
  expect(await signIn('forgotten 1')).toBe(429);
  await post(at('/cas/api/forgot_password'), appHeaders(), { email });
  await followMail(email, { password: 'my own 1', password_2: 'my own 1' });
  expect(await signIn('my own 1')).toBe(200);
});

it('takes the token of the earlier app in place of a password', async () => {
  const body = { ...credentials('legacy@example.com', ''), kwtoken: settings.legacyToken };
  expect((await post(at('/cas/api/auth'), appHeaders(), body)).status).toBe(200);
  // The same token with another account: it must not open just any address.
  const other = { ...body, u: 'owner@example.com' };
  expect((await post(at('/cas/api/auth'), appHeaders(), other)).status).toBe(401);
});

it('replaces a session on a platform with a session limit only with a mailed code', async () => {
  const platformId = settings.platformIds.colorZephor;
  const email = 'member@example.com';
  const first = await signedIn(services.url, email, { platformId, device: 'phone-1' });
  const secondPhone = appHeaders(platformId, 'phone-2');

  // The refusal does two things: it answers 409 and sends the code that is read below. The first
  // phone stays signed in until that code is confirmed.
  const refused = await post(
    at('/cas/api/session_login'),
    secondPhone,
    credentials(email, undefined, 'phone-2'),
  );
  expect([refused.status, refused.json]).toEqual([
    409,
    { message: 'qi-session-limit', data: { purpose: 'session_replacement' } },
  ]);
  const { code } = await lastMail(email);
  expect(code).toMatch(/^\d{6}$/);

  const confirmed = await post(at('/cas/api/session_login/verify'), secondPhone, {
    email,
    code,
    device_uuid: 'phone-2',
  });
  expect(confirmed.json.session.token).toEqual(expect.any(String));

  // The replaced session learns the reason from its profile. The palettes further down refuse it
  // with the same message but with empty data.
  const profile = await get(at('/cas/me'), first);
  expect([profile.status, profile.json]).toEqual([
    401,
    { message: 'qi-unauthorized-session', data: { invalidation_reason: 'session_replaced' } },
  ]);
  const folders = await post(at('/appdata/v1/palettes/_all'), first);
  expect([folders.status, folders.json]).toEqual([401, { message: 'qi-unauthorized-session', data: {} }]);
});

/**
 * Asks for a code, takes it from the newest mail and signs in with it. As each call brings a new
 * code, it can be used repeatedly for one address.
 */
const signInByCode = async (email: string) => {
  await post(at('/cas/api/login_code'), appHeaders(), { email, delivery: 'code' });
  const { code } = await lastMail(email);
  return post(at('/cas/api/login_code/verify'), appHeaders(), { email, code });
};

it('makes an account with a mailed code, which works once, and keeps its sessions at later ones', async () => {
  const email = 'new@example.com';
  const { json } = await signInByCode(email);
  expect(json).toMatchObject({ is_new_account: true, user: { email } });
  // No new code has been asked for since, so this is the one just used, and a second try with it
  // has to fail. The later sign-in gets its own code and leaves the first session alive, because
  // the address was proven by then.
  const { code } = await lastMail(email);
  const again = await post(at('/cas/api/login_code/verify'), appHeaders(), { email, code });
  expect(again.json.message).toBe('qi-authentication-failure');
  expect((await signInByCode(email)).json.is_new_account).toBe(false);
  expect(await profileStatus({ ...appHeaders(), 'Session-Token': json.session.token })).toBe(200);
});

it.each([
  ['a mailed code', signInByCode],
  [
    'a new password by mail',
    async (email: string) => {
      await post(at('/cas/api/forgot_password'), appHeaders(), { email });
      await followMail(email, { password: 'my own 1', password_2: 'my own 1' });
      return post(at('/cas/api/auth'), appHeaders(), credentials(email, 'my own 1'));
    },
  ],
])('takes an account from the stranger who made it, with %s', async (way, signIn) => {
  // Makes an address from the name of the way, "a mailed code" becoming "a-mailed-code", so that
  // each row has its own account.
  const email = `${way.replaceAll(' ', '-')}@example.com`;
  // The stranger signs up without proving the address. Once its owner proves it, both the session
  // and the password of the stranger must stop working, as the last two checks show.
  const stranger = await signUp(email, 'stranger 1', 'stranger');
  expect((await signIn(email)).json.user.is_email_verified).toBe(true);
  expect(await profileStatus(stranger)).toBe(401);
  expect((await post(at('/cas/api/auth'), appHeaders(), credentials(email, 'stranger 1'))).status).toBe(401);
});

it('says with a code that it ends the password, as long as nobody has proven the address', async () => {
  const email = 'unproven@example.com';
  await signUp(email, 'secret 1');
  const notice = "ends the account's password";
  // The first code goes to an unproven address and so carries the notice. Signing in with it
  // proves the address, and the next mail has to come without it.
  await signInByCode(email);
  expect((await lastMail(email)).body).toContain(notice);
  await signInByCode(email);
  expect((await lastMail(email)).body).not.toContain(notice);
});

it('leaves a stranger no time to delete the account that is being taken from them', async () => {
  const email = 'taken@example.com';
  const stranger = await signUp(email, 'stranger 1');
  await post(at('/cas/api/login_code'), appHeaders(), { email });
  const { code } = await lastMail(email);
  // Deletion and sign-in overlap, and either may come first. The answer to the deletion is skipped
  // because both outcomes are fine; what counts is that the session from the code belongs to an
  // account that still exists.
  const [, { json }] = await Promise.all([
    post(at('/cas/me/_delete'), stranger, { password: 'stranger 1' }),
    post(at('/cas/api/login_code/verify'), appHeaders(), { email, code }),
  ]);
  expect(await profileStatus({ ...appHeaders(), 'Session-Token': json.session.token })).toBe(200);
});

it('ends all other sessions when the password is changed', async () => {
  const email = 'changing@example.com';
  const phone = await signUp(email, 'secret 1', 'phone-1');
  const { json } = await post(at('/cas/api/auth'), appHeaders(), credentials(email, 'secret 1', 'phone-2'));
  const change = { old_password: 'secret 1', password: 'secret 2', password_2: 'secret 2' };
  // The phone that changes the password keeps its session, while the one opened on phone-2 ends:
  // 200 and 401 below.
  expect((await post(at('/cas/me'), phone, change)).status).toBe(200);
  const other = { ...appHeaders(), 'Session-Token': json.session.token };
  expect([await profileStatus(phone), await profileStatus(other)]).toEqual([200, 401]);
});

// These tests build on each other and need their order: the first makes the account, the next
// finds its address taken, the third changes the password to "other 2", and the last deletes the
// account with it.
describe('a new account', () => {
  const email = 'signup@example.com';
  const form = { email, nickname: 'New', password: 'secret 1', password_2: 'secret 1' };

  it('is signed in, and a press on the page of the mailed link verifies its address', async () => {
    const headers = await signUp(email, form.password);
    const isVerified = async () => (await get(at('/cas/me'), headers)).json.user.is_email_verified;
    // Fetches the page without sending its form. Opening the link must leave the address
    // unverified; the press in followMail is what verifies it.
    const link = (await lastMail(email)).body.match(/href="([^"]+)"/)[1].replaceAll('&amp;', '&');
    expect((await get(link)).bytes.toString()).toContain('Somebody signed up');
    expect(await isVerified()).toBe(false);
    expect((await followMail(email)).status).toBe(200);
    expect(await isVerified()).toBe(true);
    expect((await post(at('/cas/api/auth'), appHeaders(), credentials(email, form.password))).status).toBe(
      200,
    );
  });

  it.each([
    ['an address that is taken', form, 409, 'qi-account-exists'],
    [
      'a short password',
      { ...form, email: 'a@b.c', password: '12345', password_2: '12345' },
      400,
      'qi-invalid-password',
    ],
  ])('is refused for %s', async (_, body, status, message) => {
    const answer = await post(at('/cas/api/account'), appHeaders(), body);
    expect([answer.status, answer.json.message]).toEqual([status, message]);
  });

  it('gets a new password through the link in a mail, which ends all sessions', async () => {
    // Opened before the reset, so that there is a session for the reset to end.
    const { json } = await post(at('/cas/api/auth'), appHeaders(), credentials(email, form.password));
    await post(at('/cas/api/forgot_password'), appHeaders(), { email });
    const answer = await followMail(email, { password: 'other 2', password_2: 'other 2' });
    expect(answer.status).toBe(200);
    expect(await profileStatus({ ...appHeaders(), 'Session-Token': json.session.token })).toBe(401);
    const signIn = await post(at('/cas/api/auth'), appHeaders(), credentials(email, 'other 2'));
    expect(signIn.status).toBe(200);
  });

  it('is gone with its sessions after it was deleted', async () => {
    const { json } = await post(at('/cas/api/auth'), appHeaders(), credentials(email, 'other 2'));
    const headers = { ...appHeaders(), 'Session-Token': json.session.token };
    // This was the password until the test before. It is refused with 400, and the account remains
    // for the deletion that follows.
    const wrong = await post(at('/cas/me/_delete'), headers, { password: 'secret 1' });
    expect([wrong.status, wrong.json.message]).toEqual([400, 'qi-password-mismatch']);
    // Browsers name this type when the app names none, as it does here for anonymous accounts.
    const untyped = { ...headers, 'Content-Type': 'text/plain;charset=UTF-8' };
    expect((await post(at('/cas/me/_delete'), untyped, { password: 'other 2' })).status).toBe(200);
    expect((await get(at('/cas/me'), headers)).status).toBe(401);
  });
});

it('stores what people may change of their profile, and nothing else', async () => {
  const headers = await signedIn(services.url, 'outsider@example.com');
  // The own address is accepted when sent along, and the nickname, which is missing here, keeps
  // its value. is_system_admin is ignored rather than refused, so the answer must still say false.
  const { json } = await post(at('/cas/me'), headers, {
    email: 'outsider@example.com',
    company: 'Paint & Co',
    extras: { industry: 'paint' },
    is_system_admin: true,
  });
  expect(json.user).toMatchObject({
    company: 'Paint & Co',
    nickname: 'Outsider',
    extras: { industry: 'paint' },
    is_system_admin: false,
  });
  expect((await post(at('/cas/me'), headers, { email: 'owner@example.com' })).status).toBe(400);
});

it('sends mails of the app, and none under another sender', async () => {
  const headers = await signedIn(services.url, 'owner@example.com');
  // Hides the imported `send` within this test.
  const send = async (from: string) => {
    const mail = { from, to: 'somebody@example.com', subject: 'Hello', body: '<p>Hello</p>' };
    return (await post(at('/cas/api/_noti'), headers, mail)).status;
  };
  expect(await send(settings.mailSenders.noReply)).toBe(200);
  expect(await send('director@example.com')).toBe(403);
  // Checks more than the 403: had the second mail gone out, it would be the last one here.
  expect(await lastMail('somebody@example.com')).toMatchObject({ from: settings.mailSenders.noReply });
});

/**
 * The numbers 9001 to 9012, which the owner is expected to have after the other three.
 */
const ownTests = Array.from({ length: 12 }, (_, index) => 9001 + index);

it.each([
  [settings.platformIds.quillet, 'owner', [571, 1963, 1478, ...ownTests]],
  [settings.platformIds.colorZephor, 'developer', [2131, 2133, 2267]],
  ['unknown', 'single', [2131]],
  ['unknown', 'empty', []],
])('lists the packages of platform %s for %s', async (platformId, name, expected) => {
  // The platform goes into the headers, the account into the body. The comparison includes the
  // order of the packages, and an account without any must get an empty list.
  const { json } = await post(
    at('/cas/api/auth'),
    appHeaders(platformId),
    credentials(`${name}@example.com`),
  );
  expect(json.subscriptions.map(({ package_id }: { package_id: number }) => package_id)).toEqual(expected);
});
