/*
 * Gathers details on the phone, app, account and latest instrument into one flat list of coded
 * fields for a support message. Each source first yields a plain record of values, which toFields
 * then turns into text, with a prefix for some groups. The lookups run one after another, and a
 * single rejected one rejects the whole result.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { readableEmail } from '@/account/readableEmail';
import { getLastDeviceInfo } from '@/app/settings/getLastDeviceInfo';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { device } from '@/platform/device';

interface DiagnosticField {
  code: string;
  value: string | string[];
}

interface DiagnosticInfo {
  custom_fields: DiagnosticField[];
}

type Values = Record<string, unknown>;

/**
 * Arrays stay arrays with each entry as text, objects become JSON, and the rest goes through
 * String: true gives "true", and null gives "null". Null needs its own test because its typeof is
 * also "object".
 */
const toValue = (value: unknown): DiagnosticField['value'] => {
  if (Array.isArray(value)) return value.map(String);
  return typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value);
};

/**
 * Keeps the order of the record. With the prefix 'match_device_', the key serial becomes
 * "match_device_serial".
 */
const toFields = (values: Values, prefix = ''): DiagnosticField[] =>
  Object.entries(values).map(([code, value]) => ({ code: prefix + code, value: toValue(value) }));

/**
 * Zero, negative numbers and NaN all fail the comparison and give "unknown". This keeps 0 from
 * reading as 1970 and NaN from making toISOString throw.
 */
const timeValue = (milliseconds: number): string =>
  milliseconds > 0 ? new Date(milliseconds).toISOString() : 'unknown';

/**
 * The email stays the first key, since the order of keys becomes the order of the fields.
 */
const phoneValues = async (): Promise<Values> => ({
  email: CurrentUser.email ? readableEmail(CurrentUser.email) : 'not present',
  app_name: await device.appName(),
  app_bundle: await device.bundleId(),
  system_name: await device.systemName(),
  system_version: await device.systemVersion(),
  phone_manufacturer: await device.manufacturer(),
  phone_model: await device.model(),
  device_id: await device.hardwareId(),
  device_name: await device.deviceName(),
  brand: await device.brand(),
  device_type: await device.deviceClass(),
  is_tablet: await device.isTablet(),
  has_notch: await device.hasNotch(),
  total_memory: await device.totalMemory(),
  used_memory: await device.usedMemory(),
  total_disk_capacity: await device.diskCapacity(),
  free_disk_storage: await device.freeDisk(),
  supported_abis: (await device.supportedAbis()).join(', '),
});

/**
 * Features without an id are dropped, and the rest are sorted as text, so the list does not depend
 * on the order in which the account holds them.
 */
const appValues = async (): Promise<Values> => ({
  app_version: await device.readableVersion(),
  first_install_time: timeValue(await device.firstInstallTime()),
  last_update_time: timeValue(await device.lastUpdateTime()),
  user_features: CurrentUser.user_features
    .flatMap(({ id }) => (id === undefined ? [] : String(id)))
    .toSorted((a, b) => a.localeCompare(b)),
});

/**
 * Missing values become empty strings here, as toValue would otherwise write "undefined" or
 * "null". Returning an empty array from flatMap drops features without an id. Without a
 * subscription, one status field replaces the whole group.
 */
const packageValues = (subscription?: ProductSubscription): Values =>
  subscription
    ? {
        subscription_package_name: subscription.package_name ?? '',
        subscription_package_id: subscription.package_id ?? '',
        subscription_id: subscription.id ?? '',
        subscription_features: subscription.features?.flatMap(({ id }) => id ?? []) ?? [],
        subscription_brand_name: subscription.brand_name ?? '',
        subscription_brand_id: subscription.brand_id ?? '',
        subscription_is_platform_default: subscription.is_platform_default === true,
      }
    : { subscription_status: 'No active subscription' };

/** What support needs to know of the phone, the app, the account and the latest instrument. */
export async function fetchAdvInfo(): Promise<DiagnosticInfo> {
  // Spreading a null or undefined result gives an empty object, so a source without data adds no
  // fields. The prefixes keep its keys apart from those of other groups, such as device_id and
  // device_name.
  return {
    custom_fields: [
      ...toFields(await phoneValues()),
      ...toFields({ ...(await device.powerState()) }, 'power_'),
      ...toFields(await appValues()),
      ...toFields(packageValues(CurrentUser.active_subscription)),
      ...toFields({ ...(await getLastDeviceInfo()) }, 'match_device_'),
    ],
  };
}
