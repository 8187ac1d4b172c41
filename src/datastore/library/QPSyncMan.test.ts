/*
 * Runs the library sync of simulated phones against services started for the tests, and checks
 * both what travels and what stays on the device. A test starts a phone, lets it measure products
 * or lets a colleague change them through the services, and then runs passes or hands in notices.
 * Switches at the services decide how coming requests are answered, and the log there tells which
 * requests came. As log and switches are shared by the phones of a test, the order in which a test
 * sets switches, clears the log and starts a pass decides what its expectations count.
 */
import { appHeaders, get, post, signedIn } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { servicesForTests } from '../../../services/testing/servicesForTests';
import type { SyncPass } from '../sync/SyncPass';
import { startLibraryPhone } from './testing/startLibraryPhone';

const [owner, member] = ['owner@example.com', 'member@example.com'];
const group = 'test-library';
/**
 * Only for numbers of one digit: 1 gives `test-library-00001`, while 10 would give six digits.
 */
const product = (number: number) => `${group}-0000${number}`;

const services = servicesForTests();
const { test } = services;
// The numbers of requests and products below count on two libraries, the small one with 3 products
// and `medium-library` with 2500.
beforeEach(() => send('DELETE', test('library/groups/large-library')));
// Some tests move `Date.now` ahead, which would otherwise go on into the next test.
afterEach(() => jest.restoreAllMocks());

const start = (email = owner) => startLibraryPhone({ servicesUrl: services.url, email });

/** The database of tests answers at once: without a pause nothing else would get its turn. */
async function until(isDone: () => Promise<boolean>): Promise<void> {
  // There is no limit here: a condition that never comes true ends only with the time limit of the
  // test.
  while (!(await isDone())) await new Promise((next) => setTimeout(next, 5));
}

/**
 * After this, counts and positions such as `[0]` refer to new requests only.
 */
const clearLog = () => send('DELETE', test('log'));

interface Logged {
  /**
   * As it was sent, with its percent signs, which the test of odd ids relies on.
   */
  path: string;
  status: number;
  query: Record<string, string>;
  body: Record<string, unknown>;
}

/**
 * A `*` at the end of `path` takes whatever follows. Published notices are in the same log, under
 * the method `PUBLISH`.
 */
const requests = async (method: string, path: string): Promise<Logged[]> =>
  (await get(test(`log?method=${method}&path=${path}`))).json;

/** Requests for products of a library: from which one on, how many, changed after which time. */
const downloads = async (cuuid: string) =>
  (await requests('GET', '/qp/products'))
    .filter(({ query }) => query.cuuid === cuuid)
    .map(({ query }) => [Number(query.from), Number(query.size), query.updated_after]);

/**
 * Switches for the same path are used up in the order they were set, each for `times` requests. An
 * empty `then` lets a request through as usual, so `{}` twice and then a 503 makes the third
 * request fail.
 */
const answer = (method: string, path: string, then: object, times = 1) =>
  post(test('switches'), appHeaders(), { method, path, then, times });

/**
 * Months count from 0, so this is the first of February 2001 in local time, written as UTC. A
 * library that has never been downloaded is asked for from here on.
 */
const floor = new Date(2001, 1).toISOString();

it('downloads a library in parts, then only what has changed', async () => {
  const phone = await start();
  expect(await phone.sync()).toBe('complete');
  // Each page begins 10 products before the end of what has come. After 1000 the next one starts
  // at 990 and brings the total to 1990, so the third starts at 1980 and reaches 2500.
  expect(await downloads('medium-library')).toEqual([
    [0, 1000, floor],
    [990, 1000, floor],
    [1980, 1000, floor],
  ]);
  const [{ count, newest }] = await phone.query(
    `SELECT count(*) AS count, max(updated_at) AS newest FROM Products WHERE product_group_id = 'medium-library'`,
  );
  expect(count).toBe(2500);
  await clearLog();
  expect(await phone.sync()).toBe('complete');
  // The latest change on the device has become the lower bound, so the whole library doesn't come
  // again.
  expect((await downloads('medium-library'))[0]).toEqual([0, 1000, newest]);
});

it('finishes a download that was cut off, also after a restart', async () => {
  const phone = await start();
  // All of the small library and the first part of the other.
  await answer('GET', '/qp/products', {}, 2);
  // The third request is the second page of the medium library.
  await answer('GET', '/qp/products', { status: 503 });
  expect(await phone.sync()).toBe('failed');
  // Closing and opening the database takes the place of a restart, so the download has to go on
  // from what the file holds.
  await phone.LibraryDataStore.closeDatabase();
  await phone.LibraryDataStore.startAndInit(owner);
  const count = async () => (await phone.query('SELECT count(*) AS count FROM Products'))[0].count;
  // 3 products of the small library and the first 1000 of the medium one.
  expect(await count()).toBe(1003);
  await clearLog();
  expect([await phone.sync(), await count()]).toEqual(['complete', 2503]);
  // The 1000 stored products count as received, so the download goes on at 1000 - 10 = 990 instead
  // of 0.
  expect((await downloads('medium-library')).map(([from]) => from)).toEqual([990, 1980]);
});

it('ends a first download where the sync may not go on, and finishes it over the next network', async () => {
  const phone = await start();
  await phone.SettingsManager.setIsWifiRequiredOnSync(true);
  await answer('GET', '/qp/products', { delay: 1000 });
  const pass = phone.sync();
  // The network must change while the answer is still on its way, not before the pass has asked
  // whether it may run.
  await until(async () => (await requests('GET', '/qp/products')).length > 0);
  phone.phoneState.set({ network: 'cellular' });
  const isWhole = () => phone.LibraryDataStore.isWhole('medium-library');
  expect([await pass, await isWhole()]).toEqual(['offline', false]);
  expect(phone.store.getState().app.qpSyncState).toMatchObject({
    error: new Error('Network request failed'),
  });
  phone.phoneState.set({ network: 'wifi' });
  // Nothing calls for a sync here. The return of the wifi does it, because `onNewNetwork` starts a
  // pass when the latest one has left an error.
  await until(isWhole);
  // The library can be whole a little before its pass ends. `finishPass` then joins that pass,
  // where `startSync` would answer `busy`.
  expect(await phone.QPSyncMan.Instance.finishPass()).toBe('complete');
  expect(phone.store.getState().app.qpSyncState).toMatchObject({ error: undefined });
});

it("brings what others have measured before the device's own latest change", async () => {
  const phone = await start();
  await phone.sync();
  const url = `${services.url}/qp/products/${product(2)}/_update`;
  await post(url, await signedIn(services.url, member), { composition_details: [{ hex: '#123456' }] });
  // This change is later than the colleague's. If the time of the own upload became the bound for
  // the next download, product 2 would be passed over for good.
  await phone.measure(product(1), 0.2);
  // The upload goes through, and the download only with the next pass.
  await answer('GET', '/qp/products', {});
  await answer('GET', '/qp/products', { status: 503 }, 2);
  // Product 1 has gone up, but still counts as unsynced because no download has brought it back.
  expect([await phone.sync(), await phone.unsynced()]).toEqual(['failed', [1]]);
  expect([await phone.sync(), await phone.colorOf(product(2))]).toEqual(['complete', '#123456']);
});

it('uploads what was measured, and counts it as uploaded once it has come back', async () => {
  const phone = await start();
  await phone.sync();
  for (const number of [1, 2, 3]) await phone.measure(product(number), 0.2);
  await clearLog();
  // The failure of product 2 must not keep 1 and 3 from going up and coming back, so that 2 alone
  // is left.
  await answer('POST', `/qp/products/${product(2)}/_update`, { status: 503 });
  // Nor does the next question get through.
  await answer('GET', '/qp/products', {});
  await answer('GET', '/qp/products', { status: 503 });
  expect([await phone.sync(), await phone.unsynced()]).toEqual(['failed', [2]]);
  const [{ body }] = await requests('POST', `/qp/products/${product(1)}/_update`);
  // The lightness follows from the measured 0.2: 116 times its cube root, less 16, is 51.84. The
  // grey `#7c7c7c` is the same colour.
  expect(body).toEqual({
    composition_details: [
      expect.objectContaining({
        hex: '#7c7c7c',
        lch: expect.objectContaining({ L: expect.closeTo(51.84, 2) }),
        measured_colors: [expect.objectContaining({ batch: 'bx1-1', model: '11.0' })],
      }),
    ],
  });

  await clearLog();
  expect([await phone.sync(), await phone.unsynced()]).toEqual(['complete', []]);
  // Product 1 was confirmed by the first pass, so only what is left goes up in the second.
  expect(await requests('POST', `/qp/products/${product(1)}/_update`)).toEqual([]);
});

it('closes a library for its download alone', async () => {
  const phone = await start();
  await phone.sync();
  for (const number of [1, 2]) await phone.measure(product(number), 0.2);
  const closed: (string | undefined)[] = [];
  phone.store.subscribe(() => {
    const [id] = phone.store.getState().app.qpSyncState.currentlySyncingLibraries;
    // The store also reports changes that have nothing to do with libraries, so only a different
    // id is noted. Openings in between are noted as undefined and filtered out below.
    if (id !== closed.at(-1)) closed.push(id);
  });
  expect([await phone.sync(), await phone.unsynced()]).toEqual(['complete', []]);
  // Each library appears once, for its download. Had the uploads closed the small library too, it
  // would appear a second time.
  expect(closed.filter(Boolean)).toEqual([group, 'medium-library']);
});

it('exchanges everything else when a product always fails, also what is measured meanwhile', async () => {
  const phone = await start();
  await phone.sync();
  for (const id of [product(1), 'medium-library-00001']) await phone.measure(id, 0.2);
  const url = `${services.url}/qp/products/${product(3)}/_update`;
  await post(url, await signedIn(services.url, member), { composition_details: [{ hex: '#123456' }] });
  await clearLog();
  // 100 is more than the passes of this test can use up, so the product fails to the end.
  await answer('POST', `/qp/products/${product(1)}/_update`, { status: 503 }, 100);
  // Three questions before uploads, and two downloads.
  await answer('GET', '/qp/products', {}, 4);
  await answer('GET', '/qp/products', { delay: 1000 });
  const pass = phone.sync();
  // The fifth request belongs to the downloads. What is measured now comes too late for the
  // uploads of this pass.
  await until(async () => (await requests('GET', '/qp/products')).length > 4);
  await phone.measure(product(2), 0.2);
  // A failed upload makes the result `failed`, yet the downloads have run and brought the
  // colleague's colour.
  expect([await pass, await phone.colorOf(product(3))]).toEqual(['failed', '#123456']);
  // `run` keeps only errors of the other stages in `work.error`. With an upload error there, the
  // pass would start no follow-up, and product 2 would have to wait.
  expect(phone.store.getState().app.qpSyncState.error).toBeUndefined();
  await until(async () => (await phone.unsynced()).join() === '1');
});

it('ends its uploads after a long silence, and then sends last what got no answer', async () => {
  const phone = await start();
  await phone.sync();
  for (const number of [1, 2, 3]) await phone.measure(product(number), 0.2);
  await clearLog();
  // The id is the last segment but one, in front of `_update`.
  const uploads = async () => (await requests('POST', '/qp/*')).map(({ path }) => path.split('/').at(-2));
  await answer('POST', `/qp/products/${product(1)}/_update`, { delay: 1000, drop: true });
  const pass = phone.sync();
  await until(async () => (await uploads()).length > 0);
  // The real clock has to be taken before the spy is set, as the replacement would otherwise call
  // itself without end.
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 61_000);
  // Products 2 and 3 aren't tried any more once the silence has lasted 61 seconds by the clock.
  expect([await pass, await uploads()]).toEqual(['offline', [product(1)]]);
  // The downloads ran all the same, with one request for the medium library. As they succeeded,
  // `endedAt` was set, so no new pass is due.
  expect([await downloads('medium-library'), phone.QPSyncMan.Instance.isDue]).toEqual([
    [expect.anything()],
    false,
  ]);
  await clearLog();
  // Product 1 goes to the end of the line, so a product that gets no answer can't hold up the
  // others again.
  expect([await phone.sync(), await uploads()]).toEqual(['complete', [2, 3, 1].map(product)]);
});

it('asks what colleagues have changed before it goes on after a slow upload', async () => {
  const phone = await start();
  await phone.sync();
  for (const number of [1, 2]) await phone.measure(product(number), 0.2);
  await answer('POST', `/qp/products/${product(1)}/_update`, { delay: 1000 });
  const pass = phone.sync();
  // The colleague's change must come after the pass has asked for news and before product 2 goes
  // up.
  await until(async () => (await requests('POST', '/qp/*')).length > 0);
  const url = `${services.url}/qp/products/${product(2)}/_update`;
  await post(url, await signedIn(services.url, member), { composition_details: [{ hex: '#123456' }] });
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 6000);
  expect(await pass).toBe('complete');
  // The colleague's own request has the same path and came first, hence the look at the last one.
  // It has to carry both colours, or the upload would wipe out the colleague's.
  const uploads = await requests('POST', `/qp/products/${product(2)}/_update`);
  expect(uploads.at(-1)?.body).toMatchObject({
    composition_details: [expect.anything(), { hex: '#123456' }],
  });
});

it('uploads what waits in the file of a former version of the app, and keeps what others have measured', async () => {
  const phone = await start();
  await phone.sync();
  await phone.measure(product(1), 0.2);
  // Without these tables the file holds the measured colour, but no record of the steps that led
  // to it.
  for (const table of ['Steps', 'KnownTimes']) await phone.query(`DROP TABLE ${table}`);
  const url = `${services.url}/qp/products/${product(1)}/_update`;
  const colors = [{ hex: '#123456', measured_colors: [{ model: '16.0' }] }];
  await post(url, await signedIn(services.url, member), { composition_details: colors });
  await phone.LibraryDataStore.closeDatabase();
  await phone.LibraryDataStore.startAndInit(owner);
  expect([await phone.sync(), await phone.unsynced()]).toEqual(['complete', []]);
  const [{ body }] = (await requests('POST', `/qp/products/${product(1)}/_update`)).slice(-1);
  // Both colours have to be in the upload: the own one that waited, and the one the colleague sent
  // in the meantime.
  expect(body).toMatchObject({ composition_details: [{ hex: '#7c7c7c' }, { hex: '#123456' }] });
});

it('uploads again what the services have lost since the copy of them that was put back', async () => {
  const phone = await start();
  const colleague = await startLibraryPhone({
    servicesUrl: services.url,
    email: member,
    serial: 'sim-17.0',
  });
  await phone.sync();
  // Taken before anything is measured, so putting it back loses every upload that follows.
  const copy = await services.copyData();
  for (const number of [1, 2]) await phone.measure(product(number), 0.2);
  for (const { sync } of [phone, colleague]) await sync();
  // The other phone doesn't hear of it.
  await colleague.measure(product(1), 0.3);
  await colleague.sync();
  // With their steps gone, neither phone can lean on them to know what has to go up again.
  for (const { query } of [phone, colleague]) await query('DELETE FROM Steps');
  const colorsOn = async ({ LibraryDataStore }: typeof phone) =>
    (await LibraryDataStore.getProducts([1, 2].map(product))).map((each) => each.composition_details);
  const before = await colorsOn(colleague);

  await services.restart(copy);
  // This phone knows only the 0.2 of product 1, and brings that back although the colleague has
  // since measured 0.3.
  await phone.sync();
  // It must not take the older version that the other phone has brought back.
  await answer('POST', '/appdata/v1/palettes/_all', { status: 503 });
  // The search for lost products fails, and `run` then skips the downloads. Had they run, the 0.2
  // would have replaced the newer 0.3.
  expect(await colleague.sync()).toBe('failed');
  // The colleague goes first, so that its newer version is there when the other phone downloads.
  for (const { sync } of [colleague, phone]) expect(await sync()).toBe('complete');
  for (const each of [phone, colleague]) expect(await colorsOn(each)).toEqual(before);
});

it('lets no refused product hold up the others, nor sends it with each pass', async () => {
  const phone = await start();
  await phone.sync();
  for (const number of [1, 2, 3]) await phone.measure(product(number), 0.2);
  expect(await phone.QPSyncMan.Instance.hasUploads()).toBe(true);
  await answer('POST', `/qp/products/${product(1)}/_update`, { status: 422 }, 100);
  // A refusal, unlike a 503, doesn't count as a failure of the pass.
  for (let pass = 0; pass < 3; pass++) expect(await phone.sync()).toBe('complete');
  // Product 1 still differs from the cloud, but `hasUploads` leaves out what the service has
  // refused.
  expect([await phone.unsynced(), await phone.QPSyncMan.Instance.hasUploads()]).toEqual([[1], false]);
  expect(await requests('POST', `/qp/products/${product(1)}/_update`)).toHaveLength(1);
  await send('DELETE', test('switches'));
  // A new measurement makes it another product to the uploads, so the earlier refusal no longer
  // applies.
  await phone.measure(product(1), 0.5);
  expect([await phone.sync(), await phone.unsynced()]).toEqual(['complete', []]);
});

it('also uploads what is measured while a pass runs', async () => {
  const phone = await start();
  await phone.sync();
  await phone.measure(product(1), 0.2);
  await answer('POST', `/qp/products/${product(1)}/_update`, { delay: 1000 });
  const pass = phone.sync();
  // The first value is already on its way, so the second one can't slip into the same request.
  await until(async () => (await requests('POST', `/qp/products/${product(1)}/_update`)).length > 0);
  await phone.measure(product(1), 0.5);
  await phone.measure(product(2), 0.5);
  // The list is worked through from left to right: the second `sync` is asked while the pass still
  // runs, and gets `busy`.
  expect([await phone.sync(), await pass, await phone.unsynced()]).toEqual(['busy', 'complete', []]);
  const uploads = await requests('POST', `/qp/products/${product(1)}/_update`);
  expect(uploads.map(({ body }) => body)).toMatchObject(
    [51.84, 76.07].map((L) => ({
      composition_details: [{ measured_colors: [{ lab: { L: expect.closeTo(L, 2) } }] }],
    })),
  );
});

it("follows the sync of the account's data, on a phone that has libraries", async () => {
  const phone = await start();
  // The run is called by itself, so the empty pass will do as long as it reads nothing from it.
  const follow = () => phone.librarySync.uploads[0].run({} as SyncPass);
  await follow();
  expect(await requests('GET', '/qp/*')).toEqual([]);

  await phone.sync();
  const url = `${services.url}/qp/products/${product(2)}/_update`;
  await post(url, await signedIn(services.url, member), { composition_details: [{ hex: '#123456' }] });
  // Listens before anything can bring the change, as an event that has passed isn't repeated.
  const heard = new Promise((hear) => phone.QPSyncMan.Instance.emitter.on('pub_sub_notification', hear));
  await clearLog();
  await follow();
  expect(await requests('GET', '/qp/*')).toEqual([]);
  // Sets `endedAt` to null, which makes a pass due although one has only just ended.
  phone.QPSyncMan.Instance.emitter.emit('notices_missed');
  await follow();
  expect([await heard, await phone.colorOf(product(2))]).toEqual([{ id: group }, '#123456']);

  await phone.measure(product(1), 0.2);
  // Nothing is due this time. The waiting product alone is reason enough.
  await follow();
  await until(async () => (await phone.unsynced()).length === 0);
});

describe('notices', () => {
  it('bring a colour to the other members', async () => {
    const [phone, other] = [await start(), await start(member)];
    for (const { AWSPubSub, sync } of [phone, other]) {
      // Both must listen before the measurement goes up, or the other phone would never hear of
      // it.
      await AWSPubSub.init();
      await sync();
    }
    const heard = new Promise((hear) => other.QPSyncMan.Instance.emitter.on('pub_sub_notification', hear));
    await phone.measure(product(1), 0.2);
    await phone.sync();
    expect(await heard).toEqual({ action: 'update', id: group, type: 'product-group' });
    // The event comes after the download the notice has led to, so the colour can be read at once.
    expect(await other.colorOf(product(1))).toBe('#7c7c7c');
    const messages = await requests('PUBLISH', 'quilletCloud/*');
    // Every member has a topic of their own, also the one who sent the change. They stand in the
    // order in which the paths are sorted below.
    const topics = [member, owner].map((email) => `quilletCloud/${email}/productGroups/${group}`);
    expect(
      messages
        .map(({ path }) => path)
        .filter((path) => path.endsWith(group))
        .sort(),
    ).toEqual(topics);
    for (const { AWSPubSub } of [phone, other]) AWSPubSub.cleanup();
  });

  it('leave a measurement deleted that the phone which has taken it takes for overtaken', async () => {
    const [phone, other] = [await start(), await start(member)];
    await phone.sync();
    await phone.measure(product(1), 0.2);
    for (const { sync } of [phone, other]) await sync();
    const [shown] = await other.LibraryDataStore.getProducts([product(1)]);
    const [color] = shown.composition_details;
    // The step is worked out from the difference between the two, so the original must stay as it
    // was.
    const cleared = color.copy();
    cleared.clearMeasurementForDeviceModel('11.0');
    await other.LibraryDataStore.saveChange(shown, other.stepBetween([color], color, cleared));
    await other.sync();

    // Until now the first phone hasn't heard of the deletion. It finds its own measurement gone
    // only in the pass that follows.
    for (const { AWSPubSub } of [phone, other]) await AWSPubSub.init();
    await phone.sync();
    // Once the table is empty the phone no longer holds on to its measurement. Before that the
    // colour could still come back.
    const givesUp = async () => (await phone.query('SELECT 1 FROM Steps')).length === 0;
    await until(givesUp);
    expect([await phone.colorOf(product(1)), await other.colorOf(product(1))]).toEqual([
      undefined,
      undefined,
    ]);
    for (const { AWSPubSub } of [phone, other]) AWSPubSub.cleanup();
  });

  it("lead to another upload when a colleague's phone has overtaken the own one", async () => {
    const phone = await start();
    await phone.sync();
    await phone.measure(product(1), 0.2);
    await phone.sync();
    const url = `${services.url}/qp/products/${product(1)}/_update`;
    // An empty list wipes out the colour that the phone has just uploaded.
    await post(url, await signedIn(services.url, member), { composition_details: [] });
    await clearLog();
    const notice = { action: 'update', id: group, type: 'product-group' };
    await phone.QPSyncMan.Instance.onQuilletCloudNotification(notice);
    // The notice waits for its download only. The upload after it runs on its own, so it has to be
    // waited for here.
    await until(async () => (await phone.unsynced()).length === 0);
    const [{ body }] = await requests('POST', `/qp/products/${product(1)}/_update`);
    expect(body).toMatchObject({ composition_details: [{ hex: '#7c7c7c' }] });
  });

  it('let colleagues delete what this phone has found again in a library where nothing else happened', async () => {
    const phone = await start();
    await phone.sync();
    await phone.measure(product(1), 0.2);
    await phone.sync();
    // A piece of SQL, not a value: SQLite works it out inside the update, in the same form as
    // `toISOString`.
    const longAgo = "strftime('%Y-%m-%dT%H:%M:%fZ', 'now', '-91 seconds')";
    // Makes the phone believe that it saw its change in the cloud 91 seconds ago. With a fresh
    // one, as in the test before, the removal would lead to another upload.
    await phone.query(`UPDATE Steps SET steps = json_replace(steps, '$[0].seenAt', ${longAgo})`);
    await phone.sync();
    const url = `${services.url}/qp/products/${product(1)}/_update`;
    await post(url, await signedIn(services.url, member), { composition_details: [] });
    const notice = { action: 'update', id: group, type: 'product-group' };
    await phone.QPSyncMan.Instance.onQuilletCloudNotification(notice);
    expect([await phone.unsynced(), await phone.colorOf(product(1))]).toEqual([[], undefined]);
  });

  it('that wait together lead to one download, which leaves local changes alone', async () => {
    const phone = await start();
    await phone.sync();
    await phone.measure(product(1), 0.2);
    // The refusal leaves a local change that no pass sends again, so a download could do it harm.
    await answer('POST', `/qp/products/${product(1)}/_update`, { status: 422 });
    await phone.sync();
    await clearLog();
    await answer('GET', '/qp/products', { delay: 1000 });
    const notice = { action: 'update', id: group, type: 'product-group' };
    const hear = () => phone.QPSyncMan.Instance.onQuilletCloudNotification(notice);
    const first = hear();
    await until(async () => (await downloads(group)).length > 0);
    await Promise.all([first, hear(), hear(), hear()]);
    // One was running and may have been past the change. A second one serves the three notices
    // that came meanwhile.
    expect(await downloads(group)).toHaveLength(2);
    expect([await phone.unsynced(), await phone.colorOf(product(1))]).toEqual([[1], '#7c7c7c']);
  });

  it('remove a library only when the service says that it is gone, and nothing that waits for upload', async () => {
    const phone = await start();
    await phone.sync();
    await phone.measure(product(2), 0.2);
    const hear = async () => {
      const notice = { action: 'delete', id: group, type: 'product-group' };
      await phone.QPSyncMan.Instance.onQuilletCloudNotification(notice);
      const products = await phone.LibraryDataStore.getProductIds({ productGroupID: group });
      return [(await phone.LibraryDataStore.getProductGroup(group))?.dbid, products.length];
    };
    // The notice alone removes nothing, as the service still has the library.
    expect(await hear()).toEqual([group, 3]);
    await send('DELETE', test(`library/groups/${group}`));
    // Product 2 stays without its library because its measurement hasn't gone up.
    expect([await hear(), await phone.unsynced()]).toEqual([[undefined, 1], [2]]);

    const told = jest.spyOn(phone.Alerts.MeasurementsRefused, 'show').mockImplementation();
    await answer('GET', '/qp/products', { status: 503 });
    // While the service can't be asked for certain, the measurement is kept and nobody is told.
    expect([await phone.sync(), await phone.unsynced(), told.mock.calls]).toEqual(['failed', [2], []]);
    // Only a complete pass gives the measurement up, and the user hears of it once.
    expect([await phone.sync(), await phone.unsynced(), told.mock.calls]).toEqual(['complete', [], [[1]]]);
  });

  it('leave a library free when its download breaks off', async () => {
    const phone = await start();
    await phone.sync();
    await answer('GET', '/qp/products', { status: 503 });
    const notice = { action: 'update', id: group, type: 'product-group' };
    // For an update the error reaches the caller, whereas `create` and `delete` only log theirs.
    await expect(phone.QPSyncMan.Instance.onQuilletCloudNotification(notice)).rejects.toThrow('503');
    expect(phone.store.getState().app.qpSyncState).toEqual({
      isSyncing: false,
      currentlySyncingLibraries: [],
    });
  });
});

it('keeps to one segment of the address, whatever an id holds', async () => {
  const phone = await start();
  const notice = { action: 'create', id: "../a/b?c#d'(*)", type: 'product-group' };
  await phone.QPSyncMan.Instance.onQuilletCloudNotification(notice);
  const [{ path, status }] = await requests('GET', '/qp/productGroups/*');
  // A bare slash or question mark would lead to another address. The 404 goes no further, because
  // a `create` never fails for its caller.
  expect([path, status]).toEqual(['/qp/productGroups/..%2Fa%2Fb%3Fc%23d%27%28%2A%29', 404]);
});

it('ends a pass with its session, without a trace in the next account', async () => {
  const phone = await start();
  await answer('GET', '/qp/products', { delay: 1000 });
  const pass = phone.sync();
  await until(async () => (await requests('GET', '/qp/products')).length > 0);
  // The answer is still on its way, so it arrives when the session it was meant for is over.
  await phone.cas.logout();
  await phone.signIn(member);
  expect([await pass, await phone.LibraryDataStore.getAllProductGroups()]).toEqual(['cancelled', []]);
  // Looks into the database of the new account, where a late answer would have left its products.
  expect(await phone.query('SELECT 1 FROM Products', member)).toEqual([]);
  // The cancelled pass must not block the new account, which gets a `LibraryWork` of its own.
  expect(await phone.sync()).toBe('complete');
});
