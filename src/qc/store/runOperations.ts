/*
 * Reads the runs of a job, and completes or discards them. A run's number and whether it is open
 * are not taken from its row alone: `readRuns` counts the number among the runs that are left, and
 * `withSamples` adds the outlines that `records` supplies. Changes go through `access`, and once
 * one is stored, `jobsOf` finds the jobs to announce.
 */
import { isInList } from '@/datastore/codec/isInList';
import { prepUpdateStatement } from '@/datastore/codec/statements';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { Page } from '@/datastore/stores/SyncedStore';
import { groupBy } from '@/lib/groupBy';
import type { RunStepOutline } from '../records/outlines';
import { QCJobRun, QCJobRunStatus } from '../records/QCJobRun';
import { discardEmptyRun, isRunDiscarded, setDiscarded } from './discardedRuns';
import { isUnfinished } from './isUnfinished';
import type { partOperations } from './partOperations';
import { changedNow, type QCAccess } from './QCAccess';
import type { runStepOperations } from './runStepOperations';

const table = QCTable.jobRuns;

type JobRecords = Pick<ReturnType<typeof partOperations>, 'fetchPartOutlines'> &
  Pick<ReturnType<typeof runStepOperations>, 'fetchRunStepOutlines'>;

type SeenRun = Pick<QCJobRun, 'uuid' | 'wasFinished'>;

export function runOperations(access: QCAccess, records: JobRecords) {
  /** Newest first. Their numbers count those that are left, from the oldest on. */
  async function readRuns({
    jobUUID,
    take = 50_000,
    skip = 0,
  }: Page & { jobUUID: string }): Promise<QCJobRun[]> {
    // Shared by both queries, so that the count covers the same runs as the list. A discarded run
    // drops out of both, and later runs move down by one.
    const live = `FROM ${table} WHERE isDeleted = 0 AND jobUUID = ?`;
    const count = await access.number(`SELECT count(*) ${live}`, [jobUUID]);
    const runs = await access.read(
      QCJobRun.fromDBRow,
      `SELECT * ${live} ORDER BY locallyCreatedAt DESC LIMIT ? OFFSET ?`,
      [jobUUID, take, skip],
    );
    // With 5 runs left and `skip` 2, the first run of the page gets 5 - 2 - 0 = 3, the next one 2.
    return runs.map((run, index) => run.with({ runNumber: count - skip - index }));
  }

  /** With what the phone has of their samples: by that they are finished or open. */
  async function withSamples(
    runs: readonly QCJobRun[],
    jobUUID: string,
    runSteps: readonly RunStepOutline[],
  ): Promise<QCJobRun[]> {
    const outlines = await records.fetchPartOutlines({ jobUUIDs: [jobUUID] });
    // Parts without a standard don't count towards a run, so a missing sample of theirs can't keep
    // it open.
    const parts = outlines.filter((part) => part.hasColorStandardDefinition);
    const runStepsOf = groupBy(runSteps, ({ jobRunUUID }) => jobRunUUID);
    return runs.map((run) => {
      const runStepOf = new Map(runStepsOf.get(run.uuid)?.map((each) => [each.jobStepUUID, each]));
      // One entry per part, in the order of the parts. A part that has no sample in this run gives
      // undefined instead of being left out, which shows that something is lacking.
      return run.withSamples(parts.map(({ uuid }) => runStepOf.get(uuid)));
    });
  }

  /** Newest first. `jobRunSteps`: those of the job, where they have been read. */
  async function fetchJobRuns({
    jobRunSteps,
    ...page
  }: Page & { jobUUID: string; jobRunSteps?: readonly RunStepOutline[] }): Promise<QCJobRun[]> {
    const { jobUUID } = page;
    return withSamples(
      await readRuns(page),
      jobUUID,
      jobRunSteps ?? (await records.fetchRunStepOutlines({ jobUUID })),
    );
  }

  async function jobsOf(uuids: readonly string[]): Promise<string[]> {
    const sql = `SELECT DISTINCT jobUUID FROM ${table} WHERE uuid ${isInList}`;
    return ((await access.db?.run(sql, [JSON.stringify(uuids)]))?.rows ?? []).map(({ jobUUID }) =>
      String(jobUUID),
    );
  }

  return {
    fetchJobRuns,
    async fetchJobRun({
      jobUUID,
      jobRunUUID,
    }: {
      jobUUID: string;
      jobRunUUID: string;
    }): Promise<QCJobRun | undefined> {
      // All runs of the job are read, as the number of one depends on how many others there are. A
      // discarded run, or one of another job, gives undefined.
      const found = (await readRuns({ jobUUID })).filter(({ uuid }) => uuid === jobRunUUID);
      const runSteps = await records.fetchRunStepOutlines({ jobUUID, jobRunUUID });
      return (await withSamples(found, jobUUID, runSteps)).at(0);
    },

    async fetchLatestJobRun(jobUUID: string): Promise<Pick<QCJobRun, 'uuid' | 'runNumber'> | undefined> {
      // No samples are attached here, so the type offers only what is right without them.
      return (await readRuns({ jobUUID, take: 1 })).at(0);
    },

    async fetchLatestOpenJobRun(jobUUID: string): Promise<QCJobRun | undefined> {
      const runs = await fetchJobRuns({ jobUUID });
      // `isOpen` needs the samples, hence the full read. The list is newest first, so the first
      // match is the latest.
      return runs.find(({ isOpen }) => isOpen);
    },

    /** Whether nothing that is measured in a run is kept. Not while that can't be read. */
    async isGone(uuid: string): Promise<boolean> {
      return (access.db && (await isRunDiscarded(access.db, uuid).catch(() => false))) ?? false;
    },

    /** If somebody else has finished it already, that stays. Answers whether it is finished, and not discarded. */
    async setJobRunCompleted(uuid: string, locallyCompletedAt: number): Promise<boolean> {
      const changes = { status: QCJobRunStatus.Complete, locallyCompletedAt, ...changedNow() };
      const [update, values] = prepUpdateStatement(table, uuid, changes);
      // The conditions are part of the update, so nobody can finish or discard the run between a
      // check and the write.
      if (await access.write([`${update} AND isDeleted = 0 AND ${isUnfinished}`, values])) {
        access.announce(...(await jobsOf([uuid])));
        return true;
      }
      // Tells apart why the update didn't take: a run that was finished already answers true, a
      // discarded or unknown one false.
      const finished = `SELECT count(*) FROM ${table} WHERE uuid = ? AND isDeleted = 0 AND NOT ${isUnfinished}`;
      return (await access.number(finished, [uuid])) > 0;
    },

    /**
     * With all samples, which nobody reads for it: what has been scanned meanwhile goes along as it is. Takes the runs as
     * the user saw them, and leaves those that somebody has finished since.
     */
    async discardJobRuns(runs: readonly SeenRun[]): Promise<boolean> {
      const idsOf = (wanted: boolean) =>
        runs.filter(({ wasFinished }) => wasFinished === wanted).map(({ uuid }) => uuid);
      // Runs that the user saw finished are discarded without another look. Those seen open are
      // checked again within the transaction: if A was seen finished, B and C open, and C has been
      // finished since, only A and B go.
      const uuids = idsOf(true);
      try {
        await access.db?.transaction(async (connection) => {
          const stillOpen = `SELECT uuid FROM ${table} WHERE uuid ${isInList} AND ${isUnfinished}`;
          const { rows } = await connection.run(stillOpen, [JSON.stringify(idsOf(false))]);
          uuids.push(...rows.map(({ uuid }) => String(uuid)));
          await setDiscarded(connection, uuids, true);
        });
        // The rows are only marked as deleted, so their jobs can still be looked up afterwards.
        access.announce(...(await jobsOf(uuids)));
        return access.db !== null;
      } catch {
        return false;
      }
    },

    async discardEmptyRun(uuid: string): Promise<void> {
      // This calls the imported function, not the method of the same name. A failure reaches the
      // caller here, unlike in `discardJobRuns`.
      const wasEmpty = await access.db?.transaction((connection) => discardEmptyRun(connection, uuid));
      if (wasEmpty) access.announce(...(await jobsOf([uuid])));
    },
  };
}
