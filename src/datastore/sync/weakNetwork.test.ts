/*
 * Runs passes of a simulated phone against test services and disturbs the network between them by
 * replacing globalThis.fetch. A test starts a phone, fills its stores, syncs, and compares the
 * result of the pass with what was sent and what is left. Where requests get lost, overNetwork
 * keeps them pending and counts them in requests, and timeOf moves the fake clock while any of
 * them waits.
 */
import { once } from 'node:events';
import { appHeaders, get, post } from '../../../services/testing/client';
import type { Phone } from './testing/recordKinds';
import { servicesForPhones } from './testing/servicesForPhones';
import { startPhone } from './testing/startPhone';

const services = servicesForPhones();

const { fetch } = globalThis;
afterEach(() => {
  globalThis.fetch = fetch;
});

async function start(): Promise<Phone> {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn('owner@example.com');
  phone.SyncManager.Instance.clearSyncIntervalTimer();
  return phone;
}

/** Requests to the cloud's data that are under way, and those of them that got lost. */
let requests = { current: 0, lost: 0 };
beforeEach(() => {
  // What one test has lost may still be waited for in the next.
  requests = { current: 0, lost: 0 };
});

/** `isLost` is told of each of these requests. The function that comes back mends the network. */
function overNetwork(isLost: (path: string) => boolean): () => void {
  // Holds on to the counters of this test, so a late end of a lost request lowers these and not
  // those of the next test.
  const counts = requests;
  globalThis.fetch = async (input, init) => {
    const [, path] = String(input).split('/appdata/v1/');
    if (path === undefined) return fetch(input, init);
    // isLost runs before the count goes up, so requests.current tells it only of the others under
    // way.
    const kind = isLost(path) ? 'lost' : 'current';
    counts[kind]++;
    // A lost request is not sent at all. It stays pending until its caller aborts, so it needs a
    // signal.
    const answer = kind === 'lost' ? once(init?.signal as AbortSignal, 'abort') : fetch(input, init);
    return answer.finally(() => counts[kind]--) as Promise<Response>;
  };
  return () => {
    globalThis.fetch = fetch;
  };
}

/** Lets time pass while the phone waits for what got lost. Gives the seconds with the result. */
async function timeOf<Result>(work: Promise<Result>): Promise<[Result, number]> {
  let isDone = false;
  const done = work.finally(() => {
    isDone = true;
  });
  let seconds = 0;
  while (!isDone) {
    await new Promise(setImmediate);
    // The clock stands still while only genuine requests are under way, or their timeouts could
    // run out before the services have answered.
    if (requests.lost === 0) continue;
    await jest.advanceTimersByTimeAsync(1000);
    seconds++;
  }
  return [await done, seconds];
}

async function addPictures({ files, DataStore, PaletteItem }: Phone, names: readonly string[]) {
  for (const name of names) {
    const uri = `${files.documents}/images/${name}.jpg`;
    // The name is also the content, so its length sets the size: lid has 3 bytes, door 4, house 5
    // and panorama 8.
    await files.writeText(uri, name);
    await DataStore.paletteItemStore.insert(PaletteItem.fromLocalImage({ uri, paletteID: 'folder' }));
  }
}

async function addScans({ DataStore, Scan }: Phone, count: number, form: object = {}) {
  const scans = Array.from(
    { length: count },
    () => new Scan({ batch: '1', senseValues: [1, 2, 3], ...form }),
  );
  await DataStore.scanStore.bulkInsertOrReplace(scans);
}

const spectral = { curve: Array(31).fill(0.5) };

it('sends one thing at a time', async () => {
  const phone = await start();
  await phone.sync();
  const { qcStore } = phone.QCData;
  const [{ uuid: jobUUID }] = await qcStore.fetchJobs();
  await qcStore.createNewQCJobStep({ jobUUID });
  await qcStore.createNewQCJobRun({ jobUUID });
  await addPictures(phone, ['wall', 'door']);
  await addScans(phone, 1);
  await addScans(phone, 1, spectral);

  const sent: string[] = [];
  const together: number[] = [];
  overNetwork((path) => {
    if (/(images\/_upload|scans|spectrums|job-runs|steps)$/.test(path)) {
      sent.push(path);
      // Downloads count here too, so the 0 expected below means that no request to the cloud's
      // data ran beside an upload.
      together.push(requests.current);
    }
    return false;
  });
  expect([await phone.sync(), Math.max(...together)]).toEqual(['complete', 0]);
  expect(new Set(sent).size).toBe(6);
});

const pictureNames = async ({ DataStore }: Phone) =>
  (await DataStore.paletteItemStore.getAllWithUnsyncedImages()).map(
    (item) => /\w+(?=\.jpg)/.exec(item.localImagePath() ?? '')?.[0],
  );

it('sends pictures one by one, the smallest first, with what is saved meanwhile', async () => {
  const phone = await start();
  await addPictures(phone, ['panorama', 'door', 'house']);
  const left: unknown[] = [];
  const results: string[] = [];
  globalThis.fetch = async (input, init) => {
    if (String(input).endsWith('images/_upload')) {
      left.push(await pictureNames(phone));
      if (results.length === 0) await addPictures(phone, ['lid']);
      await addScans(phone, 1);
      results.push(await phone.sync());
      expect(await phone.DataStore.scanStore.needsUpsync()).toBe(false);
    }
    return fetch(input, init);
  };
  expect([await phone.sync(), results]).toEqual(['complete', Array(4).fill('busy')]);
  // Each list still holds the picture being sent. door goes first with 4 bytes, then lid with 3,
  // which was saved during that upload, then house with 5 and panorama with 8.
  expect(left).toEqual([
    ['panorama', 'door', 'house'],
    ['panorama', 'house', 'lid'],
    ['panorama', 'house'],
    ['panorama'],
  ]);
});

it('sends the address of a picture at once, as other phones wait for it', async () => {
  const phone = await start();
  await addPictures(phone, ['door']);
  await phone.sync();
  // Storing the address leaves the item to be sent once more. The step of the clock lets the pass
  // that does so begin, and the loop waits for its end.
  await jest.advanceTimersByTimeAsync(1);
  while (phone.SyncManager.Instance.isSyncing) await new Promise(setImmediate);
  expect(await phone.DataStore.paletteItemStore.needsUpsync()).toBe(false);
});

it('sends a picture once that is shared meanwhile, and leaves its item alone afterwards', async () => {
  const phone = await start();
  await addPictures(phone, ['door']);
  const { paletteItemStore } = phone.DataStore;
  const [item] = await paletteItemStore.getAll();
  const shared: Promise<string | undefined>[] = [];
  let uploads = 0;
  overNetwork((path) => {
    if (path !== 'images/_upload') return false;
    uploads++;
    // Joins the upload under way, as item and file are the same. It settles only with this
    // request, so it is awaited after the pass.
    shared.push(phone.uploadPicture(item));
    return false;
  });
  expect([await phone.sync(), await phone.sync()]).toEqual(['complete', 'complete']);
  const address = (await paletteItemStore.getByID(item.uuid))?.image?.url;
  expect([await shared[0], await phone.uploadPicture(item), uploads]).toEqual([address, address, 1]);
  expect(await paletteItemStore.needsUpsync()).toBe(false);
});

it('lets a picture be shared from a full phone, and sends it once', async () => {
  const phone = await start();
  await addPictures(phone, ['door']);
  let uploads = 0;
  overNetwork((path) => {
    if (path === 'images/_upload') uploads++;
    return false;
  });
  const { db, paletteItemStore } = phone.DataStore;
  const fail = "SELECT raise(ABORT, 'disk is full')";
  // Blocks changes only of rows that are already synced. So the item goes up and is marked, and
  // what fails is storing the address afterwards.
  await db?.run(
    `CREATE TRIGGER isFull BEFORE UPDATE ON PaletteItems WHEN OLD.isSynced = 1 BEGIN ${fail}; END`,
  );
  // No upload has failed here. The pass is partial because the picture is still found after it was
  // tried.
  expect([await phone.sync(), await pictureNames(phone)]).toEqual(['partial', ['door']]);
  const [item] = await paletteItemStore.getAll();
  expect(await phone.uploadPicture(item)).toMatch(services.url);

  await db?.run('DROP TRIGGER isFull');
  expect([await phone.sync(), await pictureNames(phone), uploads]).toEqual(['complete', [], 1]);
});

it('sends no further picture once the phone has left the Wi-Fi that the user wants for it', async () => {
  const phone = await start();
  await phone.SettingsManager.setIsWifiRequiredOnSync(true);
  await addPictures(phone, ['panorama', 'door']);
  globalThis.fetch = async (input, init) => {
    if (String(input).endsWith('images/_upload')) phone.phoneState.set({ network: 'cellular' });
    return fetch(input, init);
  };
  // door is smaller and goes first. The network is checked before each picture, not during one, so
  // door arrives and panorama stays.
  expect([await phone.sync(), await pictureNames(phone)]).toEqual(['partial', ['panorama']]);
});

it('lets a picture rest as long again as the service has failed at it, unless somebody asks or the network is new', async () => {
  const phone = await start();
  const sent: string[] = [];
  globalThis.fetch = async (input, init) => {
    if (!String(input).endsWith('images/_upload')) return fetch(input, init);
    const form = init?.body as FormData;
    const name = await (form.get('uploadfile') as File).text();
    sent.push(name);
    return name === 'door' ? new Response('{}', { status: 503 }) : fetch(input, init);
  };
  const startedAt = Date.now();
  let minutes = 0;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => startedAt + minutes * 60_000);
  const sentAfter = async (time: number) => {
    minutes = time;
    sent.length = 0;
    // Runs the picture stage alone, since phone.sync() would wake what rests. The failure at door
    // is expected and ignored.
    await phone.uploadImgs(new phone.SyncPass(false), async () => true).catch(() => {});
    return [time, ...sent];
  };

  await addPictures(phone, ['door']);
  // Each rest is the last failure minus the first: 0 minutes after the failure at 0, then 1, 2 and
  // 4 after those at 1, 2 and 4. So door still rests at 7.
  for (const time of [0, 1, 2, 4]) expect(await sentAfter(time)).toEqual([time, 'door']);
  await addPictures(phone, ['lid']);
  expect(await sentAfter(7)).toEqual([7, 'lid']);
  // After the failure at 100 the rest would be 100 minutes but is capped at 30: 131 is late
  // enough, while 160 is only 29 after 131.
  for (const time of [100, 131]) expect(await sentAfter(time)).toEqual([time, 'door']);
  expect(await sentAfter(160)).toEqual([160]);
  for (const network of ['none', 'cellular'] as const) phone.phoneState.set({ network });
  // The new network clears the failures, so 160 counts as the first one, with no rest. After 161
  // the rest is 1 minute, which 161.5 falls into.
  for (const time of [160, 161]) expect(await sentAfter(time)).toEqual([time, 'door']);
  expect(await sentAfter(161.5)).toEqual([161.5]);
  expect([await phone.sync(), sent]).toEqual(['partial', ['door']]);
  clock.mockRestore();
});

it('begins anew with pictures that were on their way when their session ended', async () => {
  const phone = await start();
  await addPictures(phone, ['door']);
  const mend = overNetwork((path) => path === 'images/_upload');
  void phone.sync();
  while (requests.lost === 0) await new Promise(setImmediate);
  await phone.signOut();
  mend();
  // Uploads are remembered by session, so this one does not join the promise of the lost request.
  await phone.signIn('owner@example.com');
  expect([await phone.sync(), await pictureNames(phone)]).toEqual(['complete', []]);
});

it('leaves a picture deleted that another phone has deleted while it was on its way', async () => {
  const [first, second] = [await start(), await start()];
  await second.sync();
  await addPictures(first, ['door']);
  const pictures = ({ DataStore }: Phone) => DataStore.paletteItemStore.getAll();
  globalThis.fetch = async (input, init) => {
    if (String(input).endsWith('images/_upload')) {
      await second.sync();
      await second.DataStore.paletteItemStore.markAsDeleted(await pictures(second));
      await second.sync();
    }
    return fetch(input, init);
  };
  // The first pass stores the address in an item that is deleted in the cloud by then; the next
  // has to merge the deletion rather than bring the item back to life.
  for (const phone of [first, first, second]) expect(await phone.sync()).toBe('complete');
  expect([await pictures(first), await pictures(second)]).toEqual([[], []]);
});

it('ends a pass soon that begins in silence, says so, and completes the next', async () => {
  const phone = await start();
  await addScans(phone, 120, spectral);
  const asked: string[] = [];
  const mend = overNetwork((path) => asked.push(path) > 0);
  const [result, seconds] = await timeOf(phone.sync());
  // The same path twice and nothing after it: silence ends the whole pass, and none of the 120
  // scans is tried.
  expect([result, asked]).toEqual(['offline', ['palettes/_all', 'palettes/_all']]);
  expect(seconds).toBeLessThan(180);
  mend();
  expect(await phone.sync()).toBe('complete');

  phone.flushLogs();
  const logged = async () => JSON.stringify((await get(services.test('log?path=/analytics/i/v1/logs'))).json);
  while (!(await logged()).includes('the service is silent'));
  expect(await logged()).toMatch(/"failed\W+value\W+stringValue\W+lost"/);
});

it('takes one unreadable answer for the failure of one stage', async () => {
  const phone = await start();
  await addScans(phone, 1);
  const then = { headers: { 'Content-Type': 'text/html' }, garble: true };
  const path = '/appdata/v1/palettes/_all';
  await post(services.test('switches'), appHeaders(), { method: 'POST', path, then, times: 0 });
  // Unlike silence, an unreadable answer costs only its own stage: palettes do not count as
  // synced, while inspections still come through.
  expect(await phone.sync()).toBe('partial');
  const { Palettes, Inspections } = phone.SyncKey;
  expect([await Palettes.hasSyncedBefore(), await Inspections.hasSyncedBefore()]).toEqual([false, true]);
});
