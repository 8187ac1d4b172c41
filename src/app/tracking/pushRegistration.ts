import { host } from '@/platform/host';
import { push } from '@/platform/push';
import { themeProvider } from '@/theme/themeManager';

interface PushUser {
  email: string;
  /** The type of the user's instrument. */
  deviceType?: string;
}

let isInitialized = false;

/** Editions without an id at the push service never touch its client. */
export function initOneSignal(): void {
  const { oneSignalAppId } = themeProvider.options;
  if (!oneSignalAppId) return;
  push.initialise(oneSignalAppId);
  isInitialized = true;
}

export const buildOneSignalTags = ({ deviceType }: PushUser, appVersion: string): Record<string, string> => ({
  app_version: appVersion,
  ...(deviceType && { device_type: deviceType }),
});

/** Notices reach the account on this device. */
export function setOneSignalUser(user: PushUser): void {
  if (!isInitialized) return;
  push.login(user.email);
  // After the login, so that they land on this account.
  push.addTags(buildOneSignalTags(user, host.appVersion));
}

export function clearOneSignalUser(): void {
  if (isInitialized) push.logout();
}
