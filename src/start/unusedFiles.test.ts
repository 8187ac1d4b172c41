/*
 * Checks which pictures the clean-up at the start removes, through the app's own database and file
 * layers. The helpers sign accounts in, which opens a database for each, save pictures as palette
 * items, and then run search and removal one after the other. The cases cover pictures that some
 * account still needs, account files that can't tell what is needed, and a search that takes too
 * long.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { accountKey } from '@/datastore/file/accountKey';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { files } from '@/platform/files';
import { keepLocalCopy } from '@/platform/files/keepLocalCopy';
import { newFileIn } from '@/platform/storage/newFileIn';
import { findUnusedFiles, removeFiles } from './unusedFiles';

provideTestEnvironment();
afterEach(async () => {
  await DataStore.closeDB();
  await files.remove(files.documents);
});

const pictures = `${files.documents}/images`;
const [owner, colleague, guest] = ['owner@example.com', 'colleague@example.com', 'kwuser+1@anon.example.com'];
const fileOf = (email: string) => `${files.documents}/appdata-${accountKey(email)}.db`;

async function signIn(email: string) {
  CurrentUser.user = { email };
  await DataStore.startAndInit(accountKey(email));
}

async function pick(): Promise<string> {
  const uri = newFileIn(pictures, 'jpg');
  await files.writeText(uri, 'a wall');
  return uri;
}

async function save(uri: string): Promise<PaletteItem> {
  const item = PaletteItem.fromLocalImage({ uri: `file://${uri}`, paletteID: 'folder' });
  await DataStore.paletteItemStore.insert(item);
  return item;
}

const upload = ({ uuid }: PaletteItem) =>
  DataStore.paletteItemStore.change(uuid, (item) => item.replaceLocalImageWithUrl('https://example.com/1'));

async function remove(item: PaletteItem, daysAgo: number) {
  await DataStore.paletteItemStore.markAsDeleted([item]);
  // In whole Unix seconds, with 86,400 to a day. It is written after the deletion, so that this
  // earlier time is the one that stays.
  const time = Math.floor(Date.now() / 1000) - daysAgo * 86_400;
  await DataStore.db?.run('UPDATE PaletteItems SET locallyUpdatedAtUnix = ? WHERE uuid = ?', [
    time,
    item.uuid,
  ]);
}

const startAgain = async () => removeFiles(await findUnusedFiles());

/** Of those files, the numbers of the ones that are left. */
async function left(paths: readonly string[]) {
  const areThere = await Promise.all(paths.map(files.exists));
  return paths.flatMap((_, index) => (areThere[index] ? index : []));
}

it('leaves only pictures that a color of some account still needs, and what has another name', async () => {
  const picked = [];
  // The owner signs in last, so the pictures of the guest and the colleague are needed only by
  // accounts that are no longer signed in.
  for (const email of [guest, colleague, owner]) {
    await signIn(email);
    picked.push(await pick());
    await save(picked[picked.length - 1]);
  }
  const [copied, deleted, uploaded, forgotten, forForm] = await Promise.all(Array.from({ length: 5 }, pick));
  // Two items share this file. The first no longer needs it after its upload, but the second still
  // does, so it must stay.
  await upload(await save(copied));
  await save(copied);
  // A color deleted 29 days ago still keeps its picture; the one deleted 31 days ago, below,
  // doesn't.
  await remove(await save(deleted), 29);
  await upload(await save(uploaded));
  await remove(await save(forgotten), 31);

  // Neither has a name of the kind that newFileIn makes, so the search passes over both.
  const others = [`${pictures}/IMG_20190101.jpg`, `${files.caches}/device/info.json`];
  for (const path of others) await files.writeText(path, 'earlier');
  const shared = newFileIn(files.caches, 'jpg');
  await files.writeText(shared, 'a palette');
  const { uri: document } = await keepLocalCopy(forForm, 'report.pdf');

  await startAgain();
  // Places 0 to 2 are the pictures of the three accounts, 3 is the shared one, 4 the recently
  // deleted one, and 5 and 6 are the other files.
  expect(await left([...picked, copied, deleted, ...others])).toEqual([0, 1, 2, 3, 4, 5, 6]);
  expect(await left([uploaded, forgotten, forForm, shared, document])).toEqual([]);
});

// After each change, one account can't tell which pictures it needs. No item refers to the picture
// in this test, so it would be removed if that account were simply left out.
it.each<[string, () => Promise<unknown>]>([
  ['is damaged', () => files.writeText(fileOf(colleague), 'no database')],
  ['was damaged', () => files.writeText(`${fileOf(owner)}.damaged`, 'no database')],
  ['is empty', () => files.writeText(fileOf(colleague), '')],
  [
    'comes from a later version of the app',
    async () => DataStore.db?.run('UPDATE Version SET versionNum = 900'),
  ],
  ['is missing', () => signIn(colleague).then(() => files.remove(fileOf(colleague)))],
])('removes no picture when the file of an account %s', async (_, change) => {
  await signIn(owner);
  const uri = await pick();
  await change();
  await startAgain();
  expect(await left([uri])).toEqual([0]);
});

it('removes nothing when the search outlasts the start', async () => {
  jest.useFakeTimers();
  const uri = await pick();
  // The listing never settles, so only the limit of 2000 ms can end the search.
  jest.spyOn(files, 'list').mockReturnValue(new Promise(() => {}));
  // Not awaited yet: the fake clock has to be moved on first, or the wait would never end.
  const search = findUnusedFiles();
  jest.advanceTimersByTime(2000);
  expect([await search, await left([uri])]).toEqual([[], [0]]);
  jest.useRealTimers();
});
