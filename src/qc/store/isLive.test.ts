/*
 * Checks that both queries behind a job's sample outlines search an index, by asking SQLite for
 * the plan of the SQL that the store really ran.
 */
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { createQCStore } from './QCStore';

it('finds the samples of a job without reading their scans, which can be hundreds of megabytes', async () => {
  const { db } = await openTestDatabase();
  const run = jest.spyOn(db, 'run');
  await createQCStore(db).fetchRunStepOutlines({ jobUUID: 'job' });
  // Copied, as each EXPLAIN below goes through the same spy and would lengthen the list during the
  // loop.
  const queries = [...run.mock.calls];
  expect(queries).toHaveLength(2);
  for (const [sql, values] of queries) {
    const { rows } = await db.run(`EXPLAIN QUERY PLAN ${sql}`, values);
    expect(rows[0].detail).toContain('INDEX idx_qc_job_run_steps_outline');
  }
});
