/*
 * Tests how quality-control jobs, their parts, runs and samples are shared between four signed-in
 * people and strangers, all over HTTP against one server. The tests build on each other: the job
 * and part from `beforeAll` are shared, accepted, changed and finally revoked, and later tests
 * expect what earlier ones left. `ask` posts as a person, while `manifestEntry`, `idsIn` and
 * `sharesSeenBy` read back what that person can see. The `describe` block adds jobs of its own for
 * the rules on members.
 */
import { appHeaders, get, post, signedIn } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

type Person = 'owner' | 'member' | 'invitee' | 'outsider';

let services: TestServices;
/**
 * Holds the request headers of each person. It is empty until `beforeAll` has signed everybody in,
 * so read it only inside tests and hooks.
 */
const people = {} as Record<Person, Record<string, string>>;

const ask = (person: Person, path: string, body: unknown = {}) =>
  post(`${services.url}/appdata/v1/qc-db/${path}`, people[person], body);
const emailOf = (person: Person) => `${person}@example.com`;
const sharesSeenBy = async (person: Person, collection = 'jobs') =>
  (await get(`${services.url}/appdata/v1/qc-db/${collection}/_share`, people[person])).json.items;
/**
 * Gives undefined when the job is not in the person's manifest, which the tests use as the sign of
 * no access.
 */
const manifestEntry = async (person: Person, job: string) =>
  (await ask(person, '_sync/_manifest')).json.jobs.find(({ uuid }: { uuid: string }) => uuid === job);
/**
 * Sorting by `_id` gives a fixed order to compare. `key` is needed because some searches answer
 * with `docs` and `_searchShared` with `items`.
 */
const idsIn = async (person: Person, path: string, key: string) =>
  (await ask(person, path, { sort: ['_id:1'] })).json[key].map(({ uuid }: { uuid: string }) => uuid);

/**
 * The capital in the address differs from the one the owner signs in with, so saving works only if
 * case is ignored. A later test expects the address back in lower case.
 */
const job = { _id: 'job', name: 'Chairs', ownerEmail: 'Owner@example.com' };
const part = { _id: 'part', jobUUID: 'job', ownerEmail: emailOf('owner') };
const share = (uuid: string, person: Person, role = 'member') => ({
  docs: [{ uuid, role, email: emailOf(person) }],
});

beforeAll(async () => {
  services = await startTestServices();
  for (const person of ['owner', 'member', 'invitee', 'outsider'] as const) {
    people[person] = await signedIn(services.url, emailOf(person));
  }
  // The part goes up before its job, so the server has to take a part whose job it does not know
  // yet.
  await ask('owner', 'job-steps', { docs: [part] });
  await ask('owner', 'jobs', { docs: [job] });
});
afterAll(() => services.close());

it('shows an invited person the job first, and its parts once these are shared too', async () => {
  // Taken before anything is shared, to show at the end that sharing leaves the owner's own entry
  // as it was.
  const ownEntry = await manifestEntry('owner', 'job');
  expect(await manifestEntry('invitee', 'job')).toBeUndefined();

  await ask('owner', 'jobs/_share', share('job', 'invitee'));
  const jobOnly = await manifestEntry('invitee', 'job');
  // Access to a job does not spread to its parts: the entry is there, but it counts none until the
  // part is shared itself.
  expect(jobOnly.counts).toEqual({});
  expect(await idsIn('invitee', '_sync/job-steps/_search', 'docs')).toEqual([]);

  await ask('owner', 'job-steps/_share', share('part', 'invitee'));
  const withParts = await manifestEntry('invitee', 'job');
  expect(withParts.counts).toEqual({ 'job-steps': 1 });
  // The part was not edited between the two reads, only shared. The time must still differ, or the
  // change in access would not show in it.
  expect(withParts.maxUpdatedAt).not.toBe(jobOnly.maxUpdatedAt);
  expect(await manifestEntry('owner', 'job')).toEqual(ownEntry);
  // `_searchShared` lists what others own and the person may read, `_search` only what the person
  // owns. The same part therefore appears in the first and not in the second.
  expect(await idsIn('invitee', 'job-steps/_searchShared', 'items')).toEqual(['part']);
  expect(await idsIn('invitee', 'job-steps/_search', 'docs')).toEqual([]);
});

it('keeps one entry per role, and changes nothing when a call comes again', async () => {
  // The third call repeats the first. Two entries must remain, one for each role, and the repeated
  // call must not reset or double the `owner` entry.
  for (const role of ['owner', 'owner-member', 'owner']) {
    await ask('owner', 'job-steps/_share', share('part', 'owner', role));
  }
  const entries = await sharesSeenBy('owner', 'job-steps');
  const ownRoles = entries
    .filter(({ uuid, member }: { uuid: string; member: { email: string } }) => {
      return uuid === 'part' && member.email === emailOf('owner');
    })
    .map(({ member }: { member: object }) => member);
  expect(ownRoles).toEqual([
    { email: emailOf('owner'), role: 'owner', status: 'accepted' },
    { email: emailOf('owner'), role: 'owner-member', status: 'pending' },
  ]);
});

it('lets invited people accept, and only for themselves', async () => {
  const accept = (email: string) => ({ uuid: 'job', status: 'accepted', email });
  // The address in the body must be the caller's own, so naming the owner is refused. The next
  // call differs from the caller's address only in case and passes.
  expect((await ask('invitee', 'jobs/_accept', accept(emailOf('owner')))).status).toBe(403);
  expect((await ask('invitee', 'jobs/_accept', accept('Invitee@example.com'))).status).toBe(200);
  expect(await sharesSeenBy('invitee')).toContainEqual({
    uuid: 'job',
    member: { email: emailOf('invitee'), role: 'member', status: 'accepted' },
  });
});

// The rows run in order and share state. The run is allowed because the invitee has the job since
// the first test. `p3` is first stored under the unknown job `later`, and its move into `job` is
// then refused, so it stays where it was. `run` is looked for again after its owner's account is
// deleted.
it.each<[string, Person, string, object, number]>([
  [
    'a job in the name of somebody else',
    'outsider',
    'jobs',
    { _id: 'j2', ownerEmail: emailOf('owner') },
    403,
  ],
  ['a part for a job of others', 'outsider', 'job-steps', { ...part, _id: 'p2' }, 403],
  ['a change to the job of others', 'outsider', 'jobs', job, 403],
  [
    'a run in a shared job',
    'invitee',
    'job-runs',
    { _id: 'run', jobUUID: 'job', ownerEmail: emailOf('invitee') },
    200,
  ],
  [
    'a part that comes before its job',
    'outsider',
    'job-steps',
    { _id: 'p3', jobUUID: 'later', ownerEmail: emailOf('outsider') },
    200,
  ],
  [
    'the same part when it moves to a job of others',
    'outsider',
    'job-steps',
    { _id: 'p3', jobUUID: 'job', ownerEmail: emailOf('outsider') },
    403,
  ],
])('takes or refuses %s', async (_, person, collection, document, status) => {
  expect((await ask(person, collection, { docs: [document] })).status).toBe(status);
});

it('names who may use a part also while its job has yet to come', async () => {
  await ask('outsider', 'job-steps/_share', share('p3', 'invitee'));
  const entry = { uuid: 'p3', member: { email: emailOf('invitee'), role: 'member', status: 'pending' } };
  // The person who shared the part and the one invited both see the entry; somebody who has no
  // share in it does not.
  for (const person of ['outsider', 'invitee'] as const) {
    expect(await sharesSeenBy(person, 'job-steps')).toContainEqual(entry);
  }
  expect(await sharesSeenBy('member', 'job-steps')).not.toContainEqual(entry);
});

// The invitee may rename the job but not take it over, and the owner can neither clear the owner
// nor hand the job on. In each case the name is stored and the address stays.
it.each([
  ['invitee', emailOf('invitee')],
  ['owner', undefined],
  ['owner', emailOf('outsider')],
] as const)('keeps a job with its owner when the %s writes %s in that place', async (person, ownerEmail) => {
  await ask(person, 'jobs', { docs: [{ ...job, name: 'Tables', ownerEmail }] });
  const { json } = await ask('owner', 'jobs/_search', { query: { _id: 'job' } });
  expect(json.docs).toEqual([expect.objectContaining({ name: 'Tables', ownerEmail: emailOf('owner') })]);
});

// A known document that belongs to others gives 403, while one that was never stored gives 404.
it.each([
  ['the job of others', 'outsider', 'job', 403],
  ['a document that never came up', 'owner', 'unknown', 404],
] as const)('refuses to share %s', async (_, person, uuid, status) => {
  expect((await ask(person, 'jobs/_share', share(uuid, 'outsider'))).status).toBe(status);
});

it('takes everything of a job away from a person in one call', async () => {
  // The call goes to `jobs` but also names a part, which `ignore_collection` lets it reach. The
  // unknown id must not make the call fail.
  const uuids = ['job', 'part', 'unknown'];
  const revoke = { uuids, email: emailOf('invitee'), ignore_collection: true };
  expect((await ask('outsider', 'jobs/_revoke', revoke)).status).toBe(403);
  expect((await ask('owner', 'jobs/_revoke', revoke)).status).toBe(200);
  expect(await manifestEntry('invitee', 'job')).toBeUndefined();
  // The owner may be about to give another role, so the phone is to try again.
  expect((await ask('invitee', 'job-steps', { docs: [part] })).status).toBe(409);
});

// The run belongs to the invitee but lies in the owner's job, so it has to outlive the account.
// From here on the invitee can no longer be used for requests.
it('keeps what somebody measured for a job of others when that account is deleted', async () => {
  const deleted = await post(`${services.url}/cas/me/_delete`, people.invitee, { password: 'development-1' });
  expect(deleted.status).toBe(200);
  expect(await idsIn('owner', 'job-runs/_search', 'docs')).toEqual(['run']);
});

describe('from a member of a job', () => {
  // The two jobs differ in `status`, and the table below shows what follows from it. With 1, a
  // member can add runs and samples but not change the job or its parts. With 0, a member can
  // change both, but still not delete the job.
  const published = { _id: 'published', status: 1, name: 'Doors', ownerEmail: emailOf('owner') };
  const draft = { _id: 'draft', status: 0, name: 'Copy of Doors', ownerEmail: emailOf('owner') };
  const partOf = ({ _id }: { _id: string }) => ({
    _id: `part of ${_id}`,
    jobUUID: _id,
    ownerEmail: emailOf('owner'),
  });
  const run = { _id: 'run of a member', jobUUID: 'published', ownerEmail: emailOf('member') };
  const runOfOwner = { _id: 'run of the owner', jobUUID: 'published', ownerEmail: emailOf('owner') };
  // The spread copies the job and owner of the run, while `jobRunUUID` ties the sample to it.
  const sampleOfOwner = { ...runOfOwner, _id: 'its sample', jobRunUUID: runOfOwner._id };
  const deletedRun = { ...runOfOwner, _id: 'deleted run', isDeleted: 1 };

  beforeAll(async () => {
    await ask('owner', 'jobs', { docs: [published, draft] });
    await ask('owner', 'job-steps', { docs: [published, draft].map(partOf) });
    await ask('owner', 'job-runs', { docs: [runOfOwner, deletedRun] });
    await ask('owner', 'job-run-steps', { docs: [sampleOfOwner] });
    for (const { _id } of [published, draft]) await ask('owner', 'jobs/_share', share(_id, 'member'));
  });

  // The last column tells whether the document is taken. Order counts here: the member's run must
  // be stored before the row that ends it, and the draft is edited before the attempt to delete
  // it. A run that is deleted already may still be written by a member, unlike the end of a living
  // run of the owner.
  it.each([
    ['a job', 'jobs', { ...published, name: 'Mine' }, false],
    ['the end of a job', 'jobs', { ...published, isDeleted: 1 }, false],
    ['a job as a draft', 'jobs', { ...published, status: 0 }, false],
    ['a part', 'job-steps', { ...partOf(published), name: 'Mine' }, false],
    ['a new part', 'job-steps', { ...partOf(published), _id: 'p4', ownerEmail: emailOf('member') }, false],
    ['a run', 'job-runs', run, true],
    ['a sample', 'job-run-steps', { ...run, _id: 'sample' }, true],
    ['the end of an own run', 'job-runs', { ...run, isDeleted: 1 }, true],
    ['the end of the run of others', 'job-runs', { ...runOfOwner, isDeleted: 1 }, false],
    ['its samples’ end', 'job-run-steps', { ...sampleOfOwner, isDeleted: 1 }, false],
    ['what is deleted already', 'job-runs', { ...deletedRun, sortOrder: 2 }, true],
    ['a draft', 'jobs', { ...draft, name: 'Ours' }, true],
    ['a part of a draft', 'job-steps', { ...partOf(draft), name: 'Ours' }, true],
    ['the end of a draft', 'jobs', { ...draft, isDeleted: 1 }, false],
  ])('%s is stored or ignored', async (_, collection, document, isTaken) => {
    const { status, json } = await ask('member', collection, { docs: [document] });
    // A refused document does not fail the call. The status is 200 either way, and the ids that
    // were not stored come back in `ignored`.
    expect([status, json]).toEqual([200, isTaken ? {} : { ignored: [document._id] }]);
    // Read as the owner and through the `_sync` search, which also returns deleted documents; the
    // rows that store `isDeleted: 1` depend on that.
    const { docs } = (await ask('owner', `_sync/${collection}/_search`, { query: { _id: document._id } }))
      .json;
    if (isTaken) expect(docs).toEqual([expect.objectContaining(document)]);
    else expect(docs).not.toContainEqual(expect.objectContaining(document));
  });

  // Needs the run that the table above stored. The first expectation proves that the member could
  // reach it, so that its absence afterwards comes from the revoke.
  it('what was started in it is out of reach once the member is taken off', async () => {
    expect(await idsIn('member', '_sync/job-runs/_search', 'docs')).toContain(run._id);
    await ask('owner', 'jobs/_revoke', { uuids: ['published'], email: emailOf('member') });
    for (const [path, key] of [
      ['_sync/job-runs/_search', 'docs'],
      ['job-runs/_search', 'docs'],
      ['job-runs/_searchShared', 'items'],
    ]) {
      expect(await idsIn('member', path, key)).not.toContain(run._id);
    }
    // Owning the run is not enough once its job is out of reach: sharing it gives 403 and writing
    // it 409.
    expect((await ask('member', 'job-runs/_share', share(run._id, 'outsider'))).status).toBe(403);
    expect((await ask('member', 'job-runs', { docs: [{ ...run, isDeleted: 1 }] })).status).toBe(409);
  });
});

it('shows a shared job only to whom the invited address belongs, whatever a stranger does with it', async () => {
  const email = 'invited@example.com';
  const password = 'secret 1';
  // The share is made before any account has this address, and with the role `owner`, so a wrong
  // match would give the stranger full rights.
  await ask('owner', 'jobs/_share', { docs: [{ uuid: 'job', role: 'owner', email }] });
  // Creates an account for the invited address and returns its headers. It can run twice because
  // the first account is deleted in between.
  const signUp = async () => {
    const form = { email, nickname: '', password, password_2: password };
    const { json } = await post(`${services.url}/cas/api/account`, appHeaders(), form);
    const [{ id }] = json.subscriptions;
    return { ...appHeaders(), 'Session-Token': json.session.token, 'Cas-Sub-Id': String(id) };
  };
  const askAs = (headers: Record<string, string>, path: string, body?: object) =>
    post(`${services.url}/appdata/v1/qc-db/${path}`, headers, body);

  const stranger = await signUp();
  // Signing up with the address proves nothing yet: until it is verified, the job is not listed
  // and can be neither revoked nor accepted.
  expect((await askAs(stranger, '_sync/_manifest')).json.jobs).toEqual([]);
  expect((await askAs(stranger, 'jobs/_revoke', { uuids: ['job'], email })).status).toBe(403);
  const accept = { uuid: 'job', status: 'accepted', email };
  expect((await askAs(stranger, 'jobs/_accept', accept)).status).toBe(403);
  expect((await post(`${services.url}/cas/me/_delete`, stranger, { password })).status).toBe(200);

  const invited = await signUp();
  // Marks the address as verified. The share is still there, so deleting the stranger's account
  // did not remove it.
  await post(`${services.url}/_test/accounts/${email}`, invited, { user: { is_email_verified: true } });
  expect((await askAs(invited, '_sync/_manifest')).json.jobs).toHaveLength(1);
});

it.each(['inspections/_search', 'jobs/_search2', 'tile-verfication-sessions/_search'])(
  'offers no route %s',
  async (path) => {
    expect((await ask('owner', path)).status).toBe(404);
  },
);
