import { hashPassword } from '../accounts/passwords';
import type { ServiceSet } from '../store/ServiceSet';
import { seedAccounts } from './accounts';
import { seedSharedContent } from './sharedContent';
import { seedSharedJob } from './sharedJob';

/** Package records get numbers above this one, so that none is ever the id of a package. */
const lastPackageId = 50_000;

/** Puts the seeds in place of all data, in one step: a start that is broken off leaves no half of them. */
export async function seedServices(set: ServiceSet): Promise<void> {
  const { database, settings } = set;
  const passwordHash = await hashPassword(settings.seedPassword);
  database.transaction(() => {
    database.clear();
    database.run("DELETE FROM sqlite_sequence WHERE name = 'package_records'");
    database.run("INSERT INTO sqlite_sequence (name, seq) VALUES ('package_records', ?)", lastPackageId);
    seedAccounts(set, passwordHash);
    seedSharedContent(set);
    seedSharedJob(set);
  });
}
