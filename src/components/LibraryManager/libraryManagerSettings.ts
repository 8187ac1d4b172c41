import { SettingsManager } from '@/app/settings/SettingsManager';
import { readFlag, readJSON, writeFlag } from '@/app/settings/storedTexts';
import { lastingChoices } from '@/app/storage/lastingChoices';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';

const keys = {
  welcomeSeen: 'library_manager_welcome_seen',
  productGroup: 'selected_product_group',
  warningDialogs: 'show_warning_dialogs',
  singleScanMode: 'isSingleScanMode',
};

export const libraryManagerSettings = {
  hasSeenWelcome: async (): Promise<boolean> => (await lastingChoices.get(keys.welcomeSeen)) === 'true',
  setHasSeenWelcome: (hasSeen: boolean): Promise<void> =>
    lastingChoices.set(keys.welcomeSeen, String(hasSeen)),

  /** Undefined before one was chosen, null when it has gone since. */
  async productGroup(): Promise<ProductGroup | null | undefined> {
    const dbid = await lastingChoices.get(keys.productGroup);
    return dbid ? LibraryDataStore.getProductGroup(dbid) : undefined;
  },
  setProductGroup: (dbid: string): Promise<void> => lastingChoices.set(keys.productGroup, dbid),

  showWarningDialogs: async (): Promise<boolean> => Boolean((await readJSON(keys.warningDialogs)) ?? true),
  setShowWarningDialogs: (isWanted: boolean): Promise<void> => writeFlag(keys.warningDialogs, isWanted),

  /** Whether each scan leads on to the next product, otherwise to the next colour of the same one. */
  scanningMode: (): Promise<boolean> => readFlag(keys.singleScanMode),
  setScanningMode: (isSingle: boolean): Promise<void> => writeFlag(keys.singleScanMode, isSingle),

  /** The app's own setting. */
  isWifiRequiredOnSync: SettingsManager.isWifiRequiredOnSync,
  setIsWifiRequiredOnSync: SettingsManager.setIsWifiRequiredOnSync,
};
