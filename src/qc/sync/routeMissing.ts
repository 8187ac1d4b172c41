import { SettingsManager } from '@/app/settings/SettingsManager';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { toNumber, toRecord } from '@/lib/json';

/** HTTP status of a refusal. Nothing for other failures. */
const statusOf = (error: unknown): number | undefined => toNumber(toRecord(error).code);

/** Older services don't know the routes by which whole jobs are downloaded. */
export const isRouteMissingError = (error: unknown): boolean => [404, 405].includes(statusOf(error) ?? 0);

/** How long the app does without the routes before it asks for them again. */
export const WHOLE_JOB_SYNC_UNSUPPORTED_RETRY_MS = 3_600_000;

let missingSince: number | undefined;

export const wholeJobSyncRoutesKnownMissing = (now = Date.now()): boolean =>
  missingSince !== undefined && now - missingSince < WHOLE_JOB_SYNC_UNSUPPORTED_RETRY_MS;

export function markWholeJobSyncRoutesMissing(now = Date.now()): void {
  missingSince = now;
}

/** Not where the service lacks them, or the user has chosen the older ones. */
export const usesWholeJobRoutes = async (): Promise<boolean> =>
  !wholeJobSyncRoutesKnownMissing() && (await SettingsManager.getQcWholeJobSyncMode()) !== 'legacy';

/** Asks the service by the routes for whole jobs. Nothing where they aren't used. */
export async function byWholeJobRoutes<Answer>(
  pass: SyncPass,
  ask: () => Promise<Answer>,
): Promise<Answer | undefined> {
  if (!(await pass.wait(usesWholeJobRoutes()))) return undefined;
  try {
    return await ask();
  } catch (error) {
    if (!pass.isCurrent() || !isRouteMissingError(error)) throw error;
    markWholeJobSyncRoutesMissing();
    return undefined;
  }
}

/** How the log names what failed. */
export function labelFailure(label: string, error: unknown): string {
  const status = statusOf(error);
  return status === undefined ? label : `${label} (${status})`;
}
