/*
 * Runs two or three simulated phones against one set of test services and checks that they end
 * with the same runs, scans and notes, whatever order they sync in. A test signs people in, gives
 * them a common run, changes it on the phones separately, and then syncs in turn or at once. To
 * place an event in the middle of a pass, tests swap globalThis.fetch for a wrapper that acts on a
 * certain address, and put the real one back. Failures of the service are set up with
 * answerInstead, and timers move on through letSecondsPass.
 */
import { withScans } from '@/datastore/sync/testing/recordKinds';
import { servicesForPhones } from '@/datastore/sync/testing/servicesForPhones';
import { startPhone } from '@/datastore/sync/testing/startPhone';
import { toList, toRecord } from '@/lib/json';
import { appHeaders, get, post } from '../../../services/testing/client';

const services = servicesForPhones();

/** One of the people who measure the shared job. */
async function start(email: string) {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn(email);
  // startRun takes the job from what the owner's phone holds, so a phone syncs once before it is
  // handed out.
  await phone.sync();
  const { qcStore } = phone.QCData;
  const runSteps = (jobRunUUID: string) => qcStore.fetchJobRunSteps({ jobRunUUID });

  /** Into the first empty slot, as the page does it. */
  const scan = async (run: string, part: number, ...names: string[]) => {
    // `part` is the position in the list of the run's steps, not a UUID. The tests use 0 and 1.
    const { uuid, settings } = (await runSteps(run))[part];
    return qcStore.changeRunStep(uuid, (runStep) => {
      const scans = [...toList(runStep.colorSamples.scans)];
      // Fills up with null first, so that indexOf(null) finds a slot: with three slots and no
      // scans yet, 'o1' and 'o2' give [o1, o2, null]. A caller must leave room, because without a
      // null indexOf gives -1 and the scan lands outside the list.
      while (scans.length < settings.numberOfSampleScans) scans.push(null);
      for (const created_at of names)
        scans[scans.indexOf(null)] = { created_at, serial: email, curve: [0.5] };
      return withScans(runStep, scans);
    });
  };
  const undo = async (run: string, part: number, name: string) => {
    const { uuid } = (await runSteps(run))[part];
    await qcStore.changeRunStep(uuid, (runStep) => {
      const scans = toList(runStep.colorSamples.scans);
      // The slot stays as null instead of closing up, so the other scans keep their places and the
      // next scan can take this one.
      const left = scans.map((each) => (toRecord(each).created_at === name ? null : each));
      return withScans(runStep, left);
    });
  };
  const discard = (uuid: string) => qcStore.discardJobRuns([{ uuid, wasFinished: false }]);
  const note = async (run: string, part: number, notes: string) =>
    qcStore.updateJobRunStepNotes({ jobRunStep: (await runSteps(run))[part].with({ notes }) });
  /** What the phone has of each part. */
  const samples = async (run: string) =>
    (await runSteps(run)).map(({ colorSamples }) =>
      toList(colorSamples.scans).flatMap((each) => (each ? String(toRecord(each).created_at) : [])),
    );
  const told = () => phone.openDialogs.snapshot().map(({ message }) => message);
  return { phone, qcStore, scan, undo, discard, note, samples, told, sync: () => phone.sync() };
}

type Person = Awaited<ReturnType<typeof start>>;

/**
 * What a step or a check needs. `run` is the UUID of a run that both phones have by the time
 * startRun returns.
 */
interface People {
  owner: Person;
  member: Person;
  jobUUID: string;
  run: string;
}

const startPeople = async () => ({
  owner: await start('owner@example.com'),
  member: await start('member@example.com'),
});

/** A new run that both have. */
async function startRun(people: Pick<People, 'owner' | 'member'>): Promise<People> {
  const { owner, member } = people;
  const [{ jobUUID }] = await owner.qcStore.fetchPartOutlines();
  const run = await owner.qcStore.createNewQCJobRun({ jobUUID });
  if (!run) throw new Error('The run was not stored.');
  // The order matters: the run goes up, then its shares are worked off, and only then does the
  // member sync, who would otherwise miss it. The loop yields to the event loop at each turn, so
  // that the queue can get on.
  await owner.sync();
  await owner.phone.enqueueShareReconciliation(jobUUID);
  while (await owner.phone.hasPendingShareReconciliations()) await new Promise(setImmediate);
  await member.sync();
  return { ...people, jobUUID, run: run.uuid };
}

/** Has the service answer its next request for quality control in another way. 0 `times`: all of them. */
const answerInstead = (path: string, then: object, times = 1) =>
  post(services.test('switches'), appHeaders(), {
    method: 'POST',
    path: `/appdata/v1/qc-db/${path}`,
    then,
    times,
  });

/** Requests take real time. Were none awaited here, the clock would run ahead of them, and they would end unanswered. */
async function letSecondsPass(): Promise<void> {
  await get(services.test('log'));
  await jest.advanceTimersByTimeAsync(2000);
}

/**
 * Changes made by a step stay on that person's phone until a step or the test itself syncs.
 */
type Step = (people: People) => Promise<unknown>;

// Each row holds a title, the steps and the scans expected in each of the two parts. An empty
// outer list means that the run must be gone from both phones, while [[], []] means that it is
// there without scans. In the third row four scans compete for three slots: if the member syncs
// first, m1 and m2 are in place and just one of the owner's fits, which gives m1, m2 and o1.
it.each<[string, Step[], string[][]]>([
  [
    'scans into different parts',
    [
      ({ member, run }) => member.scan(run, 1, 'm1', 'm2', 'm3'),
      ({ owner, run }) => owner.scan(run, 0, 'o1'),
    ],
    [['o1'], ['m1', 'm2', 'm3']],
  ],
  [
    'scans into one part',
    [({ member, run }) => member.scan(run, 0, 'm1'), ({ owner, run }) => owner.scan(run, 0, 'o1', 'o2')],
    [['m1', 'o1', 'o2'], []],
  ],
  [
    'more scans than a part has room for',
    [
      ({ member, run }) => member.scan(run, 0, 'm1', 'm2'),
      ({ owner, run }) => owner.scan(run, 0, 'o1', 'o2'),
    ],
    [['m1', 'm2', 'o1'], []],
  ],
  [
    'a scan that one has undone',
    [
      ({ member, run }) => member.scan(run, 0, 'm1', 'm2'),
      ({ member }) => member.sync(),
      ({ owner }) => owner.sync(),
      ({ member, run }) => member.undo(run, 0, 'm1'),
      ({ owner, run }) => owner.scan(run, 0, 'o1'),
    ],
    [['o1', 'm2'], []],
  ],
  [
    'the only scan, which one has undone while the other wrote notes',
    [
      ({ member, run }) => member.scan(run, 0, 'm1'),
      ({ member }) => member.sync(),
      ({ owner }) => owner.sync(),
      ({ member, run }) => member.undo(run, 0, 'm1'),
      ({ owner, run }) => owner.note(run, 0, 'Scratched'),
    ],
    [[], []],
  ],
  [
    'a run that one has left before the other measured it',
    [({ owner, run }) => owner.discard(run), ({ member, run }) => member.scan(run, 0, 'm1')],
    [['m1'], []],
  ],
  [
    'a run that one has measured and discarded',
    [
      ({ owner, run }) => owner.scan(run, 0, 'o1'),
      ({ owner, run }) => owner.discard(run),
      ({ member, run }) => member.scan(run, 0, 'm1'),
    ],
    [],
  ],
  [
    'a run that one has measured and discarded while the other measured another part',
    [
      ({ owner, run }) => owner.scan(run, 0, 'o1'),
      ({ owner, run }) => owner.discard(run),
      ({ member, run }) => member.scan(run, 1, 'm1'),
    ],
    [],
  ],
  [
    'a run that one has discarded while the other undid its only scan and measured on',
    [
      ({ member, run }) => member.scan(run, 0, 'm1'),
      ({ member }) => member.sync(),
      ({ owner }) => owner.sync(),
      ({ owner, run }) => owner.discard(run),
      ({ member, run }) => member.undo(run, 0, 'm1'),
      ({ member, run }) => member.scan(run, 1, 'm2'),
    ],
    [],
  ],
  [
    'a run that is discarded again before it has come back into the cloud',
    [
      ({ owner, run }) => owner.discard(run),
      // It goes up, but doesn't come down again.
      () => answerInstead('_sync/_manifest', { status: 500 }),
      ({ owner }) => owner.sync(),
      ({ member, run }) => member.scan(run, 0, 'm1'),
      ({ member }) => member.sync(),
      ({ member }) => member.sync(),
      ({ owner }) => owner.sync(),
      () => answerInstead('job-run-steps', { status: 500 }),
      ({ owner }) => owner.sync(),
      ({ owner, run }) => owner.discard(run),
    ],
    [],
  ],
])('brings together %s', async (_, steps, expected) => {
  // The phones are started once and serve all three orders. Each order gets a new run, so nothing
  // measured in the one before counts.
  const phones = await startPeople();
  for (const order of ['member first', 'owner first', 'at once']) {
    const people = await startRun(phones);
    for (const step of steps) await step(people);
    const { owner, member, jobUUID, run } = people;
    const inTurn = order === 'owner first' ? [owner, member] : [member, owner];
    if (order === 'at once') await Promise.all(inTurn.map((person) => person.sync()));
    // Three more rounds let everything settle. What the second phone uploads can reach the first
    // only in a later pass, and a merged result may have to go up once more.
    for (const person of [...inTurn, ...inTurn, ...inTurn]) await person.sync();
    const sorted = (parts: readonly string[][]) => parts.map((part) => [...part].sort());
    const found = [await owner.samples(run), await member.samples(run)];
    // Compared unsorted, so the phones must agree on the sequence of the scans as well. Against
    // the expected scans the sequence doesn't count.
    expect(found[0]).toEqual(found[1]);
    const isThere = async ({ qcStore }: Person) =>
      (await qcStore.fetchJobRuns({ jobUUID })).some(({ uuid }) => uuid === run);
    const isLeft = expected.length > 0;
    expect(await Promise.all([owner, member].map(isThere))).toEqual([isLeft, isLeft]);
    if (order === 'member first') expect(sorted(found[0])).toEqual(sorted(expected));
    // Of too many scans others are left.
    else expect(found[0].map((part) => part.length)).toEqual(expected.map((part) => part.length));
  }
});

it.each([
  ['left empty', [], true],
  ['discarded with a scan', ['o1'], false],
])('lets a scan on its way decide about a run that was %s meanwhile', async (_, scans, isLeft) => {
  const { owner, member, jobUUID, run } = await startRun(await startPeople());
  // Without names this adds no scan, so the run still counts as left empty when it is discarded.
  await owner.scan(run, 0, ...scans);
  await member.scan(run, 1, 'm1');
  const { fetch } = globalThis;
  globalThis.fetch = async (address, init) => {
    // Just the upload of samples ends like this. The search for them ends in /_search and passes
    // through.
    if (String(address).endsWith('/job-run-steps')) {
      // The real fetch comes back first. Otherwise the owner's own upload of samples, inside this
      // wrapper, would set off the discard again.
      globalThis.fetch = fetch;
      // The member's scan is already on its way but hasn't arrived, so the discard reaches the
      // cloud before it.
      await owner.discard(run);
      await owner.sync();
      // Makes what the owner's phone has noted as sent look older by 20000, as if the scan had
      // been on its way for long.
      await owner.phone.DataStore.db?.run('UPDATE AgreedRows SET sentAt = sentAt - 20000');
    }
    return fetch(address, init);
  };
  for (const person of [member, owner, member, owner, member, owner]) await person.sync();
  for (const { qcStore } of [owner, member]) {
    // Number(isLeft) is 1 or 0, the number of runs the job should still have.
    expect(await qcStore.fetchJobRuns({ jobUUID })).toHaveLength(Number(isLeft));
    expect(await qcStore.isGone(run)).toBe(!isLeft);
  }
  expect(await member.samples(run)).toEqual(isLeft ? [[], ['m1']] : []);
});

it.each([
  ['left empty', [], true],
  ['discarded with a scan', ['o1'], false],
])('lets a scan decide that overtakes the news of a run that was %s', async (_, scans, isLeft) => {
  const { owner, member, jobUUID, run } = await startRun(await startPeople());
  await owner.scan(run, 0, ...scans);
  await owner.discard(run);
  await member.scan(run, 1, 'm1');
  const { fetch } = globalThis;
  // Goes through its states once, in this order. The member's upload is held when it is due. The
  // owner's request for the manifest releases it and then waits until it is there. So the scan is
  // in the cloud before the owner's phone learns what is new, however fast either pass runs.
  let upload: 'due' | 'held' | 'released' | 'there' = 'due';
  const until = async (state: typeof upload) => {
    while (upload !== state) await new Promise(setImmediate);
  };
  globalThis.fetch = async (address, init) => {
    // True for one request only. Once the state has left 'due', uploads of samples by the owner go
    // straight through.
    const isOfMember = upload === 'due' && String(address).endsWith('/job-run-steps');
    if (isOfMember) {
      upload = 'held';
      await until('released');
    } else if (upload === 'held' && String(address).endsWith('/_manifest')) {
      upload = 'released';
      await until('there');
    }
    const answer = await fetch(address, init);
    if (isOfMember) upload = 'there';
    return answer;
  };
  // Not awaited here: this pass can't end before the owner's pass has released its upload.
  // Awaiting it would block the test for good.
  const pass = member.sync();
  await until('held');
  await owner.sync();
  await pass;
  // Both passes need the wrapper until they end, so the real fetch comes back only now.
  globalThis.fetch = fetch;
  for (const person of [member, owner, member, owner, member, owner]) await person.sync();
  for (const { qcStore, samples } of [owner, member]) {
    expect(await qcStore.fetchJobRuns({ jobUUID })).toHaveLength(Number(isLeft));
    expect(await samples(run)).toEqual(isLeft ? [[], ['m1']] : []);
  }
});

it.each(['member first', 'owner first', 'at once'])(
  'goes on with a run that one has finished while the other undid a scan: %s',
  async (order) => {
    const { owner, member, jobUUID, run } = await startRun(await startPeople());
    const syncAll = async () => {
      const inTurn = order === 'owner first' ? [owner, member] : [member, owner];
      if (order === 'at once') await Promise.all(inTurn.map((person) => person.sync()));
      for (const person of [...inTurn, ...inTurn]) await person.sync();
    };
    const areFinished = async () => {
      const runs = [owner, member].map(({ qcStore }) => qcStore.fetchJobRun({ jobUUID, jobRunUUID: run }));
      return (await Promise.all(runs)).map((found) => found?.isFinished);
    };
    // Three scans in each part fill the run, so that it can be finished.
    for (const part of [0, 1]) await owner.scan(run, part, 'o1', 'o2', 'o3');
    await syncAll();
    await member.undo(run, 1, 'o2');
    await owner.qcStore.setJobRunCompleted(run, Date.now());
    // Neither phone has heard of the other yet: the owner's run was full when it was finished, and
    // the member's lacks o2.
    expect(await areFinished()).toEqual([true, false]);
    await syncAll();
    // The undo wins over the finish. Part 1 has two of three scans, so the run is open again on
    // both phones.
    expect(await areFinished()).toEqual([false, false]);
    // Fills the slot that o2 has left. Nobody finishes the run a second time: the owner's earlier
    // finish takes effect again as soon as no scan is missing.
    await member.scan(run, 1, 'm1');
    await syncAll();
    expect(await areFinished()).toEqual([true, true]);
  },
);

describe('a run that the member finishes while the owner discards it', () => {
  // Gives what a person can see of the run, or undefined if it is neither finished nor open. The
  // scans of both parts are put together and sorted, so that their slots don't matter.
  const shown = async ({ qcStore, samples }: Person, { jobUUID, run }: People) => {
    const found = await qcStore.fetchJobRun({ jobUUID, jobRunUUID: run });
    // No list has it before.
    if (!found?.isFinished && !found?.isOpen) return undefined;
    return { isFinished: found.isFinished, samples: (await samples(run)).flat().sort() };
  };

  it.each(['member first', 'owner first', 'at once', 'overwritten', 'unheard'])(
    'stays until somebody deletes it: %s',
    async (order) => {
      const people = await startRun(await startPeople());
      const { owner, member, run } = people;
      // 'overwritten' and 'unheard' have a prelude of their own below and then go on with the
      // member first.
      const inTurn = order === 'owner first' ? [owner, member] : [member, owner];
      await owner.scan(run, 0, 'o1');
      await owner.sync();
      await member.sync();
      // Only the owner's phone knows o2, and it is discarded there along with the run. That's why
      // o2 is missing from what is expected, while o1, which both had, is kept.
      await owner.scan(run, 0, 'o2');
      await owner.discard(run);
      // entries() supplies the part: m1 and m2 go into part 0 beside o1, and m3 to m5 into part 1.
      // That makes three each, so the member's phone lets the run be finished.
      for (const [part, names] of [
        ['m1', 'm2'],
        ['m3', 'm4', 'm5'],
      ].entries())
        await member.scan(run, part, ...names);
      expect(await member.qcStore.setJobRunCompleted(run, Date.now())).toBe(true);
      const finished = { isFinished: true, samples: ['m1', 'm2', 'm3', 'm4', 'm5', 'o1'] };

      if (order === 'at once') await Promise.all(inTurn.map((person) => person.sync()));
      if (order === 'overwritten') {
        // The owner has asked for news, and the member's scans arrive just before the discarded ones.
        const { fetch } = globalThis;
        globalThis.fetch = async (address, init) => {
          if (String(address).endsWith('/job-run-steps')) {
            // Back before the member syncs, whose upload goes to the same address and would
            // otherwise start another sync from within this one.
            globalThis.fetch = fetch;
            await member.sync();
          }
          return fetch(address, init);
        };
        await owner.sync();
      }
      if (order === 'unheard') {
        // The discard goes up, and doesn't come down again before the run has changed, much later.
        await answerInstead('_sync/_manifest', { status: 500 });
        await owner.sync();
        // Touches the entries for runs only. What was noted about samples keeps its time.
        const age = "UPDATE AgreedRows SET sentAt = sentAt - 20000 WHERE tableName = 'qc_job_runs'";
        await owner.phone.DataStore.db?.run(age);
      }
      // Checked after every single pass, not just at the end, because a state in between would be
      // visible to people too.
      for (const person of [...inTurn, ...inTurn]) {
        await person.sync();
        // It never looks as if it lacked a scan, and as if it could be discarded once more.
        expect([undefined, finished]).toContainEqual(await shown(owner, people));
        expect(await shown(member, people)).toEqual(finished);
      }
      expect(await shown(owner, people)).toEqual(finished);

      // This time the owner deletes a run seen as finished, which is meant to last. The note that
      // the member writes without knowing of it doesn't bring the run back.
      await owner.qcStore.discardJobRuns([{ uuid: run, wasFinished: true }]);
      await member.note(run, 0, 'Scratched');
      for (const person of [...inTurn, ...inTurn]) await person.sync();
      for (const person of inTurn) expect(await shown(person, people)).toBeUndefined();
    },
  );

  it('is not finished by a phone that knows better', async () => {
    const { owner, member, run } = await startRun(await startPeople());
    for (const part of [0, 1]) await owner.scan(run, part, 'o1', 'o2', 'o3');
    await owner.discard(run);
    // Now the member's phone has heard of the discard, so it refuses to finish the run, although
    // no scan is missing. In the cases above it hadn't heard of it, and got true.
    for (const person of [owner, member]) await person.sync();
    expect(await member.qcStore.setJobRunCompleted(run, Date.now())).toBe(false);
  });
});

it('uploads no run without its samples, when it is made during an upload', async () => {
  const { owner, jobUUID, run } = await startRun(await startPeople());
  await owner.scan(run, 0, 'o1');
  const { fetch } = globalThis;
  let made: string | undefined;
  globalThis.fetch = async (address, init) => {
    // Makes the new run at the moment when samples are already going up, so it can't be among
    // them. `made` keeps this from happening a second time.
    if (!made && String(address).endsWith('/job-run-steps')) {
      made = (await owner.qcStore.createNewQCJobRun({ jobUUID }))?.uuid;
    }
    return fetch(address, init);
  };
  // Counts the documents in the cloud itself: the run by its ID, and its samples by the run they
  // belong to.
  const inCloud = async () => {
    const { searchQcSyncDocuments } = owner.phone.appData;
    const runs = await searchQcSyncDocuments('job-runs', { query: { _id: made } });
    const samples = await searchQcSyncDocuments('job-run-steps', { query: { jobRunUUID: made } });
    return [runs.count, samples.count];
  };
  await owner.sync();
  globalThis.fetch = fetch;
  // The pass leaves out the new run altogether. Had it gone up alone, others would have found a
  // run without parts.
  expect(await inCloud()).toEqual([0, 0]);
  await owner.sync();
  // The next pass takes the run and its two samples, one for each part.
  expect(await inCloud()).toEqual([1, 2]);
});

it('exchanges the scans of an open run, and sends none again that the service refuses', async () => {
  const { owner, member, jobUUID, run } = await startRun(await startPeople());
  const path = '/appdata/v1/qc-db/job-run-steps';
  const requestsTo = async (wanted: string) => {
    const log: { path: string }[] = (await get(services.test('log'))).json;
    return log.filter((request) => request.path === wanted).length;
  };
  const until = async (isDone: () => Promise<boolean>) => {
    while (!(await isDone())) await letSecondsPass();
  };
  const ends: (() => void)[] = [];
  for (const { phone, qcStore } of [owner, member]) {
    // Without the timer no regular pass comes along, so scans can only travel by what followRun
    // does.
    phone.SyncManager.Instance.clearSyncIntervalTimer();
    const job = await qcStore.fetchJob(jobUUID);
    if (job) ends.push(phone.followRun(job, run));
  }
  await member.scan(run, 0, 'm1');
  // The owner's phone gets m1 without any call of sync in this test.
  await until(async () => (await owner.samples(run))[0].length > 0);

  await answerInstead('job-run-steps', { status: 500 }, 0);
  // Counted before the scan, so that the difference below holds just the attempts to upload m2.
  const uploads = await requestsTo(path);
  const search = '/appdata/v1/qc-db/_sync/job-run-steps/_search';
  const searches = await requestsTo(search);
  await member.scan(run, 0, 'm2');
  // The log has the searches of both phones. More than 20 further ones give the member's phone
  // plenty of chances to try again, yet one upload is all that may be found.
  await until(async () => (await requestsTo(search)) > searches + 20);
  expect((await requestsTo(path)) - uploads).toBe(1);
  for (const end of ends) end();
});

it('has a pass bring what colleagues do with runs, and no other', async () => {
  const { owner, member, jobUUID, run } = await startRun(await startPeople());
  const manager = member.phone.SyncManager.Instance;
  manager.clearSyncIntervalTimer();
  // The calls are counted, but no pass runs. So the member's phone never fetches the news, and
  // would ask again and again if it didn't remember having asked.
  const scheduled = jest.spyOn(manager, 'scheduleSync').mockReturnValue();
  const job = await member.qcStore.fetchJob(jobUUID);
  const end = job && member.phone.followJob(job);
  const searches = async () => {
    const log: { path: string }[] = (await get(services.test('log'))).json;
    return log.filter(({ path }) => path.endsWith('/_sync/job-runs/_search')).length;
  };
  // Waits for two further searches and gives the number of passes asked for since the start, not
  // since the last call.
  const askTwice = async () => {
    const before = await searches();
    while ((await searches()) < before + 2) await letSecondsPass();
    return scheduled.mock.calls.length;
  };
  // Looking for news doesn't ask for a pass by itself while nothing has changed.
  expect(await askTwice()).toBe(0);
  await owner.qcStore.setJobRunCompleted(run, Date.now());
  await owner.sync();
  // The finished run asks for one pass. The second 1 shows that the same news, found again,
  // doesn't ask for another.
  expect([await askTwice(), await askTwice()]).toEqual([1, 1]);
  end?.();
});

describe('a run that the owner finishes', () => {
  const runOn = ({ qcStore }: Person, { jobUUID, run }: People) =>
    qcStore.fetchJobRun({ jobUUID, jobRunUUID: run });

  it('ends for others within seconds, and never looks as if it lacked a scan', async () => {
    const people = await startRun(await startPeople());
    const { owner, member, jobUUID, run } = people;
    for (const part of [0, 1]) await owner.scan(run, part, 'o1', 'o2');
    await owner.sync();
    await member.sync();
    // From here on the member's phone hears of the run through followRun alone.
    member.phone.SyncManager.Instance.clearSyncIntervalTimer();
    const job = await member.qcStore.fetchJob(jobUUID);
    const end = job && member.phone.followRun(job, run);
    for (const part of [0, 1]) await owner.scan(run, part, 'o3');
    await owner.qcStore.setJobRunCompleted(run, Date.now());
    // Not awaited, so that the loop below can look at the member's phone while the run is still
    // being sent.
    void owner.phone.sendFinishedRun(run);
    for (let found = await runOn(member, people); !found?.isFinished; ) {
      // Until all scans have arrived, the run must look plainly open. Showing it as finished too
      // early would make it seem to lack o3.
      expect(found?.wasFinished).toBe(false);
      await letSecondsPass();
      found = await runOn(member, people);
    }
    end?.();
  });

  it('takes notes along that were written just before', async () => {
    const people = await startRun(await startPeople());
    const { owner, member, run } = people;
    for (const part of [0, 1]) await owner.scan(run, part, 'o1', 'o2', 'o3');
    await owner.sync();
    // Written after the last pass, and no other follows on the owner's phone. So the notes can
    // reach the member only along with the finished run.
    await owner.note(run, 0, 'Scratched');
    await owner.qcStore.setJobRunCompleted(run, Date.now());
    await owner.phone.sendFinishedRun(run);
    await member.sync();
    expect((await runOn(member, people))?.isFinished).toBe(true);
    expect((await member.qcStore.fetchJobRunSteps({ jobRunUUID: run }))[0].notes).toBe('Scratched');
  });

  it('stays open in the cloud until its scans are there', async () => {
    const people = await startRun(await startPeople());
    const { owner, member, run } = people;
    for (const part of [0, 1]) await owner.scan(run, part, 'o1', 'o2', 'o3');
    await owner.qcStore.setJobRunCompleted(run, Date.now());
    await answerInstead('job-run-steps', { status: 500 });
    // In the first round the samples are refused once, and the run must stay open for the member.
    // In the second they go up, and the finish with them.
    for (const isFinished of [false, true]) {
      await owner.sync();
      await member.sync();
      expect((await runOn(member, people))?.wasFinished).toBe(isFinished);
    }
  });

  it('was finished when the first said so, and takes no undo any more', async () => {
    const people = await startRun(await startPeople());
    const { owner, member, run } = people;
    for (const part of [0, 1]) await owner.scan(run, part, 'o1', 'o2', 'o3');
    for (const each of [owner, member]) await each.sync();
    // The run as it was when still open, kept for the undo below, which comes from somebody who
    // hasn't noticed the finish.
    const seen = await runOn(member, people);
    // The owner's finish is 60 seconds older but reaches the member later. The earlier time has to
    // win on both phones.
    const [first, second] = [Date.now() - 60_000, Date.now()];
    await owner.qcStore.setJobRunCompleted(run, first);
    await member.qcStore.setJobRunCompleted(run, second);
    for (const each of [owner, member, owner]) await each.sync();
    for (const each of [owner, member]) {
      expect((await runOn(each, people))?.locallyCompletedAt).toBe(first);
    }
    // Finishing once more succeeds but doesn't move the time, as the last check shows.
    expect(await member.qcStore.setJobRunCompleted(run, second)).toBe(true);
    const [{ uuid }] = await member.qcStore.fetchJobRunSteps({ jobRunUUID: run });
    // Would empty the first part if it were let through. The samples compared next show that
    // nothing was removed.
    await member.qcStore.changeRunStep(uuid, (runStep) => withScans(runStep, []), seen);
    expect(await member.samples(run)).toEqual(await owner.samples(run));
    expect((await runOn(member, people))?.locallyCompletedAt).toBe(first);
  });
});

it.each([
  ['finished', true],
  ['begun', false],
])(
  'gives a third person a run that failed to be shared and was left empty before somebody had %s it',
  async (_, isFinished) => {
    const owner = await start('owner@example.com');
    const [{ jobUUID }] = await owner.qcStore.fetchPartOutlines();
    const [email, sharerEmail] = ['inspector@example.com', 'owner@example.com'];
    // The inspector joins the job before the first sync of that phone, which then finds the job.
    // The member is the third person, who is left out at first.
    await owner.phone.enqueueJobTeamAccess({
      jobUUID,
      email,
      sharerEmail,
      role: 'member',
      status: 'pending',
    });
    await owner.phone.drainJobTeamAccessQueue();
    const [inspector, member] = [await start(email), await start('member@example.com')];
    // Works off the shares and tells whether some are still waiting.
    const share = async () => {
      await owner.phone.awaitShares(jobUUID);
      await owner.phone.drainShareReconcileQueue({ hasUploaded: true });
      return owner.phone.hasPendingShareReconciliations();
    };

    const run = (await owner.qcStore.createNewQCJobRun({ jobUUID }))?.uuid ?? '';
    await owner.sync();
    const { fetch } = globalThis;
    globalThis.fetch = async (address, init) => {
      // Fails just the requests that name the member, the way a lost network does. Sharing with
      // the inspector still works.
      if (String(init?.body).includes('member@example.com')) throw new TypeError('Failed to fetch');
      return fetch(address, init);
    };
    expect(await share()).toBe(true);
    globalThis.fetch = fetch;
    await inspector.sync();
    await owner.qcStore.discardEmptyRun(run);
    // With the run discarded, the share that had failed isn't waiting any more. So nothing is left
    // over that would give the member the run later.
    expect(await share()).toBe(false);

    for (const part of [0, 1]) await inspector.scan(run, part, 'i1', 'i2', 'i3');
    if (isFinished) await inspector.qcStore.setJobRunCompleted(run, Date.now());
    // The run comes back through the inspector's scans. The owner's phone has to take it in, share
    // it anew and send it up, which takes several passes.
    for (const person of [owner, inspector, owner, inspector, owner]) await person.sync();
    while (await owner.phone.hasPendingShareReconciliations()) await new Promise(setImmediate);
    await member.sync();
    // Both parts hold the same three scans. The member gets them although the first attempt to
    // share had failed.
    expect(await member.samples(run)).toEqual(Array(2).fill(['i1', 'i2', 'i3']));
  },
);

it('keeps a run that is finished and goes up while a pass brings samples of the same job', async () => {
  const { owner, member, jobUUID, run } = await startRun(await startPeople());
  // Gives the member's pass a sample to search for, which is when the wrapper steps in.
  await owner.scan(run, 0, 'o1');
  await owner.sync();
  const { fetch } = globalThis;
  let finished: string | undefined;
  globalThis.fetch = async (address, init) => {
    if (String(address).endsWith('/_sync/job-run-steps/_search')) {
      globalThis.fetch = fetch;
      // All of this happens while the pass waits for its answer: a second run is made, filled,
      // finished and sent. The answer knows nothing of it.
      finished = (await member.qcStore.createNewQCJobRun({ jobUUID }))?.uuid;
      if (!finished) throw new Error('The run was not stored.');
      for (const part of [0, 1]) await member.scan(finished, part, 'm1', 'm2', 'm3');
      await member.qcStore.setJobRunCompleted(finished, Date.now());
      await member.phone.sendFinishedRun(finished);
    }
    return fetch(address, init);
  };
  await member.sync();
  // The pass must neither drop the new run nor mark it as waiting again because the samples it
  // brought didn't include it.
  expect(await member.qcStore.fetchUnsyncedUUIDs('qc_job_runs')).toEqual([]);
  const runs = await member.qcStore.fetchJobRuns({ jobUUID });
  expect(runs.map(({ uuid, isFinished }) => [uuid, isFinished])).toEqual([
    [finished, true],
    [run, false],
  ]);
});

it('lets a sample rest for ten minutes that was refused three times', async () => {
  const { member, run } = await startRun(await startPeople());
  await answerInstead('job-run-steps', { status: 400 }, 0);
  await member.scan(run, 0, 'm1');
  // Gives how the pass ended and whether anything still waits for upload.
  const waits = async () => [await member.sync(), await member.qcStore.hasUnsynced()];
  // The third refusal puts the sample to rest: passes 1 and 2 leave it waiting, and after 3 and 4
  // it isn't counted. The passes remain 'partial', since the scan is still not in the cloud.
  for (const isWaiting of [true, true, false, false]) expect(await waits()).toEqual(['partial', isWaiting]);
  const later = Date.now() + 10 * 60 * 1000;
  // Ten minutes are 600000 ms. Only the clock moves, and no pass runs in between, so the sample is
  // due again merely because time has gone by.
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  expect(await member.qcStore.hasUnsynced()).toBe(true);
  jest.restoreAllMocks();
});

it('has a scan go up again as often as others overtake it', async () => {
  const { owner, member, run } = await startRun(await startPeople());
  const [runStep] = await member.qcStore.fetchJobRunSteps({ jobRunUUID: run });
  // Stands for a phone that has m1 and has never heard of o1.
  runStep._colorSampleJSON = JSON.stringify({ scans: [{ created_at: 'm1', curve: [0.5] }] });
  await owner.scan(run, 0, 'o1');
  for (let times = 0; times < 2; times++) {
    // Before it has come down again, somebody uploads who didn't know of it.
    await answerInstead('_sync/_manifest', { status: 500 });
    await owner.sync();
    runStep.touch();
    // Goes past the member's store straight into the cloud, where it replaces the row that held
    // o1.
    await member.phone.appData.uploadGenericDocument([runStep.toAppDataJSON()], 'job-run-steps');
    await owner.sync();
  }
  await owner.sync();
  await member.sync();
  // After being overwritten twice, o1 is still there beside m1. One repeat would not have been
  // enough.
  expect(await member.samples(run)).toEqual([['m1', 'o1'], []]);
});

it('puts back what was overwritten after it had come down, unless an older app may have undone it', async () => {
  const { owner, member, run } = await startRun(await startPeople());
  await owner.scan(run, 0, 'o1', 'o2');
  await owner.sync();
  const [runStep] = await owner.qcStore.fetchJobRunSteps({ jobRunUUID: run });
  const [o1, o2] = toList(runStep.colorSamples.scans);
  // Replaces the sample in the cloud with the given scans, then syncs. The owner comes twice: once
  // to notice the loss and put scans back, and once more to settle before the member looks.
  const upload = async (colorSample: object) => {
    runStep._colorSampleJSON = JSON.stringify(colorSample);
    runStep.touch();
    await member.phone.appData.uploadGenericDocument([runStep.toAppDataJSON()], 'job-run-steps');
    for (const person of [owner, owner, member]) await person.sync();
    return [await owner.samples(run), await member.samples(run)];
  };
  await owner.undo(run, 0, 'o2');
  await owner.sync();

  const m1 = { created_at: 'm1', curve: [0.5] };
  const all = [['o1', 'm1'], []];
  // The upload has an `undone` list that doesn't name o1, so its absence is a loss and it is put
  // back. o2 came along again, but the owner had undone it, and it stays away.
  expect(await upload({ scans: [o2, m1], undone: [] })).toEqual([all, all]);
  const left = [['o1'], []];
  // Here the `undone` list is absent, so nobody can tell whether m1 was lost or undone. It counts
  // as undone and isn't put back.
  expect(await upload({ scans: [o1] })).toEqual([left, left]);
});

it('takes no notes back for a scan beside them', async () => {
  const { owner, member, run } = await startRun(await startPeople());
  await owner.note(run, 0, 'Scratched');
  // The notes go up, but don't come down again.
  await answerInstead('_sync/_manifest', { status: 500 });
  expect(await owner.sync()).toBe('partial');
  await member.sync();
  await member.note(run, 0, 'Polished');
  await member.sync();
  // The owner's row still says 'Scratched' when the scan makes it go up again. Only the scan may
  // count as new, or the older notes would replace 'Polished'.
  await owner.scan(run, 0, 'o1');
  await owner.sync();
  const [{ notes }] = await owner.qcStore.fetchJobRunSteps({ jobRunUUID: run });
  expect(notes).toBe('Polished');
});

it('says whose scans had no room, and what the cloud leaves out', async () => {
  const { owner, member, jobUUID, run } = await startRun(await startPeople());
  for (const part of [0, 1]) await member.scan(run, part, 'm1', 'm2', 'm3');
  await member.sync();
  // The member's six scans already fill both parts in the cloud, so neither of these finds a slot.
  for (const part of [0, 1]) await owner.scan(run, part, 'o1');
  // The network goes when the phone has heard of the others.
  const { fetch } = globalThis;
  // Lets requests through up to the first upload of samples. From then on each one is rejected,
  // including that upload, which is sent through the mock again.
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation((input, init) => {
    if (!String(input).endsWith('/job-run-steps')) return fetch(input, init);
    network.mockRejectedValue(new TypeError('Failed to fetch'));
    return globalThis.fetch(input, init);
  });
  await owner.phone.sendFinishedRun(run);
  network.mockRestore();
  expect(owner.told()).toEqual([expect.stringContaining('completed “Chair Frame, Table Top”')]);

  // The second run of the job. The service answers with success but lists it as ignored, so the
  // pass is 'complete', the member is told, and the phone is left with the first run only.
  const lost = await member.qcStore.createNewQCJobRun({ jobUUID });
  await answerInstead('job-runs', { status: 200, body: { ignored: [lost?.uuid] } });
  expect(await member.sync()).toBe('complete');
  expect(member.told()).toEqual([expect.stringMatching(/“Garden Furniture”.*: Run 2$/)]);
  expect(await member.qcStore.fetchJobRuns({ jobUUID })).toHaveLength(1);

  // A published job is its owner's to change.
  const [{ uuid }] = await member.qcStore.fetchPartOutlines();
  // The new name is stored on the phone at first. After the pass the cloud's name is back, and no
  // upload of the member's has changed it.
  await member.qcStore.updateJobStepNameAndNotes({ uuid, name: 'Mine' });
  await member.sync();
  const names = (await member.qcStore.fetchPartOutlines()).map(({ name }) => name);
  expect(names).toEqual(['Table Top', 'Chair Frame']);
});
