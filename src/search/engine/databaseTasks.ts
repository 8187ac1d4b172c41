import { searchLibraryTask } from './searchLibrary';

/** The searches that run beside the rows; the database's worker is built with this list. */
export const databaseTasks = [searchLibraryTask];
