import type { SqlConnection } from '@/platform/database/types';
import type { LostTimes } from '../sync/lostTimes';
import { stepsFor } from './colorSteps';
import { readProduct, readStoredSteps, writeSteps } from './mergedProducts';

/** How far libraries are known that the cloud no longer has as they came. */
async function turnBack({ run }: SqlConnection, { since, has }: LostTimes): Promise<void> {
  for (const column of ['changes_until', 'all_until']) {
    const { rows } = await run(`SELECT product_group_id, ${column} AS time FROM KnownTimes`);
    for (const { product_group_id } of rows.filter(({ time }) => has(time))) {
      await run(`UPDATE KnownTimes SET ${column} = ? WHERE product_group_id = ?`, [since, product_group_id]);
    }
  }
}

/** Has products go up again of which the cloud has lost a version. Each of their measurements counts as taken here. */
export async function returnLostProducts(connection: SqlConnection, lost: LostTimes): Promise<void> {
  // Those that wait to go up have the time of the own change.
  const { rows } = await connection.run(
    `SELECT dbid, json, steps, iif(is_synced, updated_at, changes_until) AS time
      FROM Products LEFT JOIN Steps USING (dbid) LEFT JOIN KnownTimes USING (product_group_id)
      WHERE updated_at > ? AND (composition_detail_count > 0 OR steps IS NOT NULL)
        AND product_group_id IN (SELECT dbid FROM ProductGroups)`,
    [lost.since],
  );
  for (const row of rows.filter(({ time }) => lost.has(time))) {
    const steps = stepsFor(readProduct(row).composition_details);
    await writeSteps(connection, row.dbid, [...steps, ...(row.steps ? readStoredSteps(row.steps) : [])]);
    await connection.run('UPDATE Products SET is_synced = 0 WHERE dbid = ?', [row.dbid]);
  }
  await turnBack(connection, lost);
}
