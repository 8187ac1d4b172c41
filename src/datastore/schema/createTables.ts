import type { SqlConnection } from '@/platform/database/types';
import { themeManager } from '@/theme/themeManager';
import { createQuilletQCTables } from '../qcTables/createQuilletQCTables';
import { attempt } from './attempt';
import { createIndexes } from './createIndexes';
import { createPaletteSearchTable } from './createPaletteSearchTable';

/** The last four belonged to an earlier schema. */
const droppedTables = [
  'Version',
  'Scans',
  'PaletteItems',
  'Palettes',
  'Calibrations',
  'Verifications',
  'InspectionResults',
  'projects',
  'projectImages',
  'projectColors',
  'projectColorImages',
];

const recordColumns = `
  uuid TEXT PRIMARY KEY NOT NULL,
  locallyCreatedAtUnix INTEGER,
  locallyUpdatedAtUnix INTEGER,
  isSynced INTEGER,
  isDeleted INTEGER,
  syncFailCount INTEGER DEFAULT 0`;

const tables = [
  'CREATE TABLE Version (id INTEGER PRIMARY KEY NOT NULL, versionNum INTEGER)',
  `CREATE TABLE Scans (${recordColumns},
    json TEXT
  )`,
  `CREATE TABLE Palettes (${recordColumns},
    name TEXT,
    notes TEXT,
    json TEXT
  )`,
  `CREATE TABLE PaletteItems (${recordColumns},
    json TEXT,
    isImage INTEGER,
    paletteID TEXT,
    scan_uuid TEXT,
    product_code TEXT,
    product_uuid TEXT,
    FOREIGN KEY (paletteID) REFERENCES Palettes (uuid)
  )`,
  `CREATE TABLE InspectionResults (
    uuid TEXT PRIMARY KEY NOT NULL,
    locallyCreatedAtUnix INTEGER,
    locallyUpdatedAtUnix INTEGER,
    isDeleted INTEGER,
    isSynced INTEGER,
    syncFailCount INTEGER DEFAULT 0,
    json TEXT
  )`,
  'CREATE TABLE calibrations (json TEXT)',
  'CREATE TABLE verifications (json TEXT)',
];

/** Builds the schema as the latest migration leaves it. Whatever the file held of an account is gone. */
export async function createTables(transaction: SqlConnection): Promise<void> {
  // Its triggers go with the folders, so it would never be filled again. Without the module it can't be dropped.
  await attempt(transaction, ({ run }) => run('DROP TABLE IF EXISTS PaletteSearch'));
  for (const table of droppedTables) await transaction.run(`DROP TABLE IF EXISTS ${table}`);
  for (const statement of tables) await transaction.run(statement);
  if (themeManager.shouldEnableQCFeatures) await createQuilletQCTables(transaction);
  await createPaletteSearchTable(transaction);
  await createIndexes(transaction);
}
