/*
 * Checks the database through its public calls: whose turn it is, the warning about a long wait,
 * the round trip of values and the file names.
 */
import { files } from '../files';
import { database } from './index';

it('keeps statements from outside out of a transaction that rolls back', async () => {
  const file = await database.open('turns.db');
  const elsewhere = await database.open('turns.db');
  await file.run('CREATE TABLE notes (text TEXT)');
  const transaction = file.transaction(async (inside) => {
    await inside.run('INSERT INTO notes VALUES (?)', ['inside']);
    // Keeps the transaction's turn for 20 ms, so that the insert below really has to wait. Without
    // turns it would land inside and be rolled back too.
    await new Promise((next) => setTimeout(next, 20));
    throw new Error('changed my mind');
  });
  const outside = elsewhere.run('INSERT INTO notes VALUES (?)', ['outside']);
  await expect(transaction).rejects.toThrow('changed my mind');
  expect((await outside).changes).toBe(1);
  // One of two users leaves, so the shared connection stays open for the read through `file`.
  await elsewhere.close();
  expect((await file.run('SELECT text FROM notes')).rows).toEqual([{ text: 'outside' }]);
});

it('names a statement that may wait for its own transaction', async () => {
  jest.useFakeTimers();
  const report = jest.spyOn(console, 'error').mockImplementation();
  const file = await database.open('stuck.db');
  const transaction = file.transaction(() => new Promise((finish) => setTimeout(finish, 10_000)));
  const waiting = file.run('SELECT 1 AS stuck');
  await jest.advanceTimersByTimeAsync(10_000);
  await Promise.all([transaction, waiting]);
  // The statement waits 10 s, past the limit of 5 s, and is named once. The transaction got its
  // turn at once, which stopped its own timer.
  expect(report.mock.calls).toEqual([[expect.stringContaining('SELECT 1 AS stuck')]]);
  report.mockRestore();
  jest.useRealTimers();
});

it('gives every kind of value back as it was', async () => {
  const file = await database.open('values.db');
  // The long number doesn't fit into 32 bits, and the bytes must return as a Uint8Array for
  // `toEqual` to pass.
  for (const value of [null, 'ü', 1.5, 1_760_000_000_000, new Uint8Array([1, 255])]) {
    expect((await file.run('SELECT ? AS value', [value])).rows).toEqual([{ value }]);
  }
});

it('opens a name from outside within the documents folder, and an ordinary one unchanged', async () => {
  await (await database.open('appdata-me@example.com_app_content.db')).run('CREATE TABLE a (b)');
  await (await database.open('appdata-../../b@example.com.db')).run('CREATE TABLE a (b)');
  // The slashes of the second name turn into underscores, so its dots can't lead out of the
  // folder.
  expect(await files.list(files.documents)).toEqual(
    expect.arrayContaining(['appdata-me@example.com_app_content.db', 'appdata-.._.._b@example.com.db']),
  );
});
