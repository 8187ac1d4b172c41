import { get } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { servicesForPhones } from './testing/servicesForPhones';
import { startPhone } from './testing/startPhone';

const services = servicesForPhones();
const { test } = services;

type Phone = ReturnType<typeof startPhone>;

async function start(): Promise<Phone> {
  const phone = startPhone({ servicesUrl: services.url, edition: 'kestrin' });
  await phone.signIn('owner@example.com');
  return phone;
}

/** One record on a phone, of whatever kind. */
interface Entry {
  uuid: string;
  text: string;
  folder?: string;
  change(text: string): Promise<void>;
  remove(): Promise<void>;
}

interface Store<Item> {
  getAll(page: { take: number }): Promise<Item[]>;
  insert(item: Item): Promise<void>;
  insertOrReplace(item: Item): Promise<void>;
  markAsDeleted(items: Item[]): Promise<void>;
}

interface Noted {
  uuid: string;
  paletteID?: string;
}

function kindOf<Item extends Noted>(
  storeOf: (phone: Phone) => Store<Item>,
  make: (phone: Phone, paletteID?: string) => Item,
  notesOf: (item: Item) => { notes?: string | null },
  beforeChange: (item: Item) => void = () => {},
) {
  const list = async (phone: Phone): Promise<Entry[]> => {
    const store = storeOf(phone);
    return (await store.getAll({ take: 1000 })).map((item) => ({
      uuid: item.uuid,
      text: notesOf(item).notes ?? '',
      folder: item.paletteID,
      change: (text) => {
        notesOf(item).notes = text;
        beforeChange(item);
        return store.insertOrReplace(item);
      },
      remove: () => store.markAsDeleted([item]),
    }));
  };
  const add = async (phone: Phone, text: string, paletteID?: string): Promise<string> => {
    const item = make(phone, paletteID);
    notesOf(item).notes = text;
    await storeOf(phone).insert(item);
    return item.uuid;
  };
  return { list, add };
}

const reading = { batch: '1', serial: 'S', senseValues: [1, 2, 3] };
const product = { uuid: 'product' };

const folders = kindOf(
  ({ DataStore }) => DataStore.paletteStore,
  ({ Palette }) => new Palette({ name: 'Folder' }),
  (palette) => palette,
);
const colors = kindOf(
  ({ DataStore }) => DataStore.paletteItemStore,
  ({ PaletteItem }, paletteID) => new PaletteItem({ webColor: { L: 50, a: 0, b: 0 }, paletteID }),
  (item) => item,
);
const scansOf = (form: object) =>
  kindOf(
    ({ DataStore }) => DataStore.scanStore,
    ({ Scan }) => new Scan({ ...reading, ...form }),
    (scan) => scan.colorReading.extra_data,
    (scan) => {
      scan.isSynced = false;
    },
  );
const scans = scansOf({});
const spectralScans = scansOf({ curve: Array(31).fill(0.5) });
const comparisons = kindOf(
  ({ DataStore }) => DataStore.inspectionStore,
  ({ InspectionResult }) => new InspectionResult({ sample: product, standard: product }),
  (comparison) => comparison.extra_data,
);

async function entriesOf(phone: Phone): Promise<Entry[]> {
  const lists = [folders, colors, scans, comparisons].map(({ list }) => list(phone));
  return (await Promise.all(lists)).flat();
}

function randomOf(seed: number) {
  let state = seed;
  const below = (limit: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % limit;
  };
  return { below, pick: <Item>(list: readonly Item[]): Item | undefined => list[below(list.length || 1)] };
}

/** What the phones have written, to tell what must be left of it. */
class Edits {
  /** Of each record what may stand on it: of two uploads at once either. Null: it is deleted. */
  readonly possible = new Map<string, (string | null)[]>();
  private readonly waiting = new Map<Phone, Map<string, string | null>>();

  note(phone: Phone, uuid: string, text: string | null): void {
    const own = this.waiting.get(phone) ?? new Map<string, string | null>();
    this.waiting.set(phone, own.set(uuid, text));
  }

  /** Whatever has waited is now in the place of what was there. */
  upload(phones: readonly Phone[]): void {
    const uploaded = phones.flatMap((phone) => [...(this.waiting.get(phone) ?? [])]);
    for (const [uuid] of uploaded) this.possible.set(uuid, []);
    for (const [uuid, text] of uploaded) this.possible.get(uuid)?.push(text);
    for (const phone of phones) this.waiting.delete(phone);
  }

  /** A deleted folder comes back with what another phone has saved into it. */
  acceptReturned(entries: readonly Entry[]): void {
    const occupied = new Set(entries.map(({ folder }) => folder));
    for (const { uuid, text } of entries) {
      const possible = this.possible.get(uuid);
      if (possible?.includes(null) && occupied.has(uuid)) possible.push(text);
    }
  }
}

it.each([3, 6, 7, 14])('two phones end with the same, and lose no edit: seed %i', async (seed) => {
  const { below, pick } = randomOf(seed * 7919);
  const phones = [await start(), await start()];
  const edits = new Edits();
  const isOnline = ({ phoneState }: Phone) => phoneState.get().network === 'auto';

  async function sync(...syncing: Phone[]): Promise<void> {
    const online = syncing.filter(isOnline);
    expect(await Promise.all(online.map((phone) => phone.sync()))).toEqual(online.map(() => 'complete'));
    edits.upload(online);
    for (const phone of online) edits.acceptReturned(await entriesOf(phone));
  }

  async function edit(phone: Phone, text: string): Promise<void> {
    const entries = await entriesOf(phone);
    const entry = pick(entries);
    const action = below(6);
    if (action < 3 || !entry) {
      const folder = pick(await folders.list(phone));
      const kind =
        (folder && below(2) === 0 ? colors : pick([folders, scans, spectralScans, comparisons])) ?? folders;
      edits.note(phone, await kind.add(phone, text, folder?.uuid), text);
    } else if (action < 5) {
      await entry.change(text);
      edits.note(phone, entry.uuid, text);
    } else {
      await entry.remove();
      const gone = entries.filter(({ uuid, folder }) => entry.uuid === uuid || entry.uuid === folder);
      for (const { uuid } of gone) edits.note(phone, uuid, null);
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
    Object.fromEntries(entries.map(({ uuid, text }) => [uuid, text]));
  expect(textsOf(first)).toEqual(textsOf(second));
  const texts = textsOf(first);
  expect(first.filter(({ folder }) => folder && !(folder in texts))).toEqual([]);
  for (const [uuid, possible] of edits.possible) expect(possible).toContain(texts[uuid] ?? null);

  await send('DELETE', test('log'));
  for (const phone of phones) await sync(phone);
  const requests: { path: string }[] = (await get(test('log?path=/appdata/*'))).json;
  const uploads = requests.filter(({ path }) => !/_all|_search|verifications/.test(path));
  expect([requests.length > 0, uploads]).toEqual([true, []]);
});
