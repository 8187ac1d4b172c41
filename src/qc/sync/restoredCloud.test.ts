/*
 * Checks that phones and cloud agree again after the services restart, either with their data or
 * with an older copy of it. Each test brings several phones to a known state, restarts the
 * services, and syncs the phones in a chosen order. What a phone shows is gathered into plain
 * lists that can be compared. Some tests replace the global fetch for a while, to cut a pass short
 * or to slip work in before a certain request.
 */
import { withScans } from '@/datastore/sync/testing/recordKinds';
import { servicesForPhones } from '@/datastore/sync/testing/servicesForPhones';
import { startPhone } from '@/datastore/sync/testing/startPhone';
import { toList } from '@/lib/json';
import { get } from '../../../services/testing/client';

const services = servicesForPhones();

/**
 * Gives a phone that is signed in but has not synced yet, so it has nothing from the cloud until
 * the test calls sync.
 */
async function start(email: string, edition: 'quillet' | 'brenlo' = 'quillet') {
  const phone = startPhone({ servicesUrl: services.url, edition });
  await phone.signIn(email);
  const { paletteStore, paletteItemStore, inspectionStore, scanStore } = phone.DataStore;
  const { qcStore } = phone.QCData;

  const sync = async () => {
    const result = await phone.sync();
    // The sync doesn't wait for shares, which run beside it. Without this loop the next phone
    // might sync before it has access to a new run.
    while (await phone.hasDueShareReconciliations()) await new Promise(setImmediate);
    return result;
  };
  // The item keeps its name when the folder is renamed: Kitchen renamed to Bath still holds
  // "Kitchen wall". So the lists show that it is the same folder and not a new one.
  const addFolder = async (name: string) => {
    const folder = new phone.Palette({ name });
    await paletteStore.insert(folder);
    const item = new phone.PaletteItem({ webColor: { L: 50, a: 0, b: 0 }, paletteID: folder.uuid });
    await paletteItemStore.insert(Object.assign(item, { itemName: `${name} wall` }));
  };
  // Looks for the current name, so after a rename only the new one finds the folder.
  const folderOf = async (name: string) => {
    const folder = (await paletteStore.getAll()).find((each) => each.name === name);
    if (!folder) throw new Error(`There is no folder ${name}.`);
    return folder;
  };
  const rename = async (name: string, to: string) =>
    paletteStore.change((await folderOf(name)).uuid, (folder) => {
      folder.name = to;
    });
  const note = async (name: string, notes: string) =>
    paletteStore.change((await folderOf(name)).uuid, (folder) => {
      folder.notes = notes;
    });
  const notesOf = async (name: string) => (await folderOf(name)).notes;
  const remove = async (name: string) => paletteStore.markAsDeleted([await folderOf(name)]);

  /** Takes so many samples of each part. */
  const measure = async (run: string, count: number) => {
    for (const { uuid } of await qcStore.fetchJobRunSteps({ jobRunUUID: run })) {
      await qcStore.changeRunStep(uuid, (runStep) => {
        // Empty slots are dropped and new samples are added behind the others. With one sample
        // there and a count of 2, the new ones get created_at "1" and "2". A run that hasn't come
        // down yet has no steps here, and nothing is measured.
        const before = toList(runStep.colorSamples.scans).filter(Boolean);
        const added = Array.from({ length: count }, (_, index) => ({
          created_at: `${before.length + index}`,
          serial: email,
          curve: [0.5],
        }));
        return withScans(runStep, [...before, ...added]);
      });
    }
  };
  const begin = async (jobUUID: string) => {
    const run = await qcStore.createNewQCJobRun({ jobUUID });
    if (!run) throw new Error('The run was not stored.');
    // The run must be shared before the test goes on, or a colleague's next sync could miss it.
    await phone.awaitShares(jobUUID);
    return run.uuid;
  };
  const finish = (run: string) => qcStore.setJobRunCompleted(run, Date.now());
  const addJob = async (name: string) => {
    const [job] = await qcStore.fetchJobs();
    // A copy of the first job with its steps, so that a new job has parts to measure.
    const copy = await qcStore.copyJob(job, await qcStore.fetchJobSteps({ jobUUID: job.uuid }));
    if (!copy) throw new Error('The job was not stored.');
    await qcStore.updateJob({ uuid: copy.uuid, name });
    return copy.uuid;
  };

  /** All that somebody finds on the phone. */
  const shown = async () => {
    const items = await paletteItemStore.getAll();
    const folders = (await paletteStore.getAll()).map(({ uuid, name }) => [
      name,
      ...items.filter(({ paletteID }) => paletteID === uuid).map(({ itemName }) => itemName),
    ]);
    const runs: string[] = [];
    for (const job of await qcStore.fetchJobs()) {
      for (const run of await qcStore.fetchJobRuns({ jobUUID: job.uuid })) {
        const runSteps = await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid });
        // One number for each part: "Terrace open 2 2" is an open run of two parts with two filled
        // slots each.
        const scans = runSteps.map(({ filledSlots }) => filledSlots);
        runs.push([job.name, run.isFinished ? 'finished' : 'open', ...scans].join(' '));
      }
    }
    // Sorted, because the phones may store the same things in a different order.
    return {
      folders: folders.sort(),
      scans: await scanStore.getCount(),
      comparisons: await inspectionStore.getCount(),
      runs: runs.sort(),
    };
  };
  return {
    phone,
    qcStore,
    sync,
    addFolder,
    rename,
    note,
    notesOf,
    remove,
    measure,
    begin,
    finish,
    addJob,
    shown,
  };
}

type Person = Awaited<ReturnType<typeof start>>;

/**
 * One after the other and never at once: what one phone sends can be fetched by those behind it in
 * the list, while those before it need another round.
 */
async function syncAll(people: readonly Person[]): Promise<void> {
  for (const { sync } of people) await sync();
}

it('gets back what the phones have from the time after the copy of it that was put back', async () => {
  const owner = await start('owner@example.com');
  const second = await start('owner@example.com');
  const member = await start('member@example.com');
  const all = [owner, second, member];
  for (const name of ['Kitchen', 'Attic']) await owner.addFolder(name);
  await syncAll(all);
  // From here on nothing is in the copy: it knows Kitchen and Attic, but neither the new folder,
  // scan, comparison and job nor any of the runs.
  const copy = await services.copyData();

  const [{ uuid: jobUUID }] = await owner.qcStore.fetchJobs();
  await owner.addFolder('Hall');
  await owner.rename('Kitchen', 'Bath');
  await owner.remove('Attic');
  const { Scan, InspectionResult, DataStore } = owner.phone;
  const sample = { uuid: 'product' };
  await DataStore.scanStore.insert(new Scan({ batch: '1', serial: 'S', curve: Array(31).fill(0.5) }));
  await DataStore.inspectionStore.insert(new InspectionResult({ sample, standard: sample }));
  const run = await owner.begin(jobUUID);
  await owner.measure(run, 1);
  const ofNewJob = await owner.begin(await owner.addJob('Doors'));
  await owner.measure(ofNewJob, 3);
  await owner.finish(ofNewJob);
  await syncAll(all);
  const ofMember = await member.begin(jobUUID);
  await member.measure(ofMember, 3);
  await member.finish(ofMember);
  // Two samples join the owner's one in the same run, so the run that comes back must hold the
  // work of both people.
  await member.measure(run, 2);
  await member.sync();
  await owner.sync();
  await owner.finish(run);
  await owner.rename('Bath', 'Spa');
  await owner.qcStore.updateJob({ uuid: jobUUID, name: 'Terrace' });
  // The second phone is left out on purpose. It still has Bath, the job's old name and the run as
  // open.
  await syncAll([owner, member]);
  // The owner's view stands twice, as the second phone has to end up with the same although it is
  // behind now. The member has a view of their own, since folders aren't shared with them.
  const expected = [await owner.shown(), await owner.shown(), await member.shown()];

  await services.restart(copy);
  // What this phone has is older than the latest.
  await syncAll([second, member, owner]);
  // Further rounds carry what the last phone has put back to those that synced before it.
  await syncAll(all);
  await syncAll(all);
  expect([await owner.shown(), await second.shown(), await member.shown()]).toEqual(expected);

  // Once more, and now the services' clock is an hour slow.
  const hourSlow = 'data:text/javascript,const{now}=Date;Date.now=()=>now()-36e5';
  // Node loads the small module before the services' own code. It makes Date.now give 36e5 ms
  // less, which is one hour, so new times can lie before those the phones already know. The same
  // old copy is used, so everything has to be brought back a second time, now with the owner
  // first.
  await services.restart(copy, { NODE_OPTIONS: `--import ${hourSlow}` });
  await syncAll([owner, second, member]);
  await syncAll(all);
  await syncAll(all);
  expect([await owner.shown(), await second.shown(), await member.shown()]).toEqual(expected);

  await owner.rename('Spa', 'Sauna');
  const open = await member.begin(jobUUID);
  await member.measure(open, 1);
  // The member goes first, so that the owner has the new run before measuring in it.
  await syncAll([member, ...all]);
  await owner.measure(open, 1);
  await syncAll(all);
  // This phone has nothing of its own, so what it shows comes from the cloud alone.
  const late = await start('owner@example.com');
  await late.sync();
  const shown = await owner.shown();
  // Hall sorts before Spa and also before Sauna, so it stays the first folder. The open run has
  // one sample from each person, and sorts behind the finished runs of Terrace.
  expect(shown).toEqual({
    ...expected[0],
    folders: [expected[0].folders[0], ['Sauna', 'Kitchen wall']],
    runs: [...expected[0].runs, 'Terrace open 2 2'],
  });
  expect((await member.shown()).runs).toContain('Terrace open 2 2');
  for (const phone of [second, late]) expect(await phone.shown()).toEqual(shown);
  // The phones have to settle all this without putting a question to anybody.
  expect(all.flatMap(({ phone }) => phone.openDialogs.snapshot())).toEqual([]);
});

it('deletes a job again whose deletion is lost, though no phone has anything else of it', async () => {
  const all = [
    await start('owner@example.com'),
    await start('owner@example.com'),
    await start('member@example.com'),
  ];
  const [owner, second] = all;
  await syncAll(all);
  const copy = await services.copyData();
  const [job] = await owner.qcStore.fetchJobs();
  await owner.phone.deleteJob(job);
  await syncAll(all);
  await syncAll(all);
  // Not even the parts are left on this phone, so it has only the knowledge that the job was
  // deleted.
  expect(await second.qcStore.fetchPartOutlines()).toEqual([]);

  await services.restart(copy);
  // The phone that has deleted it is lost.
  const left = all.slice(1);
  // The member, who sees the job in the cloud again, syncs before the owner's remaining phone has
  // deleted it there. The later rounds must take it off both.
  for (const person of [...left.toReversed(), ...left, ...left]) await person.sync();
  for (const { qcStore } of left) {
    expect([await qcStore.fetchJobs(), await qcStore.fetchPartOutlines()]).toEqual([[], []]);
  }
});

interface Logged {
  path: string;
  body?: Record<string, unknown>;
}

it('is sent nothing again after a plain restart, and what was deleted or taken away before it stays so', async () => {
  const owner = await start('owner@example.com');
  const second = await start('owner@example.com');
  const member = await start('member@example.com');
  const all = [owner, second, member];
  await owner.sync();
  const [{ uuid: jobUUID }] = await owner.qcStore.fetchJobs();
  for (const name of ['Kitchen', 'Attic']) await owner.addFolder(name);
  const run = await owner.begin(jobUUID);
  await owner.measure(run, 1);
  await syncAll(all);
  expect((await member.shown()).runs).toEqual(['Garden Furniture open 1 1']);
  // One change of each kind waits at once: a deletion, a rename, a new folder, a further sample, a
  // new run and a withdrawn share.
  await owner.remove('Attic');
  await owner.rename('Kitchen', 'Bath');
  await owner.addFolder('Hall');
  await owner.measure(run, 1);
  await owner.begin(jobUUID);
  await owner.phone.revokeJobAccess(jobUUID, 'member@example.com');

  // All goes up, and nothing comes down.
  const { fetch } = globalThis;
  let isGone = false;
  globalThis.fetch = async (input, init) => {
    if (isGone) throw new TypeError('The service is gone.');
    const answer = await fetch(input, init);
    // Set only after the answer, so the upload of the runs still succeeds and the next request
    // fails. The owner's pass has then sent its changes without fetching any, which makes it
    // offline.
    isGone = String(input).endsWith('/job-runs');
    return answer;
  };
  expect(await owner.sync()).toBe('offline');
  // Without a copy the services keep their data, so there is nothing that the phones would have to
  // send again.
  await services.restart();
  globalThis.fetch = fetch;
  await syncAll(all);
  await syncAll(all);

  const requests: Logged[] = (await get(services.test('log'))).json;
  // Picks uploads that carry records. A path that ends in a collection's name fits, while one that
  // ends in /_all is a search and doesn't. A body whose lists are empty doesn't count.
  const sent = requests.filter(
    ({ path, body = {} }) =>
      /\/v1\/(qc-db\/)?[\w-]+$/.test(path) &&
      Object.values(body).some((records) => toList(records).length > 0),
  );
  expect(sent.map(({ path }) => path)).toEqual([]);
  // The run begun last has no samples, the other has one from before the member's sync and one
  // from after it.
  const shown = await owner.shown();
  expect(shown).toMatchObject({
    folders: [
      ['Bath', 'Kitchen wall'],
      ['Hall', 'Hall wall'],
    ],
    runs: ['Garden Furniture open 0 0', 'Garden Furniture open 2 2'],
  });
  expect(await second.shown()).toEqual(shown);
  expect((await member.qcStore.fetchJobs()).length).toBe(0);
});

/** Calls back before the first request that is sought. Gives the function that ends it. */
function beforeRequest(isSought: (url: string, body: string) => boolean, work: () => Promise<unknown>) {
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    if (isSought(String(input), String(init?.body))) {
      // The real fetch is put back before the work begins, so that requests made by the work
      // itself pass through and this happens only once. The held request is sent when the work is
      // done. If the work rejects, the request fails with that error and is never sent.
      globalThis.fetch = fetch;
      await work();
    }
    return fetch(input, init);
  };
}

/**
 * The start of the body singles out the search by time of change from other searches of the same
 * path.
 */
const asksForFolders = (url: string, body: string) =>
  url.endsWith('/palettes/_all') && body.startsWith('{"query":{"updatedAt"');

it.each<[string, (first: Person, second: Person) => Promise<unknown>]>([
  [
    'that came down after it, in the same pass',
    async (first, second) => {
      // The restart and the colleague's note both fall between the start of the first phone's pass
      // and its search for folders, so that one pass meets both.
      beforeRequest(asksForFolders, async () => {
        await services.restart();
        await second.note('Kitchen', 'Ask Ann');
        await second.sync();
      });
      await first.sync();
      expect(await first.notesOf('Kitchen')).toBe('Ask Ann');
      // Cleared again after the first phone has seen it. That phone must not take the empty text
      // for a loss and send its older one.
      await second.note('Kitchen', '');
      await second.sync();
    },
  ],
  [
    'that went up long before it and has not come down since',
    async (first, second) => {
      await first.note('Kitchen', 'Ask Ann');
      // The note has gone up by now, but the search that would bring it back down fails.
      beforeRequest(asksForFolders, () => Promise.reject(new TypeError('The service is gone.')));
      await first.sync();
      // Moves the time of sending back by 20000, so that the note counts as sent well before the
      // restart.
      await first.phone.DataStore.db?.run('UPDATE AgreedRows SET sentAt = sentAt - 20000');
      await second.sync();
      expect(await second.notesOf('Kitchen')).toBe('Ask Ann');
      await second.note('Kitchen', '');
      await second.sync();
      await services.restart();
    },
  ],
])('brings back no text with a plain restart %s', async (_, noteAndClear) => {
  const [first, second] = [await start('owner@example.com'), await start('owner@example.com')];
  await first.addFolder('Kitchen');
  await syncAll([first, second, first]);
  await noteAndClear(first, second);
  // The first phone syncs before and after the second, so an old text that it sent would show on
  // both.
  await syncAll([first, second, first]);
  expect([await first.notesOf('Kitchen'), await second.notesOf('Kitchen')]).toEqual(['', '']);
});

it('replaces nothing by what an older phone has brought back, though a request for the pauses fails', async () => {
  const [first, second] = [
    await start('owner@example.com', 'brenlo'),
    await start('owner@example.com', 'brenlo'),
  ];
  await first.addFolder('Kitchen');
  await syncAll([first, second, first]);
  const copy = await services.copyData();
  await second.note('Kitchen', 'Ask Ann');
  await syncAll([second, first]);
  // Only the first phone has this later note, as the second doesn't sync again before the restart.
  await first.note('Kitchen', 'Ask Bob');
  await first.sync();
  await services.restart(copy);
  // The cloud now gets Ask Ann from the phone that is behind, before the one with the later note
  // has synced.
  await second.sync();
  // Only the first search for folders fails. The pass of the first phone must still not let the
  // older note replace its own.
  beforeRequest(
    (url) => url.endsWith('/palettes/_all'),
    () => Promise.reject(new TypeError('Failed to fetch')),
  );
  await first.sync();
  await syncAll([first, second]);
  expect([await first.notesOf('Kitchen'), await second.notesOf('Kitchen')]).toEqual(['Ask Bob', 'Ask Bob']);
});
