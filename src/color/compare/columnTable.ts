/** Cells from top to bottom, column by column. The first column labels the rows. */
export type ColumnTable = string[][];

/** Stands where a value is missing. */
export const noValue = '-';

export const columnsOf = (rows: readonly string[][]): ColumnTable =>
  rows[0].map((_, column) => rows.map((row) => row[column]));
