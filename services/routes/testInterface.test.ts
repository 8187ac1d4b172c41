/*
 * Checks the interface that tests use to steer and watch the services: switches that change
 * answers, the request log, events, mails, stored documents and the reset. Most switch cases
 * follow one pattern: `answer` arranges a change for a coming request, `platform` makes that
 * request, and a further look shows what is left. All cases share one server, so log and switches
 * are emptied before each.
 */
import { developmentSettings as settings } from '../settings';
import { appHeaders, get, post, signedIn } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
const appUrl = 'http://localhost:8081';
const at = (path: string) => services.url + path;
/**
 * Arranges a changed answer for requests that match `request`. Unless `times` says otherwise, it's
 * used up by the first match.
 */
const answer = (request: object, change: object) =>
  // biome-ignore lint/suspicious/noThenProperty: read as "when this, then that"; nobody awaits it.
  post(at('/_test/switches'), appHeaders(), { ...request, then: change });
const platform = () => get(at('/cas/platform'), appHeaders());

beforeAll(async () => {
  services = await startTestServices({ environment: { SERVICES_APP_URL: appUrl } });
});
afterAll(() => services.close());
// A switch that a failed case left behind would otherwise change an answer in the next one, and
// old log entries would spoil the comparisons of whole logs.
beforeEach(async () => {
  await send('DELETE', at('/_test/log'));
  await send('DELETE', at('/_test/switches'));
});

const target = { method: 'GET', path: '/cas/platform' };

it.each([
  ['a status', { status: 503, body: { message: 'down' } }, { status: 503, json: { message: 'down' } }],
  [
    'patches, without places that are missing',
    {
      patch: [
        { op: 'replace', path: '/no/place', value: 1 },
        { op: 'replace', path: '/id', value: 'x' },
      ],
    },
    { status: 200, json: { id: 'x', name: 'quillet' } },
  ],
  ['a changed byte', { garble: true }, { status: 200, json: undefined }],
])('answers once with %s', async (_, change, expected) => {
  const { id } = (await answer(target, change)).json;
  const switched = await platform();
  expect(switched).toMatchObject(expected);
  // Changed answers need this header too, or a browser would hide them from the app's page.
  expect(switched.headers['access-control-allow-origin']).toBe('*');
  // The switch is spent, so the second request gets the usual answer. The log below names the
  // switch at the first request and none at the second.
  expect((await platform()).json.name).toBe('quillet');
  const log = (await get(at('/_test/log'))).json;
  expect(log.map(({ switched: by }: { switched?: number }) => by)).toEqual([id, undefined]);
});

it('patches stored documents too', async () => {
  const path = '/store/matching-service/match_priority_matrix.json';
  // The patch touches `version` alone; `v1` shows that the rest of the document still comes
  // through.
  await answer({ method: 'GET', path }, { patch: [{ op: 'replace', path: '/version', value: 99 }] });
  expect((await get(at(path))).json).toMatchObject({ version: 99, v1: expect.any(Object) });
});

it.each([
  ['drop', { drop: true }],
  ['cut', { cutAfter: 5 }],
])('breaks the connection off: %s', async (_, change) => {
  await answer(target, change);
  // A broken connection has no status, so the request itself has to fail instead of giving an
  // answer.
  await expect(platform()).rejects.toThrow();
  await answer({ ...target, method: 'POST' }, change);
  await expect(post(at(target.path), appHeaders())).rejects.toThrow();
});

it('leaves the length out', async () => {
  await answer(target, { noLength: true });
  const { headers, json } = await platform();
  expect([headers['content-length'], json.name]).toEqual([undefined, 'quillet']);
});

it('acts only on the request with a certain record, as often as asked', async () => {
  const owner = await signedIn(services.url, 'owner@example.com');
  // The wanted record stands second in the list, so matching has to look beyond the first.
  const upload = (id: string) =>
    post(at('/appdata/v1/palettes'), owner, { palettes: [{ _id: 'x' }, { _id: id }] });
  // "good" uses up nothing. The first two "bad" ones take both turns and get 400, and the third
  // finds the switch spent and gets 200.
  await answer({ method: 'POST', path: '/appdata/*', record: 'bad', times: 2 }, { status: 400 });
  const answers = [];
  for (const id of ['good', 'bad', 'bad', 'bad']) answers.push((await upload(id)).status);
  expect(answers).toEqual([200, 400, 400, 200]);
});

it('logs requests as they came, but neither preflights nor itself', async () => {
  await send('OPTIONS', at('/cas/platform'));
  // The wrong key gets the request refused with 401, which shows that refused requests are logged
  // as well, with body and headers.
  const body = { api_key: 'wrong', batch: [] };
  await post(at('/analytics/batch?a=1'), appHeaders(), body);
  const log = (await get(at('/_test/log?service=analytics'))).json;
  expect(log).toEqual([
    expect.objectContaining({
      method: 'POST',
      path: '/analytics/batch',
      query: { a: '1' },
      body,
      status: 401,
      headers: expect.objectContaining({ cast: settings.apiToken }),
    }),
  ]);
});

it('keeps events and log records one by one', async () => {
  const events = [{ event: 'A' }, { event: 'B' }];
  await post(at('/analytics/batch'), appHeaders(), { api_key: settings.analyticsKey, batch: events });
  const record = { severityNumber: 9, body: { stringValue: 'Hello' } };
  const headers = { ...appHeaders(), Authorization: `Bearer ${settings.analyticsKey}` };
  const logs = { resourceLogs: [{ scopeLogs: [{ logRecords: [record] }] }] };
  await post(at('/analytics/i/v1/logs'), headers, logs);
  const recordsOf = async (query = '') =>
    (await get(at(`/_test/events${query}`))).json.map((entry: { record: object }) => entry.record);
  // Asking for one kind leaves the batch out. Without a kind everything comes, in the order of
  // arrival, and the two events of one batch are separate entries.
  expect(await recordsOf('?kind=log')).toEqual([record]);
  expect(await recordsOf()).toEqual([...events, record]);
});

it('shows itself to no page but the app', async () => {
  const ask = async (Origin: string) => (await get(at('/_test/log'), { Origin })).status;
  expect([await ask('https://elsewhere.example'), await ask(appUrl)]).toEqual([403, 200]);
});

it('takes nobody for a neighbour whom a proxy brings', async () => {
  const marks = { 'X-Forwarded-For': '203.0.113.7', Forwarded: 'for=203.0.113.7', Via: 'proxy' };
  // Each request carries a single mark, because one alone must be enough for a refusal. A foreign
  // host name counts like the headers of a proxy.
  for (const mark of Object.entries({ ...marks, Host: 'services.example.com' })) {
    expect((await get(at('/_test/mails'), Object.fromEntries([mark]))).status).toBe(403);
  }
  // The same request without a mark gets through, so the refusals above are due to the marks and
  // not to the path.
  expect((await get(at('/_test/mails').replace('localhost', '127.0.0.1'))).status).toBe(200);
});

it('goes back to the seeds', async () => {
  const owner = await signedIn(services.url, 'owner@example.com');
  await post(at('/appdata/v1/palettes'), owner, { palettes: [{ _id: 'x' }] });
  // Makes sure that there is something to lose; otherwise the empty list after the reset would
  // prove nothing.
  expect((await get(at('/_test/store/palettes?account=owner@example.com'))).json).not.toEqual([]);
  expect((await post(at('/_test/reset'), appHeaders())).status).toBe(200);
  expect((await get(at('/_test/store/palettes'))).json).toEqual([]);
  // The old session is gone with the reset, but the seeded account is back, so signing in again
  // works.
  expect((await get(at('/cas/me'), owner)).status).toBe(401);
  await signedIn(services.url, 'owner@example.com');
});
