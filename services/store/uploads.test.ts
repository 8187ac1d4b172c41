/*
 * Runs keepUpload against an in-memory database and a temporary folder. One upload goes in, the
 * database is then held at its size, and a second upload has to fail without leaving a file or
 * touching the first.
 */
import { mkdtemp, readdir } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { newAccount, saveAccount } from '../accounts/accounts';
import { developmentSettings as settings } from '../settings';
import { openDatabase } from './openDatabase';
import { findUpload, keepUpload } from './uploads';

it('leaves nothing of a file whose row the full disk no longer takes', async () => {
  const database = await openDatabase(':memory:');
  const folder = await mkdtemp(join(tmpdir(), 'uploads-'));
  const set = { settings, database, folder, publicUrl: '', url: '' };
  saveAccount(database, newAccount('a@example.com'));
  const keep = (key: string) =>
    keepUpload(set, 'a@example.com', { key, type: 'image/png', disposition: null }, Buffer.from('picture'));
  await keep('first');
  const [{ page_count }] = database.all<{ page_count: number }>('PRAGMA page_count');
  // With no page left to add, a row that needs new ones fails with SQLITE_FULL; the key of 60,000
  // characters below needs them.
  database.all(`PRAGMA max_page_count = ${page_count}`);

  await expect(keep('second'.repeat(10_000))).rejects.toMatchObject({ code: 'SQLITE_FULL' });
  expect(await readdir(join(folder, 'uploads'))).toEqual(['1']);
  expect(findUpload(set, 'first')?.file).toBe(join(folder, 'uploads', '1'));
  database.close();
});
