import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import { clearOneSignalUser } from '@/app/tracking/pushRegistration';
import { fetch } from '@/platform/fetch';
import { waitAtMost } from '@/platform/waitAtMost';
import { CurrentUser } from './CurrentUser';
import { config } from './config';
import { currentSession } from './currentSession';
import { accountEnvironment } from './environment';
import { resetTolvaneWelcomeIfPelmont } from './tolvaneWelcome';

const report = (error: unknown) => appTracker.captureException(error);

/** Lets go of all that belongs to the account. The topics first: their names come from the user's address. */
function leaveAccount(): void {
  const { unsubscribeRealtimeTopics, closeDatabase } = accountEnvironment();
  unsubscribeRealtimeTopics();
  CurrentUser.clearAuth().catch(report);
  storeActions.resetStoreForLogout();
  closeDatabase().catch(report);
}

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
  leaveAccount();
  clearOneSignalUser();
  await resetTolvaneWelcomeIfPelmont();
}

let running: Promise<void> | undefined;

/** Works without an answer of the service too. Who asks again while the service is slow must not sign out the next user. */
export function logout(): Promise<void> {
  running ??= endSession().finally(() => {
    running = undefined;
  });
  return running;
}

/** The instrument stays paired. */
export async function deleteAccount(form: { password: string }): Promise<void> {
  const session = currentSession();
  await CurrentUser.fetchHelper.request('POST', config.server.delete_account, form);
  if (!session.isCurrent()) return;
  clearOneSignalUser();
  leaveAccount();
}

/** Discards an anonymous account; nobody waits for the service. */
export function deleteAccountInBackground({ password }: { password: string }): void {
  const { session_token } = CurrentUser;
  if (!session_token) return;
  fetch(config.server.delete_account, {
    method: 'POST',
    headers: {
      Accept: 'application/json',
      CAST: config.api_token,
      CASP: config.platform_id,
      'Session-Token': session_token,
    },
    body: JSON.stringify({ password }),
  }).catch(() => {});
  leaveAccount();
}
