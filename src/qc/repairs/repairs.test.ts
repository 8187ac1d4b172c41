/*
 * Runs the repairs of stored jobs and the healing of copied parts against a test database, then
 * compares the stored records with what is expected. Tests write a job and its part through save,
 * run the repairs and read the records back by uuid. Repairs that have finished leave a flag in
 * keyValue and don't run again, so the flags are cleared before a test begins, and two tests rely
 * on a flag that is set while they run.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { keyValue } from '@/platform/keyValue';
import { judgeRunSteps } from '../judging/judgeRunSteps';
import { QCJob } from '../records/QCJob';
import { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { QCJobStep } from '../records/QCJobStep';
import { QCData } from '../store/QCData';
import { createQCStore, type QCStore } from '../store/QCStore';
import { qcCollections } from '../store/qcCollections';
import { greyScan } from '../testing/qcSamples';
import { healCopiedJobStepsOnce } from './healCopiedJobSteps';
import { repairStoredJobs } from './repairStoredJobs';

/**
 * The capital letter matters to the test of copied jobs, where a job owned by the lower-case form
 * still counts as the user's.
 */
const owner = 'Owner@example.com';
let store: QCStore;

beforeAll(() => provideTestEnvironment());
beforeEach(async () => {
  // A flag left by the test before would make repairOnce return before it repairs anything.
  await keyValue.removeMany(await keyValue.keys());
  store = createQCStore((await openTestDatabase()).db);
  // The spies come after the store is made, as mockReturnValue holds on to the value it is given
  // here.
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  jest.spyOn(CurrentUser, 'email', 'get').mockReturnValue(owner);
});

/** As downloaded or left by an earlier version: in step with the cloud. */
async function save(job: Partial<QCJob>, part: Partial<QCJobStep>): Promise<{ job: QCJob; part: QCJobStep }> {
  // What the test passes is spread last, so it can replace the owner or the sync state.
  const stored = new QCJob().with({ owner, isSynced: 1, ...job });
  // The part takes the uuid of the stored job, so the two belong together without the test naming
  // either.
  const below = new QCJobStep().with({ owner, isSynced: 1, jobUUID: stored.uuid, ...part });
  await store.bulkInsertOrReplace(qcCollections.jobs, [stored]);
  await store.bulkInsertOrReplace(qcCollections.jobSteps, [below]);
  return { job: stored, part: below };
}

it('finds the instruments of jobs that lack one or have a guessed one, and the colours of their parts', async () => {
  const colorStandardScans = [greyScan(0.2)];
  const hexOfFormerStandard = {
    cachedStandardHex: '#000000',
    cachedHexIlluminant: 'D65',
    cachedHexObserver: 'TEN_DEGREE',
    cachedHexBatch: 'bx1-2',
  };
  const guessed = { instrumentFamily: 'brantix1', familyInferred: true } as const;
  // In order: no family but scans to find it by; no family and no scans, which ends with the
  // fallback brantix1; a guess that scans correct to brantix3; the same family marked as no guess,
  // which stays although its scans are those that gave brantix3 elsewhere; a guess without scans,
  // which stays.
  const jobs = [
    await save({}, { colorStandardScans }),
    await save({}, {}),
    await save(guessed, { colorStandardScans, ...hexOfFormerStandard }),
    await save({ ...guessed, familyInferred: false }, { colorStandardScans }),
    await save(guessed, {}),
  ];
  await repairStoredJobs();
  const families = await Promise.all(jobs.map(({ job }) => store.fetchJob(job.uuid)));
  // The 1 beside each family shows that a repair leaves the job in step with the cloud.
  expect(families.map((job) => [job?.instrumentFamily, job?.isSynced])).toEqual([
    ['brantix3', 1],
    ['brantix1', 1],
    ['brantix3', 1],
    ['brantix1', 1],
    ['brantix1', 1],
  ]);
  const parts = await Promise.all(jobs.map(({ part }) => store.fetchJobStep(part.uuid)));
  const hex = greyScan(0.2).hex('D65', 'TEN_DEGREE');
  // The third part began with #000000 from its former standard and must now have the colour of its
  // scans. Parts without scans have none.
  expect(parts.map((part) => part?.cachedStandardHex)).toEqual([hex, null, hex, hex, null]);

  // This job is stored after the repairs have set their flags, so the second run must leave it
  // without a family.
  const { job } = await save({}, {});
  await repairStoredJobs();
  expect((await store.fetchJob(job.uuid))?.instrumentFamily).toBeUndefined();
});

it('runs again after a failure', async () => {
  const { job } = await save({}, {});
  // Just one call fails. The repair that made it sets no flag, because repairOnce writes the flag
  // after the repair has succeeded, so the next run does it again.
  jest.spyOn(store, 'fetchJobSyncPlanRows').mockRejectedValueOnce(new Error('busy'));
  await expect(repairStoredJobs()).rejects.toThrow('busy');
  await repairStoredJobs();
  expect((await store.fetchJob(job.uuid))?.instrumentFamily).toBe('brantix1');
});

it('has the parts of copied jobs uploaded in the name of the user, once', async () => {
  const theirs = 'other@example.com';
  // The first two are copies in the user's name, so their parts get the user as owner and wait for
  // upload with isSynced 0. The others stay as they are: a job without a parent, a copy that
  // somebody else owns, and a deleted copy.
  const saved = [
    await save({ parentUUID: 'original' }, { owner: theirs }),
    await save({ parentUUID: 'original', owner: owner.toLowerCase() }, {}),
    await save({}, { owner: theirs }),
    await save({ parentUUID: 'original', owner: theirs }, { owner: theirs }),
    await save({ parentUUID: 'original', isDeleted: 1 }, {}),
  ];
  await healCopiedJobStepsOnce();
  const stateOf = async ({ part }: (typeof saved)[number]) => {
    const stored = await store.fetchJobStep(part.uuid);
    return [stored?.owner, stored?.isSynced];
  };
  expect(await Promise.all(saved.map(stateOf))).toEqual([
    [owner, 0],
    [owner, 0],
    [theirs, 1],
    [theirs, 1],
    [owner, 1],
  ]);
  // Its part would qualify like the second one above, but the healing has already run.
  const later = await save({ parentUUID: 'original' }, {});
  await healCopiedJobStepsOnce();
  expect(await stateOf(later)).toEqual([owner, 1]);
});

it('empties results of scans that were undone since, and keeps the others', async () => {
  const { job, part } = await save({}, { colorStandardScans: [greyScan(0.2)] });
  const run = new QCJobRun().with({ jobUUID: job.uuid });
  await store.bulkInsertOrReplace(qcCollections.jobRuns, [run]);
  const runStep = QCJobRunStep.create(job.uuid, run.uuid, part);
  const scan = greyScan(0.3);
  const measured = runStep.with({ colorSampleScans: [scan, scan, scan] });
  // The second run step needs a uuid and a part of its own to be stored beside the first.
  const stored = [measured, measured.with({ uuid: 'undone', jobStepUUID: 'other' })];
  for (const each of stored) await store.upsertJobRunStep(each);
  const judged = await judgeRunSteps(store, job, await store.fetchRunStepOutlines({ jobUUID: job.uuid }));
  expect(judged.map(({ stats }) => Boolean(stats))).toEqual([true, true]);
  const { _colorSampleJSON } = measured.with({ colorSampleScans: [scan, scan, null] });
  // Written straight to the table, so that one scan goes missing while the results judged from
  // three scans stay.
  await store.db?.run("UPDATE qc_job_run_steps SET colorSampleJSON = ? WHERE uuid = 'undone'", [
    _colorSampleJSON,
  ]);

  const completeOnes = async () =>
    (await store.fetchRunStepOutlines({ jobUUID: job.uuid })).flatMap(({ uuid, hasAllScans }) =>
      hasAllScans ? [uuid] : [],
    );
  // The outline still reports the changed run step as complete, which is the state that the repair
  // has to end.
  expect(await completeOnes()).toHaveLength(2);
  await repairStoredJobs();
  expect(await completeOnes()).toEqual([measured.uuid]);
});
