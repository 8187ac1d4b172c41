/** Finds the texts of a column that hold another one, in any case; its value is made by `containing`. */
export const holdsText = (column: string): string => `${column} GLOB ?`;

/** SQLite by itself knows the two cases of English letters only, and phones type either apostrophe. */
const formsOf = (sign: string): string =>
  /['’]/.test(sign) ? "'’" : sign.toLowerCase() + sign.toUpperCase();

/** Signs that stand for any text mean themselves: in brackets, or as they are where brackets would read them. */
export const containing = (text: string): string =>
  `*${text.replace(/[^\]^]/gu, (sign) => `[${formsOf(sign)}]`)}*`;
