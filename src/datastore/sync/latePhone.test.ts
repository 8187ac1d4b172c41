/*
 * Lets several phones of one account share test services, and compares the texts they show for
 * colors that were saved from scans. A late phone gets such a color without its scan, so what is
 * written there waits on the phone until a sync fetches the scan and puts the edit on it. To keep
 * a scan out of reach, it is uploaded first and a hundred newer ones are added before the late
 * phone starts. The order of the syncs matters, as phones learn of each other's edits only through
 * the cloud.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { appHeaders, post, signedIn } from '../../../services/testing/client';
import { Edits } from './testing/Edits';
import { randomOf } from './testing/randomOf';
import type { Phone } from './testing/recordKinds';
import { servicesForPhones } from './testing/servicesForPhones';
import { startPhone } from './testing/startPhone';

const services = servicesForPhones();

const email = 'owner@example.com';
const curve = Array(31).fill(0.5);
const reading = { batch: '1', serial: 'S', senseValues: [1, 2, 3] };

async function start(edition: string): Promise<Phone> {
  const phone = startPhone({ servicesUrl: services.url, edition });
  await phone.signIn(email);
  return phone;
}

/** A phone that starts now gets none of the older ones. */
async function addHundredScans(): Promise<void> {
  const locallyCreatedAt = '2100-01-01T00:00:00.000Z';
  const toScan = (_: unknown, index: number) => ({
    ...reading,
    curve,
    _id: `new ${index}`,
    locallyCreatedAt,
  });
  // Exactly as many as a new phone takes: a first batch of 20, then pages of 50 and 30. A scan
  // that was saved earlier is number 101 and stays in the cloud.
  const scans = Array.from({ length: 100 }, toScan);
  await post(`${services.url}/appdata/v1/spectrums`, await signedIn(services.url, email), { scans });
}

/** What a phone shows of the colors that were saved from scans. */
const savedScans = async ({ DataStore }: Phone) =>
  (await DataStore.paletteItemStore.getAll())
    .filter(({ scan }) => scan)
    .map((item) => {
      const { uuid, itemName: name, notes, projectName } = item;
      return { uuid, item, texts: { name, notes, projectName } };
    });

/** As a page does it after a scan. An edition has instruments of one kind. */
async function saveScan(phone: Phone, paletteID: string, name: string): Promise<string> {
  const scan = new phone.Scan(phone.themeManager.isBrantix ? { ...reading, curve } : reading);
  await phone.DataStore.scanStore.insert(scan);
  const item = phone.PaletteItem.fromScan({ scan, paletteID });
  await phone.DataStore.paletteItemStore.insert(item);
  // The name is written after both records are stored, the same way as the later edits in these
  // tests.
  await phone.saveDetails(item, { name });
  return item.uuid;
}

/**
 * Counts the history in both ways that the store offers, since a scan fetched only for a color has
 * to be missing from either. The limit of 1000 is well above the hundred scans, so it cuts nothing
 * off.
 */
const history = async ({ DataStore }: Phone) => {
  const scans = await DataStore.scanStore.getAll({ take: 1000 });
  return [await DataStore.scanStore.getCount(), scans.length];
};

/** Its account has a saved scan that no later phone gets by itself. */
async function startOld(): Promise<Phone> {
  const old = await start('quillet');
  const folder = new old.Palette();
  await old.DataStore.paletteStore.insert(folder);
  await saveScan(old, folder.uuid, 'Hall');
  await old.sync();
  await addHundredScans();
  return old;
}

it('changes the texts of a scan that came too early for the phone, of its own instruments or others', async () => {
  const old = await startOld();
  // The hundred scans are spectrums. The first edition downloads them and the second doesn't, but
  // both lack the scan of the color and have to fetch it by its id.
  for (const [edition, shown] of [
    ['quillet', 100],
    ['kelvor', 0],
  ] as const) {
    const late = await start(edition);
    await late.sync();
    const [{ item }] = await savedScans(late);
    await late.saveDetails(item, { name: edition, notes: 'silk finish' });
    expect(await history(late)).toEqual([shown, shown]);
    for (const phone of [late, old]) await phone.sync();
    const edited = await savedScans(old);
    // Changes another field than the late phone did. Name and notes from one phone and the project
    // from the other must all survive the merge.
    await old.saveDetails(edited[0].item, { projectName: edition });
    for (const phone of [old, late]) await phone.sync();
    const texts = { name: edition, notes: 'silk finish', projectName: edition };
    for (const phone of [old, late]) expect(await savedScans(phone)).toMatchObject([{ texts }]);
    // By now the scan of the color has come down too, yet the numbers stay the same because it is
    // kept out of the history.
    expect(await history(late)).toEqual([shown, shown]);
  }
});

/** Into the same folder: what counts is that it is a new record. */
async function move({ DataStore }: Phone): Promise<void> {
  const [item] = await DataStore.paletteItemStore.getAll();
  const { itemName, notes } = item;
  await DataStore.paletteItemStore.insert(Object.assign(item.copy(), { itemName, notes }));
  await DataStore.paletteItemStore.markAsDeleted([item]);
}

/** The app ends when it has stored the scan, and before it writes the texts on it. */
async function endTooEarly(phone: Phone): Promise<void> {
  const { scanStore } = phone.DataStore;
  // Saving scans from the cloud calls this right after it has stored them. Signing out here leaves
  // the edit unwritten, and it must still be there for a later pass.
  Object.assign(scanStore, { change: () => phone.signOut() });
  await phone.sync();
  await phone.signIn(email);
}

it.each([
  ['moved before', [move], []],
  ['moved after', [], [move]],
  ['interrupted', [], [endTooEarly]],
])('keeps an edit of a color whose scan is yet to come: %s', async (_, before, after) => {
  const old = await startOld();
  const late = await start('quillet');
  await late.sync();
  for (const act of before) await act(late);
  const [{ item }] = await savedScans(late);
  await late.saveDetails(item, { name: 'Stairs' });
  for (const act of after) await act(late);
  // The late phone sends its edit, the old one takes it over, and the second pass of the late one
  // would reveal an old name coming back from the cloud.
  for (const phone of [late, old, late]) await phone.sync();
  for (const phone of [late, old]) {
    expect(await savedScans(phone)).toMatchObject([{ texts: { name: 'Stairs' } }]);
  }
});

it('lets the later of two edits count, on phones with the scan and without, whenever that came', async () => {
  const old = await startOld();
  const late = await start('quillet');
  await late.sync();
  const rename = async (phone: Phone, name: string) => {
    const [{ item }] = await savedScans(phone);
    await phone.saveDetails(item, { name });
    // Records have their times in seconds.
    await wait(1100);
  };
  await rename(late, 'Stairs');
  await rename(old, 'Cellar');
  // Starts after both edits but before either has gone up, and never edits anything itself.
  const without = await start('quillet');
  // The late phone uploads the earlier edit first, so arriving first must not decide. It comes a
  // second time because the later name reaches the cloud only with the old phone's pass.
  const phones = [late, old, late, without];
  for (const phone of phones) await phone.sync();
  for (const phone of phones) expect(await savedScans(phone)).toMatchObject([{ texts: { name: 'Cellar' } }]);
});

/** 0 `times`: for ever. */
function refuse(path: string, status: number, times: number) {
  const then = { status };
  const settings = { method: 'POST', path: `/appdata/v1/${path}`, then, times };
  return post(services.test('switches'), appHeaders(), settings);
}

/** An edit that waits for its scan. */
const letWait = (phone: Phone, days: number) =>
  phone.DataStore.db?.run('UPDATE FolderScans SET editedAt = editedAt - ?', [days * 24 * 60 * 60 * 1000]);

// Both ages make the edit older than the scan itself. It still counts, because the scan holds the
// very text that the edit replaced, so only one side has changed.
it.each([1.25, 40])(
  'writes an edit on its scan after %s days, though the service refuses the first search',
  async (days) => {
    const old = await startOld();
    const late = await start('quillet');
    await late.sync();
    const [{ item }] = await savedScans(late);
    await late.saveDetails(item, { name: 'Stairs' });
    await letWait(late, days);
    await refuse('spectrums/_all', 400, 1);
    // Only one request is refused, so the second pass of the late phone can find the scan. The old
    // one comes last to fetch the result.
    for (const phone of [late, late, old]) await phone.sync();
    expect(await savedScans(old)).toMatchObject([{ texts: { name: 'Stairs' } }]);
  },
);

it('uploads a color though the service never takes its scan, and gives up edits of that after a month', async () => {
  await refuse('spectrums', 500, 0);
  const old = await start('quillet');
  const folder = new old.Palette();
  await old.DataStore.paletteStore.insert(folder);
  await saveScan(old, folder.uuid, 'Hall');
  await old.sync();
  const late = await start('quillet');
  await late.sync();
  const [{ item, texts }] = await savedScans(late);
  expect(texts.name).toBe('Hall');

  await late.saveDetails(item, { name: 'Stairs' });
  // The days add up, as each turn moves the same row further back: after 29 the edit still waits,
  // after 31 it is gone.
  for (const [days, left] of [
    [29, 1],
    [2, 0],
  ]) {
    await letWait(late, days);
    await late.sync();
    expect((await late.DataStore.db?.run('SELECT * FROM FolderScans'))?.rows).toHaveLength(left);
  }
});

/** The variable has other ones tried, as in `SEEDS=20,21,22`. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [1, 2];

it.each(seeds)('ends with the same texts as two older phones: seed %s', async (seed) => {
  const { below, pick } = randomOf(seed * 7919);
  const phones = [await start('quillet'), await start('quillet')];
  const edits = new Edits<Phone>();
  const folder = new phones[0].Palette();
  // Only the first phone has the folder at the start. The second may save into it by its uuid
  // before it has downloaded it.
  await phones[0].DataStore.paletteStore.insert(folder);

  async function edit(phone: Phone, text: string): Promise<void> {
    const shown = await savedScans(phone);
    edits.look(phone, shown);
    const saved = pick(shown);
    // One turn in five saves a new scan, as does any turn on a phone that shows no color yet.
    if (below(5) === 0 || !saved) {
      const uuid = await saveScan(phone, folder.uuid, text);
      edits.note(phone, uuid, { name: text, notes: '', projectName: '' });
      return;
    }
    // Changes one of the three texts, and in one case of four empties it, so that a cleared text
    // has to win or lose like any other.
    const changes = { [pick(Object.keys(saved.texts)) ?? '']: below(4) === 0 ? '' : text };
    await phone.saveDetails(saved.item, changes);
    edits.note(phone, saved.uuid, changes);
  }

  for (let step = 0; step < 60; step++) {
    // Two phones have had 25 steps by then. The third joins for the other 35 and lacks the older
    // scans that its own edits may need.
    if (step === 25) {
      await addHundredScans();
      phones.push(await start(seed % 2 ? 'quillet' : 'kelvor'));
    }
    const phone = phones[below(phones.length)];
    const { network } = phone.phoneState.get();
    const choice = below(10);
    // Of ten draws, 0 to 5 edit, 6 switches the network off or on, 7 and 8 sync this phone, and 9
    // syncs all at the same time.
    if (choice < 6) await edit(phone, `edit ${edits.count}`);
    else if (choice < 7) phone.phoneState.set({ network: network === 'auto' ? 'none' : 'auto' });
    else await Promise.all((choice < 9 ? [phone] : phones).map((each) => each.sync()));
  }
  for (const phone of phones) phone.phoneState.set({ network: 'auto' });
  // One round isn't enough: what the last phone uploads reaches the others only in the next, and
  // what they merge then may have to go up again.
  for (const phone of [...phones, ...phones, ...phones]) expect(await phone.sync()).toBe('complete');
  const [first, ...others] = await Promise.all(
    phones.map(async (phone) => (await savedScans(phone)).map(({ uuid, texts }) => ({ uuid, texts }))),
  );
  const inOrder = (list: typeof first) => list.toSorted((a, b) => a.uuid.localeCompare(b.uuid));
  for (const other of others) expect(inOrder(other)).toEqual(inOrder(first));
  expect(edits.findFaults(first)).toEqual([]);
});
