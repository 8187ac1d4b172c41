import { documents } from './documents';
import { searches } from './searches';
import { sharedFolders } from './sharedFolders';
import { uploads } from './uploads';

/** The client of the app-data service, the cloud store of an account. */
export const appData = { ...uploads, ...searches, ...sharedFolders, ...documents };
