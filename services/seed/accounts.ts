/*
 * Makes the sample accounts from short seed records. `addAccount` turns a name into an address at
 * example.com, saves the account and then sets the packages it owns. `seedAccounts` does this for
 * a fixed list and `seedTester` for one more account, while `seedFilterPackages` gives further
 * packages to the owner that `seedAccounts` has made.
 */
import { type Account, newAccount, saveAccount } from '../accounts/accounts';
import { addOwnPackages, setOwnPackages } from '../accounts/subscriptions';
import type { ServiceSet } from '../store/ServiceSet';

interface SeedAccount extends Partial<Omit<Account, 'profile'>> {
  name: string;
  isAdmin?: boolean;
  ownPackages?: number[];
}

const ordinary = ['member', 'invitee', 'inspector', 'outsider', 'developer'].map((name) => ({ name }));

const accounts: SeedAccount[] = [
  { name: 'owner', ownPackages: [1478, 9001, 9002, 9003, 9004, 9005] },
  ...ordinary,
  { name: 'admin', isAdmin: true },
  { name: 'single', ownPackages: [2131], hasPlatformPackages: false },
  { name: 'empty', hasPlatformPackages: false },
  { name: 'unverified', awaitsVerification: true },
  { name: 'legacy' },
];

/** May check instruments on factory tiles and inspect prints. */
const tester: SeedAccount = {
  name: 'tester',
  features: ['com.quillet.calibration.tester', 'has_chroma_checker_access'].map((id) => ({
    id,
    options: {},
  })),
};

/** Package records get numbers above this one, so that none is ever the id of a package. */
const lastPackageId = 50_000;

function addAccount(set: ServiceSet, passwordHash: string, seed: SeedAccount): void {
  const { name, isAdmin = false, ownPackages = [], ...given } = seed;
  const account = newAccount(`${name}@example.com`, {
    nickname: name.charAt(0).toUpperCase() + name.slice(1),
    is_system_admin: isAdmin,
    is_email_verified: !given.awaitsVerification,
  });
  const legacyToken = name === 'legacy' ? set.settings.legacyToken : null;
  // `given` is spread last, so what a seed states itself, such as `hasPlatformPackages: false`,
  // wins over the values from `newAccount`.
  saveAccount(set.database, { ...account, passwordHash, legacyToken, ...given });
  setOwnPackages(set, account.email, ownPackages);
}

export function seedAccounts(set: ServiceSet, passwordHash: string): void {
  const { database } = set;
  // SQLite numbers the rows of an AUTOINCREMENT table from the `seq` kept here, so the next record
  // gets 50001. The old row is deleted first because `sqlite_sequence` has no unique names: an
  // insert alone could leave two rows for one table.
  database.run("DELETE FROM sqlite_sequence WHERE name = 'package_records'");
  database.run("INSERT INTO sqlite_sequence (name, seq) VALUES ('package_records', ?)", lastPackageId);
  for (const account of accounts) addAccount(set, passwordHash, account);
}

export const seedTester = (set: ServiceSet, passwordHash: string) => addAccount(set, passwordHash, tester);

/** Packages for the choice of filters and of categories. */
export const seedFilterPackages = (set: ServiceSet) =>
  addOwnPackages(set, 'owner@example.com', [9006, 9007, 9008, 9009, 9010, 9011, 9012]);
