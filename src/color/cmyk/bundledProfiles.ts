import type { ProfileEntry } from './ProfileEntry';

/** Stands in for every profile that can't be read. */
export const DEFAULT_BUNDLED_PROFILE_ID = 'CoatedGRACoL2006.icc';

/** The profiles that ship with the app. */
export const BUNDLED_PROFILES: ProfileEntry[] = [
  {
    id: DEFAULT_BUNDLED_PROFILE_ID,
    name: 'Coated GRACoL 2006',
    description: 'US premium coated commercial print (GRACoL 2006).',
    group: 'legacy',
    region: 'US',
    bytes: 654_372,
    iccVersion: '2.1',
    state: 'cached',
  },
];
