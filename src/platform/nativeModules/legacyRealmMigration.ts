/*
 * Hands out the rows that `host.legacy` holds, list by list. Where it holds none, the answer is an
 * empty list, not a failure.
 */
import { host } from '../host';
import type { LegacyRealmMigration } from './types';

export const legacyRealmMigration: LegacyRealmMigration = {
  fetchLegacyPalettes: async () => host.legacy?.palettes ?? [],
  fetchLegacyPaletteItems: async () => host.legacy?.palette_items ?? [],
  fetchLegacyScanHistory: async () => host.legacy?.chroma_readings ?? [],
  fetchLegacyInspectionHistory: async () => host.legacy?.inspections ?? [],
};
