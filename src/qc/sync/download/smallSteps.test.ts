/*
 * Checks that downloads go in small steps which are neither repeated nor shown too early. Each
 * test puts records into the cloud by plain requests, as though another phone had sent them, then
 * syncs a phone whose search is wrapped: `came` gathers the ids of parts and samples in the order
 * of their arrival. Emptying it before a pass leaves the ids of that pass alone.
 */
import { servicesForPhones } from '@/datastore/sync/testing/servicesForPhones';
import { startPhone } from '@/datastore/sync/testing/startPhone';
import { toList, toRecord } from '@/lib/json';
import { post, signedIn } from '../../../../services/testing/client';

const services = servicesForPhones();
const ownerEmail = 'owner@example.com';

async function start(email = ownerEmail) {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn(email);
  /** Ids of the records that came down, in their order. */
  const came: string[] = [];
  const { searchQcSyncDocuments } = phone.appData;
  phone.appData.searchQcSyncDocuments = async (collection, search) => {
    const answer = await searchQcSyncDocuments(collection, search);
    if (collection === 'jobs' || collection === 'job-runs') return answer;
    came.push(...toList(answer.docs).map((document) => String(toRecord(document)._id)));
    return answer;
  };
  return { ...phone, came, qcStore: phone.QCData.qcStore };
}

async function send(path: string, docs: readonly object[]): Promise<void> {
  const { status } = await post(
    `${services.url}/appdata/v1/qc-db/${path}`,
    await signedIn(services.url, ownerEmail),
    {
      docs: docs.map((document) => ({ ownerEmail, ...document })),
    },
  );
  expect(status).toBe(200);
}

/**
 * Two digits make the order of the ids as text that of their numbers, on which the comparisons
 * with `came` rely.
 */
const idsOf = (jobUUID: string, count = 25) =>
  Array.from({ length: count }, (_, index) => `${jobUUID}-${String(index).padStart(2, '0')}`);

const sampleOf = (jobUUID: string) => (_id: string) => ({
  _id,
  jobUUID,
  jobRunUUID: `run of ${jobUUID}`,
  jobStepUUID: `part of ${_id}`,
});

/** A job with a run of 25 samples that have all gone up at once. */
async function addJob(jobUUID: string): Promise<void> {
  await send('jobs', [{ _id: jobUUID, name: jobUUID, status: 1 }]);
  await send('job-steps', [{ _id: `part of ${jobUUID}`, jobUUID }]);
  await send('job-run-steps', idsOf(jobUUID).map(sampleOf(jobUUID)));
  await send('job-runs', [{ _id: `run of ${jobUUID}`, jobUUID }]);
}

it('goes on where an interruption has stopped it, and shows no run before its samples are there', async () => {
  await addJob('doors');
  const phone = await start();
  const { came, qcStore } = phone;
  const { storeDownloaded } = qcStore;
  qcStore.storeDownloaded = async (...args) => {
    await storeDownloaded(...args);
    // The network goes once the step with the thirteenth sample is stored, so its cursor is kept
    // and the pass stops between two steps.
    if (came.includes('doors-12')) phone.phoneState.set({ network: 'none' });
  };
  const state = async () => [
    (await qcStore.fetchJobsOnTheirWay()).has('doors'),
    (await qcStore.fetchJobRuns({ jobUUID: 'doors' })).length,
    (await qcStore.fetchRunStepOutlines({ jobUUID: 'doors' })).length,
  ];
  // Some samples are stored by now, yet the phone shows neither them nor the run, and the job
  // counts as on its way.
  expect([await phone.sync(), await state()]).toEqual(['offline', [true, 0, 0]]);
  expect(came).not.toContain('doors-24');
  qcStore.storeDownloaded = storeDownloaded;
  phone.phoneState.set({ network: 'auto' });
  expect([await phone.sync(), await state()]).toEqual(['complete', [false, 1, 25]]);
  // Over both passes each id came once and in order, so the second pass went on from the stored
  // cursor.
  expect(came.filter((uuid) => uuid.startsWith('doors'))).toEqual(idsOf('doors'));
});

it('brings of a job that is there only what has changed', async () => {
  await addJob('doors');
  const { sync, came } = await start();
  await sync();
  // The second round sends the same sample again: the cursor knows its id by then, but its time is
  // newer, so it has to come once more.
  for (let round = 0; round < 2; round++) {
    came.splice(0);
    await send('job-run-steps', [sampleOf('doors')('doors-07')]);
    expect([await sync(), came]).toEqual(['complete', ['doors-07']]);
  }
});

it('brings samples that were shared later than others', async () => {
  await addJob('doors');
  const email = 'member@example.com';
  const share = (collection: string, uuids: readonly string[]) =>
    send(
      `${collection}/_share`,
      uuids.map((uuid) => ({ uuid, email, role: 'member' })),
    );
  await share('jobs', ['doors']);
  await share('job-steps', ['part of doors']);
  await share('job-runs', ['run of doors']);
  const ids = idsOf('doors');
  await share('job-run-steps', ids.slice(5));
  const { sync, came } = await start(email);
  await sync();
  came.splice(0);
  // These five keep a time that the cursor has passed. The phone finds them because the manifest
  // counts 25 samples and it has stored 20.
  await share('job-run-steps', ids.slice(0, 5));
  expect([await sync(), came]).toEqual(['complete', ids.slice(0, 5)]);
});

it('brings a job first whose page waits for it', async () => {
  for (const name of ['a', 'b', 'c']) await addJob(name);
  const { sync, came, waitForOpenedJob } = await start();
  const end = waitForOpenedJob('b');
  expect(await sync()).toBe('complete');
  end();
  expect(came.slice(0, 2)).toEqual(['part of b', 'b-00']);
  // The job isn't brought a second time when the pass gets to the remaining ones.
  expect(came.filter((uuid) => uuid === 'b-00')).toHaveLength(1);
});
