/*
 * Tells analytics who is signed in and, once per sign-in, how the device policy limits Bluetooth.
 * setUser is the entry point: it stores the user, identifies the account and starts the policy
 * check. Two module variables remember what is done, so repeated calls for one user send nothing
 * twice.
 */
import { nativeModules } from '@/platform/nativeModules';
import type { AppEnvironment } from '../environment';
import { EventType } from './eventTypes';
import { analyticsClient, setTrackedUser, trackEventForCurrentUser, userProperties } from './trackEvent';

let identifiedEmail: string | undefined;
let hasCheckedPolicy = false;

/** Some companies restrict their phones so that instruments cannot connect. */
export async function trackMDMStatus(): Promise<void> {
  // Without the native module the whole chain gives undefined, and so does a failed call; both end
  // without an event.
  const policy = await nativeModules.DevicePolicy?.getDevicePolicyInfo().catch(() => undefined);
  if (!policy) return;
  trackEventForCurrentUser(EventType.MDMDetected, {
    hasActiveAdmins: String(policy.hasActiveAdmins),
    activeAdminCount: String(policy.activeAdminCount),
    adminPackages: policy.adminPackages.join(','),
    disallowBluetooth: String(policy.disallowBluetooth),
    disallowBluetoothSharing: String(policy.disallowBluetoothSharing),
    disallowConfigBluetooth: String(policy.disallowConfigBluetooth),
  });
}

/** Accounts that the app made by itself stay unnamed. */
function identify({ user, isUsingAnonymousEmail }: AppEnvironment['currentUser']): void {
  const email = user?.email;
  if (!email || isUsingAnonymousEmail || email === identifiedEmail) return;
  identifiedEmail = email;
  analyticsClient.identify(email, userProperties());
}

export function setUser(user: AppEnvironment['currentUser'] | undefined): void {
  // Has to come before identify, which sends userProperties of the stored user.
  setTrackedUser(user);
  if (!user) {
    if (identifiedEmail) analyticsClient.reset();
    identifiedEmail = undefined;
    hasCheckedPolicy = false;
    return;
  }
  identify(user);
  if (hasCheckedPolicy) return;
  // Set before the check starts, so that a second call meanwhile does not start another.
  hasCheckedPolicy = true;
  void trackMDMStatus();
}
