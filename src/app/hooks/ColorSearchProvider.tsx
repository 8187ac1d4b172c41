/*
 * Joins the store to the search context: selectors supply the values, and the setters are store
 * actions whose results come back through those selectors. Three effects react to a new instrument
 * model, to a search left by another screen and to a measurement mode that the colour does not
 * support.
 */
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { appEnvironment } from '../environment';
import { applyPendingSearch } from '../state/applyPendingSearch';
import { storeActions } from '../state/storeActions';
import { useMeasurementMode } from './storeHooks';
import { ColorSearchContext } from './useColorSearchContext';
import { useRootState } from './useRootState';

/** Holds the colour search of the match screen, so that it survives a change of screens. */
export function ColorSearchProvider({ children }: PropsWithChildren) {
  const searchWrapper = useRootState(({ productSearch }) => productSearch.currentSearchWrapper);
  const activeSearchTab = useRootState(({ productSearch }) => productSearch.activeSearchTab);
  const textTerm = useRootState(({ productSearch }) => productSearch.textTerm);
  const pendingSearch = useRootState(({ app }) => app.pendingColorSearch);
  const connectedModel = useRootState(({ device }) => device.connectedDeviceInfo?.model.name);
  const measurementMode = useMeasurementMode();

  // Colours of one instrument say little about those of another. One that only went to sleep changes nothing.
  const lastModel = useRef(connectedModel);
  // The ref keeps the last known model while nothing is connected. From color_zephor_3 to none and
  // back clears nothing; from color_zephor_3 to none to brantix_3 clears the search. Without the
  // early return a disconnect would overwrite the remembered model.
  useEffect(() => {
    if (!connectedModel) return;
    if (lastModel.current && lastModel.current !== connectedModel) storeActions.clearColorSearch();
    lastModel.current = connectedModel;
  }, [connectedModel]);

  useEffect(() => {
    if (pendingSearch) applyPendingSearch(pendingSearch);
  }, [pendingSearch]);

  // The mode is a dependency too, so a switch to a mode that the current colour lacks is also
  // corrected. Once the mode fits, the check returns early and the effect settles.
  useEffect(() => {
    const { measurementModes } = appEnvironment();
    if (!searchWrapper || measurementModes.wrapperSupportsMeasurementMode(searchWrapper, measurementMode)) {
      return;
    }
    measurementModes.ensureMeasurementModeForWrapper(searchWrapper);
  }, [searchWrapper, measurementMode]);

  return (
    <ColorSearchContext
      value={{
        searchWrapper,
        activeSearchTab,
        textTerm,
        setSearchWrapper: storeActions.setCurrentSearchWrapper,
        setActiveSearchTab: storeActions.setActiveSearchTab,
        setTextTerm: storeActions.setSearchTextTerm,
        clearSearch: storeActions.clearColorSearch,
      }}
    >
      {children}
    </ColorSearchContext>
  );
}
