const inUnit = (amount: number, unit: string) =>
  `${amount < 10 ? amount.toFixed(1) : Math.round(amount)} ${unit}`;

/** The size of a download; empty when it isn't known. */
export function profileSizeText(bytes: number | undefined): string {
  if (!bytes) return '';
  if (bytes < 1024) return `${bytes} B`;
  const kilobytes = bytes / 1024;
  return kilobytes < 1024 ? inUnit(kilobytes, 'KB') : inUnit(kilobytes / 1024, 'MB');
}
