/*
 * Turns the account service's JSON into typed values and drops what has the wrong shape instead of
 * failing. `parseProfileAnswer` reads the parts independently, so a broken one doesn't spoil the
 * others, and leaves most missing parts undefined, which `CurrentUser.updateProfile` takes as "no
 * change".
 */
import type { PackageFeature, ProductSubscription } from '@/app/state/ProductSubscription';
import { isRecord, type JsonRecord, toList, toRecord, toText } from '@/lib/json';

export interface Session {
  token: string;
}

/** The app that the account was made with, as the account service describes it. */
export type Platform = JsonRecord & { id?: string };

export type Profile = JsonRecord & {
  email?: string;
  nickname?: string;
  company?: string;
  occupation?: string;
  is_system_admin?: boolean;
  is_email_verified?: boolean;
  marketing_opt_out?: boolean;
  /** Free keys that the app keeps with the account. */
  extras?: JsonRecord;
  /** Rights in the library manager: "none", "subscriber", "library" or "full". */
  quillet_cloud_access?: string;
};

/** How the account service answers sign-in, sign-up and every request for the profile. A missing key changes nothing. */
export interface ProfileAnswer {
  user?: Profile;
  session?: Session;
  subscriptions?: ProductSubscription[];
  user_features?: PackageFeature[];
  quillet_cloud_access?: string;
  platform?: Platform;
  is_new_account?: boolean;
}

/**
 * An id that is missing, empty or 0 drops the package, since packages are compared by id
 * elsewhere.
 */
const isPackage = (value: unknown): value is ProductSubscription => isRecord(value) && Boolean(value.id);
const isFeature = (value: unknown): value is PackageFeature => isRecord(value);

export const toFeatures = (json: unknown): PackageFeature[] => toList(json).filter(isFeature);
/**
 * Missing features stay missing, while a given value is reduced to a list of records.
 */
export const toPackages = (json: unknown): ProductSubscription[] =>
  toList(json)
    .filter(isPackage)
    .map((item) => (item.features === undefined ? item : { ...item, features: toFeatures(item.features) }));

/**
 * Only a text counts as a token. A log-in page in HTML therefore gives no session instead of a
 * broken one.
 */
function toSession(json: unknown): Session | undefined {
  const { token } = toRecord(json);
  return typeof token === 'string' ? { token } : undefined;
}

export const toPlatform = (json: unknown): Platform | undefined =>
  isRecord(json) ? { ...json, id: toText(json.id) } : undefined;

/**
 * Unknown keys pass through; the known ones come after the spread to overwrite the raw values.
 * Flags must be exactly true: the text "true" gives false.
 */
export const toProfile = (json: unknown): Profile | undefined =>
  isRecord(json)
    ? {
        ...json,
        email: toText(json.email),
        nickname: toText(json.nickname),
        company: toText(json.company),
        occupation: toText(json.occupation),
        is_system_admin: json.is_system_admin === true,
        is_email_verified: json.is_email_verified === true,
        marketing_opt_out: json.marketing_opt_out === true,
        extras: toRecord(json.extras),
        quillet_cloud_access: toText(json.quillet_cloud_access),
      }
    : undefined;

/**
 * An empty list of packages is an answer and replaces the old list; anything but a list counts as
 * missing. For `user_features` the mere presence of the key decides.
 */
export function parseProfileAnswer(json: unknown): ProfileAnswer {
  const answer = toRecord(json);
  return {
    user: toProfile(answer.user),
    session: toSession(answer.session),
    subscriptions: Array.isArray(answer.subscriptions) ? toPackages(answer.subscriptions) : undefined,
    user_features: 'user_features' in answer ? toFeatures(answer.user_features) : undefined,
    quillet_cloud_access: toText(answer.quillet_cloud_access),
    platform: toPlatform(answer.platform),
    is_new_account: answer.is_new_account === true,
  };
}
