/*
 * Fills in the profile and intent settings at a start where they are missing, after a one-time
 * migration has cleared old values, and marks a default chosen by the app so that a newer profile
 * may replace it.
 */
import { keyValue } from '@/platform/keyValue';
import { DEFAULT_BUNDLED_PROFILE_ID } from './bundledProfiles';
import type { CmykSettings } from './CmykSettings';
import { isModernDefaultPending, setPendingModernDefault } from './pendingModernDefault';
import { promoteToModernDefault } from './promoteToModernDefault';

const CMYK_MIGRATED_KEY = 'cmyk-migrated-v2';
const DEFAULT_INTENT = 'Relative';

/** Profiles of earlier versions no longer exist. */
async function migrate(settings: CmykSettings): Promise<void> {
  if ((await settings.getColorNotation()) === 'cmyk') await settings.setColorNotation('lab');
  await keyValue.removeMany(['cmyk-profile', 'cmyk-intent']);
  // Written last, so a migration that was interrupted runs again at the next start.
  await keyValue.set(CMYK_MIGRATED_KEY, '1');
}

/** Sees to it at every start that a profile and a rendering intent are chosen. */
export async function ensureCmykDefaults(settings: CmykSettings): Promise<void> {
  if (!(await keyValue.get(CMYK_MIGRATED_KEY))) await migrate(settings);
  if (!(await settings.getCmykIntent()))
    await settings.setCmykIntent(DEFAULT_INTENT, { skipAnalytics: true });
  if (!(await settings.getCmykProfile())) {
    await settings.setCmykProfile(DEFAULT_BUNDLED_PROFILE_ID, { skipAnalytics: true });
    await setPendingModernDefault();
  }
  // Not awaited, so the start doesn't wait for it. The mark is stored, so a promotion still
  // pending is tried again next time.
  if (await isModernDefaultPending()) void promoteToModernDefault(settings);
}
