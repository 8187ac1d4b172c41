import { toRecord, toText } from '@/color/json';
import { database } from '@/platform/database';
import type { Database } from '@/platform/database.types';
import { files } from '@/platform/files';
import { type FilterIndex, readFilterIndexTask } from '../engine/filterIndex';

/**
 * Each download lies in a folder of its own. A small record says which one is the package's library; writing
 * it replaces the old library in one step.
 */
interface InstalledLibrary {
  /** Below the libraries' folder, because the app's folder can move with an update. */
  file: string;
  /** Text of the archive's `Last-Modified`; the server's is compared with it. */
  lastModified?: string;
}

interface OpenLibrary {
  database: Database;
  filterIndex(): Promise<FilterIndex>;
}

export const librariesFolder = () => `${files.documents}/libraries`;
const recordPath = (packageId: string) => `${librariesFolder()}/${packageId}.json`;

const opened = new Map<string, Promise<OpenLibrary>>();

export async function findInstalledLibrary(packageId: string): Promise<InstalledLibrary | undefined> {
  if (!(await files.exists(recordPath(packageId)))) return undefined;
  const record = toRecord(JSON.parse(await files.readText(recordPath(packageId))));
  const file = toText(record.file);
  if (!file || !(await files.exists(`${librariesFolder()}/${file}`))) return undefined;
  return { file, lastModified: toText(record.lastModified) };
}

async function openFile(file: string): Promise<OpenLibrary> {
  const library = await database.openPath(`${librariesFolder()}/${file}`);
  let index: Promise<FilterIndex> | undefined;
  return {
    database: library,
    filterIndex: () => {
      index ??= library.runTask(readFilterIndexTask, null);
      return index;
    },
  };
}

/** The package's library, or nothing when it is not on the phone. */
export async function openInstalledLibrary(packageId: string): Promise<OpenLibrary | undefined> {
  const open = opened.get(packageId);
  if (open) return open;
  const installed = await findInstalledLibrary(packageId);
  if (!installed) return undefined;
  const opening = opened.get(packageId) ?? openFile(installed.file);
  opened.set(packageId, opening);
  opening.catch(() => opened.delete(packageId));
  return opening;
}

/** Puts a checked library in the place of the earlier one. */
export async function installLibrary(packageId: string, library: InstalledLibrary): Promise<void> {
  const earlier = await findInstalledLibrary(packageId).catch(() => undefined);
  await files.writeText(recordPath(packageId), JSON.stringify(library));
  const open = await opened.get(packageId)?.catch(() => undefined);
  opened.delete(packageId);
  await open?.database.close();
  if (earlier) await files.remove(folderOf(earlier.file));
}
