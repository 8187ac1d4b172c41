import { shownMeasurementMode } from './shownMeasurementMode';
import { store } from './store';

// What code outside views reads of the central store; views use the hooks of `storeHooks.ts`.

export const storeIllumObs = () => {
  const { illuminantMode, stdObserverMode } = store.getState().colorNotation;
  return [illuminantMode, stdObserverMode] as const;
};
export const storeMeasurementMode = () => shownMeasurementMode(store.getState());
export const storeColorNotationMode = () => store.getState().colorNotation.colorNotationMode;
export const storeCmykProfileAndIntent = () => {
  const { cmykProfile = null, cmykIntent = null } = store.getState().colorNotation;
  return [cmykProfile, cmykIntent] as const;
};
/** "zephor" or "brantix". */
export const storeHardwareMode = () => store.getState().device.hardwareMode;
