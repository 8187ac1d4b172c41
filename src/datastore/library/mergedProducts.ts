import { nowISO } from '@/i18n/dates';
import { batchesOf } from '@/lib/batchesOf';
import { toRecord, toText } from '@/lib/json';
import type { SqlConnection, SqlRow, SqlValue } from '@/platform/database/types';
import { isInList } from '../codec/isInList';
import { prepBulkUpsertPreservingUnsyncedStatement, prepUpsertStatement } from '../codec/statements';
import {
  addStep,
  applyStep,
  applySteps,
  type ColorStep,
  readSteps,
  stepsFor,
  withAllRemoved,
  withoutSettled,
} from './colorSteps';
import { LibraryProduct } from './LibraryProduct';
import { toProductRow } from './productRows';

const columns = { key: 'dbid', isSynced: 'is_synced' };

/** By their ids. */
async function findRows({ run }: SqlConnection, ids: readonly string[]): Promise<Map<string, SqlRow>> {
  const { rows } = await run(
    `SELECT dbid, updated_at, is_synced, json, steps FROM Products LEFT JOIN Steps USING (dbid)
      WHERE dbid ${isInList}`,
    [JSON.stringify(ids)],
  );
  return new Map(rows.map((row) => [String(row.dbid), row]));
}

export const readProduct = ({ json }: SqlRow) => new LibraryProduct(JSON.parse(String(json)));

export const readStoredSteps = (steps: SqlValue) => readSteps(JSON.parse(String(steps)));

/** What this phone has changed in a product and must not get lost. */
function stepsOf(row: SqlRow): ColorStep[] {
  if (row.steps) return readStoredSteps(row.steps);
  // Former versions of the app remembered no steps.
  return row.is_synced ? [] : stepsFor(readProduct(row).composition_details);
}

const isAllSeen = (steps: readonly ColorStep[]): boolean => steps.every(({ seenAt }) => seenAt);

export async function writeSteps(
  { run }: SqlConnection,
  dbid: SqlValue,
  steps: readonly ColorStep[],
): Promise<void> {
  if (steps.length === 0) await run('DELETE FROM Steps WHERE dbid = ?', [dbid]);
  else await run(...prepUpsertStatement('Steps', { dbid, steps: JSON.stringify(steps) }, 'dbid'));
}

/** The product waits for upload until a version in the cloud had all steps. */
async function write(
  connection: SqlConnection,
  groupId: string,
  product: object,
  steps: readonly ColorStep[],
): Promise<void> {
  const row = toProductRow(product, groupId, isAllSeen(steps));
  await connection.run(...prepUpsertStatement('Products', row, columns.key));
  await writeSteps(connection, row.dbid, steps);
}

/** Applies a change by the user to a product as it is stored by now, and answers that one. */
export async function saveChange(
  connection: SqlConnection,
  shown: LibraryProduct,
  step: ColorStep,
): Promise<LibraryProduct> {
  const row = (await findRows(connection, [shown.dbid])).get(shown.dbid);
  const product = row ? readProduct(row) : shown.withoutBlankDetails();
  const before = product.composition_details;
  product.composition_details = [...applyStep(before, step)];
  const wholeStep = withAllRemoved(step, before, product.composition_details);
  product.updated_at = nowISO();
  await write(connection, product.productGroupID(), product, addStep(row ? stepsOf(row) : [], wholeStep));
  return product;
}

/** Stores a version from the service with what this phone has changed. Answers whether others have changed it too. */
async function mergeVersion(
  connection: SqlConnection,
  groupId: string,
  document: object,
  row: SqlRow,
): Promise<boolean> {
  const { composition_details, updated_at = '' } = new LibraryProduct(document);
  const { colors, steps } = applySteps(composition_details, updated_at, stepsOf(row));
  const merged = { ...document, composition_details: colors, updated_at: row.updated_at };
  await write(connection, groupId, isAllSeen(steps) ? document : merged, steps);
  return JSON.stringify(colors) !== JSON.stringify(readProduct(row).composition_details);
}

/**
 * Stores products as they came from the service, all or none, but for what this phone has changed in them. Answers
 * whether others have changed any.
 */
export async function saveVersions(
  connection: SqlConnection,
  groupId: string,
  documents: readonly object[],
): Promise<boolean> {
  const versions = documents.map((document) => {
    const { dbid, updated_at } = toRecord(document);
    return { document, dbid: toText(dbid) ?? '', updated_at };
  });
  const rows = await findRows(
    connection,
    versions.map(({ dbid }) => dbid),
  );
  for (const chunk of batchesOf(documents, 75)) {
    const newRows = chunk.map((document) => toProductRow(document, groupId, true));
    await connection.run(...prepBulkUpsertPreservingUnsyncedStatement('Products', newRows, columns));
  }
  let hasNews = false;
  for (const { document, dbid, updated_at } of versions) {
    const row = rows.get(dbid);
    const isChanged = row && (row.steps || !row.is_synced);
    const isNews = isChanged
      ? await mergeVersion(connection, groupId, document, row)
      : row?.updated_at !== updated_at;
    hasNews ||= isNews;
  }
  return hasNews;
}

/** To be called when all versions of a library are stored that there were when the cloud was asked. */
export async function forgetSettledSteps(
  connection: SqlConnection,
  groupId: string,
  askedAt: number,
): Promise<void> {
  const { rows } = await connection.run(
    'SELECT dbid, steps FROM Steps JOIN Products USING (dbid) WHERE product_group_id = ?',
    [groupId],
  );
  for (const { dbid, steps } of rows) {
    const stored = readStoredSteps(steps);
    const left = withoutSettled(stored, askedAt);
    // Deletions stay for a month, and there may be thousands.
    if (left.length < stored.length) await writeSteps(connection, dbid, left);
  }
}
