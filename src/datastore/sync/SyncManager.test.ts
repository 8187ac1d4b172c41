import { appHeaders, get, post, signedIn } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { startTestServices, type TestServices } from '../../../services/testing/startTestServices';
import { startPhone } from './testing/startPhone';

let services: TestServices;
const test = (path: string) => `${services.url}/_test/${path}`;

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

beforeEach(async () => {
  // Passes run when a test asks for them.
  jest.useFakeTimers({ doNotFake: ['Date', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance'] });
  await post(test('reset'), appHeaders());
});

const start = (edition = 'quillet') => startPhone({ servicesUrl: services.url, edition });

interface Logged {
  path: string;
  status: number;
  body: { scans: { _id: string }[]; limit: number; skip: number };
}

const requests = async (path: string): Promise<Logged[]> =>
  (await get(test(`log?path=/appdata/v1/${path}`))).json;

const answer = (path: string, then: object, more: object = {}) =>
  post(test('switches'), appHeaders(), { method: 'POST', path: `/appdata/v1/${path}`, then, ...more });

const email = 'owner@example.com';
const chromaScan = (index: number) => ({
  _id: `scan-${index}`,
  batch: '1',
  serial: 'CZ',
  senseValues: [1, 2, 3],
  locallyCreatedAt: new Date(1.7e12 + index * 1000).toISOString(),
});

const upload = async (path: string, body: object) =>
  post(`${services.url}/appdata/v1/${path}`, await signedIn(services.url, email), body);

it('brings the newest hundred scans, the first at once, and misses none after an interruption', async () => {
  await upload('scans', { scans: Array.from({ length: 130 }, (_, index) => chromaScan(index)) });
  const phone = start('colorZephor');
  await phone.signIn(email);
  const count = () => phone.DataStore.scanStore.getCount();

  const end = phone.DataStore.eventEmitter.onScansUpdated(() => phone.phoneState.set({ network: 'none' }));
  expect([await phone.sync(), await count()]).toEqual(['partial', 20]);
  end();
  expect(await phone.sync()).toBe('offline');
  phone.phoneState.set({ network: 'auto' });
  await send('DELETE', test('log'));
  expect([await phone.sync(), await count()]).toEqual(['complete', 100]);
  const pages = (await requests('scans/_all')).map(({ body }) => [body.limit, body.skip]);
  expect(pages).toEqual([
    [20, 0],
    [50, 20],
    [30, 70],
  ]);
  await phone.DataStore.scanStore.markAllAsDeleted();
  expect([await phone.sync(), await count()]).toEqual(['complete', 0]);
});

it('brings everything again when the account has lost its database', async () => {
  await upload('scans', { scans: [chromaScan(1)] });
  const phone = start('colorZephor');
  await phone.signIn(email);
  await phone.sync();
  await phone.signOut();
  await phone.files.remove(`${phone.files.documents}/appdata-${email}.db`);
  await phone.signIn(email);
  expect(await phone.DataStore.scanStore.getCount()).toBe(0);
  await phone.sync();
  expect(await phone.DataStore.scanStore.getCount()).toBe(1);
});

describe('upload', () => {
  const savePhoneScans = async (count: number) => {
    const phone = start();
    await phone.signIn(email);
    const scans = Array.from({ length: count }, (_, index) => new phone.Scan(chromaScan(index)));
    await phone.DataStore.scanStore.bulkInsertOrReplace(scans);
    const unsynced = async () => (await phone.DataStore.scanStore.getAllUnsynced()).map(({ uuid }) => uuid);
    return { phone, scans, unsynced };
  };

  it('gives up a refused record after three passes, and no other', async () => {
    const { phone, unsynced } = await savePhoneScans(3);
    await answer('scans', { status: 400 }, { times: 0, record: 'scan-1' });
    for (const left of [['scan-1'], ['scan-1'], []]) {
      expect([await phone.sync(), await unsynced()]).toEqual(['complete', left]);
    }
  });

  it('keeps everything for the next pass when the service fails, and says so', async () => {
    const { phone, unsynced } = await savePhoneScans(2);
    await answer('scans', { status: 503 });
    expect([await phone.sync(), await unsynced()]).toEqual(['partial', ['scan-0', 'scan-1']]);
    expect([await phone.sync(), await unsynced()]).toEqual(['complete', []]);
  });

  it('sends again what the user changes while it is sent', async () => {
    const { phone, scans, unsynced } = await savePhoneScans(2);
    await answer('scans', { delay: 200 });
    const pass = phone.sync();
    while ((await requests('scans')).length === 0);
    await phone.DataStore.scanStore.insertOrReplace(scans[0]);
    expect([await pass, await unsynced()]).toEqual(['complete', ['scan-0']]);
  });
});

it('leaves the next account alone when a pass outlasts its own', async () => {
  await upload('scans', { scans: [chromaScan(1)] });
  const phone = start('colorZephor');
  await phone.signIn(email);
  await answer('scans/_all', { delay: 500 });
  const pass = phone.sync();
  while ((await requests('scans/_all')).length === 0);
  await phone.signOut();
  expect(phone.openDialogs.snapshot()).toEqual([]);
  await phone.signIn('member@example.com');
  expect(await phone.sync()).toBe('complete');
  expect(await pass).toBe('cancelled');
  expect(await phone.DataStore.scanStore.getCount()).toBe(0);
  expect((await phone.SyncKey.Scans.lastSyncDate()).getFullYear()).toBe(1995);
});
