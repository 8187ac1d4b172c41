import type { SyncedService } from '../environment';
import { LibraryDataStore } from './LibraryDataStore';
import { QPSyncMan } from './QPSyncMan';

const hasWaiting = async () => (await LibraryDataStore.getWaitingProducts()).length > 0;

/** A phone gets its first libraries when the library manager is opened, which not everybody does who could. */
const hasLibraries = async () => (await LibraryDataStore.getAllProductGroups()).length > 0;

async function followPass(): Promise<void> {
  const isWanted = (await hasWaiting()) || ((await hasLibraries()) && QPSyncMan.Instance.isDue);
  // The account's own data doesn't wait for it: a library can be large.
  if (isWanted) void QPSyncMan.Instance.catchUp();
}

/** What starts the sync of the account's data also starts that of its product libraries. */
export const librarySync: SyncedService = {
  uploads: [{ name: 'libraries', run: followPass }],
  downloads: [],
  // Whoever refuses them isn't asked again at once.
  hasWork: async () => (await hasWaiting()) && QPSyncMan.Instance.isDue,
};
