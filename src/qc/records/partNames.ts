/** The names of a job's parts as the user sees them: one without a name goes by its place. */
export const partNames = (parts: readonly { name: string }[]): string[] =>
  parts.map(({ name }, index) => name.trim() || `Part ${index + 1}`);

/** Counts on from the highest number, as parts may have been deleted. */
export function nextPartName(parts: readonly { name: string }[]): string {
  const numbers = partNames(parts).map((name) => Number(/^Part (\d+)$/.exec(name)?.[1] ?? 0));
  return `Part ${Math.max(parts.length, ...numbers) + 1}`;
}
