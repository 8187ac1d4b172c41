import { startPhone } from '@/datastore/sync/testing/startPhone';
import { appHeaders, get, post } from '../../../services/testing/client';
import { send } from '../../../services/testing/send';
import { startTestServices, type TestServices } from '../../../services/testing/startTestServices';

let services: TestServices;
const test = (path: string) => `${services.url}/_test/${path}`;

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());
beforeEach(() => post(test('reset'), appHeaders()));

async function jobOfOwner() {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn('owner@example.com');
  const { qcStore } = phone.DataStore;
  const job = await qcStore.createNewQCJob();
  if (!job) throw new Error('The job was not stored.');
  await qcStore.createNewQCJobStep({ jobUUID: job.uuid });
  return { phone, qcStore, job };
}

interface Logged {
  path: string;
  body?: { docs?: unknown[] };
}

it('uploads a job after its parts', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  expect(await phone.sync()).toBe('complete');
  const requests: Logged[] = (await get(test('log'))).json;
  const uploads = requests.filter(({ path, body }) => path.includes('/qc-db/') && body?.docs);
  expect(uploads.map(({ path }) => path.split('/').at(-1))).toEqual(['job-steps', 'jobs']);
  expect(await qcStore.jobSubtreeHasDirtyRows(job.uuid)).toBe(false);
});

it('gives members what lies below the job, and after a failure tries again with a pause', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  await phone.sync();
  const { appData } = phone;
  const share = (email: string, role: string) =>
    appData.shareGenericDocument({ collection: 'jobs', uuid: job.uuid, email: `${email}@example.com`, role });
  await share('owner', 'owner');
  await share('member', 'member');
  const rolesBelow = async () => {
    const [part] = await qcStore.fetchJobSteps({ jobUUID: job.uuid });
    const shares = await appData.sharesForUUID({ collection: 'job-steps', uuid: part.uuid });
    return shares.map(({ member }) => `${member.email.split('@')[0]}: ${member.role}`).sort();
  };
  const retryCount = async () =>
    (await qcStore.db?.run('SELECT retryCount FROM qc_share_reconcile_queue'))?.rows[0]?.retryCount;
  const until = async (isDone: () => Promise<boolean>) => {
    while (!(await isDone())) await new Promise((resolve) => setTimeout(resolve, 10));
  };

  const then = { status: 500 };
  const path = '/appdata/v1/qc-db/job-steps/_share';
  await post(test('switches'), appHeaders(), { method: 'POST', path, then, times: 0 });
  await phone.enqueueShareReconciliation(job.uuid);
  await until(async () => (await retryCount()) === 1);
  await send('DELETE', test('switches'));
  await phone.drainShareReconcileQueue();
  expect(await phone.hasPendingShareReconciliations()).toBe(true);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11_000);
  await phone.drainShareReconcileQueue();
  jest.restoreAllMocks();
  expect(await phone.hasPendingShareReconciliations()).toBe(false);
  expect(await rolesBelow()).toEqual(['member: member', 'owner: owner', 'owner: owner-member']);
});

it('removes a job that is no longer shared once two passes have missed it', async () => {
  const { phone, qcStore, job } = await jobOfOwner();
  await qcStore.bulkInsertOrReplaceJobs([
    job.with({ uuid: 'theirs', owner: 'other@example.com', isSynced: 1 }),
  ]);
  const isThere = async () => Boolean(await qcStore.fetchJob('theirs'));
  await phone.cleanupDanglingShares();
  expect(await isThere()).toBe(true);
  await phone.cleanupDanglingShares();
  expect([await isThere(), Boolean(await qcStore.fetchJob(job.uuid))]).toEqual([false, true]);
});
