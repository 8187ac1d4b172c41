/** In UTC, without the letters that keep spreadsheets from reading a time. What is no date stays as it is. */
export function spreadsheetDateTime(time?: string | number): string {
  if (!time) return '';
  const isDate = typeof time === 'number' || /^\d{4}-\d{2}-\d{2}/.test(time);
  const date = new Date(isDate ? time : Number.NaN);
  return Number.isNaN(date.getTime()) ? String(time) : date.toISOString().slice(0, 19).replace('T', ' ');
}
