const quoted = (text: string) => `"${text.replaceAll('"', '""')}"`;

const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(text));

/** A spreadsheet runs what begins like a formula, and names can be a stranger's. */
const asText = (text: string) => (/^[=+\-@\t\r]/.test(text) && !isNumber(text) ? `'${text}` : text);

/** Some spreadsheets part cells at ";" too. */
export function escapeCsvCell(value: string): string {
  const text = asText(value);
  return /[,;"\n\r]/.test(text) ? quoted(text) : text;
}

/** For readers that part cells at "," only and take every text as it is. */
export const escapeForPartner = (text: string): string => (/[,"\n\r]/.test(text) ? quoted(text) : text);

/** For the fixed columns of products. */
export const csvEscape = (value: unknown): string => escapeForPartner(asText(String(value)));

export const toCsvLine = (cells: readonly string[]): string => cells.map(escapeCsvCell).join(',');

/** Empty for what is no number. Files keep the sign of what rounds to zero, which pages leave out. */
export const fixed = (value: number | undefined, decimals: number): string =>
  value !== undefined && Number.isFinite(value) ? value.toFixed(decimals) : '';

export const emptyCells = (count: number): string[] => Array(count).fill('');
