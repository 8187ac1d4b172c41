/** SQLite compares these names without regard to case. */
export const TABLE = {
  SCANS: 'Scans',
  PALETTE_ITEMS: 'PaletteItems',
  PALETTES: 'Palettes',
  CALIBRATIONS: 'Calibrations',
  INSPECTION_RESULTS: 'InspectionResults',
  VERSION: 'Version',
  PALETTE_SEARCH: 'PaletteSearch',
} as const;

/** What the cloud keeps too, and phones edit. */
export const recordTables = [TABLE.SCANS, TABLE.PALETTES, TABLE.PALETTE_ITEMS, TABLE.INSPECTION_RESULTS];

export type TableName = (typeof TABLE)[keyof typeof TABLE];
