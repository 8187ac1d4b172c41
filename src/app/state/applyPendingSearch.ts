import type { ColorWrapper } from '@/color/ColorWrapper';
import { appEnvironment } from '../environment';
import { checkWrapperForCZ3 } from './checkWrapperForCZ3';
import type { PendingColorSearch } from './slices/app';
import { storeActions } from './storeActions';

/** Makes a search that another screen has left the current one. */
export function applyPendingSearch(pending: PendingColorSearch): void {
  const { searchWrapper, searchTab, forceOnline = false } = pending;
  storeActions.setForceOnlineSearch(forceOnline);
  if (searchTab) storeActions.setActiveSearchTab(searchTab);
  if (searchWrapper) loadColor(searchWrapper);
  storeActions.clearPendingColorSearch();
}

export function loadColor(wrapper: ColorWrapper): void {
  checkWrapperForCZ3(wrapper);
  storeActions.setSearchTextTerm(null);
  storeActions.setCurrentSearchWrapper(wrapper);
  appEnvironment().measurementModes.ensureMeasurementModeForWrapper(wrapper);
}
