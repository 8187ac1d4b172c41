import { hashPassword } from '../accounts/passwords';
import { StartFault } from '../StartFault';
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

/** All others are accounts, whose password everybody can read here, or belong to these. */
const withoutAccounts = ['shared content'];

const hasSeed = ({ database }: ServiceSet, name: string) =>
  database.get('SELECT 1 FROM seeds WHERE name = ?', name) !== undefined;

const missingSeeds = (set: ServiceSet) =>
  (set.settings.seedAccounts ? Object.keys(seeds) : withoutAccounts).filter((name) => !hasSeed(set, name));

/** Adds the seeds that the data lacks, in one step: a start that is broken off leaves no half of them. */
export async function addSeeds(set: ServiceSet, { startAnew = false } = {}): Promise<void> {
  const { database, settings, folder } = set;
  if (!settings.seedAccounts && hasSeed(set, 'accounts')) {
    throw new StartFault(`${folder} holds the sample accounts. SERVICES_DATA_DIR can name another folder.`);
  }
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
