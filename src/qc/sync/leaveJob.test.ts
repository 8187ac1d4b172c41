/*
 * Checks on simulated phones what becomes of measured runs when a member leaves a job or its owner
 * deletes it. The phones share one set of services, so a run counts as sent when a colleague's
 * phone shows it after a sync. Refused samples and a lost network stand for uploads that don't get
 * through.
 */
import { withScans } from '@/datastore/sync/testing/recordKinds';
import { servicesForPhones } from '@/datastore/sync/testing/servicesForPhones';
import { startPhone } from '@/datastore/sync/testing/startPhone';
import { appHeaders, post } from '../../../services/testing/client';

const services = servicesForPhones();
const ownerEmail = 'owner@example.com';
const memberEmail = 'member@example.com';

/**
 * The first sync brings the job that the rest works with, so the outlines can be read only after
 * it.
 */
async function start(email: string) {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn(email);
  await phone.sync();
  phone.followChanges();
  const { qcStore } = phone.QCData;
  const [{ jobUUID }] = await qcStore.fetchPartOutlines();

  /** It waits to go up. */
  async function finishRun(): Promise<void> {
    const run = await qcStore.createNewQCJobRun({ jobUUID });
    for (const { uuid, settings } of await qcStore.fetchJobRunSteps({ jobRunUUID: run?.uuid })) {
      // For three scans this gives created_at 0, 1 and 2, which fills the step.
      const scans = Array.from(Array(settings.numberOfSampleScans).keys(), (created_at) => ({ created_at }));
      await qcStore.changeRunStep(uuid, (runStep) => withScans(runStep, scans));
    }
    await qcStore.setJobRunCompleted(run?.uuid ?? '', Date.now());
  }
  async function finishedRuns(): Promise<number> {
    // Syncs first, so that runs of colleagues are counted as well.
    await phone.sync();
    return (await qcStore.fetchJobRuns({ jobUUID })).filter(({ isFinished }) => isFinished).length;
  }
  const hasJob = async () => (await qcStore.fetchJob(jobUUID)) !== undefined;
  return {
    ...phone,
    qcStore,
    jobUUID,
    finishRun,
    finishedRuns,
    hasJob,
    leave: () => phone.leaveJob(jobUUID),
  };
}

async function refuseSamples(): Promise<void> {
  const [path, then] = ['/appdata/v1/qc-db/job-run-steps', { status: 400 }];
  await post(services.test('switches'), appHeaders(), { method: 'POST', path, then, times: 0 });
}

it('sends a run that waits to all colleagues before its job is left, or else keeps both', async () => {
  const owner = await start(ownerEmail);
  const { jobUUID } = owner;
  const invitation = { email: 'inspector@example.com', sharerEmail: ownerEmail, role: 'member' };
  // The inspector has to be on the team before that phone starts, as its first sync must find the
  // job.
  await owner.enqueueJobTeamAccess({ ...invitation, jobUUID, status: 'pending' });
  await owner.drainJobTeamAccessQueue();
  const [member, inspector] = [await start(memberEmail), await start(invitation.email)];
  await member.finishRun();

  member.phoneState.set({ network: 'none' });
  await expect(member.leave()).rejects.toThrow('Network request failed');
  // Leaving removes the local job as its last step, so a failure before that keeps job and run.
  expect([await member.hasJob(), await member.finishedRuns()]).toEqual([true, 1]);

  member.phoneState.set({ network: 'auto' });
  await member.leave();
  expect(await member.hasJob()).toBe(false);
  // The inspector's count shows that the run was shared with other members too, and not only sent
  // to the owner.
  expect([await owner.finishedRuns(), await inspector.finishedRuns()]).toEqual([1, 1]);
});

it('holds nobody back for samples that the service has refused three times', async () => {
  const member = await start(memberEmail);
  await refuseSamples();
  await member.finishRun();
  // The first two attempts fail and keep the job, the third takes it off the phone.
  for (const isLeft of [false, false, true]) {
    await member.leave().catch(() => {});
    expect(await member.hasJob()).toBe(!isLeft);
  }
});

it('holds nobody back who has nothing to send, or was taken off the job', async () => {
  const [owner, idle, member] = [await start(ownerEmail), await start(memberEmail), await start(memberEmail)];
  await member.finishRun();
  await refuseSamples();
  // Both phones belong to the same member. Once this one has left, the account has no share any
  // more, so the other's failed upload no longer stops it. The refused run never reaches the
  // owner, hence the 0.
  await idle.leave();
  await member.leave();
  expect([await idle.hasJob(), await member.hasJob(), await owner.finishedRuns()]).toEqual([false, false, 0]);
});

it('lets the owner delete a job with whatever waits', async () => {
  const [owner, member] = [await start(ownerEmail), await start(memberEmail)];
  await owner.finishRun();
  await refuseSamples();
  // The owner's own run is still waiting and its samples are refused, yet the deletion has to
  // reach the member.
  const job = await owner.qcStore.fetchJob(owner.jobUUID);
  if (job) await owner.deleteJob(job);
  for (const phone of [owner, member, member]) await phone.sync();
  expect([await owner.qcStore.fetchJobs(), await member.qcStore.fetchJobs()]).toEqual([[], []]);
});
