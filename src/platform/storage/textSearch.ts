/** Finds the texts of a column that hold another one; its value is made by `containing`. */
export const holdsText = (column: string): string => String.raw`${column} LIKE ? ESCAPE '\'`;

/** Signs that stand for any text mean themselves. */
export const containing = (text: string): string => `%${text.replace(/[\\%_]/g, '\\$&')}%`;
