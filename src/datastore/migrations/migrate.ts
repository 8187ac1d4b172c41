import type { Database } from '@/platform/database.types';
import { createTables } from '../schema/createTables';
import { readVersion } from '../schema/version';

/** Builds the schema in a new file. Fails when a file can't be read, and then leaves it alone. */
export async function migrate(db: Database): Promise<void> {
  const version = await readVersion(db);
  if (version === undefined) await db.transaction(createTables);
}
