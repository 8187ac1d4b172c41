/*
 * Runs sign-in, sign-out, profile and file requests of the app against a test service that is
 * really started, and checks both sides: the state of `CurrentUser` and the requests that the
 * service has logged. `start` gives an app with storage of its own, and its `calls` list records
 * side effects in order. `answerNext` changes a coming answer by status, body, delay or silence,
 * which lets a test place another action between a request and its answer.
 */
import settings from '../../services/settings.server.json';
import { appHeaders, get, post } from '../../services/testing/client';
import { send } from '../../services/testing/send';
import { startTestServices, type TestServices } from '../../services/testing/startTestServices';
import { startAccount } from './testing/startAccount';

let services: TestServices;
const test = (path: string) => `${services.url}/_test/${path}`;
/**
 * Stands for a phone of its own: two calls share the service, but neither storage nor user. The
 * edition decides, among other things, whether the app asks for a session limit.
 */
const start = (edition = 'quillet') => startAccount({ servicesUrl: services.url, edition });

beforeAll(async () => {
  services = await startTestServices();
});
// One service runs for all tests, so its log and its changed answers are emptied before each one.
// Otherwise the counts below would include requests of earlier tests.
beforeEach(async () => {
  await send('DELETE', test('log'));
  await send('DELETE', test('switches'));
});
afterAll(() => services.close());

const password = settings.seedPassword;
const owner = { email: 'owner@example.com', password };
/**
 * The message that tells a dead session from other 401 answers, which leave the user signed in.
 */
const deadSession = { message: 'qi-unauthorized-session' };

interface Logged {
  method: string;
  path: string;
  /** Once it is answered. */
  status?: number;
  headers: Record<string, string>;
  body: Record<string, unknown>;
}

/**
 * Without an argument only requests below /cas are read, so those to /appdata don't appear in the
 * counts.
 */
const requests = async (path = '/cas/*'): Promise<Logged[]> => (await get(test(`log?path=${path}`))).json;
const requestLines = async () => (await requests()).map(({ method, path }) => `${method} ${path}`);
/**
 * Takes the latest mail, as an address can have received several.
 */
const mailedCode = async (email: string): Promise<string> =>
  (await get(test(`mails?to=${email}`))).json.at(-1).code;

/** Changes the next answer to such a request. */
const answerNext = (request: string, change: object) => {
  // "GET /cas/me" is split at the space into method and path.
  const [method, path] = request.split(' ');
  // biome-ignore lint/suspicious/noThenProperty: read as "when this, then that"; nobody awaits it.
  return post(test('switches'), appHeaders(), { method, path, then: change });
};

it('signs in with one request, and brings the user back at the next start', async () => {
  const { cas, CurrentUser, keyValue, secure } = start();
  await cas.login({ ...owner, password });
  const token = String(CurrentUser.session_token);
  // `others` has to be empty: signing in takes one request, without a second one for the profile.
  const [{ path, headers, body }, ...others] = await requests();
  expect([path, others]).toEqual(['/cas/api/auth', []]);
  // The header is sent even without a session, with an empty value.
  expect(headers['session-token']).toBe('');
  expect(body).toEqual({ u: owner.email, p: password, device_uuid: headers.device });

  // The record lies in ordinary storage, so the token must not be in it; it is kept in `secure`.
  const stored = String(await keyValue.get('current_user'));
  expect(stored).not.toContain(token);

  // A restart is played by a new app that is given both stored parts, the record and the token.
  // `loadUser` has to join them again.
  const next = start();
  await next.keyValue.set('current_user', stored);
  await next.secure.set('session_token', String(await secure.get('session_token')));
  await next.cas.loadUser();
  expect(next.CurrentUser).toMatchObject({ email: owner.email, session_token: token, isAuthed: true });
});

describe('with a session limit', () => {
  const member = { email: 'member@example.com', password };

  it('takes the place of another phone with a mailed code, and tells that phone once', async () => {
    // Two phones with one account, in an edition with a session limit.
    const [first, second] = [start('colorZephor'), start('colorZephor')];
    await first.cas.loginWithSessionSupport(member);
    // The refusal is caught as a value, because `isSessionLimitChallenge` has to recognise it
    // before the code is used.
    const refusal: unknown = await second.cas.loginWithSessionSupport(member).catch((error) => error);
    expect(second.isSessionLimitChallenge(refusal)).toBe(true);
    await second.cas.completeSessionReplacement(member.email, await mailedCode(member.email));
    expect(second.CurrentUser.isAuthed).toBe(true);

    // Emptied here, so that the count of /cas/me covers only what the four failures below set off.
    await send('DELETE', test('log'));
    const { fetchHelper } = first.CurrentUser;
    // Four requests fail at the same moment with the dead session. They have to share one check at
    // /cas/me and one dialog, though each of them fails for its own caller.
    const failures = await Promise.all(
      [1, 2, 3, 4].map(() =>
        fetchHelper.post(first.config.app_data.palettes_search, {}).catch((error) => error),
      ),
    );
    expect(failures).toEqual(
      Array(4).fill(expect.objectContaining({ code: 401, handledInvalidSession: true })),
    );
    expect(await requests('/cas/me')).toHaveLength(1);
    expect(await first.keyValue.get('current_user')).toBeNull();
    const [dialog, ...others] = first.openDialogs.snapshot();
    expect([dialog.title, others]).toEqual(['Signed out on this device', []]);
    // The second button of the dialog leads to the login.
    dialog.press(dialog.buttons[1]);
    expect(first.calls.at(-1)).toBe('login');
  });

  // Each row names the edition, the changed answers and the requests expected in order. They are
  // shortened: "POST auth" stands for "POST /cas/api/auth".
  it.each([
    ['an edition without a limit', 'quillet', {}, ['POST auth']],
    ['the routes', 'colorZephor', {}, ['GET session_login', 'POST session_login']],
    [
      'a service without the routes',
      'colorZephor',
      { 'GET /cas/api/session_login': { status: 404 } },
      ['GET session_login', 'POST auth'],
    ],
    [
      'routes that turn out to be missing',
      'colorZephor',
      { 'POST /cas/api/session_login': { status: 400, body: { message: 'qi-invalid-parameters' } } },
      ['GET session_login', 'POST session_login', 'POST auth'],
    ],
  ])('signs in with %s', async (_, edition, changes, expected) => {
    // Has to be in place before the app starts asking, since the first request may be the changed
    // one.
    for (const [request, change] of Object.entries(changes)) await answerNext(request, change);
    const { cas, CurrentUser } = start(edition);
    await cas.loginWithSessionSupport({ email: 'inspector@example.com', password });
    expect(CurrentUser.isAuthed).toBe(true);
    expect(await requestLines()).toEqual(expected.map((line) => line.replace(' ', ' /cas/api/')));
    await cas.logout();
  });

  it('remembers what the service offers, but no failure to say so', async () => {
    // Only the first of three questions fails. The second reaches the service again and the third
    // is answered from memory, which makes two requests in all.
    await answerNext('GET /cas/api/session_login', { status: 500 });
    const { cas } = start('pelmont');
    await expect(cas.supportsSessionAwareLogin()).rejects.toMatchObject({ code: 500 });
    expect([await cas.supportsSessionAwareLogin(), await cas.supportsSessionAwareLogin()]).toEqual([
      true,
      true,
    ]);
    expect(await requests()).toHaveLength(2);
  });

  it('makes an account with a mailed code, for which no page waits any more', async () => {
    const { cas, calls, awaitedCodes } = start('pelmont');
    // Follows the order that `awaitedCodes` asks for: `request` before the service is asked, the
    // returned function once the code is in the mail.
    const keepCode = awaitedCodes.login.request({ email: 'new@example.com', purpose: 'login_code' });
    await cas.requestLoginCode('new@example.com');
    await keepCode();
    const { isNewAccount, user } = await cas.completeLoginCode(
      'new@example.com',
      await mailedCode('new@example.com'),
    );
    expect([isNewAccount, user.isAuthed, calls]).toEqual([true, true, ['reset welcome']]);
    // The test never calls `forget` itself, so the sign-in must have done it.
    expect(await awaitedCodes.login.find()).toBeUndefined();
  });
});

describe('a refused request', () => {
  // The last value of a row says whether the user stays signed in. Of the two 401 answers only the
  // one with the message of a dead session ends the account.
  it.each([
    [
      'another 401',
      { status: 401, body: { message: 'qi-other' } },
      { code: 401, isInvalidSession: true },
      true,
    ],
    ['a failure of the service', { status: 500 }, { code: 500, isInvalidSession: false, data: {} }, true],
    ['a dead session', { status: 401, body: deadSession }, { handledInvalidSession: true }, false],
  ])(
    'fails, and signs out for %s only when the session is dead',
    async (_, change, failure, staysSignedIn) => {
      const { cas, CurrentUser, calls } = start();
      await cas.login(owner);
      // Set after the sign-in, so that it meets the request for the profile below.
      await answerNext('GET /cas/me', change);
      await expect(cas.fetchProfile()).rejects.toMatchObject(failure);
      expect(CurrentUser.isAuthed).toBe(staysSignedIn);
      expect(calls.includes('login')).toBe(!staysSignedIn);
    },
  );

  // Two ways for a refusal to be late: the request for the profile is itself answered late, or a
  // refused request to /appdata is followed by a slow check at /cas/me. Both changes are set for
  // both rows, though the first doesn't ask /appdata.
  it.each<[string, (app: ReturnType<typeof start>) => Promise<unknown>]>([
    ['its answer', ({ cas }) => cas.fetchProfile()],
    [
      'the reason',
      ({ config, CurrentUser }) => CurrentUser.fetchHelper.post(config.app_data.palettes_search),
    ],
  ])('of a former session leaves the new one alone when %s comes late', async (_, request) => {
    const app = start();
    await app.cas.login(owner);
    await answerNext('POST /appdata/*', { status: 401, body: deadSession });
    await answerNext('GET /cas/me', { status: 401, body: deadSession, delay: 2000 });
    // The expectation is attached at once and awaited later, so the rejection has a handler
    // whenever it comes.
    const refused = expect(request(app)).rejects.toMatchObject({ handledInvalidSession: true });
    // Waits until the service has logged the request. The delay of 2000 ms then leaves time to
    // sign in between question and answer.
    while ((await requests('/cas/me')).length === 0);
    await app.cas.login({ email: 'member@example.com', password });
    await refused;
    expect(app.CurrentUser.email).toBe('member@example.com');
    expect(app.calls).not.toContain('login');
  });

  it('leaves a user at the login who has signed out meanwhile', async () => {
    const { cas, calls } = start();
    await cas.login(owner);
    await answerNext('GET /cas/me', { status: 401, body: deadSession, delay: 2000 });
    const refused = expect(cas.fetchProfile()).rejects.toMatchObject({ handledInvalidSession: true });
    while ((await requests('/cas/me')).length === 0);
    // The sign-out falls into the delay, so the late refusal finds no session of its own and must
    // not open the login a second time.
    await cas.logout();
    await refused;
    expect(calls).not.toContain('login');
  });
});

it('becomes the account of the latest sign-in, whichever answer comes last', async () => {
  const { cas, CurrentUser } = start();
  // Holds back the first answer by 300 ms, so that the second sign-in can overtake it. The first
  // has to fail instead of replacing the newer account.
  await answerNext('POST /cas/api/auth', { delay: 300 });
  const left = expect(cas.login(owner)).rejects.toThrow();
  while ((await requests('/cas/api/auth')).length === 0);
  await cas.login({ email: 'member@example.com', password });
  await left;
  expect(CurrentUser.email).toBe('member@example.com');
});

it("takes a network's log-in page for no sign-in", async () => {
  const { cas, CurrentUser } = start();
  // Status 200 alone proves nothing: a text has no session token, so the sign-in must fail without
  // leaving a session.
  await answerNext('POST /cas/api/auth', { status: 200, body: '<html></html>' });
  await expect(cas.login(owner)).rejects.toThrow(expect.objectContaining({ name: 'MissingSession' }));
  expect(CurrentUser.hasSession()).toBe(false);
});

it('makes an account though the platform is never told', async () => {
  // This request never gets an answer; creating the account would hang if it waited for it.
  await answerNext('GET /cas/platform', { hang: true });
  const { cas, CurrentUser } = start();
  const form = { email: 'no.platform@example.com', nickname: '', password, password_2: password };
  await cas.createAccount(form);
  expect(CurrentUser.isAuthed).toBe(true);
});

describe('an account that the app makes by itself', () => {
  it('stays signed in until another sign-in has succeeded, which inherits from it', async () => {
    const { cas, calls, CurrentUser, SettingsManager } = start('pelmont');
    await cas.createAnonymousAccount();
    const { email = '', session_token } = CurrentUser;
    expect(email).toMatch(/^kwuser\+[\w-]+@anon\.example\.com$/);
    const anonPassword = String(await SettingsManager.anonPassword);
    await expect(cas.login({ ...owner, password: 'wrong' })).rejects.toMatchObject({ code: 401 });
    // The sign-in is given up before its answer can be handled, and so has to fail even with the
    // right password.
    const left = expect(cas.login(owner)).rejects.toThrow('gone on');
    cas.abandonSignIn();
    await left;
    // Neither the wrong password nor the abandoned sign-in has touched the anonymous account: the
    // token is the same and nothing was cleared.
    expect([CurrentUser.session_token, calls]).toEqual([session_token, []]);

    await cas.login(owner);
    expect(CurrentUser.email).toBe(owner.email);
    // Inheritance has to be the very first effect, before anything of the old account is cleared.
    expect(calls[0]).toBe(`${owner.email} inherits from ${email}`);
    // A request is logged on arrival, but has a status only once it is answered. Waiting for the
    // status makes sure that the account is deleted before the last check.
    while (!(await requests('/cas/me/_delete')).at(0)?.status);
    // The first entry is the creation of the account and is skipped. The sign-ins after it must
    // not carry the anonymous account's token.
    const [, ...signIns] = await requests('/cas/api/*');
    expect(signIns.map(({ headers }) => headers['session-token'])).not.toContain(session_token);
    // A new phone with the right address and password is refused, which shows that the service no
    // longer has the account.
    await expect(start().cas.login({ email, password: anonPassword })).rejects.toMatchObject({
      serverCode: 'qi-no-account',
    });
  });

  it('leaves what it has to the next one though the phone has lost its token', async () => {
    const { cas, calls, CurrentUser } = start('pelmont');
    await cas.createAnonymousAccount();
    const { email } = CurrentUser;
    // Only the token is lost. The profile keeps its address, and that is enough to name whom the
    // next account inherits from.
    CurrentUser.session = undefined;
    await cas.createAnonymousAccount();
    expect(calls).toEqual([`${CurrentUser.email} inherits from ${email}`]);
  });

  it('keeps its password though the phone is full', async () => {
    const { cas, phoneState, SettingsManager } = start('daxmoor');
    // Set before the account is made, so the password can't be written. It must still be readable
    // afterwards and equal the one sent, or nobody could sign in to the account again.
    phoneState.set({ storageFull: true });
    await cas.createAnonymousAccount();
    const [{ body }] = await requests('/cas/api/account');
    expect(await SettingsManager.anonPassword).toBe(body.password);
  });
});

it('signs out without a network, and leaves the topics while their address is known', async () => {
  const { cas, CurrentUser, calls, keyValue, phoneState, secure } = start('pelmont');
  await cas.login(owner);
  // Removes what the sign-in has recorded. The array is emptied in place because the app goes on
  // writing to the same one.
  calls.length = 0;
  phoneState.set({ network: 'none' });
  await cas.logout();
  expect(CurrentUser.hasSession()).toBe(false);
  // The order matters: the topics are left while the user's address is still known, and the
  // database is closed after that. The steps from there on follow `CurrentUser.clearAuth`.
  expect(calls).toEqual([
    'unpair',
    'clear calibrations',
    `unsubscribe ${owner.email}`,
    'close database',
    'forget instrument',
    'reset welcome',
  ]);
  // Both parts have to be gone, the record and the token, though the service couldn't be reached.
  expect([await keyValue.get('current_user'), await secure.get('session_token')]).toEqual([null, null]);
});

it('signs out though the service is silent', async () => {
  const { cas, CurrentUser } = start();
  await cas.login(owner);
  // The sign-out request stays without an answer, yet the session on the phone has to end.
  await answerNext('POST /cas/me/logout', { hang: true });
  await cas.logout();
  expect(CurrentUser.hasSession()).toBe(false);
});

it('signs out once when asked twice', async () => {
  const { cas, calls } = start();
  await cas.login(owner);
  // The second call begins while the first is still running; closing the database once shows that
  // the account is cleared once.
  await Promise.all([cas.logout(), cas.logout()]);
  expect(calls.filter((call) => call === 'close database')).toHaveLength(1);
});

it('writes the profile without losing what the form leaves out', async () => {
  const { cas, CurrentUser } = start();
  await expect(cas.saveUserExtras({})).rejects.toThrow('saveUserExtras requires a logged-in user');
  await cas.login({ email: 'invitee@example.com', password });
  await cas.saveUserExtras({ trade: 'painter' });
  // The empty nickname doesn't erase "Invitee", and the extras are merged key by key: the trade
  // stored before stays beside the new tools.
  await cas.updateProfile({ nickname: '', company: 'Paints', marketing_opt_out: true, extras: { tools: 2 } });
  // Sends nothing but the flag: company and extras must survive, and an opt-out once given isn't
  // taken back by false.
  await cas.updateProfile({ marketing_opt_out: false });
  const kept = {
    nickname: 'Invitee',
    company: 'Paints',
    marketing_opt_out: true,
    extras: { trade: 'painter', tools: 2 },
  };
  expect(CurrentUser.user).toMatchObject(kept);
  // Asks the service again, so the same values have to be there and not just in memory.
  expect((await cas.fetchProfile()).user).toMatchObject(kept);
});

describe('files', () => {
  it('stores a report before its link is known, or fails', async () => {
    const { cas, CurrentUser } = start();
    await cas.login(owner);
    const upload = () => CurrentUser.fetchHelper.uploadReportJSON({ runs: 3 }, 'quality');
    const { shareableURL, url, reportID } = await upload();
    expect(shareableURL).toBe(`${services.url}/reports/quality/${reportID}`);
    expect((await get(url)).json).toEqual({ runs: 3 });
    // The link is made known only after the upload, so a refused upload has to fail and give no
    // link. The message carries the status and the body.
    await answerNext('POST /appdata/v1/images/_upload', { status: 503, body: {} });
    await expect(upload()).rejects.toThrow('Upload failed with status 503: {}');
    // A page in HTML instead of the expected answer is treated like a missing network, not like a
    // successful upload.
    const logInPage = { headers: { 'Content-Type': 'text/html' }, garble: true };
    await answerNext('POST /appdata/v1/images/_upload', logInPage);
    await expect(upload()).rejects.toThrow('Network request failed');
  });

  it('learns the size of an archive from the first place that tells it', async () => {
    const { cas, CurrentUser } = start();
    await cas.login(owner);
    const [library] = CurrentUser.subscriptions.filter(({ package_id }) => package_id === 9001);
    const [url = ''] = library.published_urls ?? [];
    const { bytes } = await get(url);
    const size = () => CurrentUser.fetchHelper.requestDownloadSize(library);
    expect(await size()).toBe(bytes.length);

    const { pathname } = new URL(url);
    // Both ways of asking at the first address fail once, so the size has to come from a later
    // attempt and still equal the real number of bytes.
    await answerNext(`GET ${pathname}`, { status: 500 });
    await answerNext(`HEAD ${pathname}`, { status: 500 });
    expect(await size()).toBe(bytes.length);
    // Without any address there is nobody to ask, and the request has to fail instead of giving a
    // size of 0.
    await expect(
      CurrentUser.fetchHelper.requestDownloadSize({ ...library, published_urls: [] }),
    ).rejects.toThrow('could not perform head request');
  });
});
