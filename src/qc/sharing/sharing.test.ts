/*
 * Drives simulated phones against test services and checks how access to a job spreads to what
 * lies below it, outlasts failures and ends again. The cases start from `jobOfOwner`, a signed-in
 * phone with one job and one part that are stored but not yet uploaded, so a case that needs them
 * in the cloud syncs first. Some work goes on after the call that began it has returned, which is
 * why `until` polls the queue tables or a flag before the next step. Failures come from switches
 * in the services, a replaced `fetch` or a phone without network, and pauses are passed by moving
 * `Date.now` ahead.
 */
import { servicesForPhones } from '@/datastore/sync/testing/servicesForPhones';
import { startPhone } from '@/datastore/sync/testing/startPhone';
import { appHeaders, get, post } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { qcCollections } from '../store/qcCollections';
import { greyScan } from '../testing/qcSamples';

const services = servicesForPhones();
/**
 * Hides Jest's global of the same name, so cases here are declared with `it`. This one turns names
 * such as `log` or `switches` into targets for `get`, `post` and `send`.
 */
const { test } = services;

async function jobOfOwner() {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn('owner@example.com');
  const { qcStore } = phone.QCData;
  const job = await qcStore.createNewQCJob();
  if (!job) throw new Error('The job was not stored.');
  await qcStore.createNewQCJobStep({ jobUUID: job.uuid });
  return { phone, qcStore, job };
}

/**
 * Polls without a limit of its own: a condition that doesn't come true holds the case until Jest's
 * timeout. `setImmediate` lets pending input and output go on between two looks.
 */
async function until(isDone: () => Promise<boolean>): Promise<void> {
  while (!(await isDone())) await new Promise(setImmediate);
}

interface Logged {
  method: string;
  path: string;
  body?: { docs?: unknown[] };
}

it('uploads a job after its parts', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  expect(await phone.sync()).toBe('complete');
  const requests: Logged[] = (await get(test('log'))).json;
  // Share requests also have paths below `/qc-db/`, so `docs` in the body is what marks an upload.
  const uploads = requests.filter(({ path, body }) => path.includes('/qc-db/') && body?.docs);
  // `toEqual` checks the order too: the parts must arrive before their job, with one request for
  // each of the two collections.
  expect(uploads.map(({ path }) => path.split('/').at(-1))).toEqual(['job-steps', 'jobs']);
  expect(await qcStore.jobSubtreeHasDirtyRows(job.uuid)).toBe(false);
});

// The second answer has status 200 and still has to count as a failure. Were it taken for success,
// the row would leave the queue and the member would go without the part.
it.each([
  ['the service fails', { status: 500 }],
  ['the log-in page of a network answers', { status: 200, body: 'Welcome' }],
])('gives members what lies below the job, and when %s tries again with a pause', async (_, then) => {
  const { phone, qcStore, job } = await jobOfOwner();
  await phone.sync();
  const { appData } = phone;
  const share = (email: string, role: string) =>
    appData.shareGenericDocument({ collection: 'jobs', uuid: job.uuid, email: `${email}@example.com`, role });
  // These two shares are on the job alone. They are what `ensureShares` reads to work out the
  // roles on the part.
  await share('owner', 'owner');
  await share('member', 'member');
  const rolesBelow = async () => {
    const [part] = await qcStore.fetchJobSteps({ jobUUID: job.uuid });
    const shares = await appData.sharesForUUID({ collection: 'job-steps', uuid: part.uuid });
    return shares.map(({ member }) => `${member.email.split('@')[0]}: ${member.role}`).sort();
  };
  const retryCount = async () =>
    (await qcStore.db?.run('SELECT retryCount FROM qc_share_reconcile_queue'))?.rows[0]?.retryCount;
  const path = '/appdata/v1/qc-db/job-steps/_share';
  await post(test('switches'), appHeaders(), { method: 'POST', path, then, times: 0 });
  await phone.enqueueShareReconciliation(job.uuid);
  // `enqueueShareReconciliation` doesn't wait for its attempt, so the stored count tells when that
  // has failed. Removing the switch earlier could let the first attempt succeed.
  await until(async () => (await retryCount()) === 1);
  await send('DELETE', test('switches'));
  // The service works again, but one failure means a pause of 10,000 ms, so this call leaves the
  // row where it is.
  await phone.drainShareReconcileQueue();
  expect(await phone.hasPendingShareReconciliations()).toBe(true);
  // A pass now would try nothing.
  expect(await phone.qcSync.hasWork()).toBe(false);

  // 11 seconds ahead is just past the first pause of 10. The clock stands still at that value
  // until the mocks are restored.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11_000);
  expect(await phone.qcSync.hasWork()).toBe(true);
  await phone.drainShareReconcileQueue();
  jest.restoreAllMocks();
  expect(await phone.hasPendingShareReconciliations()).toBe(false);
  // An owner gets two roles on a record below the job, `owner` and `owner-member`, while a member
  // keeps the one from the job. That makes three entries for two people.
  expect(await rolesBelow()).toEqual(['member: member', 'owner: owner', 'owner: owner-member']);
});

it('tries again at once when a pass has uploaded what was missing', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  const then = { status: 500 };
  const path = '/appdata/v1/qc-db/jobs/_share';
  await phone.sync();
  await post(test('switches'), appHeaders(), { method: 'GET', path, then });
  await phone.enqueueShareReconciliation(job.uuid);
  const retries = 'SELECT retryCount FROM qc_share_reconcile_queue';
  await until(async () => (await qcStore.db?.run(retries))?.rows[0]?.retryCount === 1);
  // Nothing has changed since the last upload, so this pass has no reason to lift the pause and
  // the row stays.
  await phone.sync();
  expect(await phone.hasPendingShareReconciliations()).toBe(true);
  // Gives the next pass something to upload. Its drain then sets `lastAttemptAt` to 0, which makes
  // the row due although `retryCount` is still 1 and the clock hasn't been moved.
  await qcStore.updateJob({ uuid: job.uuid, notes: 'Oak' });
  await phone.sync();
  await until(async () => !(await phone.hasPendingShareReconciliations()));
});

it('asks who has which record only when a member has come, not for each new run', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  const { uuid: jobUUID } = job;
  const [part] = await qcStore.fetchJobSteps({ jobUUID });
  await qcStore.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [greyScan(0.2)] }) });
  const sharesRuns = async () => {
    const run = await qcStore.createNewQCJobRun({ jobUUID });
    await phone.awaitShares(jobUUID);
    await phone.sync();
    await until(async () => !(await phone.hasPendingShareReconciliations()));
    const shares = await phone.appData.sharesForUUID({ collection: 'job-runs', uuid: run?.uuid ?? '' });
    return shares.some(({ member }) => member.role === 'member');
  };
  // Counts how often the roles of a whole collection were asked for, the slow question that
  // `ensureShares` keeps for records that aren't new.
  const questions = async () => {
    const requests: Logged[] = (await get(test('log'))).json;
    return requests.filter(({ method, path }) => method === 'GET' && path.endsWith('/job-run-steps/_share'))
      .length;
  };
  // The calls run from left to right. Without a member the runs get no `member` role, and as their
  // records are new, nobody's roles are asked for.
  expect([await sharesRuns(), await sharesRuns(), await questions()]).toEqual([false, false, 0]);
  await phone.enqueueJobTeamAccess({
    jobUUID,
    email: 'member@example.com',
    sharerEmail: 'owner@example.com',
    role: 'member',
    status: 'pending',
  });
  await phone.drainJobTeamAccessQueue();
  // The invitation makes older records lack a share, which costs one question. The next run is new
  // again and reaches the member without a second one, so the count stays at 1.
  expect([await questions(), await sharesRuns(), await questions()]).toEqual([1, true, 1]);
});

it('looks once more when something is made while it gives shares', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  await phone.sync();
  const { fetch } = globalThis;
  let isMade = false;
  globalThis.fetch = async (address, init) => {
    if (!isMade && String(address).endsWith('/job-steps/_share')) {
      // Set before the first `await`, so that other share requests meanwhile pass straight through
      // and only one part is added.
      isMade = true;
      await qcStore.createNewQCJobStep({ jobUUID: job.uuid });
      // The running attempt has read its records already and misses the new part. Queueing the job
      // again changes `createdAt`, so the attempt's final DELETE no longer matches and the row
      // stays for another pass.
      await phone.awaitShares(job.uuid);
    }
    return fetch(address, init);
  };
  await phone.enqueueShareReconciliation(job.uuid);
  await until(async () => isMade);
  globalThis.fetch = fetch;
  await phone.sync();
  await until(async () => !(await phone.hasPendingShareReconciliations()));
  const { items } = await phone.appData.shares({ collection: 'job-steps' });
  const parts = await qcStore.fetchJobSteps({ jobUUID: job.uuid });
  const isShared = (part: { uuid: string }) => items.some(({ uuid }) => uuid === part.uuid);
  expect(parts.map(isShared)).toEqual([true, true]);
});

it('looks for missing shares after runs were made, finished or discarded, and not after scans', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  phone.followChanges();
  const scheduled = jest.spyOn(phone.SyncManager.Instance, 'scheduleSync');
  const looksForShares = async (change: () => Promise<unknown>) => {
    // Empties the queue before each change, so that a row found afterwards can only stem from that
    // change.
    await qcStore.db?.run('DELETE FROM qc_share_reconcile_queue');
    scheduled.mockClear();
    await change();
    // The change is followed up after the store call has returned. Once a sync is scheduled, the
    // queue can be judged, also when the right answer is that it's empty.
    await until(async () => scheduled.mock.calls.length > 0);
    return phone.hasPendingShareReconciliations();
  };
  const [part] = await qcStore.fetchJobSteps({ jobUUID: job.uuid });
  await qcStore.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [greyScan(0.2)] }) });
  expect(await looksForShares(() => qcStore.createNewQCJobRun({ jobUUID: job.uuid }))).toBe(true);
  const [run] = await qcStore.fetchJobRuns({ jobUUID: job.uuid });
  const [sample] = await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid });
  expect(await looksForShares(() => qcStore.changeRunStep(sample.uuid, (runStep) => runStep))).toBe(false);
  expect(await looksForShares(() => qcStore.setJobRunCompleted(run.uuid, 1))).toBe(true);
  const finished = await qcStore.fetchJobRuns({ jobUUID: job.uuid });
  expect(await looksForShares(() => qcStore.discardJobRuns(finished))).toBe(true);
});

it('removes a job that is no longer shared once two passes have missed it', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  await qcStore.bulkInsertOrReplace(qcCollections.jobs, [
    job.with({ uuid: 'theirs', owner: 'other@example.com', isSynced: 1 }),
  ]);
  const isThere = async () => Boolean(await qcStore.fetchJob('theirs'));
  await phone.cleanupDanglingShares();
  expect(await isThere()).toBe(true);
  // The first pass only notes the job as missed, in memory and by database. The second finds it
  // there and deletes it. The phone's own job isn't shared either, but must survive both.
  await phone.cleanupDanglingShares();
  expect([await isThere(), Boolean(await qcStore.fetchJob(job.uuid))]).toEqual([false, true]);
});

describe('an invitation', () => {
  const email = 'inspector@example.com';
  const sharerEmail = 'owner@example.com';
  const invite = { email, sharerEmail, role: 'member', status: 'pending' } as const;

  it('made offline is carried out later, with one mail', async () => {
    const { phone, qcStore, job } = await jobOfOwner();
    const pending = async () =>
      (await phone.getPendingJobTeamAccess(job.uuid, sharerEmail)).map((row) => [row.email, row.retryCount]);
    phone.phoneState.set({ network: 'none' });
    const access = { ...invite, jobUUID: job.uuid, emailBody: 'Welcome' };
    await phone.enqueueJobTeamAccess({ ...access, email: ' Inspector@Example.com ' });
    expect(await pending()).toEqual([[email, 0]]);
    await phone.drainJobTeamAccessQueue();
    // Asking again with another role changes nothing: the waiting row keeps its count of 1, its
    // pause and the role `member`.
    await phone.enqueueJobTeamAccess({ ...access, role: 'owner' });
    expect(await pending()).toEqual([[email, 1]]);

    phone.phoneState.set({ network: 'auto' });
    const now = Date.now();
    jest.spyOn(Date, 'now').mockImplementation(() => now + 11_000);
    expect(await phone.sync()).toBe('complete');
    await until(async () => !(await phone.hasPendingJobTeamAccess()));
    jest.restoreAllMocks();
    const mails: { subject: string }[] = (await get(test(`mails?to=${email}`))).json;
    // The mail is the last step of an attempt, so the one that failed offline sent none.
    expect(mails.map(({ subject }) => subject)).toEqual(['Access Granted to QC Job']);

    const inspector = startPhone({ servicesUrl: services.url, edition: 'quillet' });
    await inspector.signIn(email);
    await inspector.sync();
    const parts = (store: typeof qcStore) => store.fetchPartOutlines({ jobUUIDs: [job.uuid] });
    expect((await parts(inspector.QCData.qcStore)).map(({ uuid }) => uuid)).toEqual(
      (await parts(qcStore)).map(({ uuid }) => uuid),
    );
  });

  it('replaces the role that somebody has', async () => {
    const { phone, job } = await jobOfOwner();
    await phone.sync();
    const inJobs = { collection: 'jobs', uuid: job.uuid };
    await phone.appData.shareGenericDocument({ ...inJobs, email, role: 'owner' });
    await phone.enqueueJobTeamAccess({ ...invite, jobUUID: job.uuid });
    await phone.drainJobTeamAccessQueue();
    const shares = await phone.appData.sharesForUUID(inJobs);
    // The old `owner` role is revoked before `member` is given, so the invitee ends with one
    // entry. The sharer had no share on the job and got `owner` from the same attempt.
    expect(shares.map(({ member }) => [member.email, member.role])).toEqual([
      [email, 'member'],
      [sharerEmail, 'owner'],
    ]);
  });

  it('ends with the access that is taken away', async () => {
    const { phone, job } = await jobOfOwner();
    await phone.sync();
    await phone.enqueueJobTeamAccess({ ...invite, jobUUID: job.uuid });
    // No drain comes in between, so the invitation still waits here. Left in the queue, it would
    // give the access back later.
    await phone.revokeJobAccess(job.uuid, email);
    expect(await phone.hasPendingJobTeamAccess()).toBe(false);
  });
});
