import { createHash } from 'node:crypto';
import { type PackageDescription, packagesOfPlatform, seedPackages } from '../seed/packages';
import type { ServiceSet } from '../store/ServiceSet';
import type { Account } from './accounts';

function describePackage({ database }: ServiceSet, packageId: number): PackageDescription {
  const made = database.get<{ name: string }>(
    'SELECT name FROM made_packages WHERE package_id = ?',
    packageId,
  );
  const description = seedPackages[packageId] ?? { name: `Package ${packageId}`, brand: 'Test' };
  return { ...description, ...made };
}

export function addOwnPackages({ database }: ServiceSet, email: string, packageIds: readonly number[]): void {
  for (const packageId of packageIds) {
    database.run(
      `INSERT INTO package_records (email, package_id, is_own) VALUES (?, ?, 1)
       ON CONFLICT (email, package_id) DO UPDATE SET is_own = 1`,
      email,
      packageId,
    );
  }
}

/** Gives an account packages of its own, in place of those it had. */
export function setOwnPackages(set: ServiceSet, email: string, packageIds: readonly number[]): void {
  set.database.run('UPDATE package_records SET is_own = 0 WHERE email = ?', email);
  addOwnPackages(set, email, packageIds);
}

/** The number of an account's package; a new one is made when it has none yet. */
const recordIdOf = ({ database }: ServiceSet, email: string, packageId: number) =>
  database.get<{ id: number }>(
    `INSERT INTO package_records (email, package_id) VALUES (?, ?)
     ON CONFLICT (email, package_id) DO UPDATE SET package_id = excluded.package_id RETURNING id`,
    email,
    packageId,
  )?.id;

/** The packages of the app, its main one first, then those that belong to the account alone. */
export function subscriptionsOf(set: ServiceSet, account: Account, platformId: string) {
  const { settings, database, url } = set;
  const own = database
    .all<{ package_id: number }>(
      'SELECT package_id FROM package_records WHERE email = ? AND is_own ORDER BY id',
      account.email,
    )
    .map(({ package_id }) => package_id);
  const ofPlatform = packagesOfPlatform(settings, platformId).filter(
    (packageId) => account.hasPlatformPackages || own.includes(packageId),
  );
  const others = own.filter((packageId) => !ofPlatform.includes(packageId));

  return [...ofPlatform, ...others].map((package_id) => {
    const description = describePackage(set, package_id);
    const { name, brand, isPlatformDefault = false, tags = [], colors = {}, pictures = {} } = description;
    return {
      id: recordIdOf(set, account.email, package_id),
      package_id,
      package_name: name,
      brand_id: createHash('md5').update(brand).digest('hex').slice(0, 24),
      brand_name: brand,
      is_platform_default: isPlatformDefault || ofPlatform.includes(package_id),
      features: [],
      tags,
      extras: { header: 'name', secondary: 'code', line_3: '{vendor} • {collection}' },
      theme: {
        customer_name: brand,
        app_name: name,
        colors,
        images: Object.fromEntries(
          Object.entries(pictures).map(([kind, file]) => [kind, { png: `${url}/files/theme/${file}` }]),
        ),
        links: {
          about_url: `${url}/pages/${description.aboutPage ?? 'about'}`,
          terms_of_use: `${url}/pages/terms`,
          customer_service_email: 'support@example.com',
        },
      },
      // One package has an address of its own; the app works out all others.
      ...(package_id === 9002 && {
        published_urls: [`${url}/store/quillet-product-db-zips/v1/qp-dbs-${package_id}.zip`],
      }),
    };
  });
}

/** The package with this record number, or this id of its own, when the account holds it. */
export const findHeldPackage = (
  { database }: ServiceSet,
  email: string,
  named: number,
  by: 'id' | 'package_id' = 'id',
) =>
  database.get<{ package_id: number }>(
    `SELECT package_id FROM package_records JOIN accounts USING (email)
     WHERE ${by} = ? AND email = ? AND (is_own OR has_platform_packages)`,
    named,
    email,
  )?.package_id;
