/*
 * Imports the earlier Android app's records: folders, items and scans from its database file,
 * comparisons from a native module. Each list gets a way to fetch, a reader and a store, and
 * importLists works through them in turn.
 */
import { openLegacyDatabase } from '@/platform/database/legacyDatabase';
import { nativeModules } from '@/platform/nativeModules';
import * as records from './androidRecords';
import { type ImportStores, importLists, listOf } from './importLists';

/** Other accounts of the phone have their records in the same file. */
export async function doImportAndroid(email: string, stores: ImportStores): Promise<void> {
  const { paletteStore, paletteItemStore, scanStore, inspectionStore } = stores;
  // Opened once for all tables and not awaited here, so that a failed opening fails those lists
  // but still lets the comparisons come.
  const opening = openLegacyDatabase();

  const rowsOf = (table: string) => async () => {
    const legacy = await opening;
    const tables = await legacy.run("SELECT 1 FROM sqlite_master WHERE type = 'table' AND name = ?", [table]);
    // A missing table counts as an empty list, where selecting from it would fail the import at
    // each start.
    if (tables.rows.length === 0) return [];
    return (await legacy.run(`SELECT * FROM ${table} WHERE ownerEmail = ?`, [email])).rows;
  };
  const fetchInspections = () => nativeModules.AppInfo.fetchInspectionHistory({ email });

  try {
    await importLists([
      listOf(rowsOf('palettes'), records.readPalette, paletteStore),
      listOf(rowsOf('palette_items'), records.readPaletteItem, paletteItemStore),
      listOf(rowsOf('chroma_readings'), records.readScan, scanStore),
      listOf(fetchInspections, records.readInspection, inspectionStore),
    ]);
  } finally {
    // A failed opening has already been reported by the lists, and a failed closing loses nothing.
    opening.then((legacy) => legacy.close()).catch(() => {});
  }
}
