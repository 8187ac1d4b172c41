import type { ServiceSet } from '../store/ServiceSet';
import { seedAccounts } from './accounts';
import { seedSharedContent } from './sharedContent';
import { seedSharedJob } from './sharedJob';

/** Package records get numbers above this one, so that none is ever the id of a package. */
const lastPackageId = 50_000;

/** Fills an empty database. */
export async function seedServices(set: ServiceSet): Promise<void> {
  const { database } = set;
  database.run("DELETE FROM sqlite_sequence WHERE name = 'package_records'");
  database.run("INSERT INTO sqlite_sequence (name, seq) VALUES ('package_records', ?)", lastPackageId);
  await seedAccounts(set);
  seedSharedContent(set);
  seedSharedJob(set);
}
