import { asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceDatabase } from '../store/openDatabase';

export interface Profile {
  nickname: string;
  company: string;
  occupation: string;
  is_system_admin: boolean;
  is_email_verified: boolean;
  marketing_opt_out: boolean;
  extras: Record<string, unknown>;
}

export interface Account {
  email: string;
  /** None for people who only use mailed codes. */
  passwordHash: string | null;
  /** Sign-in token of the app's earlier generation. */
  legacyToken: string | null;
  profile: Profile;
  features: unknown[];
  cloudAccess: string;
  /** Can't sign in before the address is verified. */
  awaitsVerification: boolean;
  /** Else the account holds its own packages only. */
  hasPlatformPackages: boolean;
}

interface AccountRow {
  email: string;
  password_hash: string | null;
  legacy_token: string | null;
  profile_json: string;
  features_json: string;
  cloud_access: string;
  awaits_verification: number;
  has_platform_packages: number;
}

/** Addresses are compared and stored in this form. */
export const normalizeEmail = (email: string) => email.trim().toLowerCase();

/** Addresses are parts of the broker's topics, where "/" would lead to those of others and "+" stands for all. */
export function asEmail(json: unknown): string {
  const email = normalizeEmail(asText(json));
  if (email.includes('/') || email === '+') throw new ServiceError('qi-bad-request');
  return email;
}

export const newAccount = (email: string, profile: Partial<Profile> = {}): Account => ({
  email: normalizeEmail(email),
  passwordHash: null,
  legacyToken: null,
  profile: {
    nickname: '',
    company: '',
    occupation: '',
    is_system_admin: false,
    is_email_verified: false,
    marketing_opt_out: false,
    extras: {},
    ...profile,
  },
  features: [],
  cloudAccess: 'none',
  awaitsVerification: false,
  hasPlatformPackages: true,
});

/** SQL: whether somebody who reads the mails of this address has an account. */
export const isProven = (email: string) =>
  `EXISTS (SELECT 1 FROM accounts a WHERE a.email = ${email} AND a.profile_json ->> 'is_email_verified')`;

export function findAccount(database: ServiceDatabase, email: string): Account | undefined {
  const row = database.get<AccountRow>('SELECT * FROM accounts WHERE email = ?', normalizeEmail(email));
  return (
    row && {
      email: row.email,
      passwordHash: row.password_hash,
      legacyToken: row.legacy_token,
      profile: JSON.parse(row.profile_json),
      features: JSON.parse(row.features_json),
      cloudAccess: row.cloud_access,
      awaitsVerification: row.awaits_verification === 1,
      hasPlatformPackages: row.has_platform_packages === 1,
    }
  );
}

export function saveAccount(database: ServiceDatabase, account: Account): void {
  // Replacing the row would take the account's sessions and documents with it.
  database.run(
    `INSERT INTO accounts (email, password_hash, legacy_token, profile_json, features_json, cloud_access,
       awaits_verification, has_platform_packages) VALUES (?, ?, ?, ?, ?, ?, ?, ?)
     ON CONFLICT (email) DO UPDATE SET password_hash = excluded.password_hash,
       legacy_token = excluded.legacy_token, profile_json = excluded.profile_json,
       features_json = excluded.features_json, cloud_access = excluded.cloud_access,
       awaits_verification = excluded.awaits_verification,
       has_platform_packages = excluded.has_platform_packages`,
    account.email,
    account.passwordHash,
    account.legacyToken,
    JSON.stringify(account.profile),
    JSON.stringify(account.features),
    account.cloudAccess,
    Number(account.awaitsVerification),
    Number(account.hasPlatformPackages),
  );
}
