const quoted = (text: string) => `"${text.replaceAll('"', '""')}"`;

/** Some spreadsheets part cells at ";" too. */
export const escapeCsvCell = (text: string): string => (/[,;"\n\r]/.test(text) ? quoted(text) : text);

/** For the fixed columns of products, whose readers part cells at "," only. */
export function csvEscape(value: unknown): string {
  const text = String(value);
  return /[,"\n\r]/.test(text) ? quoted(text) : text;
}

export const toCsvLine = (cells: readonly string[]): string => cells.map(escapeCsvCell).join(',');

/** Empty for what is no number. A small negative number keeps its sign, as in "-0.00". */
export const fixed = (value: number | undefined, decimals: number): string =>
  value !== undefined && Number.isFinite(value) ? value.toFixed(decimals) : '';

export const emptyCells = (count: number): string[] => Array(count).fill('');
