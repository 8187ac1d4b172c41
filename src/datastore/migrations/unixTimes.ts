import { createIndexes } from '../schema/createIndexes';
import { addColumn, hasColumn } from './addColumn';
import type { Migration } from './Migration';

/** Records had their times as texts. What was marked deleted goes for good. */
export const bringsUnixTimes: Migration = async (transaction) => {
  for (const table of ['Scans', 'PaletteItems', 'Palettes', 'InspectionResults']) {
    await transaction.run(`DELETE FROM ${table} WHERE isDeleted IS NOT 0`);
    for (const text of ['locallyCreatedAt', 'locallyUpdatedAt']) {
      const seconds = `${text}Unix`;
      await addColumn(transaction, table, `${seconds} INTEGER`);
      // The table of comparisons can be younger than the texts.
      if (!(await hasColumn(transaction, table, text))) continue;
      await transaction.run(`UPDATE ${table} SET ${seconds} = unixepoch(${text}) WHERE ${seconds} IS NULL`);
    }
  }
  await createIndexes(transaction);
};
