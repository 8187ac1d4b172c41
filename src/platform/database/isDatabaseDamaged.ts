/** SQLite's own words for its codes 11 and 26: of a failure they are all that every platform passes on. */
const damage =
  /file is not a database|database disk image is malformed|malformed database schema|SQLITE_(CORRUPT|NOTADB)/;

/** Whether a statement failed because the file can't be read, not because of a full phone or a busy file. */
export const isDatabaseDamaged = (error: unknown): boolean => damage.test(String(error));
