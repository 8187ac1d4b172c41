/*
 * Checks which actions accountActions offers, and in which order, for several kinds of account and
 * for an edition with parts switched off. Each case compares the visible titles, so a changed
 * translation breaks these tests as well as a changed rule.
 */
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { initTranslations } from '@/i18n/translate';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { accountActions } from './accountActions';

// The expected titles are translated texts, so the translations must be loaded before any case
// runs.
beforeAll(initTranslations);
// Puts back the replaced theme properties, which would otherwise carry over into later tests.
afterEach(() => jest.restoreAllMocks());

const account = {
  isUsingAnonymousEmail: false,
  isAnonymous: false,
  subscriptions: [{} as ProductSubscription],
  hasLibraryManagerAccess: false,
  user: { is_email_verified: true },
};
const anonymous = { ...account, isUsingAnonymousEmail: true, isAnonymous: true };
const unverified = { user: { is_email_verified: false } };

/**
 * Entries that don't apply come back falsy in the list; flatMap drops them and keeps the order of
 * the rest.
 */
function titles(user: typeof account, isSyncing = false) {
  const ignore = () => {};
  const others = { changePackage: ignore, changePassword: ignore, deleteAccount: ignore, signOut: ignore };
  return accountActions(user, { isSyncing, sync: ignore, ...others }).flatMap((action) =>
    action ? [action.title] : [],
  );
}

// The third case keeps isUsingAnonymousEmail true while isAnonymous is false, which shows that the
// two flags are judged apart: it gets "Sign Out", which the fully anonymous account doesn't.
it.each([
  [
    'an account',
    account,
    ['Change Package', 'Change Password', 'Sync Saved Data', 'Delete My Account', 'Sign Out'],
  ],
  ['an anonymous one', anonymous, ['Change Package', 'Log In or Create Account']],
  [
    'one that the app made and that counts as a full one',
    { ...anonymous, ...unverified, isAnonymous: false, subscriptions: [] },
    ['Verify Account', 'Sign Out'],
  ],
  [
    'an unverified one with libraries of its own',
    { ...account, ...unverified, hasLibraryManagerAccess: true },
    ['Change Package', 'Change Password', 'Sync Saved Data', 'Verify Account', 'Sign Out'],
  ],
])('offers %s what it can do', (_, user, expected) => expect(titles(user)).toEqual(expected));

// Only auth is replaced and the other options are kept by the spread. Passing true for isSyncing
// also covers the changed title of the sync row.
it('leaves out what the edition does elsewhere', () => {
  jest.replaceProperty(themeManager, 'isNorvette', true);
  const auth = { disableForgotPassword: true, disableAccountCreation: true };
  jest.replaceProperty(themeProvider, 'options', { ...themeProvider.options, auth });
  expect(titles(account, true)).toEqual(['Syncing Your Data...', 'Sign Out']);
});
