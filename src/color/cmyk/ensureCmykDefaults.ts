import { keyValue } from '@/platform/keyValue';

const migratedKey = 'cmyk-migrated-v2';
const pendingModernDefaultKey = 'cmyk-pending-modern-default';

interface WriteOptions {
  skipAnalytics: boolean;
}

/** The settings in which the user chooses how CMYK values are made. */
export interface CmykSettings {
  getColorNotation(): Promise<string>;
  setColorNotation(notation: 'lab'): Promise<void>;
  getCmykProfile(): Promise<string | null>;
  setCmykProfile(profile: string, options: WriteOptions): Promise<void>;
  getCmykIntent(): Promise<string | null>;
  setCmykIntent(intent: string, options: WriteOptions): Promise<void>;
}

/** Profiles of earlier versions no longer exist. */
async function migrate(settings: CmykSettings): Promise<void> {
  if ((await settings.getColorNotation()) === 'cmyk') await settings.setColorNotation('lab');
  await keyValue.removeMany(['cmyk-profile', 'cmyk-intent']);
  await keyValue.set(migratedKey, '1');
}

/** Sees to it at every start that a profile and a rendering intent are chosen. */
export async function ensureCmykDefaults(settings: CmykSettings): Promise<void> {
  if (!(await keyValue.get(migratedKey))) await migrate(settings);
  if (!(await settings.getCmykIntent())) await settings.setCmykIntent('Relative', { skipAnalytics: true });
  if (!(await settings.getCmykProfile())) {
    await settings.setCmykProfile('CoatedGRACoL2006.icc', { skipAnalytics: true });
    // A newer profile takes this one's place as soon as it has been downloaded.
    await keyValue.set(pendingModernDefaultKey, '1');
  }
}
