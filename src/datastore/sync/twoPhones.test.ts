import { appHeaders, get, post } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { randomOf } from './testing/randomOf';
import { servicesForPhones } from './testing/servicesForPhones';
import { startPhone } from './testing/startPhone';

const services = servicesForPhones();
const { test } = services;

type Phone = ReturnType<typeof startPhone>;

async function start(edition: Edition): Promise<Phone> {
  const phone = startPhone({ servicesUrl: services.url, edition });
  await phone.signIn('owner@example.com');
  return phone;
}

/** What is written on a record, by the names of its fields. */
type Texts = Readonly<Record<string, string>>;

/** One record on a phone, of whatever kind. */
interface Entry {
  uuid: string;
  texts: Texts;
  folder?: string;
  change(texts: Texts): Promise<unknown>;
  /** Missing where others could not edit it any more. */
  remove?(): Promise<void>;
}

interface Kind {
  fields: readonly string[];
  list(phone: Phone): Promise<Entry[]>;
  add(phone: Phone, texts: Texts, folder?: string): Promise<string>;
}

interface Noted {
  uuid: string;
  paletteID?: string;
}

interface Store<Item> {
  getAll(page: { take: number }): Promise<Item[]>;
  insert(item: Item): Promise<void>;
  change(uuid: string, edit: (item: Item) => void): Promise<void>;
  markAsDeleted(items: Item[]): Promise<void>;
}

function kindOf<Item extends Noted>(
  fields: readonly string[],
  storeOf: (phone: Phone) => Store<Item>,
  make: (phone: Phone, paletteID?: string) => Item,
  textsOf: (item: Item) => object,
  beforeChange: (item: Item) => void = () => {},
): Kind {
  return {
    fields,
    async list(phone) {
      const store = storeOf(phone);
      return (await store.getAll({ take: 1000 })).map((item) => ({
        uuid: item.uuid,
        texts: Object.fromEntries(fields.map((field) => [field, Reflect.get(textsOf(item), field) ?? ''])),
        folder: item.paletteID,
        change: (texts) =>
          store.change(item.uuid, (stored) => {
            Object.assign(textsOf(stored), texts);
            beforeChange(stored);
          }),
        remove: () => store.markAsDeleted([item]),
      }));
    },
    async add(phone, texts, folder) {
      const item = make(phone, folder);
      Object.assign(textsOf(item), texts);
      await storeOf(phone).insert(item);
      return item.uuid;
    },
  };
}

const reading = { batch: '1', serial: 'S', senseValues: [1, 2, 3] };
const product = { uuid: 'product' };

const folders = kindOf(
  ['name', 'notes', 'clientName'],
  ({ DataStore }) => DataStore.paletteStore,
  ({ Palette }) => new Palette(),
  (palette) => palette,
);
const colors = kindOf(
  ['itemName', 'notes', 'projectName', 'jobName'],
  ({ DataStore }) => DataStore.paletteItemStore,
  ({ PaletteItem }, paletteID) => new PaletteItem({ webColor: { L: 50, a: 0, b: 0 }, paletteID }),
  (item) => item,
);
const scansOf = (form: object) =>
  kindOf(
    ['color_name', 'notes', 'client_name'],
    ({ DataStore }) => DataStore.scanStore,
    ({ Scan }) => new Scan({ ...reading, ...form }),
    (scan) => scan.colorReading.extra_data,
    (scan) => {
      scan.touch();
      scan.isSynced = false;
    },
  );
const scans = scansOf({});
const spectralScans = scansOf({ curve: Array(31).fill(0.5) });
const comparisons = kindOf(
  ['notes', 'title'],
  ({ DataStore }) => DataStore.inspectionStore,
  ({ InspectionResult }) => new InspectionResult({ sample: product, standard: product }),
  (comparison) => comparison.extra_data,
);

const jobs: Kind = {
  fields: ['name', 'notes'],
  list: async ({ QCData: { qcStore } }) =>
    (await qcStore.fetchJobs({ take: 1000 })).map(({ uuid, name, notes }) => ({
      uuid,
      texts: { name, notes },
      change: (texts) => qcStore.updateJob({ uuid, ...texts }),
    })),
  async add({ QCData: { qcStore } }, texts) {
    const job = await qcStore.createNewQCJob();
    if (!job) throw new Error('The job was not stored.');
    await qcStore.updateJob({ uuid: job.uuid, ...texts });
    return job.uuid;
  },
};

const parts: Kind = {
  fields: ['name', 'notes'],
  list: async ({ QCData: { qcStore } }) =>
    (await qcStore.fetchPartOutlines()).map(({ uuid, name, notes }) => ({
      uuid,
      texts: { name, notes },
      change: (texts) => qcStore.updateJobStepNameAndNotes({ uuid, ...texts }),
    })),
  async add(phone, texts) {
    const { qcStore } = phone.QCData;
    const [job] = await qcStore.fetchJobs();
    const part = await qcStore.createNewQCJobStep({ jobUUID: job?.uuid ?? (await jobs.add(phone, {})) });
    if (!part) throw new Error('The part was not stored.');
    await qcStore.updateJobStepNameAndNotes({ uuid: part.uuid, ...texts });
    return part.uuid;
  },
};

/** An edition has either the instruments of all scans or quality control. */
const kindsOf = {
  kestrin: [folders, scans, spectralScans, comparisons],
  quillet: [folders, spectralScans, comparisons, jobs, parts],
};
type Edition = keyof typeof kindsOf;

async function entriesOf(phone: Phone): Promise<Entry[]> {
  const lists = [folders, colors, scans, comparisons, jobs, parts].map(({ list }) => list(phone));
  return (await Promise.all(lists)).flat();
}

interface Field {
  /** What may stand there: where two phones have written, either. */
  possible: readonly string[];
  /** When a phone last uploaded something else. */
  changedAt: number;
}

/** What a phone has done to a record since its last sync. */
interface Waiting {
  texts: Texts;
  isThere: boolean;
}

/** What the phones have written, to tell what must be left of it. */
class Edits {
  /** By record and name of the field. */
  readonly fields = new Map<string, Field>();
  /** Whether a record may be there: of two uploads at once either decides. */
  readonly isThere = new Map<string, readonly boolean[]>();
  private readonly waiting = new Map<Phone, Map<string, Waiting>>();
  private readonly syncedAt = new Map<Phone, number>();
  private time = 0;

  /** Without texts the record was deleted. */
  note(phone: Phone, uuid: string, texts?: Texts): void {
    const own = this.waiting.get(phone) ?? new Map<string, Waiting>();
    this.waiting.set(
      phone,
      own.set(uuid, { texts: { ...own.get(uuid)?.texts, ...texts }, isThere: !!texts }),
    );
  }

  upload(phones: readonly Phone[]): void {
    this.time++;
    const uploaded = phones.flatMap((phone) =>
      [...(this.waiting.get(phone) ?? [])].map(([uuid, change]) => ({ phone, uuid, ...change })),
    );
    const countOf = (uuid: string) => uploaded.filter((each) => each.uuid === uuid).length;
    for (const { uuid } of uploaded) this.isThere.set(uuid, []);
    for (const { phone, uuid, texts, isThere } of uploaded) {
      this.isThere.set(uuid, [...(this.isThere.get(uuid) ?? []), isThere]);
      for (const [name, text] of Object.entries(texts)) {
        const key = `${uuid} ${name}`;
        const { possible, changedAt } = this.fields.get(key) ?? { possible: [''], changedAt: 0 };
        const isContested = changedAt > (this.syncedAt.get(phone) ?? 0) || countOf(uuid) > 1;
        this.fields.set(key, { possible: isContested ? [...possible, text] : [text], changedAt: this.time });
      }
    }
    for (const phone of phones) {
      this.waiting.delete(phone);
      this.syncedAt.set(phone, this.time);
    }
  }

  /** A deleted folder comes back with what another phone has saved into it. */
  acceptReturned(entries: readonly Entry[]): void {
    const occupied = new Set(entries.map(({ folder }) => folder));
    for (const { uuid } of entries) {
      const isThere = this.isThere.get(uuid);
      if (isThere?.includes(false) && occupied.has(uuid)) this.isThere.set(uuid, [true, false]);
    }
  }
}

/** The variable has other ones tried, as in `SEEDS=20,21,22`. */
const seeds = process.env.SEEDS?.split(',').map(Number) ?? [3, 6, 7, 14];
const cases = seeds.map((seed) => ({ seed, edition: seed % 2 ? 'quillet' : 'kestrin' }) as const);

it.each(cases)(
  'two phones end with the same, and lose no edit: $edition, seed $seed',
  async ({ seed, edition }) => {
    const { below, pick } = randomOf(seed * 7919);
    const phones = [await start(edition), await start(edition)];
    const edits = new Edits();
    const isOnline = ({ phoneState }: Phone) => phoneState.get().network === 'auto';

    async function sync(...syncing: Phone[]): Promise<void> {
      const online = syncing.filter(isOnline);
      expect(await Promise.all(online.map((phone) => phone.sync()))).toEqual(online.map(() => 'complete'));
      edits.upload(online);
      for (const phone of online) edits.acceptReturned(await entriesOf(phone));
    }

    const write = (fields: readonly string[], text: string): Texts => ({ [pick(fields) ?? '']: text });

    async function edit(phone: Phone, text: string): Promise<void> {
      const entries = await entriesOf(phone);
      const entry = pick(entries);
      const action = below(8);
      if (action < 3 || !entry) {
        const folder = pick(await folders.list(phone));
        const kind = (folder && below(3) === 0 ? colors : pick(kindsOf[edition])) ?? folders;
        const texts = write(kind.fields, text);
        edits.note(phone, await kind.add(phone, texts, folder?.uuid), texts);
      } else if (action < 7 || !entry.remove) {
        const texts = write(Object.keys(entry.texts), text);
        await entry.change(texts);
        edits.note(phone, entry.uuid, texts);
      } else {
        await entry.remove();
        const gone = entries.filter(({ uuid, folder }) => entry.uuid === uuid || entry.uuid === folder);
        for (const { uuid } of gone) edits.note(phone, uuid);
      }
    }

    for (let step = 0; step < 60; step++) {
      const phone = phones[below(2)];
      const choice = below(10);
      if (choice < 6) await edit(phone, `edit ${step}`);
      else if (choice < 7) phone.phoneState.set({ network: isOnline(phone) ? 'none' : 'auto' });
      else if (choice < 9) await sync(phone);
      else await sync(...phones);
    }
    for (const phone of phones) phone.phoneState.set({ network: 'auto' });
    for (const phone of [...phones, ...phones]) await sync(phone);

    const [first, second] = await Promise.all(phones.map(entriesOf));
    const textsOf = (entries: readonly Entry[]) =>
      Object.fromEntries(entries.map(({ uuid, texts }) => [uuid, texts]));
    expect(textsOf(first)).toEqual(textsOf(second));
    const found = textsOf(first);
    expect(first.filter(({ folder }) => folder && !(folder in found))).toEqual([]);
    for (const [uuid, isThere] of edits.isThere) expect(isThere).toContain(uuid in found);
    for (const [key, { possible }] of edits.fields) {
      const [uuid, name] = key.split(' ');
      if (uuid in found)
        expect({ key, possible }).toEqual({ key, possible: expect.arrayContaining([found[uuid][name]]) });
    }

    await send('DELETE', test('log'));
    for (const phone of phones) await sync(phone);
    const requests: { path: string }[] = (await get(test('log?path=/appdata/*'))).json;
    const uploads = requests.filter(({ path }) => !/_all|_search|_manifest|verifications/.test(path));
    expect([requests.length > 0, uploads]).toEqual([true, []]);
  },
);

it('keeps what others wrote on a new color, though its phone never heard that it had gone up', async () => {
  const [first, second] = [await start('kestrin'), await start('kestrin')];
  const folder = await folders.add(first, {});
  const color = await colors.add(first, { itemName: 'Gate' }, folder);
  const then = { cutAfter: 1 };
  await post(test('switches'), appHeaders(), { method: 'POST', path: '/appdata/v1/paletteItems', then });
  expect(await first.sync()).toBe('partial');

  const write = async (phone: Phone, texts: Texts) => {
    const saved = (await colors.list(phone)).find(({ uuid }) => uuid === color);
    await saved?.change(texts);
    expect(await phone.sync()).toBe('complete');
  };
  await second.sync();
  await write(second, { jobName: 'Garden' });
  await write(first, { notes: 'Rusty' });
  const [saved] = await colors.list(first);
  expect(saved.texts).toMatchObject({ itemName: 'Gate', jobName: 'Garden', notes: 'Rusty' });
});
