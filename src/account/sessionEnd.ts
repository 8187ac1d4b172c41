import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { waitAtMost } from '@/lib/waitAtMost';
import { fetch } from '@/platform/fetch';
import { CurrentUser } from './CurrentUser';
import { config } from './config';
import { currentSession } from './currentSession';
import { accountEnvironment } from './environment';

const report = (error: unknown) => appTracker.captureException(error);

async function releaseInstrument(): Promise<void> {
  const { unpairInstrument, clearCalibrationCaches } = accountEnvironment();
  await unpairInstrument();
  await clearCalibrationCaches();
}

const longestWaitForServiceMs = 3000;

async function endSession(): Promise<void> {
  const answer = CurrentUser.fetchHelper.request('POST', config.server.logout, {});
  await waitAtMost(longestWaitForServiceMs, answer).catch(() => {});
  await releaseInstrument().catch(() => {});
  await CurrentUser.clearAuth().catch(report);
}

let running: Promise<void> | undefined;

/** Works without an answer of the service too. Who asks again while the service is slow must not sign out the next user. */
export function logout(): Promise<void> {
  running ??= endSession().finally(() => {
    running = undefined;
  });
  return running;
}

/** Nothing of it stays on the phone: somebody may make a new account with its address. The instrument stays paired. */
export async function deleteAccount(form: { password: string }): Promise<void> {
  const session = currentSession();
  const { email, subscriptions } = CurrentUser;
  await CurrentUser.fetchHelper.request('POST', config.server.delete_account, form);
  if (session.isCurrent()) await CurrentUser.clearAuth().catch(report);
  const packageIds = subscriptions.map(({ id }) => id);
  if (email) await accountEnvironment().deleteAccountData(email, packageIds).catch(report);
}

/** Nobody waits for the service. */
function requestDeletion(password: string): void {
  fetch(config.server.delete_account, {
    method: 'POST',
    headers: {
      Accept: 'application/json',
      CAST: config.api_token,
      CASP: config.platform_id,
      'Session-Token': CurrentUser.session_token ?? '',
    },
    body: JSON.stringify({ password }),
  }).catch(() => {});
}

/** Whoever is signed in makes way for the account of the given address, which also gets what a guest has made. */
export async function makeWayFor(nextEmail = ''): Promise<void> {
  const { email, isUsingAnonymousEmail } = CurrentUser;
  // A guest can be there without a session, when the phone has lost the token.
  await accountEnvironment().bequeathGuestData(isUsingAnonymousEmail ? email : undefined, nextEmail);
  if (!CurrentUser.hasSession()) return;
  if (isUsingAnonymousEmail) {
    appTracker.anonAccountTransitioned();
    const password = await SettingsManager.anonPassword.catch(() => null);
    // Nobody could enter it again.
    if (password) requestDeletion(password);
  }
  await CurrentUser.clearAuth().catch(report);
}
