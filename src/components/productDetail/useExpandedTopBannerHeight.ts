import { createContext, useContext } from 'react';
import { useAppDims } from '@/app/hooks/storeHooks';

/** What the texts of the page's colour banner need; 0 as long as nobody has measured them. */
export const BannerContentHeight = createContext(0);

/** Whether a low window, or a browser's enlarged texts, leave a resting banner too little. */
export const useIsBannerCrowded = (): boolean =>
  useContext(BannerContentHeight) > restingHeight(useAppDims());

const restingHeight = ({ height }: { height: number }) => 0.45 * height;

/** Of the colour banner at rest. */
export const useExpandedTopBannerHeight = (): number =>
  Math.max(restingHeight(useAppDims()), useContext(BannerContentHeight));
