/*
 * Fetches a package's product database from the content store, tells whether a newer one is due,
 * and removes it. The zip is unpacked in a folder of its own, and the database in it moves to the
 * package's path. The server's Last-Modified text is saved last, so it describes a database that
 * is fully installed, and the next check compares it with the server's.
 */
import { files } from '@/platform/files';
import { nativeModules } from '@/platform/nativeModules';
import {
  closeSQLiteDatabase,
  getSQLiteDatabasePath,
  hasSQLiteDatabase,
  openSQLiteDatabase,
} from './productDatabases';
import { getSQLiteDownloadURL, getSQLiteServerMetadata } from './sqliteMetadata';

export interface SQLiteDatabaseInfo {
  exists: boolean;
  path: string;
  /** In bytes. */
  size?: number;
  lastModified?: string;
}

interface DownloadOptions {
  env?: string;
  /** From 0 to 1. */
  onProgress?: (fraction: number) => void;
}

/** Unpacking takes the rest. */
const shareOfDownload = 0.9;

export const getLastModifiedFilePath = (packageId: string) =>
  `${files.documents}/qp-sqlite-${packageId}.last-modified`;

const temporaryPaths = (packageId: string) => ({
  archive: `${getSQLiteDatabasePath(packageId)}.zip`,
  unpacked: `${files.documents}/sqlite-extract-${packageId}`,
});

const readLastModified = async (packageId: string) =>
  (await files.readText(getLastModifiedFilePath(packageId))).trim();

export function unzip(archive: string, folder: string): Promise<unknown> {
  const { QIZipArchive } = nativeModules;
  if (!QIZipArchive) throw new Error('QIZipArchive native module not found');
  return QIZipArchive.unzip(archive, folder);
}

/** Whether the package has no database yet, or an older one than the content store. */
export async function isSQLiteDownloadRequired(packageId: string, environment?: string): Promise<boolean> {
  if (!(await hasSQLiteDatabase(packageId))) return true;
  const { lastModified } = await getSQLiteServerMetadata(packageId, environment);
  // A server that gives no date, or fails to answer, leaves the present database in use.
  if (!lastModified) return false;
  // The texts are compared for equality, not as dates, and a missing or unreadable note counts as
  // a difference.
  return (await readLastModified(packageId).catch(() => undefined)) !== lastModified.trim();
}

async function removeFiles(packageId: string): Promise<void> {
  const { archive, unpacked } = temporaryPaths(packageId);
  for (const path of [getSQLiteDatabasePath(packageId), archive, unpacked]) await files.remove(path);
}

async function install(packageId: string, { env, onProgress }: DownloadOptions): Promise<void> {
  const { archive, unpacked } = temporaryPaths(packageId);
  // Progress is reported only once the total is known: 5 of 10 MB gives 0.9 * 5 / 10 = 0.45.
  const { status } = await files.download(
    getSQLiteDownloadURL(packageId, env),
    archive,
    ({ written, total }) => total && onProgress?.((shareOfDownload * written) / total),
  );
  if (status !== 200) throw new Error(`The content store answered with status ${status}`);
  await unzip(archive, unpacked);
  const name = (await files.list(unpacked)).find((entry) => entry.endsWith('.db'));
  if (!name) throw new Error('The archive holds no database');
  await files.move(`${unpacked}/${name}`, getSQLiteDatabasePath(packageId));
  onProgress?.(1);
  await files.remove(archive);
  await files.remove(unpacked);
}

/** Replaces the package's database. Answers whether it is there; a failed download leaves none. */
export async function downloadSQLiteDatabase(
  packageId: string,
  options: DownloadOptions = {},
): Promise<boolean> {
  // Asked before the download: if the archive changes meanwhile, the older date is saved and the
  // next check asks for it again.
  const { lastModified } = await getSQLiteServerMetadata(packageId, options.env);
  try {
    // The database has to be closed before its file goes.
    await closeSQLiteDatabase(packageId);
    await removeFiles(packageId);
    await install(packageId, options);
    if (lastModified) await files.writeText(getLastModifiedFilePath(packageId), lastModified);
    return true;
  } catch {
    // This also clears a half-finished archive or folder. The old date may stay, since without a
    // database the check answers before reading it.
    await removeFiles(packageId).catch(() => {});
    return false;
  }
}

export async function deleteSQLiteDatabase(packageId: string): Promise<void> {
  try {
    await closeSQLiteDatabase(packageId);
    await files.remove(getSQLiteDatabasePath(packageId));
    await files.remove(getLastModifiedFilePath(packageId));
  } catch {
    // What stays is replaced by the next download.
  }
}

/**
 * Undefined means that the look-up failed, while `exists: false` means that there is no database.
 */
export async function getSQLiteDatabaseInfo(packageId: string): Promise<SQLiteDatabaseInfo | undefined> {
  const path = getSQLiteDatabasePath(packageId);
  try {
    if (!(await hasSQLiteDatabase(packageId))) return { exists: false, path };
    const lastModified = await readLastModified(packageId).catch(() => undefined);
    return { exists: true, size: await files.size(path), lastModified, path };
  } catch {
    return undefined;
  }
}

export const isSQLiteSearchAvailable = async (packageId: string): Promise<boolean> =>
  (await openSQLiteDatabase(packageId)) !== null;
