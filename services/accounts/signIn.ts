import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { mailCode, mailLink } from './accountMails';
import { type Account, findAccount, newAccount } from './accounts';
import { checkAttempts, countAttempt } from './attempts';
import { redeemSecret } from './mailedSecrets';
import { isPassword } from './passwords';
import { proveAddress } from './proveAddress';
import { endSessionsElsewhere, hasSessionElsewhere, openSession, type SessionPlace } from './sessions';

export interface Credentials {
  email: string;
  password: string;
  legacyToken?: string;
}

/** The account that a password, or the token of the app's earlier generation, belongs to. */
export async function checkPassword(set: ServiceSet, credentials: Credentials): Promise<Account> {
  const { email, password, legacyToken } = credentials;
  const { database } = set;
  const account = findAccount(database, email);
  const isRight =
    account &&
    ((legacyToken && legacyToken === account.legacyToken) ||
      // A new password, saved while this one was checked, has ended it.
      ((await isPassword(password, account.passwordHash)) &&
        findAccount(database, email)?.passwordHash === account.passwordHash));
  // Only now, as guesses that come at once would all get past it before.
  checkAttempts(database, email, 'failed sign-in');
  if (!isRight) {
    countAttempt(database, email, 'failed sign-in');
    throw new ServiceError(account ? 'qi-authentication-failure' : 'qi-no-account');
  }
  if (account.awaitsVerification) {
    mailLink(set, email, 'verify address');
    throw new ServiceError('qi-email-verification-failed');
  }
  return account;
}

function checkCode(
  { database }: ServiceSet,
  email: string,
  purpose: 'sign in' | 'replace session',
  code: string,
) {
  checkAttempts(database, email, 'failed sign-in');
  if (redeemSecret(database, email, purpose, code)) return;
  countAttempt(database, email, 'failed sign-in');
  throw new ServiceError('qi-authentication-failure');
}

export function checkReplacementCode(set: ServiceSet, email: string, code: string): Account {
  checkCode(set, email, 'replace session', code);
  const account = findAccount(set.database, email);
  if (!account) throw new ServiceError('qi-authentication-failure');
  return account;
}

/** The first sign-in code also proves the address, and makes the account when there is none. */
export function checkSignInCode(set: ServiceSet, email: string, code: string) {
  checkCode(set, email, 'sign in', code);
  const known = findAccount(set.database, email);
  if (known?.profile.is_email_verified) return { account: known, isNew: false };
  return { account: proveAddress(set.database, known ?? newAccount(email)), isNew: !known };
}

const hasSessionLimit = ({ settings: { platformIds } }: ServiceSet, platformId: string) =>
  platformId === platformIds.colorZephor || platformId === platformIds.pelmont;

/** Where the platform allows one session, somebody signed in elsewhere must confirm a new one with a code. */
export function checkSessionLimit(set: ServiceSet, place: SessionPlace): void {
  if (!hasSessionLimit(set, place.platformId) || !hasSessionElsewhere(set.database, place)) return;
  mailCode(set, place.email, 'replace session');
  throw new ServiceError('qi-session-limit', { purpose: 'session_replacement' });
}

/** Opens a session and answers its token. */
export function signIn(set: ServiceSet, place: SessionPlace): string {
  if (hasSessionLimit(set, place.platformId)) {
    endSessionsElsewhere(set.database, place, 'session_replaced');
  }
  return openSession(set.database, place);
}
