import { hashPassword } from '../accounts/passwords';
import type { ServiceSet } from '../store/ServiceSet';
import { seedAccounts, seedFilterPackages, seedTester } from './accounts';
import { seedColorLibrary } from './colorLibrary';
import { seedSharedContent } from './sharedContent';
import { seedSharedJob } from './sharedJob';

/** In the order in which they build on each other. */
const seeds: Record<string, (set: ServiceSet, passwordHash: string) => void> = {
  accounts: seedAccounts,
  'shared content': seedSharedContent,
  'measured shared job': seedSharedJob,
  'color library': seedColorLibrary,
  'filter packages': seedFilterPackages,
  tester: seedTester,
};

const missingSeeds = ({ database }: ServiceSet) =>
  Object.keys(seeds).filter((name) => !database.get('SELECT 1 FROM seeds WHERE name = ?', name));

/** Adds the seeds that the data lacks, in one step: a start that is broken off leaves no half of them. */
export async function addSeeds(set: ServiceSet, { startAnew = false } = {}): Promise<void> {
  const { database, settings } = set;
  if (!startAnew && missingSeeds(set).length === 0) return;
  const passwordHash = await hashPassword(settings.seedPassword);
  database.transaction(() => {
    if (startAnew) database.clear();
    for (const name of missingSeeds(set)) {
      seeds[name](set, passwordHash);
      database.run('INSERT INTO seeds (name) VALUES (?)', name);
    }
  });
}
