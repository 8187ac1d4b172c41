/*
 * Hands colours or a stored inspection to the compare page by way of the store, then brings its
 * tab forward. The exported functions all lead to `showCompare`; the navigation object they take
 * plays no part in it, because `showMainTab` finds the navigator itself.
 */
import type { PendingCompare, StoredComparison } from '@/app/state/slices/compare';
import { storeActions } from '@/app/state/storeActions';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { themeManager } from '@/theme/themeManager';
import { showMainTab } from './mainTab';

/** The compare page takes the request from the store; it also stands beside quality control. */
function showCompare(request: Omit<PendingCompare, 'timestamp'>) {
  // Stored before the tab is shown, so that the page finds the request when it comes up. The
  // timestamp tells apart two requests for the same colour made at different times.
  storeActions.setPendingCompare({ ...request, timestamp: Date.now() });
  showMainTab('compare', themeManager.shouldEnableQCFeatures ? { screen: 'Compare' } : undefined);
}

export const navigateToCompare = (
  _navigation: unknown,
  { standardWrapper, sampleWrapper, inspection }: Omit<PendingCompare, 'timestamp'>,
): void => showCompare({ standardWrapper, sampleWrapper, inspection });

export const loadInspectionIntoCompare = (_navigation: unknown, inspection: StoredComparison): void =>
  showCompare({ inspection });

/** Asks on which side of the comparison the colour goes. */
export function loadIntoCompare(navigation: unknown, wrapper: ColorWrapper): void {
  const [asStandard, asSample] = themeManager.loadIntoCompareStrings;
  // Gives back a handler instead of acting, so nothing is stored before an answer is pressed, and
  // cancelling changes nothing.
  const load = (request: Omit<PendingCompare, 'timestamp'>) => () => navigateToCompare(navigation, request);
  dialogs.alert(strings.products.load_inspect, '', [
    { text: asStandard, onPress: load({ standardWrapper: wrapper }) },
    { text: asSample, onPress: load({ sampleWrapper: wrapper }) },
    { text: strings.buttons.cancel, style: 'cancel' },
  ]);
}
