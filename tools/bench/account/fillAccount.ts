import { createHash } from 'node:crypto';
import { join } from 'node:path';
import type { JsonRecord } from '@/lib/json';
import { findAccount, newAccount, saveAccount } from '../../../services/accounts/accounts';
import { hashPassword } from '../../../services/accounts/passwords';
import { makeGroup } from '../../../services/colorLibrary/editGroups';
import { addMembers } from '../../../services/qualityControl/members';
import { partSettings, publishedJob, recordOf } from '../../../services/seed/jobRecords';
import { readSettings } from '../../../services/settings';
import { saveDocument } from '../../../services/store/documents';
import { openDatabase, type ServiceDatabase } from '../../../services/store/openDatabase';
import { makeProduct, makeReading } from './sampleColors';

/** How much an account holds. */
interface AccountSize {
  scans: number;
  folders: number;
  /** In all folders together. */
  colors: number;
  comparisons: number;
  /** In a library that the account measures. */
  products: number;
  /** Runs of each job. */
  runs: readonly number[];
  /** In each job. */
  parts: number;
}

/** Three years of daily work. The first job is a large one, most have been measured once. */
export const threeYears: AccountSize = {
  scans: 10_000,
  folders: 500,
  colors: 20_000,
  comparisons: 3000,
  products: 30_000,
  runs: Array.from({ length: 150 }, (_, index) => Math.ceil(100 / 4 ** index)),
  parts: 20,
};

const yearMs = 365 * 24 * 3600 * 1000;
/** As many records share a colour as there are more. */
const colorCount = 100;

const list = <Item>(length: number, make: (index: number) => Item) =>
  Array.from({ length }, (_, index) => make(index));

/** The large part of a record as text. Thousands of records share one, and to write it out for each takes minutes. */
const contentOf = (fields: JsonRecord) => JSON.stringify(fields).slice(1, -1);

/** Gives an account the same ids each time, so that what it has already can be told. */
function createIds(account: string) {
  let number = 0;
  return () => {
    const hash = createHash('sha256').update(`${account} ${++number}`).digest('hex');
    return hash.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5');
  };
}

/** Stores records that came up one after the other in the last three years, and those that are missing only. */
function createWriter(database: ServiceDatabase, account: string, newId: () => string, count: number) {
  const stepMs = (3 * yearMs) / count;
  let time = Date.now() - 3 * yearMs;
  const isStored = (collection: string, id: string) =>
    database.get('SELECT 1 FROM documents WHERE collection = ? AND id = ?', collection, id) !== undefined;
  return (collection: string, fields: JsonRecord, content = contentOf({ notes: '' }), id = newId()) => {
    time += stepMs;
    if (isStored(collection, id)) return id;
    const stamp = Math.floor(time);
    const common = recordOf({ id, sortOrder: 0, owner: account, at: new Date(stamp).toISOString() });
    const record = { ...common, ...fields };
    const json = `${JSON.stringify(record).slice(0, -1)},${content}}`;
    saveDocument(database, { collection, account, stamp }, { id, record, json });
    return id;
  };
}

type Write = ReturnType<typeof createWriter>;

function writeColors(write: Write, size: AccountSize): void {
  const scans = list(colorCount, (index) => makeReading(index, 'sim-11.1'));
  const scanContents = scans.map(contentOf);
  for (let index = 0; index < size.scans; index++) {
    write('spectrums', {}, scanContents[index % colorCount]);
  }

  const products = list(colorCount, makeProduct);
  const itemContents = list(colorCount, (index) =>
    contentOf(index % 2 ? { spectrumReading: scans[index] } : { product: products[index] }),
  );
  const folders = list(size.folders, (index) => write('palettes', { name: `Room ${index + 1}` }));
  for (let index = 0; index < size.colors; index++) {
    const paletteID = folders[index % folders.length];
    write('paletteItems', { paletteID, displayOrder: index }, itemContents[index % colorCount]);
  }

  const comparisons = list(colorCount, (index) =>
    contentOf({
      sample: scans[index],
      standard: products[index],
      deltaE: { type: 'de_2000', result: index / 10 },
    }),
  );
  for (let index = 0; index < size.comparisons; index++) {
    write('inspections', { model_type: 'inspection' }, comparisons[index % colorCount]);
  }
}

/** Three scans with their average, as parts and samples hold them. */
function scansOf(index: number): JsonRecord {
  const reading = makeReading(index, 'sim-17.0');
  return { scans: [reading, reading, reading], centroid: reading };
}

/** Gives the work for each job. */
function jobWriters(write: Write, newId: () => string, { runs, parts }: AccountSize): (() => void)[] {
  const standards = list(parts, (index) => ({
    settings: partSettings,
    colorStandardType: 0,
    colorStandard: scansOf(index),
  }));
  const partContents = standards.map(contentOf);
  const sampleContents = standards.map((standard) =>
    contentOf({ ...standard, colorSample: standard.colorStandard }),
  );
  return runs.map((runCount, index) => () => {
    const jobUUID = write('jobs', { name: `Product ${index + 1}`, ...publishedJob });
    const partUUIDs = partContents.map((content, sortOrder) =>
      write('job-steps', { jobUUID, name: `Part ${sortOrder + 1}`, sortOrder }, content),
    );
    for (let runNumber = 1; runNumber <= runCount; runNumber++) {
      // Samples come up before the run that they belong to.
      const jobRunUUID = newId();
      for (const [sortOrder, jobStepUUID] of partUUIDs.entries()) {
        write('job-run-steps', { jobUUID, jobRunUUID, jobStepUUID, sortOrder }, sampleContents[sortOrder]);
      }
      write('job-runs', { jobUUID, runNumber, status: 1 }, undefined, jobRunUUID);
    }
  });
}

/**
 * Makes an account with so much data, which signs in with the password of all sample accounts. It writes straight into
 * the data of the services, which may be running: to send it all up would take hours. What the account has already is
 * left as it is.
 */
export async function fillAccount(dataDir: string, email: string, size = threeYears): Promise<void> {
  const passwordHash = await hashPassword(readSettings().seedPassword);
  const database = await openDatabase(join(dataDir, 'production', 'data.db'));
  const { scans, folders, colors, comparisons, runs, parts, products } = size;
  const runCount = runs.reduce((sum, count) => sum + count, 0);
  const count = scans + folders + colors + comparisons + (runs.length + runCount) * (1 + parts);
  const newId = createIds(email);
  const write = createWriter(database, email, newId, count);
  /** As the app shares whatever it makes for a job. */
  const writeShared: Write = (collection, ...record) => {
    const uuid = write(collection, ...record);
    const docs = ['owner', 'owner-member'].map((role) => ({ uuid, role, email }));
    addMembers(database, collection, email, { docs });
    return uuid;
  };
  database.transaction(() => {
    const account = findAccount(database, email) ?? newAccount(email, { is_email_verified: true });
    saveAccount(database, { ...account, passwordHash, cloudAccess: 'full' });
    writeColors(write, size);
    const library = { id: newId(), name: `${products} Products`, owner: email, members: [] };
    const hasLibrary = database.get('SELECT 1 FROM library_groups WHERE id = ?', library.id) !== undefined;
    if (products > 0 && !hasLibrary) makeGroup(database, { ...library, products });
  });
  // A job has up to 400 MB. All in one step would need as much room again.
  for (const writeJob of jobWriters(writeShared, newId, size)) database.transaction(writeJob);
  database.close();
}
