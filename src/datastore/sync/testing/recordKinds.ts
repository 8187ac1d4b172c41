/*
 * Gives the random test one way to list, add, change and delete records, whichever store they lie
 * in. Each kind reduces its records to a uuid and a few texts, the shape that Edits compares, and
 * each listed entry carries the functions that write back to its own phone. Most kinds come from
 * `kindOf`, which wraps a datastore store; jobs, parts and samples go through the quality control
 * store instead. Samples need a run with steps on the phone before one can be added.
 */
import { toList, toRecord } from '@/lib/json';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import type { QCStore } from '@/qc/store/QCStore';
import type { Shown, Texts } from './Edits';
import type { startPhone } from './startPhone';

export type Phone = ReturnType<typeof startPhone>;

/** One record on a phone, of whatever kind. What is missing isn't possible there. */
export interface Entry extends Shown {
  folder?: string;
  /**
   * Callers check for it first: samples have no `change`, jobs and parts no `remove`.
   */
  change?(texts: Texts): Promise<unknown>;
  remove?(): Promise<unknown>;
}

export interface Kind {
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
  change(uuid: string, edit: (item: Item) => void): Promise<unknown>;
  markAsDeleted(items: Item[]): Promise<void>;
}

/**
 * `textsOf` has to give the live object that holds the texts, not a copy, because adding and
 * changing assign into it. `beforeChange` runs after the texts are assigned and before the store's
 * callback ends; adding doesn't call it.
 */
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
        // Edits the item that the store passes in, not the one listed, so the other fields of an
        // older listing aren't written back.
        change: (texts) =>
          store.change(item.uuid, (stored) => {
            Object.assign(textsOf(stored), texts);
            beforeChange(stored);
          }),
        remove: () => store.markAsDeleted([item]),
      }));
    },
    // Fields that `texts` leaves out keep what the constructor gave them, and listing shows
    // missing ones as an empty text.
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

export const folders = kindOf(
  ['name', 'notes', 'clientName'],
  ({ DataStore }) => DataStore.paletteStore,
  ({ Palette }) => new Palette(),
  (palette) => palette,
);
export const colors = kindOf(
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
      // The texts lie in the inner `extra_data`, so the change is marked on the scan itself.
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

export const jobs: Kind = {
  fields: ['name', 'notes'],
  list: async ({ QCData: { qcStore } }) =>
    (await qcStore.fetchJobs({ take: 1000 })).map(({ uuid, name, notes }) => ({
      uuid,
      texts: { name, notes },
      change: (texts) => qcStore.updateJob({ uuid, ...texts }),
    })),
  // Takes two writes: the job is stored with its defaults first, then gets its texts.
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
    // A part needs a job. The first one found will do, and an empty one is made if the phone has
    // none.
    const part = await qcStore.createNewQCJobStep({ jobUUID: job?.uuid ?? (await jobs.add(phone, {})) });
    if (!part) throw new Error('The part was not stored.');
    await qcStore.updateJobStepNameAndNotes({ uuid: part.uuid, ...texts });
    return part.uuid;
  },
};

async function runsOf(qcStore: QCStore) {
  const all = (await qcStore.fetchJobs()).map(({ uuid }) => qcStore.fetchJobRuns({ jobUUID: uuid }));
  return (await Promise.all(all)).flat();
}

async function runStepsOf(qcStore: QCStore) {
  const all = (await runsOf(qcStore)).map(({ uuid }) => qcStore.fetchJobRunSteps({ jobRunUUID: uuid }));
  return (await Promise.all(all)).flat();
}

/** As pages store them, which have readings. */
export function withScans(runStep: QCJobRunStep, scans: readonly unknown[]): QCJobRunStep {
  // The JSON serves a passing copy that turns it into `colorSampleScans`; the result is the given
  // run step with just these scans replaced.
  const { colorSampleScans } = runStep.with({ _colorSampleJSON: JSON.stringify({ scans }) });
  return runStep.with({ colorSampleScans });
}

/** Nobody has to leave a scan out. */
const room = 50;

const changeSamples = (qcStore: QCStore, uuid: string, edit: (scans: unknown[]) => void) =>
  qcStore.changeRunStep(uuid, (runStep) => {
    const scans = [...toList(runStep.colorSamples.scans)];
    // Filled up with null to 50 places, so that adding finds a free one by `indexOf(null)`.
    while (scans.length < room) scans.push(null);
    edit(scans);
    return withScans(runStep, scans);
  });

const isScan = (name: string) => (scan: unknown) => toRecord(scan).created_at === name;

/**
 * Shared by all phones of a test file, so two phones can't give the same name to different
 * samples.
 */
let sampleCount = 0;

/** What was scanned into the parts of runs. */
export const samples: Kind = {
  fields: [],
  list: async ({ QCData: { qcStore } }) =>
    (await runStepsOf(qcStore)).flatMap(({ uuid, colorSamples }) =>
      toList(colorSamples.scans)
        .filter(Boolean)
        .map((scan) => {
          const name = String(toRecord(scan).created_at);
          // Puts null in the place of the scan instead of shortening the list, so the other scans
          // keep their positions.
          const undo = () =>
            changeSamples(qcStore, uuid, (scans) => scans.splice(scans.findIndex(isScan(name)), 1, null));
          return { uuid: name, texts: {}, remove: undo };
        }),
    ),
  async add({ QCData: { qcStore } }) {
    const runSteps = await runStepsOf(qcStore);
    const name = `sample ${sampleCount++}`;
    // The count has gone up by now: `sample 0` goes to index 1 of three run steps, `sample 2` to
    // index 0. Without run steps the index is NaN and this throws.
    const { uuid } = runSteps[sampleCount % runSteps.length];
    await changeSamples(qcStore, uuid, (scans) =>
      scans.splice(scans.indexOf(null), 1, { created_at: name, serial: 'S', curve: [0.5] }),
    );
    return name;
  },
};

/**
 * `spectralScans` is left out because it reads the same store as `scans`, and each scan would be
 * listed twice.
 */
const allKinds = [folders, colors, scans, comparisons, jobs, parts, samples];

/** An edition has either the instruments of all scans or quality control. */
export const kindsOf = {
  kestrin: [folders, scans, spectralScans, comparisons],
  quillet: [folders, spectralScans, comparisons, jobs, parts, samples, samples],
};
export type Edition = keyof typeof kindsOf;

/**
 * Promise.all keeps the order of `allKinds`, whichever list is ready first, so a seeded pick
 * doesn't depend on timing.
 */
export const entriesOf = async (phone: Phone): Promise<Entry[]> =>
  (await Promise.all(allKinds.map(({ list }) => list(phone)))).flat();
