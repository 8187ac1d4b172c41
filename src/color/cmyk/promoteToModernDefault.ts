import { DEFAULT_BUNDLED_PROFILE_ID } from './bundledProfiles';
import type { CmykSettings } from './CmykSettings';
import { profileRegistry } from './ProfileRegistry';
import { chooseInTurn, clearPendingModernDefault, isModernDefaultPending } from './pendingModernDefault';

const MODERN_DEFAULT_PROFILE = 'GRACoL2013_CRPC6.icc';

/**
 * Downloads the newer default profile and puts it in the place of the built-in one, unless the user has chosen a
 * profile meanwhile. What fails is tried again at the next start.
 */
export async function promoteToModernDefault(
  settings: Pick<CmykSettings, 'getCmykProfile' | 'setCmykProfile'>,
): Promise<void> {
  try {
    await profileRegistry.ensureCached(MODERN_DEFAULT_PROFILE);
    await chooseInTurn(async () => {
      const isBuiltIn = (await settings.getCmykProfile()) === DEFAULT_BUNDLED_PROFILE_ID;
      if (isBuiltIn && (await isModernDefaultPending())) {
        await settings.setCmykProfile(MODERN_DEFAULT_PROFILE, { skipAnalytics: true });
      }
      await clearPendingModernDefault();
    });
  } catch {
    // The mark stays.
  }
}
