/*
 * Runs whole sync passes of simulated phones against the test services and checks what the phones
 * and the cloud hold afterwards. Records get into the cloud by upload or by the pass of another
 * phone, answer changes how the service replies to a path, and requests reads what it was asked.
 * The result of phone.sync() is compared together with the stores, since a pass may end as
 * 'partial' and still have delivered something. The log and the switches outlive a pass, so where
 * a test deletes them decides what is counted and which replies still hold.
 */
import { appHeaders, get, post, signedIn } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { servicesForPhones } from './testing/servicesForPhones';
import { startPhone } from './testing/startPhone';

const services = servicesForPhones();
const { test } = services;

const start = (edition = 'quillet') => startPhone({ servicesUrl: services.url, edition });

interface Logged {
  path: string;
  status: number;
  body: { limit: number; skip: number; query: { paletteID?: object } };
}

/**
 * Entries pile up from pass to pass, so a count covers everything since the test began or last
 * deleted the log.
 */
const requests = async (path: string): Promise<Logged[]> =>
  (await get(test(`log?path=/appdata/v1/${path}`))).json;

/** The folders whose items were asked for, if not those of all. */
const itemSearches = async () =>
  (await requests('paletteItems/_search')).map(({ body }) => body.query.paletteID);

/**
 * As the tests use it, a switch without times serves for one request, times: 0 lasts until the
 * switches are deleted, and record narrows it to a single record.
 */
const answer = (path: string, then: object, more: object = {}) =>
  post(test('switches'), appHeaders(), { method: 'POST', path: `/appdata/v1/${path}`, then, ...more });

const email = 'owner@example.com';
/**
 * Each index is one second later than the one before, so the highest is the newest: scan-129 was
 * made 129 seconds after scan-0.
 */
const chromaScan = (index: number) => ({
  _id: `scan-${index}`,
  batch: '1',
  serial: 'CZ',
  senseValues: [1, 2, 3],
  locallyCreatedAt: new Date(1.7e12 + index * 1000).toISOString(),
});

/**
 * Writes to the cloud past any phone, under the account that the phones use, so a phone learns of
 * it only by its next pass.
 */
const upload = async (path: string, body: object) =>
  post(`${services.url}/appdata/v1/${path}`, await signedIn(services.url, email), body);

it('brings the newest hundred scans, the first at once, and misses none after an interruption', async () => {
  await upload('scans', { scans: Array.from({ length: 130 }, (_, index) => chromaScan(index)) });
  const phone = start('colorZephor');
  await phone.signIn(email);
  const count = () => phone.DataStore.scanStore.getCount();

  // Cuts the network as soon as the first page is stored, which leaves 20 scans. The listener has
  // to be ended before the later passes, or it would interrupt them too.
  const end = phone.DataStore.eventEmitter.on('scans_updated', () =>
    phone.phoneState.set({ network: 'none' }),
  );
  expect([await phone.sync(), await count()]).toEqual(['offline', 20]);
  end();
  expect(await phone.sync()).toBe('offline');
  phone.phoneState.set({ network: 'auto' });
  // From here on the log shows only the resumed pass. It starts at skip 0 again, and its pages of
  // 20, 50 and 30 make up the hundred.
  await send('DELETE', test('log'));
  expect([await phone.sync(), await count()]).toEqual(['complete', 100]);
  const pages = (await requests('scans/_all')).map(({ body }) => [body.limit, body.skip]);
  expect(pages).toEqual([
    [20, 0],
    [50, 20],
    [30, 70],
  ]);
  // The cloud had 130 scans, so 30 older ones never came down. They must not move up into the
  // place of the deleted hundred.
  await phone.DataStore.scanStore.markAllAsDeleted();
  expect([await phone.sync(), await count()]).toEqual(['complete', 0]);
});

it('brings the scans of a Color Zephor 2 to an edition that knows no other colorimeter', async () => {
  await upload('scans', { scans: [chromaScan(1)] });
  const phone = start('norvette');
  await phone.signIn(email);
  expect([await phone.sync(), await phone.DataStore.scanStore.getCount()]).toEqual(['complete', 1]);
});

it('brings everything again when the account has lost its database', async () => {
  await upload('scans', { scans: [chromaScan(1)] });
  const phone = start('colorZephor');
  await phone.signIn(email);
  await phone.sync();
  await phone.signOut();
  // SyncKey keeps its cursors in keyValue, not in this file. If they survived the loss, the next
  // pass would ask only for changes after scan-1, and the new database would stay empty.
  await phone.files.remove(`${phone.files.documents}/appdata-${email}.db`);
  await phone.signIn(email);
  expect(await phone.DataStore.scanStore.getCount()).toBe(0);
  await phone.sync();
  expect(await phone.DataStore.scanStore.getCount()).toBe(1);
});

describe('upload', () => {
  // Stores scans that the cloud has not seen yet, named scan-0, scan-1 and so on. unsynced reads
  // the store at each call, so it can be compared after every pass.
  const savePhoneScans = async (count: number) => {
    const phone = start();
    await phone.signIn(email);
    const scans = Array.from({ length: count }, (_, index) => new phone.Scan(chromaScan(index)));
    await phone.DataStore.scanStore.bulkInsertOrReplace(scans);
    const unsynced = async () => (await phone.DataStore.scanStore.getAllUnsynced()).map(({ uuid }) => uuid);
    return { phone, scans, unsynced };
  };

  it('gives up a refused record after three passes, and no other, but tries again each hour, and says so', async () => {
    const { phone, unsynced } = await savePhoneScans(3);
    await answer('scans', { status: 400 }, { times: 0, record: 'scan-1' });
    // Two refusals leave scan-1 waiting, and the third takes it off the list. The passes stay
    // 'partial' all the same, because the cloud still lacks the record.
    for (const left of [['scan-1'], ['scan-1'], [], []]) {
      expect([await phone.sync(), await unsynced()]).toEqual(['partial', left]);
    }
    await send('DELETE', test('switches'));
    // The clock is set one hour past the last refusal, which is enough for a new try. Without the
    // switch it succeeds, and the cloud has all three scans.
    const later = Date.now() + 60 * 60 * 1000;
    jest.spyOn(Date, 'now').mockImplementation(() => later);
    expect(await phone.sync()).toBe('complete');
    expect((await get(test('store/scans'))).json).toHaveLength(3);
    jest.restoreAllMocks();
  });

  it('lacks nothing that was deleted before the service has taken it', async () => {
    const { phone, scans } = await savePhoneScans(1);
    await answer('scans', { status: 400 }, { times: 0 });
    expect(await phone.sync()).toBe('partial');
    await phone.DataStore.scanStore.markAsDeleted(scans);
    // The switch still refuses every scan, so 'complete' shows that a record which never reached
    // the cloud is no longer missed once it is deleted.
    expect(await phone.sync()).toBe('complete');
  });

  it('asks for no further pass when the service refuses a deletion', async () => {
    const phone = start();
    await phone.signIn(email);
    const { DataStore, Palette, PaletteItem } = phone;
    const folder = new Palette();
    const item = new PaletteItem({ webColor: { L: 50, a: 0, b: 0 }, paletteID: folder.uuid });
    await DataStore.paletteStore.insert(folder);
    await DataStore.paletteItemStore.insert(item);
    // Folder and item have to be in the cloud before they are deleted; otherwise there would be no
    // deletion for the service to refuse.
    for (const _ of [1, 2]) await phone.sync();
    await DataStore.paletteStore.markAsDeleted([folder]);
    await answer('paletteItems', { status: 400 }, { times: 0, record: item.uuid });
    // Deleting the folder deletes its item too, and the service refuses that item. As with other
    // records, the third refusal ends the wish for another pass.
    for (const isWaiting of [true, true, false]) {
      await phone.sync();
      expect(await DataStore.needsUpsync()).toBe(isWaiting);
    }
    expect(await DataStore.paletteStore.needsUpsync()).toBe(false);
    // The deletion of the folder remains unsynced without asking for a pass, so needsUpsync and
    // getAllUnsynced differ here on purpose.
    expect(await DataStore.paletteStore.getAllUnsynced()).toHaveLength(1);
  });

  it('keeps everything for the next pass when the service fails, and says so', async () => {
    const { phone, unsynced } = await savePhoneScans(2);
    // A 503 concerns the service and not the records, so both keep waiting. The switch serves
    // once, and the next pass delivers them.
    await answer('scans', { status: 503 });
    expect([await phone.sync(), await unsynced()]).toEqual(['partial', ['scan-0', 'scan-1']]);
    expect([await phone.sync(), await unsynced()]).toEqual(['complete', []]);
  });

  it('keeps everything while the service refuses all alike', async () => {
    const { phone, unsynced } = await savePhoneScans(3);
    await answer('scans', { status: 403 }, { times: 0 });
    // Four passes are one more than a record refused with 400 survives. That all three scans still
    // go up afterwards shows that a 403 is not counted against them.
    for (let pass = 0; pass < 4; pass++) expect(await phone.sync()).toBe('partial');
    await send('DELETE', test('switches'));
    expect([await phone.sync(), await unsynced()]).toEqual(['complete', []]);
  });

  it("takes a network's log-in page for no answer", async () => {
    const { phone, unsynced } = await savePhoneScans(1);
    // No error status is set, so the phone has to tell from the content that this is not the
    // service speaking, and must keep the scan as unsynced.
    await answer('scans', { headers: { 'Content-Type': 'text/html' }, garble: true });
    expect([await phone.sync(), await unsynced()]).toEqual(['partial', ['scan-0']]);
  });

  it.each([null, 'Welcome', { error: 'busy' }])(
    'believes the answer %j only where the cloud has the records',
    async (body) => {
      const { phone, unsynced } = await savePhoneScans(1);
      // This answer takes the place of the real one, so the scan never reaches the cloud. The
      // phone must not take status 200 as proof.
      await answer('scans', { status: 200, body });
      expect([await phone.sync(), await unsynced()]).toEqual(['partial', ['scan-0']]);
      // An empty path in a JSON Patch means the whole document. The service handles the upload
      // itself and only its answer is replaced, so the scan is in the cloud and the same odd body
      // does no harm.
      await answer('scans', { patch: [{ op: 'replace', path: '', value: body }] });
      expect([await phone.sync(), await unsynced()]).toEqual(['complete', []]);
    },
  );

  it('sends again what the user changes while it is sent', async () => {
    const { phone, scans, unsynced } = await savePhoneScans(2);
    await answer('scans', { delay: 1000 });
    const pass = phone.sync();
    // Waits until the upload has reached the service, which holds its answer back for a second.
    // Only then is scan-0 saved again, so the answer belongs to the older state and must not mark
    // the newer one as synced.
    while ((await requests('scans')).length === 0);
    await phone.DataStore.scanStore.insertOrReplace(scans[0]);
    expect([await pass, await unsynced()]).toEqual(['complete', ['scan-0']]);
  });
});

describe('folders', () => {
  // Both phones use the same account, so what one sends up the other gets with its next pass.
  const startBoth = async () => {
    const [first, second] = [start(), start()];
    await first.signIn(email);
    await second.signIn(email);
    return [first, second];
  };
  const webColor = { L: 50, a: 0, b: 0, illuminant: 'D50', observer: 'TWO_DEGREE' };
  // Takes the folder first, so that the result can be handed to map over a list of item ids.
  const itemIn = (paletteID: string) => (_id: string) => ({ _id, paletteID });

  it('are the same on every phone, also after moving and deleting', async () => {
    const [first, second] = await startBoth();
    const { paletteStore, paletteItemStore } = first.DataStore;
    const [walls, doors] = ['Walls', 'Doors'].map((name) => new first.Palette({ name }));
    for (const palette of [walls, doors]) await paletteStore.insert(palette);
    const item = new first.PaletteItem({ name: 'Grey', webColor, paletteID: walls.uuid });
    await paletteItemStore.insert(item);

    // The first phone has to sync before the second, or the second would still show the state
    // before the last change. Items are shown by the name of their folder, so one whose folder is
    // missing would appear as undefined.
    const shown = async () => {
      expect([await first.sync(), await second.sync()]).toEqual(['complete', 'complete']);
      const { DataStore } = second;
      const palettes = await DataStore.paletteStore.getAll();
      const items = await DataStore.paletteItemStore.getAll();
      const nameOf = (uuid: string) => palettes.find((palette) => palette.uuid === uuid)?.name;
      return [palettes.map(({ name }) => name).sort(), items.map(({ paletteID }) => nameOf(paletteID))];
    };
    expect(await shown()).toEqual([['Doors', 'Walls'], ['Walls']]);

    await paletteItemStore.markAsDeleted([item]);
    // A move is a deletion and a new item with the same contents in the other folder. The second
    // phone must end up with one item, not with two or none.
    await paletteItemStore.insert(
      new first.PaletteItem({ ...item.copy().toServerJSON(), paletteID: doors.uuid }),
    );
    expect(await shown()).toEqual([['Doors', 'Walls'], ['Doors']]);

    await paletteStore.markAsDeleted([doors]);
    // The empty list shows that the item went with its folder; left behind, it would appear as
    // undefined.
    expect(await shown()).toEqual([['Walls'], []]);
  });

  it('come with all their items, and none is asked for twice', async () => {
    const counts = { large: 120, empty: 0, small: 7 };
    // Reversed, so that large goes up last and is the newest. The phone asks for the newest first,
    // hence the order large, empty, small in the search below.
    for (const [paletteID, count] of Object.entries(counts).reverse()) {
      const paletteItems = Array.from({ length: count }, (_, index) => ({
        _id: `${paletteID}-${index}`,
        paletteID,
      }));
      await upload('paletteItems', { paletteItems });
      await upload('palettes', { palettes: [{ _id: paletteID, name: paletteID }] });
    }
    const phone = start();
    await phone.signIn(email);
    await phone.DataStore.paletteStore.insert(new phone.Palette({ uuid: 'own' }));
    await send('DELETE', test('log'));
    expect(await phone.sync()).toBe('complete');
    // The first is about what the cloud may have lost, the second about the phone's own folder, before that goes up.
    expect(await requests('palettes/_all')).toHaveLength(3);
    expect(await itemSearches()).toEqual([undefined, { $in: ['own', 'large', 'empty', 'small'] }, undefined]);
    // 120 from large, none from empty and 7 from small make 127.
    expect(await phone.DataStore.paletteItemStore.getCount()).toBe(127);
  });

  type Phone = ReturnType<typeof start>;
  it.each<[string, (phone: Phone) => unknown]>([
    ['keeps the other', () => {}],
    [
      'loses the other',
      ({ CurrentUser }) => {
        const { subscriptions, active_subscription } = CurrentUser;
        // The package that drops out is the one under which the first pass ran. SyncKey finds
        // cursors through the list of subscriptions, so those that brought the colors can no
        // longer be found that way.
        CurrentUser.subscriptions = subscriptions.filter(({ id }) => id === active_subscription?.id);
      },
    ],
    ['has to begin anew after an update', ({ SyncKey }) => SyncKey.forgetAll()],
  ])('lack no color when the package is new to the phone, and the account %s', async (_, change) => {
    await upload('paletteItems', { paletteItems: [itemIn('walls')('a'), itemIn('gone')('b')] });
    await upload('palettes', { palettes: [{ _id: 'walls' }, { _id: 'gone', isDeleted: true }] });
    const phone = start();
    await phone.signIn(email);
    await phone.sync();
    // This item comes after the first pass, so the phone has a and lacks c. Cursors taken over
    // from the other package must not skip it.
    await upload('paletteItems', { paletteItems: [itemIn('walls')('c')] });

    const { CurrentUser, DataStore } = phone;
    const { active_subscription: before } = CurrentUser;
    const other = CurrentUser.sortedSubscriptions().find(({ id }) => id !== before?.id);
    await CurrentUser.setActiveSubscription(other);
    expect(CurrentUser.active_subscription).not.toBe(before);
    await change(phone);
    await send('DELETE', test('log'));
    expect(await phone.sync()).toBe('complete');
    // Items a and c. Item b belongs to a deleted folder and does not count here.
    expect(await DataStore.paletteItemStore.getCountByPaletteID('walls')).toBe(2);
    expect(await DataStore.paletteStore.getCount()).toBe(1);
    // One search without a list of folders is enough, whether the phone goes on from earlier
    // cursors or begins anew.
    expect(await itemSearches()).toEqual([undefined]);
  });

  it('come though the row of one is damaged', async () => {
    const phone = start();
    await phone.signIn(email);
    const { db, paletteStore } = phone.DataStore;
    const names = async () => (await paletteStore.getAll()).map(({ name }) => name).sort();
    await upload('palettes', { palettes: [{ _id: 'walls', name: 'Walls' }] });
    await phone.sync();
    // A lone brace cannot be parsed as JSON. The statement has no condition, but Walls is the only
    // folder on the phone so far. The pass must still complete, and getAll leaves out the damaged
    // row.
    await db?.run("UPDATE Palettes SET json = '{'");
    await upload('palettes', { palettes: [{ _id: 'doors', name: 'Doors' }] });
    expect([await phone.sync(), await names()]).toEqual(['complete', ['Doors']]);
  });

  it('come whole though items leave them between two answers', async () => {
    await upload('paletteItems', { paletteItems: ['a', 'b', 'c', 'd', 'e'].map(itemIn('folder')) });
    await upload('palettes', { palettes: [{ _id: 'folder' }, { _id: 'other' }] });
    const phone = start();
    await phone.signIn(email);
    const { searchPaletteItemsByPaletteIds } = phone.appData;
    // Answers are cut to two items, and after each one item a is moved to another folder. If the
    // first answer held a and b, the folder would then list b, c, d, e, and going on after the
    // second place would start at d and lose c.
    phone.appData.searchPaletteItemsByPaletteIds = async (search) => {
      const answer = await searchPaletteItemsByPaletteIds({ ...search, limit: 2 });
      await upload('paletteItems', { paletteItems: ['a'].map(itemIn('gone')) });
      return answer;
    };
    expect(await phone.sync()).toBe('complete');
    const items = await phone.DataStore.paletteItemStore.getAll();
    expect(items.map(({ uuid, paletteID }) => `${uuid} in ${paletteID}`).sort()).toEqual([
      'a in gone',
      ...['b', 'c', 'd', 'e'].map((uuid) => `${uuid} in folder`),
    ]);
  });

  it.each<[string, string, (phone: Phone) => unknown]>([
    ['a lost network', 'offline', ({ phoneState }) => phoneState.set({ network: 'none' })],
    ['a user who signs out', 'cancelled', ({ SyncManager }) => SyncManager.Instance.cancelSync()],
  ])('go on where %s has stopped them', async (_, result, interrupt) => {
    const ids = Array.from({ length: 15 }, (_, index) => `folder-${index}`);
    const withItem = async (_id: string) => {
      await upload('paletteItems', { paletteItems: [{ _id: `item of ${_id}`, paletteID: _id }] });
      await upload('palettes', { palettes: [{ _id, name: _id }] });
    };
    // One after the other, so that folder-14 is the newest and folder-0 the oldest.
    for (const id of ids) await withItem(id);
    const phone = start();
    await phone.signIn(email);
    const end = phone.DataStore.eventEmitter.on('palette_added_or_removed', () => void interrupt(phone));
    const { paletteStore, paletteItemStore } = phone.DataStore;
    // The interruption comes with the first event, when the ten newest folders are stored,
    // folder-14 to folder-5.
    expect([await phone.sync(), await paletteStore.getCount()]).toEqual([result, 10]);
    end();
    phone.phoneState.set({ network: 'auto' });

    // Meanwhile an item of a folder that has come already is deleted.
    const [changed] = ids.slice(-1);
    await upload('paletteItems', {
      paletteItems: [{ _id: `item of ${changed}`, paletteID: changed, isDeleted: true }],
    });
    await send('DELETE', test('log'));
    expect(await phone.sync()).toBe('complete');
    // Only the five folders still missing are searched by id, newest first. The search without
    // folders has to find the item deleted meanwhile in folder-14, which was already on the phone.
    expect(await itemSearches()).toEqual([{ $in: ids.slice(0, 5).reverse() }, undefined]);
    // All 15 folders are there, and 14 items, since one of the 15 was deleted.
    expect([await paletteStore.getCount(), await paletteItemStore.getCount()]).toEqual([15, 14]);
  });

  it('come without their pictures, which follow', async () => {
    const [first, second] = await startBoth();
    const uri = `${first.files.documents}/images/wall.jpg`;
    await first.files.writeText(uri, 'a wall');
    const { paletteStore, paletteItemStore } = first.DataStore;
    const paletteID = 'walls';
    await paletteStore.insert(new first.Palette({ uuid: paletteID }));
    for (const each of [uri, '/gone.jpg']) {
      await paletteItemStore.insert(first.PaletteItem.fromLocalImage({ uri: each, paletteID }));
    }
    // The second phone gets items that were made from files of the first. Looking for those paths
    // here would fail, and its passes must complete nonetheless.
    jest.spyOn(second.files, 'exists').mockRejectedValue(new Error('No path of this phone'));
    const addresses = async () => {
      expect(await second.sync()).toBe('complete');
      return (await second.DataStore.paletteItemStore.getAll()).map(({ image }) => image?.url).sort();
    };
    await answer('images/_upload', { status: 503 });
    // The failed picture makes the pass 'partial', but the items themselves are up, so no record
    // is waiting.
    expect([await first.sync(), await first.DataStore.needsUpsync()]).toEqual(['partial', false]);
    expect(await addresses()).toEqual([undefined, undefined]);
    // The first pass sends the picture, which changes the item and leaves it waiting again; the
    // second sends the item with its address.
    for (const isWaiting of [true, false]) {
      expect([await first.sync(), await first.DataStore.needsUpsync()]).toEqual(['complete', isWaiting]);
    }
    // Sorting puts undefined last, so the picture that was sent comes first and the item whose
    // file does not exist second.
    expect(await addresses()).toEqual([expect.stringMatching(/^http/), undefined]);
  });

  it('go up without a picture that is refused three times, also when they change later', async () => {
    const [first] = await startBoth();
    const uri = `${first.files.documents}/images/wall.jpg`;
    await first.files.writeText(uri, 'a wall');
    const { paletteItemStore } = first.DataStore;
    const item = first.PaletteItem.fromLocalImage({ uri, paletteID: 'folder' });
    await paletteItemStore.insert(item);
    await answer('images/_upload', { status: 413 }, { times: 0 });
    // The log is not deleted in between, so the numbers are totals: the fourth pass sends no
    // picture, yet stays 'partial' because the cloud lacks it.
    for (const tries of [1, 2, 3, 3]) {
      expect(await first.sync()).toBe('partial');
      expect(await requests('images/_upload')).toHaveLength(tries);
    }
    // The change makes the item wait again. It has to go up with its notes, without being held
    // back by the refused picture.
    await paletteItemStore.change(item.uuid, (stored) => {
      stored.notes = 'Oak';
    });
    expect([await first.sync(), await paletteItemStore.needsUpsync()]).toEqual(['partial', false]);
    expect((await get(test('store/paletteItems'))).json).toMatchObject([{ notes: 'Oak' }]);
    await paletteItemStore.markAsDeleted([item]);
    // With the item deleted, its picture is no longer missed.
    expect(await first.sync()).toBe('complete');
  });

  it('announce what came, once the folder is there too', async () => {
    const [first, second] = await startBoth();
    const walls = new first.Palette({ name: 'Walls' });
    const item = new first.PaletteItem({ webColor, paletteID: walls.uuid });
    await first.DataStore.paletteStore.insert(walls);
    await first.DataStore.paletteItemStore.insert(item);
    await first.sync();

    const seen: unknown[] = [];
    const { eventEmitter, paletteStore, paletteItemStore } = second.DataStore;
    // The counts are read when the event arrives, so 1 and 1 show that folder and item were both
    // stored before anyone was told. After the deletion they are 1 and 0.
    eventEmitter.on('palette_item_added_or_removed', async (_, source) => {
      seen.push([source, await paletteStore.getCount(), await paletteItemStore.getCount()]);
    });
    eventEmitter.on('palette_updated', (uuid, source) => seen.push([uuid, source]));
    await second.sync();
    await first.DataStore.paletteItemStore.markAsDeleted([item]);
    await first.sync();
    await second.sync();
    expect(seen).toEqual([
      [walls.uuid, 'remote'],
      ['remote', 1, 1],
      ['remote', 1, 0],
    ]);
  });

  it('stay deleted on every phone though their colors follow later', async () => {
    const [first, second] = await startBoth();
    const walls = new first.Palette({ name: 'Walls' });
    await first.DataStore.paletteStore.insert(walls);
    await first.DataStore.paletteItemStore.insert(new first.PaletteItem({ webColor, paletteID: walls.uuid }));
    for (const phone of [first, second]) await phone.sync();
    await first.DataStore.paletteStore.markAsDeleted([walls]);
    // Fails one upload of items, so their deletion may reach the cloud only with the first phone's
    // next pass. The second phone syncs after each of the two and must not bring the folder back.
    await answer('paletteItems', { status: 503 });
    for (const phone of [first, second, first, second]) await phone.sync();
    expect(await second.DataStore.paletteStore.getCount()).toBe(0);
  });
});

it('delivers the reports that were kept, and drops those that the service refuses', async () => {
  const phone = start();
  await phone.signIn(email);
  const { calibrationStore, verificationStore } = phone.DataStore;
  const scan = new phone.Scan(chromaScan(1));
  for (const scans of [[], []]) await calibrationStore.insert({ scans });
  for (const de of [1, 2]) await verificationStore.insert([{ de, did_pass: true, scan }]);
  const left = async () => [
    (await calibrationStore.getAll()).length,
    (await verificationStore.getAll()).length,
  ];
  const [{ _id: record }] = await verificationStore.getAll();

  await answer('calibrations', { status: 503 });
  await answer('verifications', { status: 400 }, { times: 0, record });
  // The failure keeps both calibrations for later. Of the verifications one is delivered and the
  // other refused, and neither stays on the phone.
  expect([await phone.sync(), await left()]).toEqual(['partial', [2, 0]]);
  await answer('calibrations', { status: 400 }, { times: 0 });
  // A refused report is dropped at once and does not make the pass 'partial', unlike a refused
  // scan.
  expect([await phone.sync(), await left()]).toEqual(['complete', [0, 0]]);
  expect((await get(test('store/verifications'))).json).toHaveLength(1);
});

it('counts as offline until the service has answered all questions, whatever it refuses to take', async () => {
  const phone = start();
  await phone.signIn(email);
  await phone.DataStore.scanStore.insertOrReplace(new phone.Scan(chromaScan(1)));
  const refuseScans = () => answer('scans', { status: 400 }, { times: 0 });
  await refuseScans();
  const pass = async () => [await phone.sync(), phone.SyncManager.Instance.isOffline];
  // The network is there, but one question stays unanswered, and that alone makes the phone count
  // as offline.
  await answer('palettes/_all', { status: 503 }, { times: 0 });
  expect(await pass()).toEqual(['partial', true]);
  await send('DELETE', test('switches'));
  // Deleting the switches also ended the refusal of scans, so it is set again. The pass is still
  // 'partial', but every question has now been answered.
  await refuseScans();
  expect(await pass()).toEqual(['partial', false]);
});

it('looks for news as soon as the network is back', async () => {
  const phone = start();
  await phone.signIn(email);
  const manager = phone.SyncManager.Instance;
  phone.phoneState.set({ network: 'none' });
  expect(await phone.sync()).toBe('offline');
  phone.phoneState.set({ network: 'auto' });
  jest.advanceTimersByTime(3000);
  // No one calls sync after the network returns, so the test passes by reaching its end. If no
  // pass began, this loop would go on until Jest's time limit.
  while (!manager.isSyncing) await new Promise(setImmediate);
  while (manager.isSyncing) await new Promise(setImmediate);
});

it('answers the notice of another phone without one of its own, unless it has news', async () => {
  const phone = start();
  await phone.signIn(email);
  const manager = phone.SyncManager.Instance;
  await phone.AWSPubSub.init(manager);
  // Lets the scheduled pass start and end, then counts all notices published so far, not just
  // those of the last pass.
  const notices = async () => {
    jest.advanceTimersByTime(3000);
    while (!manager.isSyncing) await new Promise(setImmediate);
    while (manager.isSyncing) await new Promise(setImmediate);
    const log: unknown[] = (await get(test('log?service=broker&method=PUBLISH'))).json;
    return log.length;
  };
  manager.scheduleSync({ isNotice: true });
  expect(await notices()).toBe(0);
  // Both requests are served by one pass. The one that did not come from a notice decides, so the
  // other phones are told.
  manager.scheduleSync({ isNotice: true });
  manager.scheduleSync();
  expect(await notices()).toBe(1);
  // The report gives the phone something to send, so even a pass started by a notice publishes one
  // of its own, and the total rises to 2.
  await phone.DataStore.calibrationStore.insert({ scans: [] });
  manager.scheduleSync({ isNotice: true });
  expect(await notices()).toBe(2);
  phone.AWSPubSub.cleanup();
});

it('leaves the next account alone when a pass outlasts its own', async () => {
  await upload('scans', { scans: [chromaScan(1)] });
  const phone = start('colorZephor');
  await phone.signIn(email);
  await answer('scans/_all', { delay: 2000 });
  const pass = phone.sync();
  // The user signs out only after the request has arrived, so the first account's answer is still
  // on its way when the next one signs in.
  while ((await requests('scans/_all')).length === 0);
  await phone.signOut();
  expect(phone.openDialogs.snapshot()).toEqual([]);
  await phone.signIn('member@example.com');
  expect(await phone.sync()).toBe('complete');
  expect(await pass).toBe('cancelled');
  expect(await phone.DataStore.scanStore.getCount()).toBe(0);
  // SyncKey looks up the active package at the moment of writing, so a late pass could move the
  // cursor of the new account. The year 1995 is its starting value and shows that nothing was
  // written.
  expect((await phone.SyncKey.Scans.lastSyncDate()).getFullYear()).toBe(1995);
});
