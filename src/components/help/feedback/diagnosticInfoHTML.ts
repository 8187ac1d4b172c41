/*
 * Collects facts on the phone, the app and the account into lines and returns them as HTML, one
 * div for each line. The device is asked one question after another, and a rejected call rejects
 * the whole text, so the caller must be ready for that. Escaping is done once, at the end, so the
 * lines are built as plain text.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { escapeHtml } from '@/export/escapeHtml';
import { device } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';

const megabyte = 1024 ** 2;
const gigabyte = 1024 ** 3;

/**
 * Units are steps of 1024, and nothing stands between bytes and MB: 1048576 gives "1.00 MB",
 * 1048575 gives "1048575 bytes".
 */
export function sizeText(bytes: number): string {
  if (bytes >= gigabyte) return `${(bytes / gigabyte).toFixed(2)} GB`;
  return bytes >= megabyte ? `${(bytes / megabyte).toFixed(2)} MB` : `${bytes} bytes`;
}

/**
 * A time of 0 reads as unknown and not as a day in 1970.
 */
const dateText = (time: number) => (time ? new Date(time).toLocaleDateString() : 'unknown');

const deviceTypeText = async () =>
  `${(await device.isTablet()) ? 'Tablet' : 'Phone'}${(await device.hasNotch()) ? ' (with notch)' : ''}`;

/**
 * Picks fields by name, so the theme and the rest of the subscription stay out of the mail.
 * Without a subscription the result is a sentence, which JSON.stringify later puts in quotes.
 */
const packageSummary = (active?: ProductSubscription) =>
  active
    ? {
        package_name: active.package_name,
        package_id: active.package_id,
        subscription_id: active.id,
        has_inspirations: active.has_inspirations,
        features: active.features,
        brand_name: active.brand_name,
        brand_id: active.brand_id,
        is_platform_default: active.is_platform_default,
      }
    : 'User has not chosen a subscription.';

/** What the developers want to know of the phone, the app and the account, for a mail. */
export async function diagnosticInfoHTML(): Promise<string> {
  // Read once, as it also names the version line.
  const systemName = await device.systemName();
  const lines = [
    `User: ${CurrentUser.email ?? 'not present'}`,
    `Platform: ${systemName}`,
    `${systemName} Version: ${await device.systemVersion()}`,
    `Device Info: ${await device.manufacturer()}, ${await device.model()}`,
    `Device Type: ${await deviceTypeText()}`,
    `Memory: ${sizeText(await device.totalMemory())}`,
    `Free Storage: ${sizeText(await device.freeDisk())}`,
    `App: ${await device.appName()} (${await device.bundleId()})`,
    `App Version: ${await device.readableVersion()}`,
    `First Installed: ${dateText(await device.firstInstallTime())}`,
    `Last Updated: ${dateText(await device.lastUpdateTime())}`,
    `Saved Device Info: ${(await keyValue.get('saved_device')) ?? 'not present'}`,
    '',
    `User Features: ${JSON.stringify(CurrentUser.user_features)}`,
    '',
    `Quillet Cloud Subscription: ${JSON.stringify(packageSummary(CurrentUser.active_subscription))}`,
  ];
  // Escapes each finished line, so quotes in the JSON parts become &quot;. The empty lines turn
  // into empty divs.
  return ['<h2>Diagnostic Info</h2>', ...lines.map((line) => `<div>${escapeHtml(line)}</div>`)].join('\n');
}
