import { readFilterIndexTask } from './filterIndex';
import { searchLibraryTask } from './searchLibrary';

/** The work that runs beside the rows; the database's worker is built with this list. */
export const databaseTasks = [searchLibraryTask, readFilterIndexTask];
