import type { Database } from '@/platform/database/types';
import { createQuilletQCTables } from './createQuilletQCTables';
import { indexOutlines } from './outlines';
import { shareReturnedRuns } from './shareReturnedRuns';

/** For each opening of a file: the edition may have got quality control since the last. */
export async function completeQCTables(db: Database): Promise<void> {
  await db.transaction(createQuilletQCTables);
  await indexOutlines(db);
  await shareReturnedRuns(db);
}
