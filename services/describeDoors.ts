/*
 * Composes the lines that a start prints about reading mails and codes and about the accounts
 * there are, from the settings and the addresses of the running services.
 */
import { readSettings } from './settings';
import type { Services } from './startServices';

const toReadCodes = 'only with SERVICES_TEST_INTERFACE=true, which is safe only without a proxy';

/** Routers give a machine another number now and then. */
const adviceForNumbers = `
  Photos:        keep the services' address, so set SERVICES_PUBLIC_URL to a name that stays. Codes can then
                 be read ${toReadCodes}`;

/** What a start says of the ways into the services. */
export function describeDoors({ url, localUrl }: Services): string {
  const { testInterface, seedAccounts, seedPassword } = readSettings();
  const mails = testInterface
    ? `${localUrl}/_test/mails, from this machine only`
    : `kept; can be read ${toReadCodes}`;
  const accounts = seedAccounts
    ? `member@example.com and others, password ${seedPassword}`
    : 'only those that people make (SERVICES_SEED_ACCOUNTS is off)';
  const isNumber = /^https?:\/\/[\d[]/.test(url);
  return `  Mails, codes:  ${mails}
  Accounts:      ${accounts}${isNumber ? adviceForNumbers : ''}`;
}
