/*
 * Runs the store's operations against a test database and checks what is left in the tables
 * afterwards. Each test starts with a new database, a store on it and one job without parts.
 * `addPart`, `addRun` and `measure` build on that in this order, since a run gets its samples from
 * the parts that have a standard when it is made. Where marks or times must differ from what the
 * store itself would write, as after changes on several phones, the tests set them with plain SQL.
 */
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { QCTable } from '@/datastore/qcTables/QCTable';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import type { Database } from '@/platform/database/types';
import { retrieveOrCalcAndStoreStats } from '../judging/judgeRunStep';
import { judgeRunSteps } from '../judging/judgeRunSteps';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import type { QCJobStep } from '../records/QCJobStep';
import { resolveEntryConditions } from '../settings/conditions';
import { greyScan } from '../testing/qcSamples';
import { createQCStore, type QCStore } from './QCStore';
import { qcCollections } from './qcCollections';

let db: Database;
let store: QCStore;
let job: QCJob;

/**
 * Steps that bring a run into a state. `scans` says how many of the three slots are filled.
 * `lacksPart` adds a part after the run was made, so the run has no sample for it. `isDiscarded`
 * marks only the samples and leaves the run's own row as it is. `createdAt` sets both local times
 * of the run.
 */
interface RunState {
  scans: number;
  isEnded?: boolean;
  lacksPart?: boolean;
  isDouble?: boolean;
  isDiscarded?: boolean;
  createdAt?: number;
}

/** For what must not fail in a test. */
function present<Item>(item: Item | undefined): Item {
  // Store methods answer undefined when a write fails, so this stops the test at the failed step
  // and not at a later expectation.
  if (item === undefined) throw new Error('It was not stored.');
  return item;
}

beforeAll(() => provideTestEnvironment());
beforeEach(async () => {
  ({ db } = await openTestDatabase());
  store = createQCStore(db);
  job = present(await store.createNewQCJob());
});

async function addPart(reflectance = 0.2): Promise<QCJobStep> {
  const part = present(await store.createNewQCJobStep({ jobUUID: job.uuid }));
  // The standard has to be stored before a run is made, because `createNewQCJobRun` passes over
  // parts without one.
  return present(
    await store.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [greyScan(reflectance)] }) }),
  );
}

const addRun = async (): Promise<QCJobRun> => present(await store.createNewQCJobRun({ jobUUID: job.uuid }));

async function measure(run: QCJobRun, reflectance: number): Promise<QCJobRunStep> {
  // Takes just the first sample of the run, so in a run with several parts the others stay empty.
  // The answer is the record as built here, not as read back from the database.
  const [empty] = await store.fetchJobRunSteps({ jobRunUUID: run.uuid });
  const scan = greyScan(reflectance);
  const jobRunStep = empty.with({ colorSampleScans: [scan, scan, scan] });
  expect(await store.updateJobRunStepScans({ jobRunStep })).toBe(true);
  return jobRunStep;
}

/**
 * Changes the record it is given and answers the same object, so pass a copy from `with` if the
 * original is still needed unsynced.
 */
const synced = <Item extends object>(record: Item): Item => Object.assign(record, { isSynced: 1 });

it('finds job names that hold the text itself', async () => {
  // Both characters are wildcards in SQL's LIKE. Taken as a pattern, `%_` would fit any name that
  // isn't empty, so the second name would be found too.
  for (const name of ['50%_a', '50 xa']) await store.saveJob(job.with({ uuid: name, name }));
  const found = await store.fetchJobs({ nameLike: '%_' });
  expect(found.map(({ name }) => name)).toEqual(['50%_a']);
});

it('numbers the runs that are left', async () => {
  await addPart();
  // Only the clock has to stand still. The functions listed here stay real, as the promises of the
  // database may need them to settle.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'setTimeout'] });
  const runs: QCJobRun[] = [];
  // Times far apart leave no doubt about which run is the newest.
  for (const time of [1e12, 2e12, 3e12]) {
    jest.setSystemTime(time);
    runs.push(await addRun());
  }
  jest.useRealTimers();
  const sample = await measure(runs[1], 0.3);
  expect(await store.discardJobRuns([runs[1]])).toBe(true);
  const left = await store.fetchJobRuns({ jobUUID: job.uuid });
  // The list is newest first, and the numbers close up: the run made third is number 2 once the
  // second is discarded.
  expect(left.map(({ uuid, runNumber }) => [uuid, runNumber])).toEqual([
    [runs[2].uuid, 2],
    [runs[0].uuid, 1],
  ]);
  expect(await store.fetchLatestOpenJobRun(job.uuid)).toEqual(left[0]);
  // A discard only marks the sample. Its row can still be read by its id, with all three scans.
  const [discarded] = await store.fetchRunStepsByID([sample.uuid]);
  expect([discarded.isDeleted, discarded.filledSlots]).toEqual([1, 3]);
});

describe('a run', () => {
  const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;
  // The samples are marked as deleted while the run's row is live and finished, as when the marks
  // of two phones meet. The two cases that use this differ only in the age of the run.
  const overwritten = { scans: 2, isEnded: true, isDiscarded: true };

  // The age decides how long a run counts as arriving. One that lacks a sample is given up as open
  // after 10 minutes at the latest. One whose samples were discarded still waits at 10 minutes,
  // but no longer at 25 hours, which is 25 * 60 minutes.
  it.each([
    ['nobody has finished', { scans: 3 }, 'open'],
    ['is finished', { scans: 3, isEnded: true }, 'finished'],
    ['was finished while somebody undid a scan', { scans: 2, isEnded: true }, 'open'],
    ['is finished while samples are on their way', { scans: 3, isEnded: true, lacksPart: true }, 'finished'],
    ['is open while samples are on their way', { scans: 3, lacksPart: true }, 'arriving'],
    ['was finished while somebody discarded it', { ...overwritten, createdAt: minutesAgo(10) }, 'arriving'],
    ['never got back what a discard took', { ...overwritten, createdAt: minutesAgo(25 * 60) }, 'open'],
    ['never got all samples', { scans: 3, lacksPart: true, createdAt: minutesAgo(10) }, 'open'],
    ['has samples from two phones for one part', { scans: 3, isEnded: true, isDouble: true }, 'finished'],
  ])('that %s', async (_, state: RunState, expected) => {
    const { scans, isEnded, lacksPart, isDouble, isDiscarded, createdAt } = state;
    await addPart();
    const { uuid } = await addRun();
    const [sample] = await store.fetchJobRunSteps({ jobRunUUID: uuid });
    // Slots that aren't filled hold null, so 2 scans give two scans and a null and the sample
    // stays incomplete.
    const colorSampleScans = [0, 1, 2].map((index) => (index < scans ? greyScan(0.2) : null));
    await store.updateJobRunStepScans({ jobRunStep: sample.with({ colorSampleScans }) });
    if (isEnded) await store.setJobRunCompleted(uuid, Date.now());
    // Has to come after `addRun`, or the run would have got a sample for this part as well.
    if (lacksPart) await addPart();
    // The same sample under another id stands for the second phone: one part, two rows.
    if (isDouble) await store.upsertJobRunStep(sample.with({ uuid: '0' }));
    if (isDiscarded) await db.run('UPDATE qc_job_run_steps SET isDeleted = 1');
    // Stands after the other writes, so that none of them can replace these times.
    if (createdAt)
      await db.run('UPDATE qc_job_runs SET locallyCreatedAt = ?1, locallyUpdatedAt = ?1', [createdAt]);

    const [run] = await store.fetchJobRuns({ jobUUID: job.uuid });
    // A run that is neither finished nor open is still arriving. Only an open one may be offered
    // as the latest open run, which the last expectation checks.
    expect(run.isFinished ? 'finished' : run.isOpen ? 'open' : 'arriving').toBe(expected);
    expect(await store.fetchJobRun({ jobUUID: job.uuid, jobRunUUID: uuid })).toEqual(run);
    expect(await store.fetchLatestOpenJobRun(job.uuid)).toEqual(expected === 'open' ? run : undefined);
  });

  it('is gone once it is discarded or missing, unless a scan is left that brings it back', async () => {
    await addPart();
    const run = await addRun();
    const states: boolean[] = [];
    const note = async () => states.push(await store.isGone(run.uuid));
    await note();
    await store.discardJobRuns([run]);
    await note();
    // Brings back the sample alone and leaves the run marked as deleted. The scan that follows
    // must then bring back the run too, which gives the second false.
    await db.run('UPDATE qc_job_run_steps SET isDeleted = 0');
    await measure(run, 0.2);
    await note();
    await db.run('DELETE FROM qc_job_run_steps');
    await db.run('DELETE FROM qc_job_runs');
    await note();
    expect(states).toEqual([false, true, false, true]);
    // A read that fails tells nothing about the run, so the answer must be false. Otherwise a
    // locked database would make a run look discarded.
    const unreadable = { ...db, run: () => Promise.reject(new Error('database is locked')) };
    expect(await createQCStore(unreadable).isGone(run.uuid)).toBe(false);
  });

  it('is discarded as its page shows it, unless somebody has finished it since', async () => {
    await addPart();
    const runs = [await addRun(), await addRun(), await addRun()];
    await store.setJobRunCompleted(runs[0].uuid, 1);
    // This list knows the first run as finished and the second as open. The first goes, since it
    // was finished when the page showed it. The second stays, since it was finished only
    // afterwards.
    const seen = await store.fetchJobRuns({ jobUUID: job.uuid });
    await store.setJobRunCompleted(runs[1].uuid, 1);
    expect(await store.discardJobRuns(seen)).toBe(true);
    const left = await store.fetchJobRuns({ jobUUID: job.uuid });
    expect(left.map(({ uuid }) => uuid)).toEqual([runs[1].uuid]);
  });

  it('takes no scan once another was discarded in it, even if its own mark has yet to come', async () => {
    for (const reflectance of [0.2, 0.3]) await addPart(reflectance);
    const run = await addRun();
    const { uuid } = await measure(run, 0.2);
    // Only the measured sample gets the mark, while the run's row stays live. A deleted sample
    // with scans is enough to count the run as discarded, so the other sample must refuse its
    // scan.
    await db.run('UPDATE qc_job_run_steps SET isDeleted = 1 WHERE uuid = ?', [uuid]);
    const [other] = await store.fetchJobRunSteps({ jobRunUUID: run.uuid });
    const scans = { colorSampleScans: [greyScan(0.3)] };
    expect(await store.changeRunStep(other.uuid, (runStep) => runStep.with(scans))).toBe(false);
    expect(await store.isGone(run.uuid)).toBe(true);
  });

  it('stays when it is left with a scan that has come meanwhile', async () => {
    await addPart();
    const runs = [await addRun(), await addRun()];
    await measure(runs[0], 0.2);
    // The same call goes to both runs, but only the empty one may disappear.
    for (const { uuid } of runs) await store.discardEmptyRun(uuid);
    expect((await store.fetchJobRuns({ jobUUID: job.uuid })).map(({ uuid }) => uuid)).toEqual([runs[0].uuid]);
  });

  it('is made with all its samples, or not at all', async () => {
    await addPart();
    // Without its table the samples can't be stored. The run would go in first, so the empty
    // result shows that it was taken back.
    await db.run('ALTER TABLE qc_job_run_steps RENAME TO other');
    expect(await store.createNewQCJobRun({ jobUUID: job.uuid })).toBeUndefined();
    expect((await db.run('SELECT * FROM qc_job_runs')).rows).toEqual([]);
  });
});

it('says so when there is no row to change', async () => {
  // This record has an id but was not stored, so the update changes no row and must not pass for a
  // success.
  const jobRunStep = new QCJobRunStep().with({ colorSampleScans: [greyScan(0.2)] });
  expect(await store.updateJobRunStepScans({ jobRunStep })).toBe(false);
  expect(await createQCStore(null).saveJob(job)).toBeUndefined();
});

it('finds the instrument and the mode of the job by its first standard, and drops gloss that the standard lacks', async () => {
  const part = present(await store.createNewQCJobStep({ jobUUID: job.uuid }));
  const { settings } = part;
  const gloss = { kind: 'gloss', stat: 'max', warn: 7, fail: 15 } as const;
  // Adds a gloss limit to the limits the part was made with. The scan has no gloss to compare
  // with, so one limit is left.
  const glossy = part.with({ settings: { ...settings, tolerances: [...settings.tolerances, gloss] } });
  const defined = await store.updateJobStepScans({
    jobStep: glossy.with({ colorStandardScans: [greyScan(0.2)] }),
  });
  expect(defined?.settings.tolerances).toHaveLength(1);
  // Read anew, because `job` still holds the values from before the standard came.
  expect(await store.fetchJob(job.uuid)).toMatchObject({
    instrumentFamily: 'brantix3',
    familyInferred: true,
    measurementMode: 'SCI',
  });
});

it('shows the colour of the present standard', async () => {
  const part = await addPart(0.2);
  const hexNow = async () => {
    const outlines = await store.fetchPartOutlines({ jobUUIDs: [job.uuid] });
    return (await store.fetchStandardHexes(outlines, job)).get(part.uuid);
  };
  const first = await hexNow();
  const { illuminant, observer } = resolveEntryConditions({}, part.settings);
  expect(first).toBe(part.colorStandardHex(illuminant, observer));
  // The colour worked out for 0.2 may have been remembered. It must not be shown for the new
  // standard of 0.8.
  await store.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [greyScan(0.8)] }) });
  expect(await hexNow()).not.toBe(first);
});

it('judges without reading scans again, until they change', async () => {
  await addPart();
  const sample = await measure(await addRun(), 0.21);
  const judged = async () => {
    // The outlines are read before judging, so their result is what an earlier pass has stored.
    // Undefined beside PASS therefore means that it was worked out just now.
    const outlines = await store.fetchRunStepOutlines({ jobUUID: job.uuid });
    const results = await judgeRunSteps(store, job, outlines);
    return [
      outlines[0].stats?.toleranceResultType,
      results[0].stats?.toleranceResultType,
      outlines[0].hasAllScans,
    ];
  };
  expect(await judged()).toEqual([undefined, 'PASS', true]);
  expect(await judged()).toEqual(['PASS', 'PASS', true]);

  // A colleague's scans come down while the former ones are judged once more.
  const others = synced(sample.with({ colorSampleScans: [greyScan(0.3), greyScan(0.3), greyScan(0.3)] }));
  await store.markAsSynced({
    table: QCTable.jobRunSteps,
    items: await store.fetchRunStepsByID([sample.uuid]),
  });
  await store.bulkInsertOrReplace(qcCollections.jobRunSteps, [others]);
  // Not awaited on purpose: it judges the former scans while the new ones are already stored. Its
  // PASS must not end up beside them, so the next outline has no result yet.
  retrieveOrCalcAndStoreStats(store, sample, job);
  expect(await judged()).toEqual([undefined, 'Fail', true]);
  // The same scans come down once more. As nothing in them has changed, the stored result stays.
  await store.bulkInsertOrReplace(qcCollections.jobRunSteps, [others]);
  expect(await judged()).toEqual(['Fail', 'Fail', true]);
});

it('takes over what came from the cloud, but over no change that waits for upload', async () => {
  const [mine, theirs] = [await addPart(), await addPart()];
  await store.markAsSynced({
    table: QCTable.jobSteps,
    items: await store.fetchJobSteps({ jobUUID: job.uuid }),
  });
  // Makes this part wait for upload again, while the other stays synced. Of the two downloaded
  // names only the other part may take its own.
  await store.updateJobStepNameAndNotes({ uuid: mine.uuid, name: 'Mine' });
  const jobSteps = [mine, theirs].map((part) => synced(part.with({ name: 'Theirs' })));
  await store.storeDownloaded(qcCollections.jobSteps, jobSteps);
  const parts = await store.fetchJobSteps({ jobUUID: job.uuid });
  expect(parts.map(({ name }) => name)).toEqual(['Mine', 'Theirs']);

  // Refuses while changes in the job wait for upload. The local deletion after it takes the tree
  // regardless.
  expect(await store.deleteSyncedJobTree(job.uuid)).toBe(false);
  await store.deleteJobTreeLocal(job.uuid);
  expect(await store.fetchPartOutlines()).toEqual([]);
});

it('drops runs that the cloud no longer lists, but none that waits for upload', async () => {
  await addPart();
  const [listed, gone, mine] = [await addRun(), await addRun(), await addRun()];
  const samples = await store.fetchJobRunSteps({ jobUUID: job.uuid });
  const isMine = ({ jobRunUUID }: { jobRunUUID: string }) => jobRunUUID === mine.uuid;
  await store.markAsSynced({ table: QCTable.jobRuns, items: [listed, gone] });
  const items = samples.filter((sample) => !isMine(sample));
  await store.markAsSynced({ table: QCTable.jobRunSteps, items });
  // Both runs are reported as gone, but `mine` and its sample were not marked as synced, so they
  // must survive.
  const missing = [gone, mine].map(({ uuid }) => uuid);
  await store.completeJob(synced(job), { runs: [synced(listed)], gone: missing }, 'x');
  const outlines = await store.fetchRunStepOutlines({ jobUUID: job.uuid });
  expect(outlines.map(({ jobRunUUID }) => jobRunUUID).sort()).toEqual([listed.uuid, mine.uuid].sort());
});

it('leaves a row unsynced that was changed while it went up', async () => {
  const part = await addPart();
  const uploaded = await store.fetchUnsynced(
    qcCollections.jobSteps,
    await store.fetchUnsyncedUUIDs(QCTable.jobSteps),
  );
  // Gives the next change a later time in milliseconds. With equal times the changed row couldn't
  // be told from the uploaded one.
  await new Promise((resolve) => setTimeout(resolve, 2));
  await store.updateJobStepNameAndNotes({ uuid: part.uuid, notes: 'later' });
  await store.markAsSynced({ table: QCTable.jobSteps, items: uploaded });
  expect(await store.fetchUnsyncedUUIDs(QCTable.jobSteps)).toEqual([part.uuid]);
});

it('numbers a new part after all others, also in a copy', async () => {
  const add = async (jobUUID: string) => present(await store.createNewQCJobStep({ jobUUID }));
  const [first] = [await add(job.uuid), await add(job.uuid), await add(job.uuid)];
  // Two parts are left, so a plain count would name the next one Part 3, a name already in use.
  await store.upsertJobStep(first.with({ isDeleted: 1 }));
  const copy = present(await store.copyJob(job, await store.fetchJobSteps({ jobUUID: job.uuid })));
  const names = [await add(job.uuid), await add(copy.uuid)].map(({ name }) => name);
  expect(names).toEqual(['Part 4', 'Part 4']);
});

it('copies a job as a draft with its parts', async () => {
  const part = await addPart();
  const copy = present(await store.copyJob(job, [part]));
  const [own] = await store.fetchJobSteps({ jobUUID: copy.uuid });
  // The content is the same, but the copy has yet to go up. It has an id of its own and names the
  // original job as its parent.
  expect(own).toMatchObject({ name: part.name, _colorStandardJSON: part._colorStandardJSON, isSynced: 0 });
  expect([own.uuid === part.uuid, copy.parentUUID]).toEqual([false, job.uuid]);
});

it('asks for a standard and a limit in every part', async () => {
  expect(await store.jobIsPublishable(job)).toMatchObject({ reason: 'noStandard' });
  const part = await addPart();
  const second = present(await store.createNewQCJobStep({ jobUUID: job.uuid }));
  // Without a name the part is reported by its place in the job, here as Part 2.
  await store.updateJobStepNameAndNotes({ uuid: second.uuid, name: '' });
  expect(await store.jobIsPublishable(job)).toMatchObject({ partsMissingStandard: ['Part 2'] });
  // A deleted part no longer counts, so its lack of a standard stops blocking the job.
  await store.upsertJobStep(second.with({ isDeleted: 1 }));
  expect(await store.jobIsPublishable(job)).toMatchObject({ publishable: true });
  await store.updateJobStepSettings({
    jobStep: part.with({ settings: { ...part.settings, tolerances: [] } }),
  });
  expect(await store.jobIsPublishable(job)).toMatchObject({ partsMissingTolerance: ['Part 1'] });
});

it('reads the average of samples alone, or works it out', async () => {
  await addPart();
  const runSteps = [await measure(await addRun(), 0.25), await measure(await addRun(), 0.3)];
  const { colorSamples } = runSteps[1];
  // Holds the scans without their average, so for this sample it has to be worked out from them.
  const older = JSON.stringify({ scans: colorSamples.scans });
  await store.updateJobRunStepScans({ jobRunStep: runSteps[1].with({ _colorSampleJSON: older }) });
  const colors = await store.fetchSampleCentroids([...runSteps.map(({ uuid }) => uuid), 'unknown']);
  const curves = runSteps.map(({ uuid }) => colors.get(uuid)?.spectrum()?.curve[0]);
  // The unknown id gets no entry, hence 2. Averaging three times 0.3 may shift the last digits, so
  // that value is compared loosely.
  expect([colors.size, ...curves]).toEqual([2, 0.25, expect.closeTo(0.3)]);
});
