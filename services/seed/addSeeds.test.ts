/*
 * Checks on one in-memory database how `addSeeds` treats the sample accounts: a call with
 * `seedAccounts` off leaves them out, one with it on adds them, and a last one with it off must
 * fail. Each call builds on the data of the one before.
 */
import { findAccount } from '../accounts/accounts';
import { developmentSettings } from '../settings';
import { openDatabase } from '../store/openDatabase';
import { addSeeds } from './addSeeds';

it('adds no account with a known password when that is switched off, and takes no data that has one', async () => {
  const database = await openDatabase(':memory:');
  const set = { settings: developmentSettings, database, folder: 'data', publicUrl: '', url: '' };
  const closed = { ...set, settings: { ...developmentSettings, seedAccounts: false } };
  await addSeeds(closed);
  expect(findAccount(database, 'owner@example.com')).toBeUndefined();
  await addSeeds(set);
  expect(findAccount(database, 'owner@example.com')).toBeDefined();
  await expect(addSeeds(closed)).rejects.toThrow('data holds the sample accounts');
  database.close();
});
