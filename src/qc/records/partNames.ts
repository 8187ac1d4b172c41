/** The names of a job's parts as the user sees them: one without a name goes by its place. */
export const partNames = (parts: readonly { name: string }[]): string[] =>
  parts.map(({ name }, index) => name.trim() || `Part ${index + 1}`);
