/*
 * Records each share with everything it was given and opens nothing, so both promises settle at
 * once.
 */
import { recordCall } from '../bench/callLog';
import type { Share } from './types';

export const share: Share = {
  file: async (shared) => void recordCall('share', 'file', shared),
  link: async (shared) => void recordCall('share', 'link', shared),
};
