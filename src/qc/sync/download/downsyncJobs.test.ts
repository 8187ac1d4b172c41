/*
 * Runs whole passes of simulated phones against test services and compares what lands in each
 * phone's store with what the services were asked for. Many tests start two phones, let one store
 * or send something and look at what the other brings. The log of the services shows which
 * requests a pass made, so it is emptied just before the pass in question; switches make the
 * services give a chosen answer. A pass ends with a word such as complete or partial, which is
 * checked together with the stored records.
 */
import { servicesForPhones } from '@/datastore/sync/testing/servicesForPhones';
import { startPhone } from '@/datastore/sync/testing/startPhone';
import { appHeaders, get, post } from '../../../../services/testing/client';
import { send } from '../../../../services/testing/send';

const services = servicesForPhones();
const { test } = services;
// Gives back the real clock, which two tests move; otherwise a later test would run an hour ahead.
afterEach(() => jest.restoreAllMocks());

const ownerEmail = 'owner@example.com';

async function start(email = ownerEmail) {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn(email);
  const { qcStore } = phone.QCData;
  const names = async () => (await qcStore.fetchJobs()).map(({ name }) => name).sort();
  return { phone, qcStore, names };
}

type Phone = Awaited<ReturnType<typeof start>>;

async function addJob({ qcStore }: Phone): Promise<string> {
  const job = await qcStore.createNewQCJob();
  if (!job) throw new Error('The job was not stored.');
  await qcStore.createNewQCJobStep({ jobUUID: job.uuid });
  return job.uuid;
}

interface Logged {
  path: string;
  body: { query?: { jobUUID?: { $in: string[] } } };
}

/** Without uploads and what concerns members. */
async function searches(): Promise<Logged[]> {
  const requests: Logged[] = (await get(test('log?path=/appdata/v1/qc-db/*'))).json;
  return requests.filter(({ path }) => /_search|_manifest/.test(path) && !path.includes('app_inspections'));
}
const pathsOf = async () => (await searches()).map(({ path }) => path.replace('/appdata/v1/qc-db/', ''));

/**
 * An answer without `times` is used up by one request, as the tests with a partial and then a
 * complete pass show; with `times: 0` it stays until the switches are deleted.
 */
const switchAnswer = (path: string, then: object, more: object = {}) =>
  post(test('switches'), appHeaders(), { method: 'POST', path: `/appdata/v1/qc-db/${path}`, then, ...more });

it.each([ownerEmail, 'member@example.com'])('brings a shared job with its parts to %s', async (email) => {
  const { phone, qcStore, names } = await start(email);
  expect([await phone.sync(), await names()]).toEqual(['complete', ['Garden Furniture']]);
  expect(await qcStore.fetchPartOutlines()).toHaveLength(2);
});

it('asks for what has changed alone, twenty jobs at a time', async () => {
  const [first, second] = [await start(), await start()];
  await first.phone.sync();
  await second.phone.sync();
  for (let count = 0; count < 25; count++) await addJob(first);
  await first.phone.sync();
  await send('DELETE', test('log'));
  await second.phone.sync();
  // Each batch asks for its runs in one search, so the lengths of the lists of jobs are the sizes
  // of the batches. A job with a single part weighs 1, so the limit of jobs is what divides 25
  // into 20 and 5.
  const batches = (await searches()).flatMap(({ path, body }) =>
    path.endsWith('/job-runs/_search') ? [body.query?.jobUUID?.$in.length] : [],
  );
  expect([batches, await second.names()]).toEqual([[20, 5], await first.names()]);
  await send('DELETE', test('log'));
  await second.phone.sync();
  // Nothing is stale now, so the pass ends with the manifest and doesn't even search for jobs.
  expect(await pathsOf()).toEqual(['_sync/_manifest']);
});

it('takes the older road for an hour where the service has no manifest', async () => {
  const { phone, names } = await start();
  await switchAnswer('_sync/_manifest', { status: 404 }, { times: 0 });
  expect([await phone.sync(), await names()]).toEqual(['complete', ['Garden Furniture']]);
  // From here on the manifest would answer again, so a pass without it shows that the phone
  // remembers the 404.
  await send('DELETE', test('switches'));
  const usesManifest = async () => {
    await send('DELETE', test('log'));
    expect(await phone.sync()).toBe('complete');
    return (await pathsOf()).includes('_sync/_manifest');
  };
  expect(await usesManifest()).toBe(false);
  // Read before the mock is in place, since a mock that asked Date.now itself would call itself
  // without end.
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  expect(await usesManifest()).toBe(true);
});

it('brings runs of the older road only with their samples', async () => {
  const [first, second] = [await start(), await start('member@example.com')];
  await first.phone.sync();
  const [{ jobUUID }] = await first.qcStore.fetchPartOutlines();
  const run = await first.qcStore.createNewQCJobRun({ jobUUID });
  await first.phone.sync();
  await first.phone.enqueueShareReconciliation(jobUUID);
  // The member gets the run only once it is shared, which is still queued here; each turn lets the
  // event loop work on it.
  while (await first.phone.hasPendingShareReconciliations()) await new Promise(setImmediate);

  await second.phone.SettingsManager.setQcWholeJobSyncMode('legacy');
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 60_000);
  await switchAnswer('job-run-steps/_searchShared', { status: 500 });
  const runs = async () => (await second.qcStore.fetchJobRuns({ jobUUID })).map(({ uuid }) => uuid);
  // Only the search for samples fails, yet the run stays out as well, until the next pass has
  // both. The job has two parts, hence two samples below.
  expect([await second.phone.sync(), await runs()]).toEqual(['partial', []]);
  expect([await second.phone.sync(), await runs()]).toEqual(['complete', [run?.uuid]]);
  const samples = await second.qcStore.fetchRunStepOutlines({ jobUUID });
  expect(samples).toHaveLength(2);
});

it('keeps the results of samples until another phone stores other scans', async () => {
  const [first, second] = [await start(), await start()];
  await first.phone.sync();
  const [{ jobUUID }] = await first.qcStore.fetchPartOutlines();
  const run = await first.qcStore.createNewQCJobRun({ jobUUID });
  const sampleOf = async ({ qcStore }: Phone) =>
    (await qcStore.fetchJobRunSteps({ jobRunUUID: run?.uuid }))[0];
  const scan = async (phone: Phone, curve: number[]) => {
    const _colorSampleJSON = JSON.stringify({ scans: [{ curve }, null], centroid: { curve } });
    const jobRunStep = (await sampleOf(phone)).with({ _colorSampleJSON, _statsJSON: '{"version":4}' });
    await phone.qcStore.updateJobRunStepScans({ jobRunStep });
    await phone.qcStore.updateJobRunStepStats(jobRunStep);
    await phone.phone.sync();
  };
  await scan(first, [0.1, 0.25]);
  expect(await sampleOf(first)).toMatchObject({ isSynced: 1, _statsJSON: '{"version":4}' });
  await second.phone.sync();
  await scan(second, [0.3]);
  await first.phone.sync();
  // The curve has gone from [0.1, 0.25] to [0.3], so results of the old scans no longer fit. Those
  // of the second phone aren't taken over either: what is left is an empty object.
  expect((await sampleOf(first))._statsJSON).toBe('{}');
});

it('removes jobs that two manifests lack, unless something of them has to go up', async () => {
  const owner = await start();
  const changed = await addJob(owner);
  await owner.phone.sync();
  const all = await owner.names();
  await switchAnswer('_sync/_manifest', { status: 200, body: { jobs: [], count: 0 } }, { times: 0 });
  await owner.phone.sync();
  // This was the first manifest without the jobs; the pass after the change of notes gets the
  // second.
  expect(await owner.names()).toEqual(all);
  // Keeps the new notes from going up, so that this job still has something to send when the
  // second empty manifest arrives.
  await switchAnswer('jobs', { status: 503 }, { times: 0 });
  await owner.qcStore.updateJob({ uuid: changed, notes: 'later' });
  await owner.phone.sync();
  expect((await owner.qcStore.fetchJobSyncPlanRows()).map(({ uuid }) => uuid)).toEqual([changed]);
  expect([...(await owner.qcStore.fetchQcJobSyncStates()).keys()]).toEqual([changed]);
  await send('DELETE', test('switches'));
  expect([await owner.phone.sync(), await owner.names()]).toEqual(['complete', all]);
});

it('keeps of a deleted job its own row alone, once all of it is in the cloud and nobody reads it', async () => {
  const [first, second] = [await start(), await start()];
  await first.phone.sync();
  const [job] = await first.qcStore.fetchJobs();
  const { uuid: jobUUID } = job;
  // The copy bears the same name and outlives the deletion, so it accounts for the one name and
  // the two parts that remain at the end.
  await first.qcStore.copyJob(job, await first.qcStore.fetchJobSteps({ jobUUID }));
  await first.qcStore.createNewQCJobRun({ jobUUID });
  await first.phone.sync();
  await second.phone.sync();
  /** Parts, runs and samples. */
  const below = async ({ phone }: Phone) => {
    const tables = ['qc_job_steps', 'qc_job_runs', 'qc_job_run_steps'];
    // All three counts use the one bound id, and the array turns into a list with commas inside
    // the query. The values come back in the order of the tables: [2, 1, 2] means two parts, one
    // run and two samples.
    const counts = tables.map((table) => `(SELECT count(*) FROM ${table} WHERE jobUUID = ?1) AS ${table}`);
    return Object.values((await phone.DataStore.db?.run(`SELECT ${counts}`, [jobUUID]))?.rows[0] ?? {});
  };

  // First the cloud doesn't take it.
  await first.phone.deleteJob(job);
  await switchAnswer('jobs', { status: 200, body: { ignored: [jobUUID] } });
  await first.phone.sync();
  expect([await first.names(), await below(first)]).toEqual([Array(2).fill(job.name), [2, 1, 2]]);

  await first.phone.deleteJob(job);
  await first.phone.whileJobIsRead(async () => {
    expect([await first.phone.sync(), await below(first)]).toEqual(['complete', [2, 1, 2]]);
  });
  expect([await first.phone.sync(), await below(first)]).toEqual(['complete', [0, 0, 0]]);

  // Somebody has measured without a network meanwhile.
  await second.qcStore.createNewQCJobRun({ jobUUID });
  await switchAnswer('job-run-steps', { status: 503 }, { times: 0 });
  // The new run adds one run and two samples to [2, 1, 2]. Its samples can't go up, so the pass
  // removes nothing, not even what the cloud has already.
  expect([await second.phone.sync(), await below(second)]).toEqual(['partial', [2, 2, 4]]);
  await send('DELETE', test('switches'));
  expect([await second.phone.sync(), await below(second)]).toEqual(['complete', [0, 0, 0]]);

  await send('DELETE', test('log'));
  await first.phone.sync();
  // The second phone's run has changed the job in the cloud, so its row is searched for once more,
  // but nothing below a deleted job is.
  expect(await pathsOf()).toEqual(['_sync/_manifest', '_sync/jobs/_search']);
  for (const phone of [first, second]) {
    expect([await phone.names(), await below(phone)]).toEqual([[job.name], [0, 0, 0]]);
    expect(await phone.qcStore.fetchPartOutlines()).toHaveLength(2);
  }
});

it('brings the other batches when one fails, and that one with the next pass', async () => {
  const [first, second] = [await start(), await start()];
  for (let count = 0; count < 25; count++) await addJob(first);
  await first.phone.sync();
  await switchAnswer('_sync/job-steps/_search', { status: 500 });
  const onTheirWay = async () => (await second.qcStore.fetchJobsOnTheirWay()).size;
  // The phone lacks 26 jobs, which go in batches of 20 and 6. The one failure hits the larger
  // batch, whose jobs are listed but still wait for what lies below them.
  expect([await second.phone.sync(), await onTheirWay()]).toEqual(['partial', 20]);
  expect([await second.phone.sync(), await onTheirWay()]).toEqual(['complete', 0]);
});

it('writes no job while a run is created', async () => {
  const { phone, names } = await start();
  const { qcSyncCoordinator } = phone;
  await qcSyncCoordinator.beginRunCreationWhenReady();
  await qcSyncCoordinator.beginRunCreationWhenReady();
  const pass = phone.sync();
  // The pass can't be awaited while the gate is shut, so the log tells when it has asked for the
  // job and is about to write.
  while (!(await pathsOf()).includes('_sync/jobs/_search'));
  qcSyncCoordinator.endRunCreation();
  // Lets pending work run, so that a write would show if one release were enough to open a gate
  // that is held twice.
  await new Promise(setImmediate);
  expect(await names()).toEqual([]);
  qcSyncCoordinator.endRunCreation();
  expect([await pass, await names()]).toEqual(['complete', ['Garden Furniture']]);
});

it('brings the printing profiles that limits of new parts name', async () => {
  const [first, second] = [await start(), await start()];
  await first.phone.sync();
  const [{ uuid }] = await first.qcStore.fetchPartOutlines();
  const jobStep = await first.qcStore.fetchJobStep(uuid);
  if (!jobStep) throw new Error('The part did not come.');
  const profileId = 'GRACoL2013_CRPC6.icc';
  const limit = { kind: 'cmyk', channel: 'dE', profileId, stat: 'max', warn: 1, fail: 2 } as const;
  const settings = { ...jobStep.settings, tolerances: [limit] };
  await first.qcStore.updateJobStepSettings({ jobStep: jobStep.with({ settings }) });
  const downloads = async (): Promise<unknown[]> =>
    (await get(test(`log?path=/store/icc-profiles/v1/profiles/${profileId}`))).json;
  for (const { phone } of [first, second]) {
    await phone.sync();
    while ((await downloads()).length === 0) await new Promise(setImmediate);
    // Otherwise the first phone's download would count for the second one too.
    await send('DELETE', test('log'));
  }
});
