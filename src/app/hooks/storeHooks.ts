import { observerText } from '@/color-science/conditions';
import { hasSameFilters } from '../state/hasSameFilters';
import { shownMeasurementMode } from '../state/shownMeasurementMode';
import { CompareViewMode } from '../state/slices/compare';
import { useRootState } from './useRootState';

// What views read of the central store. Each hook draws its view again only when its own value changes.

export const useColorMode = () => useRootState(({ colorNotation }) => colorNotation.colorNotationMode);
export const useMeasurementMode = () => useRootState(shownMeasurementMode);
export const useDeltaEType = () => useRootState(({ colorNotation }) => colorNotation.deltaEType);
export const useGlobalTolerance = () => useRootState(({ colorNotation }) => colorNotation.deltaTolerance);
export const useMetamerismEnabled = () =>
  useRootState(({ colorNotation }) => colorNotation.metamerismEnabled);
export const useCMYKProfileAndIntent = () =>
  [
    useRootState(({ colorNotation }) => colorNotation.cmykProfile),
    useRootState(({ colorNotation }) => colorNotation.cmykIntent),
  ] as const;
/** Both, then the texts that stand for them. */
export const useIlluminantAndObserver = () => {
  const illuminant = useRootState(({ colorNotation }) => colorNotation.illuminantMode);
  const observer = useRootState(({ colorNotation }) => colorNotation.stdObserverMode);
  return [illuminant, observer, illuminant, observerText(observer)] as const;
};

export const useConnectionState = () => useRootState(({ device }) => device.connectionState);
export const useConnectedDeviceNeedsCalibration = () =>
  useRootState(({ device }) => device.connectedDeviceNeedsCalibration);
export const useConnectedDeviceSupportedBatches = () =>
  useRootState(({ device }) => device.connectedDeviceSupportedBatches);
export const useLastConnectedDevice = () => useRootState(({ device }) => device.lastConnectedDevice);
export const useHasConnectedToCZ3 = () => useRootState(({ device }) => device.hasConnectedToCZ3);
/** "zephor" or "brantix". */
export const useHardwareMode = () => useRootState(({ device }) => device.hardwareMode);
/** Seconds until the next scan is allowed; changes three times a second while it runs. */
export const useDeviceScanCooldown = () => useRootState(({ device }) => device.deviceScanCooldown);

export const useAppDims = () => useRootState(({ app }) => app.appDims);
export const useDevFeatures = () => useRootState(({ app }) => app.devFeatures);
export const useUseSQLiteSearch = () => useRootState(({ app }) => app.devFeatures.useSQLiteSearch);
export const useHideScanValues = () => useRootState(({ app }) => app.hideScanValues);
export const useScanAveragingMode = () => useRootState(({ app }) => app.scanAveraging.mode);
export const useScanAveragingDevForce = () => useRootState(({ app }) => app.scanAveraging.devForceEnabled);
export const useSessionMetrics = () => useRootState(({ app }) => app.sessionMetrics);
export const useAppDataSyncDate = () =>
  useRootState(
    ({ app }) => app.appDataSyncDate,
    (a, b) => a.getTime() === b.getTime(),
  );

export const useIsScanning = () => useRootState(({ productSearch }) => productSearch.isScanning);
export const useFilterSet = () =>
  useRootState(({ productSearch }) => productSearch.productFilterSet, hasSameFilters);
/** Items of the palette with this uuid, once they are loaded. */
export const usePaletteItemsState = (uuid: string) =>
  useRootState(({ palettes }) => palettes.paletteItems[uuid]);
/** Until the user chooses, the advanced view shows unless scan values are hidden. */
export const useCompareMode = () =>
  useRootState(
    ({ compare, app }) =>
      compare.mode ?? (app.hideScanValues ? CompareViewMode.Basic : CompareViewMode.Advanced),
  );
