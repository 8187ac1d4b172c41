/** Compares with a list that is bound as one JSON text, so that it may be longer than SQLite's limit of values. */
export const isInList = 'IN (SELECT value FROM json_each(?))';
