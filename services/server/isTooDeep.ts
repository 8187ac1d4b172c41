/** Several times the depth of any record. SQLite can't read JSON of a thousand levels, and each one indents a page more. */
export const maxDepth = 50;

export const isTooDeep = (json: unknown, levelsLeft = maxDepth): boolean =>
  typeof json === 'object' &&
  json !== null &&
  (levelsLeft === 0 || Object.values(json).some((value) => isTooDeep(value, levelsLeft - 1)));
