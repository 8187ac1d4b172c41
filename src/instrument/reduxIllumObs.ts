import { store } from '@/app/state/store';
import type { Illuminant, Observer } from '@/color-science/conditions';

/** The conditions under which colours are shown, for use outside a view. Views take `useIlluminantAndObserver`. */
export function reduxIllumObs(): [Illuminant, Observer] {
  const { illuminantMode, stdObserverMode } = store.getState().colorNotation;
  return [illuminantMode, stdObserverMode];
}
