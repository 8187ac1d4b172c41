import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import { host } from '@/platform/host';
import { keyValue } from '@/platform/keyValue';
import { setOptionalStorageItem } from '../storage/setOptionalStorageItem';

/** How much the app has been used, and how the user last answered when asked for an opinion. */
export interface AppReviewRecord {
  app_launches: number;
  /** Milliseconds since 1970. */
  last_nps_prompt_at?: number;
  /** 0 to 10; nothing when the user gave none. */
  last_nps_score?: number;
  last_nps_action?: string;
  last_nps_app_version?: string;
  total_product_views?: number;
  total_scans?: number;
}

export interface AppReviewState extends AppReviewRecord {
  /** Not to be asked now. */
  has_reviewed: boolean;
}

const storageKey = 'review_data';
const promptAgainAfterMs = 90 * 24 * 60 * 60 * 1000;

const majorVersion = (version?: string) => version?.split('.')[0];

function hasReviewed({ last_nps_prompt_at, last_nps_app_version }: AppReviewRecord): boolean {
  if (!last_nps_prompt_at || Date.now() - last_nps_prompt_at > promptAgainAfterMs) return false;
  const [current, atPrompt] = [majorVersion(host.appVersion), majorVersion(last_nps_app_version)];
  return !current || !atPrompt || current === atPrompt;
}

const toReviewRecord = (stored: JsonRecord): AppReviewRecord => ({
  app_launches: toNumber(stored.app_launches) || 1,
  last_nps_prompt_at: toNumber(stored.last_nps_prompt_at),
  last_nps_score: toNumber(stored.last_nps_score),
  last_nps_action: toText(stored.last_nps_action),
  last_nps_app_version: toText(stored.last_nps_app_version),
  total_product_views: toNumber(stored.total_product_views),
  total_scans: toNumber(stored.total_scans),
});

/** Nothing when there is no record, or one that nobody can read. */
async function readStored(): Promise<JsonRecord | undefined> {
  const text = await keyValue.get(storageKey);
  try {
    return text === null ? undefined : toRecord(JSON.parse(text));
  } catch {
    return undefined;
  }
}

async function write(record: AppReviewRecord): Promise<AppReviewRecord> {
  await setOptionalStorageItem(storageKey, JSON.stringify(record));
  return record;
}

export async function fetchAppReviewState(): Promise<AppReviewState> {
  const stored = await readStored();
  const record = toReviewRecord(stored ?? {});
  if (!stored) {
    await write(record);
  } else if (stored.has_reviewed === true && !record.last_nps_prompt_at) {
    // Earlier versions only noted that the user had been asked.
    record.last_nps_prompt_at = Date.now();
    record.last_nps_app_version = host.appVersion;
    await write(record);
  }
  return { ...record, has_reviewed: hasReviewed(record) };
}

export async function saveAppReviewState(state?: AppReviewRecord): Promise<AppReviewRecord> {
  return write(toReviewRecord({ ...(state ?? (await fetchAppReviewState())) }));
}
