/*
 * Tests what becomes of an account's file when someone signs in with the same email. A phone is
 * given a scan that exists nowhere else, so its count tells whether the old file is still in use.
 * The number of folder searches in the services' log tells whether the sign-in had to ask the
 * cloud.
 */
import { appHeaders, get, post } from '../../../services/testing/client';
import { servicesForPhones } from '../sync/testing/servicesForPhones';
import { startPhone } from '../sync/testing/startPhone';

const services = servicesForPhones();
const email = 'painter@example.com';
const password = 'password-1';
const form = { email, nickname: 'P', password, password_2: password };

const start = () => startPhone({ servicesUrl: services.url, edition: 'quillet' });
type Phone = ReturnType<typeof start>;

async function signIn({ cas, DataStore }: Phone): Promise<void> {
  await cas.login({ email, password });
  await DataStore.startAndInit(email);
}

/** A phone that has a folder in common with the cloud, and a scan that never went up. */
async function startWithData(phone = start()): Promise<Phone> {
  await phone.cas.createAccount(form);
  await phone.DataStore.startAndInit(email);
  await phone.DataStore.paletteStore.insert(new phone.Palette({ name: 'Walls' }));
  expect(await phone.sync()).toBe('complete');
  // Inserted after the sync, so the cloud doesn't have it and a new file could not get it back.
  await phone.DataStore.scanStore.insert(new phone.Scan({ senseValues: [1, 2, 3] }));
  return phone;
}

const folderSearches = async () =>
  (await get(services.test('log?path=/appdata/v1/palettes/_all'))).json.length;

/** Signs in anew and tells what is left. */
async function startAgain(phone: Phone) {
  await phone.signOut();
  // Taken after sign-out and before sign-in, so that the difference counts just the searches of
  // this start.
  const before = await folderSearches();
  await signIn(phone);
  const scans = await phone.DataStore.scanStore.getCount();
  return { scans, questions: (await folderSearches()) - before };
}

/**
 * Another phone deletes the account and signs up with the same email, which leaves the first phone
 * holding the file of a former account.
 */
async function renewAccount(): Promise<void> {
  const other = start();
  await signIn(other);
  await other.cas.deleteAccount({ password });
  await other.cas.createAccount(form);
}

const forgetPackages = ({ DataStore }: Phone) => DataStore.db?.run('DELETE FROM AccountPackages');

it('leaves an account its file, and asks the cloud only when the file knows none of its packages', async () => {
  const phone = await startWithData();
  expect(await startAgain(phone)).toEqual({ scans: 1, questions: 0 });
  await forgetPackages(phone);
  const { paletteStore } = phone.DataStore;
  // The folder is deleted in the cloud too, and the file must still be kept after the question.
  await paletteStore.markAsDeleted(await paletteStore.getAll());
  await phone.sync();
  expect(await startAgain(phone)).toEqual({ scans: 1, questions: 1 });
  // The start before has settled the matter, so no second question is asked.
  expect(await startAgain(phone)).toEqual({ scans: 1, questions: 0 });
});

it('leaves an account its file when nothing in it has ever gone up', async () => {
  const phone = start();
  await phone.cas.createAccount(form);
  await phone.DataStore.startAndInit(email);
  await phone.DataStore.paletteStore.insert(new phone.Palette({ name: 'Walls' }));
  await phone.DataStore.scanStore.insert(new phone.Scan({ senseValues: [1, 2, 3] }));
  await forgetPackages(phone);
  expect(await startAgain(phone)).toEqual({ scans: 1, questions: 0 });
});

it.each([
  ['fails', { status: 503 }],
  ['is that of a log-in page', { status: 200, body: { login: true } }],
  ['never comes', { hang: true }],
])('sets the file of a former account aside, at the next start when the answer %s', async (_, then) => {
  const phone = await startWithData();
  await renewAccount();
  // `times: 1` spoils a single answer, so the next start gets the real one.
  await post(services.test('switches'), appHeaders(), {
    method: 'POST',
    path: '/appdata/v1/palettes/_all',
    then,
    times: 1,
  });
  const before = await folderSearches();
  const first = startAgain(phone);
  // Waits until the search is in the log; advancing the clock earlier could come before the timer
  // that limits the wait is set.
  while ((await folderSearches()) === before);
  if ('hang' in then) jest.advanceTimersByTime(5000);
  // An unusable answer proves nothing about the account, so the file stays and the question
  // remains open for the next start.
  expect(await first).toEqual({ scans: 1, questions: 1 });
  expect(await startAgain(phone)).toEqual({ scans: 0, questions: 1 });
  expect(await startAgain(phone)).toEqual({ scans: 0, questions: 0 });
});

it('leaves the file to whoever signs up again after the services have lost the account', async () => {
  // Copied before the account exists, so restarting from it makes the services forget the sign-up
  // and the uploaded folder.
  const copy = await services.copyData();
  const phone = await startWithData();
  // Others may have signed up before.
  await forgetPackages(phone);
  await phone.signOut();
  await services.restart(copy);
  await phone.cas.createAccount(form);
  await phone.DataStore.startAndInit(email);
  expect(await phone.DataStore.scanStore.getCount()).toBe(1);
  await phone.sync();
  const other = start();
  await signIn(other);
  await other.sync();
  // The folder was uploaded before the loss; finding it on another phone shows that the first one
  // sent it up again.
  expect(await other.DataStore.paletteStore.getCount()).toBe(1);
});
