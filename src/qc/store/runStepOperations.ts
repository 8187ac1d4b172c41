import type { ColorProvider } from '@/color/ColorProvider';
import { ColorReading } from '@/color/ColorReading';
import { agreedIds, sharedValue } from '@/datastore/agreed/agreedRows';
import { isInList } from '@/datastore/codec/isInList';
import { runStepOutlineColumns } from '@/datastore/qcTables/outlines';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { Page } from '@/datastore/stores/SyncedStore';
import { toNumber, toText } from '@/lib/json';
import { once } from '@/lib/once';
import type { SqlRow } from '@/platform/database/types';
import { readStats, sampleScansFingerprint } from '../judging/RunStepStats';
import type { RunStepOutline } from '../records/outlines';
import { parseStored } from '../records/parseStored';
import type { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { readRunStepSettings } from '../settings/readStepSettings';
import { changeStoredSamples, prepSamples } from './changeStoredSamples';
import { isLive } from './isLive';
import { isUnfinished } from './isUnfinished';
import type { QCAccess } from './QCAccess';
import { rowOfRunStep } from './rows';
import { saveRecord } from './saveRecord';

const table = QCTable.jobRunSteps;

/** The samples of a job, or of one run alone. */
const isWanted = `jobUUID = ?1 AND ${isLive(table)} AND jobRunUUID = coalesce(?2, jobRunUUID)`;

/** Results are stored only of complete run steps, so only the others have to be counted. */
const filledSlots = `SELECT uuid, (SELECT count(*) FROM json_each(colorSampleJSON, '$.scans') WHERE type != 'null')
  AS filledSlots FROM ${table} WHERE ${isWanted} AND statsJSON = '{}' AND json_valid(colorSampleJSON)`;

type Sample = Pick<RunStepOutline, 'uuid' | 'jobRunUUID' | 'jobStepUUID' | 'filledSlots'>;

/** Two phones may have made the samples that a run lacked. Those with more scans count, on all phones the same. */
function onePerPart<Item extends Sample>(runSteps: readonly Item[]): Item[] {
  const chosen = new Map<string, Item>();
  for (const runStep of runSteps) {
    const place = `${runStep.jobRunUUID} ${runStep.jobStepUUID}`;
    const other = chosen.get(place);
    const moreScans = other ? runStep.filledSlots - other.filledSlots : 1;
    if (moreScans > 0 || (moreScans === 0 && other && runStep.uuid < other.uuid)) chosen.set(place, runStep);
  }
  return [...chosen.values()];
}

function toOutline(row: SqlRow, jobUUID: string, counted: ReadonlyMap<string, number>): RunStepOutline {
  const uuid = String(row.uuid);
  const settings = readRunStepSettings(toText(row.settingsJSON) ?? '{}');
  const filled = counted.get(uuid) ?? settings.numberOfSampleScans;
  // Whoever asks how a run stands needs none of them.
  const stats = once(() => readStats(parseStored(toText(row.statsJSON) ?? '{}'), settings));
  return {
    uuid,
    jobUUID,
    settings,
    filledSlots: filled,
    jobRunUUID: String(row.jobRunUUID),
    jobStepUUID: String(row.jobStepUUID),
    owner: toText(row.owner) ?? '',
    sortOrder: toNumber(row.sortOrder) ?? 0,
    isDeleted: toNumber(row.isDeleted) ?? 0,
    locallyCreatedAt: toNumber(row.locallyCreatedAt) ?? 0,
    locallyUpdatedAt: toNumber(row.locallyUpdatedAt) ?? 0,
    locallyCompletedAt: toNumber(row.locallyCompletedAt),
    updatedAt: toText(row.updatedAt),
    hasAllScans: filled === settings.numberOfSampleScans,
    get stats() {
      return stats();
    },
  };
}

/** An average is all that is read of the scans. */
const storedCentroids = `SELECT uuid, json_extract(colorSampleJSON, '$.centroid') AS centroid FROM ${table}
  WHERE uuid ${isInList} AND json_valid(colorSampleJSON)`;

export function runStepOperations(access: QCAccess) {
  const fetchRunStepsByID = (uuids: readonly string[]): Promise<QCJobRunStep[]> =>
    access.read(QCJobRunStep.fromDBRow, `SELECT * FROM ${table} WHERE uuid ${isInList}`, [
      JSON.stringify(uuids),
    ]);

  return {
    /** Unannounced, like the run that it belongs to. */
    upsertJobRunStep: (runStep: QCJobRunStep) => saveRecord(access, table, runStep, rowOfRunStep),

    /** The samples of a run, or of a whole job. Those of a part have 200 KB. */
    async fetchJobRunSteps({
      jobUUID,
      jobRunUUID,
      take = 50_000,
      skip = 0,
    }: Page & { jobUUID?: string; jobRunUUID?: string }): Promise<QCJobRunStep[]> {
      const [column, uuid] = jobUUID ? ['jobUUID', jobUUID] : ['jobRunUUID', jobRunUUID ?? ''];
      const runSteps = await access.read(
        QCJobRunStep.fromDBRow,
        `SELECT * FROM ${table} WHERE ${isLive(table)} AND ${column} = ? ORDER BY sortOrder LIMIT ? OFFSET ?`,
        [uuid, take, skip],
      );
      return onePerPart(runSteps);
    },

    fetchRunStepsByID,

    /** The average of the samples of each run step that has any. Older records without one are read whole. */
    async fetchSampleCentroids(uuids: readonly string[]): Promise<Map<string, ColorProvider>> {
      const toCentroid = (row: SqlRow) => ({
        uuid: String(row.uuid),
        color: ColorReading.fromJSON(JSON.parse(toText(row.centroid) ?? '')),
      });
      const stored = await access.read(toCentroid, storedCentroids, [JSON.stringify(uuids)]);
      const colors = new Map<string, ColorProvider>(stored.map(({ uuid, color }) => [uuid, color]));
      const others = uuids.filter((uuid) => !colors.has(uuid));
      for (const { uuid, sampleWrapper } of others.length > 0 ? await fetchRunStepsByID(others) : []) {
        const color = sampleWrapper?.selectedColor();
        if (color) colors.set(uuid, color);
      }
      return colors;
    },

    /** Samples come down before their run, which they wait for. */
    async fetchRunStepOutlines({
      jobUUID,
      jobRunUUID = null,
    }: {
      jobUUID: string;
      jobRunUUID?: string | null;
    }): Promise<RunStepOutline[]> {
      const counted = new Map<string, number>();
      const count = (row: SqlRow) => {
        counted.set(String(row.uuid), Number(row.filledSlots));
        return { uuid: String(row.uuid) };
      };
      await access.read(count, filledSlots, [jobUUID, jobRunUUID]);
      const outlines = await access.read(
        (row) => toOutline(row, jobUUID, counted),
        `SELECT isDeleted, ${runStepOutlineColumns} FROM ${table} WHERE ${isWanted}
          AND jobRunUUID IN (SELECT uuid FROM ${QCTable.jobRuns} WHERE jobUUID = ?1) ORDER BY sortOrder`,
        [jobUUID, jobRunUUID],
      );
      return onePerPart(outlines);
    },

    /** Samples that wait for upload. `scansOnly`: those that the cloud has had before, with other scans. */
    async fetchUnsyncedOfRun(
      jobRunUUID: string,
      { scansOnly = false } = {},
    ): Promise<{ uuid: string; locallyUpdatedAt: number }[]> {
      const hasOtherScans = `uuid IN (${agreedIds(table)})
        AND colorSampleJSON IS NOT ${sharedValue(table, 'colorSampleJSON')}`;
      const sql = `SELECT uuid, locallyUpdatedAt FROM ${table}
        WHERE +jobRunUUID = ? AND isSynced = 0 AND ${scansOnly ? hasOtherScans : 'TRUE'}`;
      return ((await access.db?.run(sql, [jobRunUUID]))?.rows ?? []).map(({ uuid, locallyUpdatedAt }) => ({
        uuid: String(uuid),
        locallyUpdatedAt: Number(locallyUpdatedAt),
      }));
    },

    /** The latest of the cloud's own times of a run, and among its samples. Nothing before they were downloaded. */
    async fetchRunVersions(jobRunUUID: string): Promise<{ run: string; samples: string } | undefined> {
      const sql = `SELECT (SELECT updatedAt FROM ${QCTable.jobRuns} WHERE uuid = ?1) AS run,
        (SELECT max(updatedAt) FROM ${table} WHERE jobRunUUID = ?1) AS samples`;
      const found = (await access.db?.run(sql, [jobRunUUID]))?.rows[0];
      const [run, samples] = [toText(found?.run), toText(found?.samples)];
      return run && samples ? { run, samples } : undefined;
    },

    /** Unannounced, as texts are stored while somebody types. */
    updateJobRunStepNotes: ({ jobRunStep }: { jobRunStep: QCJobRunStep }) =>
      access.touch(table, jobRunStep.uuid, { notes: jobRunStep.notes }),

    async updateJobRunStepScans({ jobRunStep }: { jobRunStep: QCJobRunStep }): Promise<boolean> {
      const isStored = await access.write(prepSamples(jobRunStep));
      if (isStored) access.announce();
      return isStored;
    },

    /**
     * Reading and writing are one step: a scan that came between would count as undone. `run`: changes nothing once that
     * is finished.
     */
    async changeRunStep(
      uuid: string,
      edit: (runStep: QCJobRunStep) => QCJobRunStep,
      run?: Pick<QCJobRun, 'uuid'>,
    ): Promise<boolean> {
      const isStored = await access.db?.transaction(async (connection) => {
        const openRun = `SELECT 1 FROM ${QCTable.jobRuns} WHERE uuid = ? AND ${isUnfinished}`;
        if (run && (await connection.run(openRun, [run.uuid])).rows.length === 0) return true;
        return changeStoredSamples(connection, uuid, edit);
      });
      if (isStored) access.announce();
      return isStored ?? false;
    },

    /**
     * Empties results that are of other scans than the row holds, in so many run steps of a job after the given one.
     * Answers the last of them; nothing at the end.
     */
    async emptyWrongStats(jobUUID: string, afterUUID: string, count: number): Promise<string | undefined> {
      const found = await access.db?.run(
        `SELECT uuid, colorSampleJSON, iif(json_valid(statsJSON), statsJSON ->> '$.scansFingerprint', '') AS fingerprint
          FROM ${table} WHERE jobUUID = ? AND uuid > ? AND statsJSON != '{}' ORDER BY uuid LIMIT ?`,
        [jobUUID, afterUUID, count],
      );
      const rows = found?.rows ?? [];
      const wrong = rows.filter(
        ({ colorSampleJSON, fingerprint }) =>
          sampleScansFingerprint({ _colorSampleJSON: toText(colorSampleJSON) ?? '{}' }) !== fingerprint,
      );
      for (const { uuid } of wrong) await access.remember(table, String(uuid), { statsJSON: '{}' });
      return toText(rows.at(-1)?.uuid);
    },

    /** Only while the row holds the scans of which the results are. */
    updateJobRunStepStats: ({ uuid, _statsJSON, _colorSampleJSON }: QCJobRunStep) =>
      access.write([
        `UPDATE ${table} SET statsJSON = ? WHERE uuid = ? AND colorSampleJSON = ?`,
        [_statsJSON, uuid, _colorSampleJSON],
      ]),
  };
}
