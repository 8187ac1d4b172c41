import { newAccount, saveAccount } from '../accounts/accounts';
import { openDatabase } from '../store/openDatabase';
import { addMembers, revokeMembers } from './members';
import { saveJobDocuments } from './saveJobDocuments';

const owner = 'owner@example.com';
const member = 'member@example.com';

afterEach(() => jest.useRealTimers());

it('skips rows of a job that the person left some time ago, and stores the others', async () => {
  const database = await openDatabase(':memory:');
  for (const email of [owner, member]) saveAccount(database, newAccount(email, { is_email_verified: true }));
  saveJobDocuments(database, 'jobs', owner, { docs: [{ _id: 'job', ownerEmail: owner }] });
  addMembers(database, 'jobs', owner, { docs: [{ uuid: 'job', email: member, role: 'member' }] });
  revokeMembers(database, 'jobs', member, { uuids: ['job'], email: member });

  jest.useFakeTimers({ now: Date.now() + 11 * 60 * 1000 });
  const rows = [
    { _id: 'run', jobUUID: 'job', ownerEmail: member },
    { _id: 'own run', jobUUID: 'own job', ownerEmail: member },
  ];
  expect(saveJobDocuments(database, 'job-runs', member, { docs: rows })).toEqual(['run']);
  expect(database.all('SELECT id FROM documents WHERE collection = ?', 'job-runs')).toEqual([
    { id: 'own run' },
  ]);
  database.close();
});
