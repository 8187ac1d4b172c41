import type { ServiceDatabase } from '../store/openDatabase';
import { type Account, saveAccount } from './accounts';
import { forgetAttempts } from './attempts';
import { endSessions } from './sessions';

/**
 * Hands the account to somebody who reads the mails of its address. Anybody can sign up with the address of another
 * person, so what opened the account before no longer does.
 */
export function proveAddress(
  database: ServiceDatabase,
  account: Account,
  passwordHash: string | null = null,
): Account {
  const proven: Account = {
    ...account,
    passwordHash,
    legacyToken: null,
    awaitsVerification: false,
    profile: { ...account.profile, is_email_verified: true },
  };
  saveAccount(database, proven);
  endSessions(database, account.email);
  forgetAttempts(database, account.email, 'failed sign-in');
  return proven;
}
