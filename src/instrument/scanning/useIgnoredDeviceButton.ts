import { storeActions } from '@/app/state/storeActions';
import { useDeviceButtonPresses } from './useDeviceButtonPresses';

/** For a page without scans. A press that nobody takes would start one on the page below once the user is back there. */
export const useIgnoredDeviceButton = (): void => useDeviceButtonPresses(storeActions.clearButtonPress);
