/** A pattern is an exact path, or ends in "*" and stands for everything that begins like it. */
export const matchesPath = (pattern: string, path: string) =>
  pattern.endsWith('*') ? path.startsWith(pattern.slice(0, -1)) : path === pattern;
