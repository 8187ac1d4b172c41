import { createContext, useContext } from 'react';
import { useAppDims } from '@/app/hooks/storeHooks';

/** What the texts of the page's colour banner need; 0 as long as nobody has measured them. */
export const BannerContentHeight = createContext(0);

/** Of the colour banner at rest. */
export const useExpandedTopBannerHeight = (): number =>
  Math.max(0.45 * useAppDims().height, useContext(BannerContentHeight));

const leastForDetails = 250;

/** Whether the banner would leave the details too little of a low window. */
export const useIsBannerCrowded = (): boolean =>
  useAppDims().height - useContext(BannerContentHeight) < leastForDetails;
