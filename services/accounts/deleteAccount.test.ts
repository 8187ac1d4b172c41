/*
 * Tests that deleting an account hands its photos on to an account whose documents still show
 * them, and removes those that nobody else uses. It works on a database in memory and a real
 * temporary folder, and deletes three accounts in turn.
 */
import { mkdtemp, readdir } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { developmentSettings as settings } from '../settings';
import { parseDocument, saveDocument } from '../store/documents';
import { openDatabase } from '../store/openDatabase';
import { findUpload, keepUpload, pathOfFile } from '../store/uploads';
import { newAccount, saveAccount } from './accounts';
import { deleteAccount } from './deleteAccount';

it('leaves photos to those who have copied them, one after the other, and no others', async () => {
  const database = await openDatabase(':memory:');
  const folder = await mkdtemp(join(tmpdir(), 'deletion-'));
  const set = { settings, database, folder, publicUrl: '', url: 'https://now.example' };
  for (const email of ['sharer', 'first', 'second']) saveAccount(database, newAccount(email));
  const photos = ['Tür 1.jpg', 'own.jpg', 'dropped.jpg'];
  for (const key of photos) {
    await keepUpload(set, 'sharer', { key, type: 'image/jpeg', disposition: null }, Buffer.from(key));
  }
  const save = (account: string, key: string, isDeleted = false) => {
    // Not the host of the set: a photo is recognized by the path of its address.
    const image = { url: `https://before.example${pathOfFile(key)}` };
    const place = { collection: 'paletteItems', account, stamp: 1 };
    saveDocument(database, place, parseDocument({ _id: key, image, isDeleted }));
  };
  for (const key of photos) save('sharer', key);
  save('first', 'Tür 1.jpg');
  save('second', 'Tür 1.jpg');
  // A deleted document doesn't count as a copy, so this photo goes with the sharer.
  save('second', 'dropped.jpg', true);

  const left = (email: string) => {
    deleteAccount(set, email);
    return photos.filter((key) => findUpload(set, key));
  };
  expect(left('sharer')).toEqual(['Tür 1.jpg']);
  expect(await readdir(join(folder, 'uploads'))).toEqual(['1']);
  // Evaluated from left to right: the photo outlives second, as first still shows it, and goes
  // with first.
  expect([left('second'), left('first')]).toEqual([['Tür 1.jpg'], []]);
  expect(await readdir(join(folder, 'uploads'))).toEqual([]);
  database.close();
});
