/*
 * Checks that two phones of one account end up with the same records after syncing through the
 * test services. The first test makes seeded random edits over a spoiled network, records them in
 * Edits, then mends the network, syncs until both phones are settled and compares what is left.
 * The others play through single cases in a fixed order: answers that get lost, clocks that
 * differ, and edits that cross each other. In all of them, the order in which the phones sync is
 * part of the case.
 */
import { appHeaders, get, post } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { type ItemDetails, readDetails } from '../records/itemDetails';
import { Edits, type Texts } from './testing/Edits';
import { phoneClocks } from './testing/phoneClocks';
import { randomOf } from './testing/randomOf';
import {
  colors,
  type Edition,
  type Entry,
  entriesOf,
  folders,
  jobs,
  type Kind,
  kindsOf,
  type Phone,
  samples,
} from './testing/recordKinds';
import { servicesForPhones } from './testing/servicesForPhones';
import { spoilNetwork } from './testing/spoilNetwork';
import { startPhone } from './testing/startPhone';

/**
 * Both calls register hooks, so they stand at the top level. The fake timers leave Date alone,
 * which keeps the shifted clocks working.
 */
const { onClock } = phoneClocks();
const services = servicesForPhones();
const { test } = services;

const email = 'owner@example.com';

async function start(edition: Edition): Promise<Phone> {
  const phone = startPhone({ servicesUrl: services.url, edition });
  await phone.signIn(email);
  return phone;
}

/** The variable has other ones tried, as in `SEEDS=20,21,22`. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [14, 35, 38, 59];
/**
 * Odd seeds run quillet and even ones kestrin: of the defaults, 35 and 59 are quillet, 14 and 38
 * kestrin.
 */
const cases = seeds.map((seed) => ({ seed, edition: seed % 2 ? 'quillet' : 'kestrin' }) as const);

// Gives `Date.now` back after the tests that move it; otherwise the next test would start in their
// future.
afterEach(() => jest.restoreAllMocks());

it.each(cases)(
  'two phones end with the same, lose no edit and bring none back: $edition, seed $seed',
  async ({ seed, edition }) => {
    // The start must not be 0: each state is a multiple of the one before, so all choices would be
    // 0.
    const random = randomOf(seed * 7919);
    const { below, pick } = random;
    const phones: Phone[] = [];
    /** The clocks of the phones are off by ten minutes, in both directions. */
    const on = <Result>(phone: Phone | undefined, work: () => Result): Result =>
      onClock(phone === phones[0] ? 10 : -10, work);
    // While `phones` is empty, `phones[0]` is undefined too, so this start runs ten minutes fast.
    // By the next one the first phone is in the list, and undefined means ten minutes slow.
    phones.push(await on(undefined, () => start(edition)));
    phones.push(await on(undefined, () => start(edition)));
    const edits = new Edits<Phone>();
    const isOnline = ({ phoneState }: Phone) => phoneState.get().network === 'auto';
    if (edition === 'quillet') {
      await phones[0].sync();
      const { qcStore } = phones[0].QCData;
      const [job] = await qcStore.fetchJobs();
      // Samples can only be added to the steps of a run, so there has to be one before the random
      // edits begin.
      await qcStore.createNewQCJobRun({ jobUUID: job.uuid });
      // The first phone goes first, so the second one gets the run in the same round.
      for (const phone of phones) await on(phone, phone.sync);
    }

    /** What each phone may take back. */
    const former = new Map<Phone, Map<string, Texts>>(phones.map((phone) => [phone, new Map()]));

    async function change(phone: Phone, { uuid, texts, change }: Entry, written: Texts) {
      const [field] = Object.keys(written);
      // Kept under the new text: when `Gate` becomes `edit 7`, the key is the uuid with `edit 7`
      // and the value the field with `Gate`. Taking it back stores the reverse, so a text can go
      // back and forth. `written` has a single field.
      former.get(phone)?.set(`${uuid} ${written[field]}`, { [field]: texts[field] });
      await change?.(written);
      edits.note(phone, uuid, written);
    }

    async function edit(phone: Phone, text: string): Promise<void> {
      const entries = await entriesOf(phone);
      edits.look(phone, entries);
      const entry = pick(entries);
      // 0 to 2 add a record, 3 and 4 take a text back, 5 to 7 write a new one, 8 and 9 delete.
      // With nothing to take back, 3 and 4 write instead. An entry that can't be changed is
      // deleted from there on, and one that can't be deleted is left alone.
      const action = below(10);
      const ownTexts = former.get(phone);
      // Finds the texts on show that this phone wrote itself; one that the other phone has
      // replaced since is no longer offered.
      const takenBack = entries.flatMap((each) =>
        Object.values(each.texts).flatMap((shown) => {
          const texts = ownTexts?.get(`${each.uuid} ${shown}`);
          return texts ? [{ each, texts }] : [];
        }),
      );
      const back = pick(takenBack);
      if (action < 3 || !entry) {
        const folder = pick(await folders.list(phone));
        // Colors need a folder, so they aren't among the kinds of an edition and get a third of
        // the additions once there is one. Quillet lists samples twice, which makes them two picks
        // in seven.
        const kind = (folder && below(3) === 0 ? colors : pick(kindsOf[edition])) ?? folders;
        // All fields start empty, so Edits also knows the author of the empty texts. Samples have
        // no fields and keep an empty object, which still counts as a record that is there.
        const texts = Object.fromEntries(kind.fields.map((field) => [field, '']));
        const field = pick(kind.fields);
        if (field) texts[field] = text;
        edits.note(phone, await kind.add(phone, texts, folder?.uuid), texts);
      } else if (action < 5 && back) {
        await change(phone, back.each, back.texts);
      } else if (action < 8 && entry.change) {
        await change(phone, entry, { [pick(Object.keys(entry.texts)) ?? '']: text });
      } else if (entry.remove) {
        await entry.remove();
        // Deleting a folder takes its colors along: with two colors in it, three deletions are
        // noted.
        const gone = entries.filter(({ uuid, folder }) => entry.uuid === uuid || entry.uuid === folder);
        for (const { uuid } of gone) edits.note(phone, uuid);
      }
    }

    /** The app ends and begins again. */
    async function restart(phone: Phone): Promise<void> {
      await phone.signOut();
      await phone.signIn(email);
    }

    let isInterrupted = false;
    const mend = spoilNetwork(random, async () => {
      const phone = phones[below(2)];
      // Of 40 chances, 0 restarts a phone that is online, 1 to 3 make an edit and the rest do
      // nothing. Both numbers are drawn before anything is decided.
      const chance = below(40);
      if (isInterrupted || chance > 3) return;
      // What the interruption itself requests also arrives here and must not start another one.
      isInterrupted = true;
      // This runs within the request of whichever phone is syncing, so the clock has to be set for
      // the phone that edits.
      if (chance > 0) await on(phone, () => edit(phone, `edit ${edits.count}`));
      else if (isOnline(phone)) await on(phone, () => restart(phone));
      isInterrupted = false;
    });
    for (let step = 0; step < 60; step++) {
      const phone = phones[below(2)];
      // 0 to 5 edit, 6 switches the network off or on, 7 and 8 sync this phone, and 9 syncs both
      // at once. The results aren't checked, as passes may fail here.
      const choice = below(10);
      if (choice < 6) await on(phone, () => edit(phone, `edit ${edits.count}`));
      else if (choice < 7) phone.phoneState.set({ network: isOnline(phone) ? 'none' : 'auto' });
      else await Promise.all((choice < 9 ? [phone] : phones).map((each) => on(each, each.sync)));
    }
    mend();
    // By the clocks of both phones.
    const tomorrow = Date.now() + 25 * 60 * 60 * 1000;
    // A fixed time, 25 hours on and so past even the fast clock; from here both phones read the
    // same.
    jest.spyOn(Date, 'now').mockImplementation(() => tomorrow);
    for (const phone of phones) {
      phone.phoneState.set({ network: 'auto' });
      await restart(phone);
    }
    // What one phone sends reaches the other in that one's next pass, which may have something to
    // send in return, hence three rounds.
    for (const phone of [...phones, ...phones, ...phones]) expect(await phone.sync()).toBe('complete');

    const [first, second] = await Promise.all(phones.map(entriesOf));
    const textsOf = (entries: readonly Entry[]) =>
      Object.fromEntries(entries.map(({ uuid, texts }) => [uuid, texts]));
    expect(textsOf(first)).toEqual(textsOf(second));
    const found = textsOf(first);
    // No color may be left in a folder that is gone.
    expect(first.filter(({ folder }) => folder && !(folder in found))).toEqual([]);
    // A deleted folder comes back with what others have saved into it.
    const returned = (await folders.list(phones[0])).map(({ uuid }) => `${uuid} has returned`);
    // Compares with the exact wording of `findFaults`. A folder that is lost or has a wrong text
    // still counts.
    expect(edits.findFaults(first).filter((fault) => !returned.includes(fault))).toEqual([]);

    await send('DELETE', test('log'));
    for (const phone of phones) await phone.sync();
    const requests: { path: string }[] = (await get(test('log?path=/appdata/*'))).json;
    // Whatever doesn't ask, search or verify counts as an upload. Once both phones agree, a
    // further pass must send nothing.
    const uploads = requests.filter(({ path }) => !/_all|_search|_manifest|verifications/.test(path));
    // The log must hold some requests, or an empty list of uploads would prove nothing.
    expect([requests.length > 0, uploads]).toEqual([true, []]);
  },
);

const answerOnce = (path: string, then: object) =>
  post(test('switches'), appHeaders(), { method: 'POST', path: `/appdata/v1/${path}`, then });
/**
 * The records reach the cloud, but the phone's pass ends as `partial`, so the phone can't tell
 * that they did.
 */
const loseAnswer = (path: string) => answerOnce(path, { cutAfter: 1 });

/**
 * Looks the entry up anew each time and throws if it is missing, so that the `?.` after it can't
 * hide a lost record.
 */
const entryOf = async (phone: Phone, wanted: string) => {
  const entry = (await entriesOf(phone)).find(({ uuid }) => uuid === wanted);
  if (!entry) throw new Error('It is not there.');
  return entry;
};

it.each<[string, Kind, string, string]>([
  ["a folder's name", folders, 'name', 'palettes'],
  ["a color's notes", colors, 'notes', 'paletteItems'],
  ["a job's name", jobs, 'name', 'qc-db/jobs'],
])('takes %s back, though nobody knows that it had gone up', async (_, kind, field, path) => {
  const [first, second] = [await start('quillet'), await start('quillet')];
  const uuid = await kind.add(first, { [field]: 'Gate' }, await folders.add(first, {}));
  await first.sync();
  const write = async (text: string) => (await entryOf(first, uuid)).change?.({ [field]: text });

  await write('Door');
  await loseAnswer(path);
  expect(await first.sync()).toBe('partial');
  // The phone again shows the text of its last complete pass, while the cloud holds `Door`.
  // Comparing with that pass alone would find nothing to send.
  await write('Gate');
  for (const phone of [first, second]) {
    expect(await phone.sync()).toBe('complete');
    expect((await entryOf(phone, uuid)).texts[field]).toBe('Gate');
  }
});

it('undoes a sample, though nobody knows that it had gone up', async () => {
  const [first, second] = [await start('quillet'), await start('quillet')];
  await first.sync();
  const { qcStore } = first.QCData;
  const [{ uuid: jobUUID }] = await qcStore.fetchJobs();
  await qcStore.createNewQCJobRun({ jobUUID });
  // Sends the run up first, so the lost answer concerns the sample alone.
  await first.sync();
  const sample = await samples.add(first, {});
  await loseAnswer('qc-db/job-run-steps');
  expect(await first.sync()).toBe('partial');
  await (await entryOf(first, sample)).remove?.();
  for (const phone of [first, second]) {
    expect([await phone.sync(), await samples.list(phone)]).toEqual(['complete', []]);
  }
});

it('leaves what another phone has made of it later, though it never came down again', async () => {
  const [first, second] = [await start('kestrin'), await start('kestrin')];
  const folder = await folders.add(first, {});
  const [renamed, deleted] = [
    await colors.add(first, { itemName: 'Gate' }, folder),
    await colors.add(first, { itemName: 'Fence' }, folder),
  ];
  for (const phone of [first, second]) await phone.sync();

  for (const uuid of [renamed, deleted]) await (await entryOf(first, uuid)).change?.({ itemName: 'Door' });
  // The uploads go through, but the question for folders fails, so the phone doesn't finish its
  // pass.
  await answerOnce('palettes/_all', { status: 500 });
  expect(await first.sync()).toBe('partial');
  // A minute passes.
  await first.DataStore.db?.run('UPDATE AgreedRows SET sentAt = sentAt - 60000');

  await second.sync();
  // `Gate` is also what the first phone had before its own `Door`. It must not take this for an
  // old state and put `Door` back.
  await (await entryOf(second, renamed)).change?.({ itemName: 'Gate' });
  await (await entryOf(second, deleted)).remove?.();
  for (const phone of [second, first, second, first]) expect(await phone.sync()).toBe('complete');
  for (const phone of [first, second]) {
    expect((await colors.list(phone)).map(({ texts }) => texts.itemName)).toEqual(['Gate']);
  }
});

it('leaves the later text, whatever the clocks say', async () => {
  const [onFirst, onSecond] = [10, -10].map(
    (minutesFast) =>
      <Result>(work: () => Result, minutesLater = 0) =>
        onClock(minutesFast + minutesLater, work),
  );
  const [first, second] = [await onFirst(() => start('kestrin')), await onSecond(() => start('kestrin'))];
  const folder = await onFirst(() => folders.add(first, { name: 'Gate' }));
  await onFirst(first.sync);
  await onSecond(second.sync);
  const write = async (phone: Phone, name: string) => (await entryOf(phone, folder)).change?.({ name });
  await onFirst(() => write(first, 'Door'));
  // Written a minute after `Door`, though its clock reads 19 minutes less: 9 minutes slow against
  // 10 minutes fast.
  await onSecond(() => write(second, 'Fence'), 1);
  await onSecond(second.sync);
  // The earlier text arrives last and with the later time, and still must not win.
  await onFirst(first.sync);
  await onSecond(second.sync);
  for (const phone of [first, second]) expect((await entryOf(phone, folder)).texts.name).toBe('Fence');
});

it('keeps what others wrote on a new color, though its phone never heard that it had gone up', async () => {
  const [first, second] = [await start('kestrin'), await start('kestrin')];
  const folder = await folders.add(first, {});
  const color = await colors.add(first, { itemName: 'Gate' }, folder);
  await loseAnswer('paletteItems');
  expect(await first.sync()).toBe('partial');

  const write = async (phone: Phone, texts: Texts) => {
    await (await entryOf(phone, color)).change?.(texts);
    expect(await phone.sync()).toBe('complete');
  };
  await second.sync();
  await write(second, { jobName: 'Garden' });
  // The first phone believes that its color is still new. Sending it as such would wipe out the
  // `jobName` from the other phone.
  await write(first, { notes: 'Rusty' });
  const [saved] = await colors.list(first);
  expect(saved.texts).toMatchObject({ itemName: 'Gate', jobName: 'Garden', notes: 'Rusty' });
});

it('leaves what another phone wrote while this one slept between question and upload', async () => {
  const [first, second] = [await start('kestrin'), await start('kestrin')];
  const folder = await folders.add(first, { name: 'Gate' });
  for (const phone of [first, second]) await phone.sync();
  const write = async (phone: Phone, texts: Texts) => (await entryOf(phone, folder)).change?.(texts);
  await write(first, { name: 'Door' });

  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    if (!String(input).endsWith('palettes/_all')) return answer;
    // The real fetch is put back before the second phone syncs, or its own question would end up
    // here again.
    globalThis.fetch = fetch;
    await write(second, { notes: 'Rusty' });
    expect(await second.sync()).toBe('complete');
    // Taken before the spy replaces it, as the mock would otherwise call itself. When the first
    // phone gets its answer, that is a minute old and lacks the notes.
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 60_000);
    return answer;
  };
  for (const phone of [first, second, first]) expect(await phone.sync()).toBe('complete');
  for (const phone of [first, second]) {
    expect((await entryOf(phone, folder)).texts).toMatchObject({ name: 'Door', notes: 'Rusty' });
  }
});

/**
 * A color carries this as its own copy of a scan; no scan with this id is stored.
 */
const goneScan = { _id: 'gone', batch: '1', serial: 'S', senseValues: [1, 2, 3] };
const spectralScan = { ...goneScan, curve: Array(31).fill(0.5) };

// The last three columns are the details saved before the first sync, then those of the second
// phone, then those of the first.
it.each<[string, Edition, object, ...Partial<ItemDetails>[]]>([
  ['both write', 'kestrin', { chromaReading: goneScan }, {}, { jobName: 'Garden' }, { notes: 'Rusty' }],
  [
    'one deletes while the other renames',
    'quillet',
    { spectrumReading: spectralScan },
    { name: 'Gate', notes: 'Code 1' },
    { notes: '' },
    { name: 'Door' },
  ],
])('says what %s on a color whose scan is gone, and so does its copy of the scan', async (...values) => {
  const [, edition, copyOfScan, ...edits] = values;
  const [first, second] = [await start(edition), await start(edition)];
  const color = new first.PaletteItem({ paletteID: await folders.add(first, {}), ...copyOfScan });
  await first.DataStore.paletteItemStore.insert(color);
  // Read from the given phone each time, since each phone has to save and show its own item.
  const savedOn = async (phone: Phone) => {
    const saved = await phone.DataStore.paletteItemStore.getByID(color.uuid);
    if (!saved) throw new Error('It is not there.');
    return saved;
  };
  const [before, ofSecond, ofFirst] = edits;
  await first.saveDetails(color, before);
  for (const phone of [first, second]) await phone.sync();

  await second.saveDetails(await savedOn(second), ofSecond);
  await first.saveDetails(await savedOn(first), ofFirst);
  for (const phone of [second, first, second]) expect(await phone.sync()).toBe('complete');
  // Later edits win field by field over the defaults: in the second case `Gate` and `Code 1`
  // become `Door` and an empty text.
  const expected = Object.assign(readDetails(), ...edits);
  for (const phone of [first, second]) {
    const saved = await savedOn(phone);
    const copy = readDetails(undefined, saved.scan?.colorReading.extra_data);
    expect([readDetails(saved), copy]).toEqual([expected, expected]);
  }
});
