import { expose } from 'comlink';
import { type AnyTask, storageDatabases } from './storageDatabases';
import { storageFiles } from './storageFiles';

const storage = (tasks: readonly AnyTask[]) => ({ ...storageFiles, ...storageDatabases(tasks) });

export type Storage = ReturnType<typeof storage>;

/** Turns the running worker into the browser's storage: all files and databases of the app. */
export const serveStorage = (tasks: readonly AnyTask[]): void => expose(storage(tasks));
