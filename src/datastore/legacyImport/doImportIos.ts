/*
 * Imports the lists that a native module reads from the earlier iOS app. Each fetch is wrapped in
 * a function, so it starts only when importLists gets to that list.
 */
import { nativeModules } from '@/platform/nativeModules';
import { type ImportStores, importLists, listOf } from './importLists';
import * as records from './iosRecords';

/** The lists name no owner, so each account of the phone gets all. */
export async function doImportIos(_email: string, stores: ImportStores): Promise<void> {
  const { paletteStore, paletteItemStore, scanStore, inspectionStore } = stores;
  const legacy = nativeModules.LegacyRealmMigration;
  // Throwing keeps doImport from setting its flag, so a later start tries again instead of taking
  // the import as done.
  if (!legacy) throw new Error('The host has no LegacyRealmMigration.');
  await importLists([
    listOf(() => legacy.fetchLegacyPalettes(), records.readPalette, paletteStore),
    listOf(() => legacy.fetchLegacyPaletteItems(), records.readPaletteItem, paletteItemStore),
    listOf(() => legacy.fetchLegacyScanHistory(), records.readScan, scanStore),
    listOf(() => legacy.fetchLegacyInspectionHistory(), records.readInspection, inspectionStore),
  ]);
}
