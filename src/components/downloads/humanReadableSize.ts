/** "25.3MB", "639KB" */
export function humanReadableSize(bytes: number): string {
  // Exactly 1,000,000 bytes still count as KB and give "1000KB"; one byte more gives "1MB".
  const [unit, name] = bytes > 1_000_000 ? ([1_000_000, 'MB'] as const) : ([1000, 'KB'] as const);
  return `${Math.round((bytes / unit) * 10) / 10}${name}`;
}
