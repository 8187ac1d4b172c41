import { ensureCmykDefaults } from '@/color/cmyk/ensureCmykDefaults';
import { storeActions } from '../state/storeActions';
import { SettingsManager } from './SettingsManager';

/** Puts the CMYK profile and intent into the central store. Without them the app starts all the same. */
export async function initCMYK(): Promise<void> {
  try {
    await ensureCmykDefaults(SettingsManager);
    const profile = await SettingsManager.getCmykProfile();
    if (profile) storeActions.setCmykProfile(profile);
    const intent = await SettingsManager.getCmykIntent();
    if (intent) storeActions.setCmykIntent(intent);
  } catch {
    // CMYK values are missing then.
  }
}
