import { useAppDims } from '@/app/hooks/storeHooks';

/** Of the colour banner at rest. */
export const useExpandedTopBannerHeight = (): number => 0.45 * useAppDims().height;
