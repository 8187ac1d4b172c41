/*
 * Makes the indexes of the tables, with one savepoint for each, so that one that can't be made
 * doesn't undo the others.
 */
import type { SqlConnection } from '@/platform/database/types';
import { attempt } from './attempt';

/**
 * The columns compared with a fixed value come first and the time last, so that rows can be read
 * newest first without sorting.
 */
const indexes = [
  'p_isDeleted_updated_at ON Palettes (isDeleted, locallyUpdatedAtUnix DESC)',
  'p_isDeleted_created_at ON Palettes (isDeleted, locallyCreatedAtUnix DESC)',
  'pitem_pid_isdel ON PaletteItems (paletteID, isDeleted)',
  'pitem_pid_isdel_created_at ON PaletteItems (paletteID, isDeleted, locallyCreatedAtUnix DESC)',
  'pitem_scan_uuid ON PaletteItems (scan_uuid)',
  'pitem_product_code ON PaletteItems (product_code)',
  'pitem_product_uuid ON PaletteItems (product_uuid)',
  'scans_isdel_created_at ON Scans (isDeleted, locallyCreatedAtUnix DESC)',
  'ir_isdel_created_at ON InspectionResults (isDeleted, locallyCreatedAtUnix DESC)',
];

/** Leaves out what is there already, and what needs a column that a later migration adds. */
export async function createIndexes(transaction: SqlConnection): Promise<void> {
  // One after another: the savepoints share a name.
  for (const index of indexes) await attempt(transaction, ({ run }) => run(`CREATE INDEX ${index}`));
}
