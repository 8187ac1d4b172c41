import { readSettings } from './settings';

/** What a start says of the doors that only development needs. */
export function describeDoors(url: string): string {
  const { testInterface, seedAccounts, seedPassword } = readSettings();
  const mails = testInterface
    ? `${url}/_test/mails, from this machine only`
    : 'kept, and nobody can read them (SERVICES_TEST_INTERFACE is off)';
  const accounts = seedAccounts
    ? `owner@example.com and others, password ${seedPassword}`
    : 'only those that people make (SERVICES_SEED_ACCOUNTS is off)';
  return `  Mails, codes:  ${mails}
  Accounts:      ${accounts}`;
}
