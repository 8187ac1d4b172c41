import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { type QCCollection, qcCollections } from './qcCollections';

/** Earlier versions of the app kept results in these columns. Now nothing reads them. */
const unused = ['qcjobs.statsJSON', 'qc_job_runs.summaryJSON', 'qc_job_run_steps.cachedDeltasJSON'];

it.each<QCCollection>(Object.values(qcCollections))(
  'stores each column of $table as it was read',
  async (kind) => {
    const { db } = await openTestDatabase();
    const { rows: columns } = await db.run(`SELECT name, type FROM pragma_table_info('${kind.table}')`);
    const used = columns.filter(({ name }) => !unused.includes(`${kind.table}.${name}`));
    // Each text is an address, since `owner` has to be one.
    const row = Object.fromEntries(
      used.map(({ name, type }) => [name, type === 'TEXT' ? `${name}@example.com` : 1]),
    );
    expect(kind.toRow(kind.fromDBRow(row))).toEqual(row);
  },
);
