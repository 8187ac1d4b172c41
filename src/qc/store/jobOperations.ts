/*
 * Reads and writes the rows of jobs through the `access` it is given. Lists and single lookups
 * leave out jobs marked as deleted, while the count takes them in. A new job passes from
 * createNewQCJob through saveJob, which gives it its place in the list and stores it whole. Later
 * edits hand over just the columns that change. saveJob and publishJob announce a change
 * themselves, once it has been stored.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { store } from '@/app/state/store';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { Page } from '@/datastore/stores/SyncedStore';
import { containing, holdsText } from '@/platform/database/textSearch';
import { QCJob, QCJobStatus } from '../records/QCJob';
import type { QCAccess } from './QCAccess';
import { rowOfJob } from './rows';
import { saveRecord } from './saveRecord';

interface JobQuery extends Page {
  /** Finds names that hold this text. */
  nameLike?: string;
}

interface JobInstrument {
  uuid: string;
  instrumentFamily: InstrumentFamily;
}

const table = QCTable.jobs;

export function jobOperations(access: QCAccess) {
  // Rows marked as deleted count too, since both the place of a saved job and the number in a new
  // one's name come from here. With five rows, two of them deleted, the next job is "Job 6" and
  // not a second "Job 4".
  const fetchJobCount = () => access.number(`SELECT count(*) FROM ${table}`);

  async function fetchJobs({ nameLike = '', take = 50, skip = 0 }: JobQuery = {}): Promise<QCJob[]> {
    const jobs = await access.read(
      QCJob.fromDBRow,
      `SELECT * FROM ${table} WHERE isDeleted = 0 AND ${holdsText('name')}
        ORDER BY sortOrder DESC LIMIT ? OFFSET ?`,
      [containing(nameLike), take, skip],
    );
    // The query has already cut the page by sortOrder, so this rearranges the jobs within one page
    // and doesn't choose which ones are on it.
    return QCJob.sortedByDate(jobs, false);
  }

  /** Moves the job to the top of the list. */
  async function saveJob(job: QCJob): Promise<QCJob | undefined> {
    // The count is taken before the row is written. With rows at 0, 1 and 2, a new job gets 3, and
    // fetchJobs lists the highest first.
    const saved = await saveRecord(access, table, job.with({ sortOrder: await fetchJobCount() }), rowOfJob);
    if (saved) access.announce();
    return saved;
  }

  return {
    fetchJobs,
    fetchJobCount,
    saveJob,

    async fetchJob(jobUUID: string): Promise<QCJob | undefined> {
      const sql = `SELECT * FROM ${table} WHERE uuid = ? AND isDeleted = 0`;
      const [job] = await access.read(QCJob.fromDBRow, sql, [jobUUID]);
      return job;
    },

    /** Whether the phone doesn't have it any more. Not while that can't be read. */
    isJobGone: async (jobUUID: string): Promise<boolean> =>
      (await access.number(`SELECT NOT EXISTS (SELECT 1 FROM ${table} WHERE uuid = ? AND isDeleted = 0)`, [
        jobUUID,
      ])) === 1,

    /** Jobs that others have shared with the user. */
    async fetchLocalUnownedJobs(): Promise<QCJob[]> {
      // Without an email nobody is signed in whose jobs could be told from those of others.
      if (!CurrentUser.email) return [];
      // The default of 50 would cut the list before the filter sees it, and shared jobs further
      // down would be missed.
      const jobs = await fetchJobs({ take: 50_000 });
      return jobs.filter((job) => !job.isOwnedByCurrentUser);
    },

    /** A draft that writes colours as the app does now. */
    async createNewQCJob(
      options: { instrumentFamily?: InstrumentFamily; measurementMode?: string } = {},
    ): Promise<QCJob | undefined> {
      // Read once, so that all the settings below come from the same state.
      const { colorNotation } = store.getState();
      const isPrinted = colorNotation.colorNotationMode === 'cmyk';
      // The options count only together with a family: a measurementMode on its own is dropped. A
      // family given here is marked as inferred, which updateJobInstrumentFamilyAndMode resets to
      // 0 as soon as the user chooses one. Profile and intent stay null unless colours are written
      // as CMYK.
      const job = new QCJob().with({
        name: `Job ${(await fetchJobCount()) + 1}`,
        settings: {
          colorFormat: colorNotation.colorNotationMode,
          cmykProfile: (isPrinted && colorNotation.cmykProfile) || null,
          cmykIntent: (isPrinted && colorNotation.cmykIntent) || null,
          illuminant: colorNotation.illuminantMode,
          observer: colorNotation.stdObserverMode,
        },
        ...(options.instrumentFamily && { ...options, familyInferred: true }),
      });
      return saveJob(job);
    },

    /** Unannounced, as texts are stored while somebody types. */
    updateJob: ({ uuid, name, notes }: Pick<QCJob, 'uuid'> & Partial<Pick<QCJob, 'name' | 'notes'>>) =>
      access.touch(table, uuid, {
        ...(name !== undefined && { name }),
        ...(notes !== undefined && { notes }),
      }),

    async publishJob({ uuid }: Pick<QCJob, 'uuid'>): Promise<boolean> {
      const isStored = await access.touch(table, uuid, { status: QCJobStatus.Published });
      if (isStored) access.announce(uuid);
      return isStored;
    },

    // Takes nothing but the settings from `job`, as its name and notes may be older than what
    // updateJob has stored since.
    updateJobSettings: ({ job }: { job: QCJob }) =>
      access.update(table, job.uuid, { settingsJSON: job._settingsJSON }),

    /** For a family that scans told. */
    updateJobInstrumentFamily: ({
      uuid,
      instrumentFamily,
      familyInferred,
    }: JobInstrument & { familyInferred: boolean }) =>
      access.remember(table, uuid, { instrumentFamily, familyInferred: Number(familyInferred) }),

    /** For a family that the user chose. */
    updateJobInstrumentFamilyAndMode: ({
      uuid,
      instrumentFamily,
      measurementMode,
    }: JobInstrument & { measurementMode?: string }) =>
      access.update(table, uuid, {
        instrumentFamily,
        familyInferred: 0,
        ...(measurementMode !== undefined && { measurementMode }),
      }),
  };
}
