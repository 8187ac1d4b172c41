import { toRecord, toText } from '@/lib/json';
import { database } from '@/platform/database';
import type { Database } from '@/platform/database/types';
import { files } from '@/platform/files';
import { type FilterIndex, readFilterIndexTask } from '../engine/filterIndex';
import { keptFilterIndex } from './keptFilterIndex';

/**
 * Every download lies in a folder of its own, and a small record says which one is the package's library.
 * Writing the record replaces the old library in one step.
 */
export interface InstalledLibrary {
  /** Below the libraries' folder, since the app's own folder can move with an update. */
  folder: string;
  file: string;
  /** `Last-Modified` of the archive, as the server wrote it. */
  lastModified?: string;
}

interface OpenLibrary {
  database: Database;
  filterIndex: Promise<FilterIndex>;
}

export const librariesFolder = `${files.documents}/libraries`;

const recordPath = (packageId: string) => `${librariesFolder}/${packageId}.json`;
const folderPath = ({ folder }: InstalledLibrary) => `${librariesFolder}/${folder}`;
const databasePath = (library: InstalledLibrary) => `${folderPath(library)}/${library.file}`;

const opened = new Map<string, Promise<OpenLibrary>>();

export async function findInstalledLibrary(packageId: string): Promise<InstalledLibrary | undefined> {
  // A record that the app's end has cut counts as none, so that the next download can replace it.
  const json: unknown = await files
    .readText(recordPath(packageId))
    .then(JSON.parse)
    .catch(() => undefined);
  const record = toRecord(json);
  const folder = toText(record.folder);
  const file = toText(record.file);
  if (!folder || !file) return undefined;
  const library = { folder, file, lastModified: toText(record.lastModified) };
  return (await files.exists(databasePath(library))) ? library : undefined;
}

async function openLibrary(installed: InstalledLibrary): Promise<OpenLibrary> {
  const library = await database.openPath(databasePath(installed));
  const filterIndex = keptFilterIndex(folderPath(installed), () =>
    library.runTask(readFilterIndexTask, null),
  );
  filterIndex.catch(() => {});
  return { database: library, filterIndex };
}

/** The package's library; nothing when it is not on the phone. */
export async function openInstalledLibrary(packageId: string): Promise<OpenLibrary | undefined> {
  const installed = opened.has(packageId) ? undefined : await findInstalledLibrary(packageId);
  if (installed && !opened.has(packageId)) {
    const opening = openLibrary(installed);
    opened.set(packageId, opening);
    opening.catch(() => opened.delete(packageId));
  }
  return opened.get(packageId);
}

/** Puts a downloaded library in the place of the earlier one. */
export async function installLibrary(packageId: string, library: InstalledLibrary): Promise<void> {
  await files.writeText(recordPath(packageId), JSON.stringify(library));
  const open = await opened.get(packageId)?.catch(() => undefined);
  opened.delete(packageId);
  await open?.database.close();
  await removeOtherFolders(packageId, library.folder);
}

/** Removes, as far as it can, the earlier library and what an interrupted download has left. */
export async function removeOtherFolders(packageId: string, kept: string | undefined): Promise<void> {
  const names = await files.list(librariesFolder);
  const others = names.filter((name) => name.startsWith(`${packageId}-`) && name !== kept);
  await Promise.allSettled(others.map((name) => files.remove(`${librariesFolder}/${name}`)));
}
