import type { ColorWrapper } from '@/color/ColorWrapper';
import type { MeasurementMode } from '@/color-science/MeasurementMode';
import { appEnvironment } from '../environment';
import { checkWrapperForCZ3 } from './checkWrapperForCZ3';
import type { PendingColorSearch } from './slices/app';
import { storeActions } from './storeActions';

/** Makes a search that another screen has left the current one. */
export function applyPendingSearch(pending: PendingColorSearch, mode: MeasurementMode): void {
  const { searchWrapper, searchTab, forceOnline = false } = pending;
  storeActions.setForceOnlineSearch(forceOnline);
  if (searchTab) storeActions.setActiveSearchTab(searchTab);
  if (searchWrapper) loadColor(searchWrapper, mode);
  storeActions.clearPendingColorSearch();
}

/** A colour without values for the current measurement mode stays out. */
export function loadColor(wrapper: ColorWrapper, mode: MeasurementMode): void {
  const { measurementModes } = appEnvironment();
  if (!measurementModes.wrapperSupportsMeasurementMode(wrapper, mode)) return;
  checkWrapperForCZ3(wrapper);
  storeActions.setSearchTextTerm(null);
  storeActions.setCurrentSearchWrapper(wrapper);
}
