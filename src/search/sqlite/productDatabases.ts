/*
 * Opens a package's database at its first use and shares that connection until it is closed. One
 * map holds the connections by package, another the search object of each connection. A package
 * without a usable database gives `null` and is forgotten, so the next call looks again. Whoever
 * replaces a file must call `closeSQLiteDatabase` first, or later calls keep the old connection.
 */
import { database } from '@/platform/database';
import type { Database } from '@/platform/database/types';
import { files } from '@/platform/files';
import type { FilterValue } from '../engine/filterCondition';
import type { LibraryFilter } from '../engine/library.types';
import { SQLiteColorSearch } from './SQLiteColorSearch';

/**
 * Holds promises instead of connections, so that calls made during the opening wait for the same
 * one.
 */
const connections = new Map<string, Promise<Database | null>>();
/**
 * The keys are weak, so a search object can go together with its closed connection.
 */
const searches = new WeakMap<Database, SQLiteColorSearch>();

export const getSQLiteDatabasePath = (packageId: string): string =>
  `${files.documents}/qp-sqlite-${packageId}.db`;

export const hasSQLiteDatabase = (packageId: string): Promise<boolean> =>
  files.exists(getSQLiteDatabasePath(packageId));

async function openFile(packageId: string): Promise<Database | null> {
  if (!(await hasSQLiteDatabase(packageId))) return null;
  const connection = await database.openPath(getSQLiteDatabasePath(packageId));
  const tables = await connection
    .run("SELECT name FROM sqlite_master WHERE type = 'table' ORDER BY name")
    .catch(() => undefined);
  if (tables?.rows.length !== 0) return connection;
  // Nobody else has this connection yet, so it must be closed here or it would stay open.
  await connection.close();
  return null;
}

/** The package's product database; nothing when it is missing, empty or damaged. */
export async function openSQLiteDatabase(packageId: string): Promise<Database | null> {
  // A failed opening becomes `null`, so the promises in the map never reject and closing can await
  // them without a catch.
  const opening = connections.get(packageId) ?? openFile(packageId).catch(() => null);
  connections.set(packageId, opening);
  // Meanwhile the entry may have been closed and replaced by a newer one, which is why it is
  // compared with `opening` before it is deleted.
  const connection = await opening;
  // A download may bring the file later.
  if (!connection && connections.get(packageId) === opening) connections.delete(packageId);
  return connection;
}

/** Needed before the file is replaced or deleted; the next use opens the new one. */
export async function closeSQLiteDatabase(packageId: string): Promise<void> {
  // An opening that still runs is awaited, since its connection would otherwise stay open on the
  // old file.
  const connection = await connections.get(packageId);
  // Forgotten before it is closed, so that a call during the closing doesn't receive this
  // connection.
  connections.delete(packageId);
  await connection?.close();
}

/**
 * Calls on the same connection share one search object; after a replacement the new connection
 * gets a new one.
 */
export async function getSQLiteSearch(packageId: string): Promise<SQLiteColorSearch | null> {
  const connection = await openSQLiteDatabase(packageId);
  if (!connection) return null;
  const search = searches.get(connection) ?? new SQLiteColorSearch(connection);
  searches.set(connection, search);
  return search;
}

/**
 * Without a database the list is empty, so callers needn't tell that case apart.
 */
export const getSQLiteFilters = async (packageId: string): Promise<LibraryFilter[]> =>
  (await getSQLiteSearch(packageId))?.getAllFilters() ?? [];

export const getSQLiteAvailableFilters = async (
  packageId: string,
  selected: readonly FilterValue[],
): Promise<LibraryFilter[]> => (await getSQLiteSearch(packageId))?.getAvailableFilters(selected) ?? [];
