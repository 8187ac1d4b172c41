import { CurrentUser } from '@/account/CurrentUser';
import { currentSession } from '@/account/currentSession';
import { createTurns } from '@/lib/turns';
import { host } from '@/platform/host';
import { keyValue } from '@/platform/keyValue';
import { themeProvider } from '@/theme/themeManager';
import type { DataStore } from '../DataStore';
import { doImportAndroid } from './doImportAndroid';
import { doImportIos } from './doImportIos';

const inTurn = createTurns();

/**
 * Brings what the user has saved with the earlier generation of the app into the account's database, once for each
 * account. The next start tries again what fails here.
 */
export const doImport = (dataStore: typeof DataStore): Promise<void> =>
  inTurn(async () => {
    const { email, isAnonymous } = CurrentUser;
    if (themeProvider.options.skipLegacyImport || isAnonymous || !email || !dataStore.isReady) return;
    const session = currentSession();
    const { paletteStore, paletteItemStore, scanStore, inspectionStore } = dataStore;
    const flag = `${email}-leg-mig-completed`;
    if ((await keyValue.get(flag)) !== null || !session.isCurrent()) return;

    const importAll = host.os === 'ios' ? doImportIos : doImportAndroid;
    try {
      await importAll(email, { paletteStore, paletteItemStore, scanStore, inspectionStore });
      if (session.isCurrent()) await keyValue.set(flag, 'true');
    } catch (error) {
      // What ended with its account is no failure.
      if (session.isCurrent()) throw error;
    }
  });
