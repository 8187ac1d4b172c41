import { createIndexes } from '../schema/createIndexes';
import { addsColumns, hasColumn, type Migration } from './Migration';

const tables = ['Scans', 'PaletteItems', 'Palettes', 'InspectionResults'];

/** Records had their times as texts. What was marked deleted goes for good. */
export const bringsUnixTimes: Migration = async (transaction) => {
  await addsColumns(tables, 'locallyCreatedAtUnix INTEGER', 'locallyUpdatedAtUnix INTEGER')(transaction);
  for (const table of tables) {
    await transaction.run(`DELETE FROM ${table} WHERE isDeleted IS NOT 0`);
    // The table of comparisons can be younger than the texts.
    if (!(await hasColumn(transaction, table, 'locallyCreatedAt'))) continue;
    await transaction.run(`UPDATE ${table} SET
      locallyCreatedAtUnix = unixepoch(locallyCreatedAt),
      locallyUpdatedAtUnix = unixepoch(locallyUpdatedAt)`);
  }
  await createIndexes(transaction);
};
