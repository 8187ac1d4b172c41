/*
 * Reads and writes the parts of jobs, either whole or as outlines for lists. Outlines come from a
 * narrower set of columns by way of toOutline, and they are enough to name a part, so
 * fetchPartName and createNewQCJobStep use them as well. New parts and whole replacements go
 * through upsertJobStep, which announces the job once the part is stored. Smaller edits hand over
 * single columns. Lists leave out deleted parts, but the count and the lookup by id don't.
 */
import { isInList } from '@/datastore/codec/isInList';
import { partOutlineColumns, standardType } from '@/datastore/qcTables/outlines';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { Page } from '@/datastore/stores/SyncedStore';
import { toNumber, toText } from '@/lib/json';
import { once } from '@/lib/once';
import type { SqlRow } from '@/platform/database/types';
import type { PartOutline } from '../records/outlines';
import { nextPartName, partNames } from '../records/partNames';
import { QCJobStep } from '../records/QCJobStep';
import { readStepSettings } from '../settings/readStepSettings';
import type { QCAccess } from './QCAccess';
import { rowOfPart } from './rows';
import { saveRecord } from './saveRecord';

const table = QCTable.jobSteps;

/**
 * Of the standard just its type is selected: toOutline needs no more to tell whether there is one.
 */
const outlineColumns = `jobUUID, ${partOutlineColumns}, ${standardType} AS standard`;

const toOutline = (row: SqlRow): PartOutline => {
  // Of the thousands that a list has, a page draws a few.
  const settings = once(() => readStepSettings(toText(row.settingsJSON) ?? '{}'));
  return {
    uuid: String(row.uuid),
    jobUUID: String(row.jobUUID),
    owner: toText(row.owner) ?? '',
    name: toText(row.name) ?? '',
    notes: toText(row.notes) ?? '',
    sortOrder: toNumber(row.sortOrder) ?? 0,
    locallyCreatedAt: toNumber(row.locallyCreatedAt) ?? 0,
    locallyUpdatedAt: toNumber(row.locallyUpdatedAt) ?? 0,
    updatedAt: toText(row.updatedAt),
    hasColorStandardDefinition: row.standard === 'object',
    // A getter, so that the JSON is parsed on first use, and through `once` no more than one time.
    // Spreading an outline into a new object calls it, and so parses at once.
    get settings() {
      return settings();
    },
    cachedStandardHex: toText(row.cachedStandardHex) ?? null,
    cachedHexIlluminant: toText(row.cachedHexIlluminant) ?? null,
    cachedHexObserver: toText(row.cachedHexObserver) ?? null,
    cachedHexBatch: toText(row.cachedHexBatch) ?? null,
  };
};

export function partOperations(access: QCAccess) {
  // Deleted parts are counted too, which keeps the sortOrder of a new part above the places given
  // out before.
  const countAll = (jobUUID: string) =>
    access.number(`SELECT count(*) FROM ${table} WHERE jobUUID = ?`, [jobUUID]);

  async function upsertJobStep(part: QCJobStep): Promise<QCJobStep | undefined> {
    const saved = await saveRecord(access, table, part, rowOfPart);
    if (saved) access.announce(saved.jobUUID);
    return saved;
  }

  /** Quick for many jobs, as the standards are left out. Of every job when none is named. */
  function fetchPartOutlines({ jobUUIDs }: { jobUUIDs?: readonly string[] } = {}): Promise<PartOutline[]> {
    // Shared by both queries below, so the order has to be appended after the condition on jobs.
    const sql = `SELECT ${outlineColumns} FROM ${table} WHERE isDeleted = 0`;
    // An empty list is truthy and takes the first branch. It therefore stands for no jobs; only
    // leaving the list out asks for those of every job.
    return jobUUIDs
      ? access.read(toOutline, `${sql} AND jobUUID ${isInList} ORDER BY sortOrder`, [
          JSON.stringify(jobUUIDs),
        ])
      : access.read(toOutline, `${sql} ORDER BY sortOrder`);
  }

  return {
    upsertJobStep,
    fetchJobStepCount: countAll,

    // Finds deleted parts as well, unlike the lists, so a caller who cares has to look at the
    // mark.
    async fetchJobStep(jobStepUUID: string): Promise<QCJobStep | undefined> {
      const [part] = await access.read(QCJobStep.fromDBRow, `SELECT * FROM ${table} WHERE uuid = ?`, [
        jobStepUUID,
      ]);
      return part;
    },

    /** The parts of every job when none is named. */
    fetchJobSteps: ({
      jobUUID,
      take = 500,
      skip = 0,
    }: Page & { jobUUID?: string } = {}): Promise<QCJobStep[]> =>
      access.read(
        QCJobStep.fromDBRow,
        `SELECT * FROM ${table} WHERE isDeleted = 0 AND jobUUID = coalesce(?, jobUUID)
          ORDER BY sortOrder LIMIT ? OFFSET ?`,
        [jobUUID ?? null, take, skip],
      ),

    fetchPartOutlines,

    /** As the user sees it among the parts of its job. */
    async fetchPartName(jobStepUUID: string): Promise<string> {
      // All parts of the job are read, as the name shown for one can depend on the others. The
      // inner query finds the job even from a deleted part.
      const parts = await access.read(
        toOutline,
        `SELECT ${outlineColumns} FROM ${table} WHERE isDeleted = 0
          AND jobUUID = (SELECT jobUUID FROM ${table} WHERE uuid = ?) ORDER BY sortOrder`,
        [jobStepUUID],
      );
      // A deleted or unknown part isn't in the list: findIndex gives -1, no name stands there, and
      // the result is an empty text.
      return partNames(parts)[parts.findIndex(({ uuid }) => uuid === jobStepUUID)] ?? '';
    },

    // The name is chosen among the parts still there, the place among all there ever were in the
    // table. With three rows, one of them deleted, nextPartName sees two parts, while sortOrder
    // becomes 3.
    async createNewQCJobStep({ jobUUID }: { jobUUID: string }): Promise<QCJobStep | undefined> {
      const others = await fetchPartOutlines({ jobUUIDs: [jobUUID] });
      return upsertJobStep(
        new QCJobStep().with({
          jobUUID,
          name: nextPartName(others),
          sortOrder: await countAll(jobUUID),
          settings: QCJobStep.DefaultSettings,
        }),
      );
    },

    // Hands over the settings alone, so an older name or note in `jobStep` isn't written back.
    updateJobStepSettings: ({ jobStep }: { jobStep: QCJobStep }) =>
      access.update(table, jobStep.uuid, { settingsJSON: jobStep._settingsJSON }),

    /** Unannounced, as texts are stored while somebody types. */
    updateJobStepNameAndNotes: ({
      uuid,
      name,
      notes,
      _extraData,
    }: Pick<QCJobStep, 'uuid'> & Partial<Pick<QCJobStep, 'name' | 'notes' | '_extraData'>>) =>
      access.touch(table, uuid, {
        ...(name !== undefined && { name }),
        ...(notes !== undefined && { notes }),
        ...(_extraData !== undefined && { extraData: _extraData }),
      }),
  };
}
