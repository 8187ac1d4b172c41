import type { LabCoordinates } from '@/color-science/cieLab';
import type { Cmyk } from '@/color-science/cmykDistance';
import { profileRegistry } from './ProfileRegistry';

// For quality control and exports, which convert thousands of colours without a wait.

export const prepareCmykProfile = (id: string): Promise<void> => profileRegistry.prepare(id);

export const isCmykProfilePrepared = (id: string): boolean => profileRegistry.isPrepared(id);

/** Percent of full ink for a Lab under D50 and 2°; nothing until the profile is prepared. */
export function cmykPercentForLab(id: string, intent: string, lab: LabCoordinates): Cmyk | undefined {
  const fractions = profileRegistry.labToCmykSync(id, intent, lab);
  if (!fractions) return undefined;
  const { c, m, y, k } = fractions;
  return { c: 100 * c, m: 100 * m, y: 100 * y, k: 100 * k };
}

export const downloadCmykProfile = (id: string): Promise<void> => profileRegistry.ensureCached(id);
