/*
 * Checks when rows for a job that somebody has left are refused and when they are skipped. The
 * owner shares a job, the member leaves it and then sends two rows, of which one belongs to that
 * job. The first attempt must fail as a whole; after the wait or the deletion, the same request
 * stores the other row.
 */
import { newAccount, saveAccount } from '../accounts/accounts';
import { openDatabase } from '../store/openDatabase';
import { addMembers, revokeMembers } from './members';
import { saveJobDocuments } from './saveJobDocuments';

const owner = 'owner@example.com';
const member = 'member@example.com';

// The fake clock would otherwise stay on for the next case.
afterEach(() => jest.useRealTimers());

// Eleven minutes are just past the ten of `roleChangeMs`. With 0 minutes, only the deletion can
// end the conflict.
it.each([
  ['the person left some time ago', 11, {}],
  ['was deleted just now', 0, { isDeleted: 1 }],
])('skips rows of a job that %s, and stores the others', async (_, minutesLater, lastChange) => {
  const database = await openDatabase(':memory:');
  for (const email of [owner, member]) saveAccount(database, newAccount(email, { is_email_verified: true }));
  const saveJob = (changes = {}) =>
    saveJobDocuments(database, 'jobs', owner, { docs: [{ _id: 'job', ownerEmail: owner, ...changes }] });
  saveJob();
  addMembers(database, 'jobs', owner, { docs: [{ uuid: 'job', email: member, role: 'member' }] });
  revokeMembers(database, 'jobs', member, { uuids: ['job'], email: member });

  const rows = [
    { _id: 'run', jobUUID: 'job', ownerEmail: member },
    { _id: 'own run', jobUUID: 'own job', ownerEmail: member },
  ];
  const save = () => saveJobDocuments(database, 'job-runs', member, { docs: rows });
  // It may be a change of role.
  expect(save).toThrow('qi-conflict');
  saveJob(lastChange);
  jest.useFakeTimers({ now: Date.now() + minutesLater * 60 * 1000 });
  expect(save()).toEqual(['run']);
  expect(database.all('SELECT id FROM documents WHERE collection = ?', 'job-runs')).toEqual([
    { id: 'own run' },
  ]);
  database.close();
});
