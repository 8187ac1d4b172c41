/*
 * Gives the rest of the app named functions for changing the store, so callers need not know
 * action types. Most functions wrap one dispatch; some first read the state to merge or skip a
 * change, and a few also write to storage. Those change the state first and do not wait for the
 * write, so screens react at once and a failed write costs only the memory across restarts.
 * Functions that call others do so through `storeActions` itself.
 */
import type { ADBase } from '@/color/ADBase';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { MeasurementMode } from '@/color-science/MeasurementMode';
import { keyValue } from '@/platform/keyValue';
import { updateAppReviewState } from '../review/updateAppReviewState';
import { setOptionalStorageItem } from '../storage/setOptionalStorageItem';
import type { ConnectionErrorInfo, DeviceConnectionStatus } from './DeviceConnectionStatus';
import { hardwareModeOf } from './hardwareMode';
import type { Notification } from './Notification';
import type { ProductSubscription } from './ProductSubscription';
import type { StoreAction } from './reducer';
import type { SearchResultTabKeys } from './SearchResultTabKeys';
import type { ServiceURLs } from './ServiceURLs';
import { startScanCooldown } from './scanCooldown';
import type { AppDims, PendingColorSearch, QpSyncState } from './slices/app';
import type { ColorNotationMode, ModeOfColor } from './slices/colorNotation';
import type { CompareViewMode, PendingCompare } from './slices/compare';
import type { ConnectedDeviceInfo, LastDeviceInfo, LastScanBatches } from './slices/device';
import { store } from './store';

/**
 * Drops the dispatched action that Redux returns, so the functions below give their callers
 * nothing to depend on.
 */
const dispatch = (action: StoreAction): void => {
  store.dispatch(action);
};

/** Keeps a text over a restart, if the storage lets it. Without a text it forgets the earlier one. */
function remember(key: string, text: string | undefined): void {
  const done = text === undefined ? keyValue.remove(key) : setOptionalStorageItem(key, text);
  // Nobody waits for this promise, so a failure has to be swallowed here or it would surface as an
  // unhandled rejection.
  done.catch(() => undefined);
}

/** Changes the central store. What must survive a restart is written after the state has changed. */
export const storeActions = {
  setColorNotationMode: (mode: ColorNotationMode) => dispatch({ type: 'SET_COLOR_NOTATION_MODE', mode }),
  setStdObserver: (mode: Observer) => dispatch({ type: 'SET_STD_OBSERVER', mode }),
  setIlluminant: (mode: Illuminant) => dispatch({ type: 'SET_ILLUM', mode }),
  // Also ends the temporary mode of a single colour, as the reducer clears it in the same step.
  setMeasurementMode: (mode: MeasurementMode) => dispatch({ type: 'SET_MEASUREMENT_MODE', mode }),
  // Call it after `setCurrentSearchWrapper` for the same colour, because setting a search colour
  // clears this mode.
  setModeOfColor: (modeOfColor: ModeOfColor) => dispatch({ type: 'SET_MODE_OF_COLOR', modeOfColor }),
  setDeltaEType: (deltaEType: DeltaFormula) => dispatch({ type: 'SET_DELTA_E_TYPE', deltaEType }),
  setCmykProfile: (cmykProfile?: string) => dispatch({ type: 'SET_CMYK_PROFILE', cmykProfile }),
  setCmykIntent: (cmykIntent?: string) => dispatch({ type: 'SET_CMYK_INTENT', cmykIntent }),
  setMetamerismEnabled: (metamerismEnabled: boolean) =>
    dispatch({ type: 'SET_METAMERISM_ENABLED', metamerismEnabled }),
  setDeltaTolerance: (tolerance: number) => dispatch({ type: 'SET_GLOBAL_TOLERANCE', tolerance }),

  setConnectionState: (connectionState: DeviceConnectionStatus) =>
    dispatch({ type: 'SET_CONNECTION_STATE', connectionState }),
  setConnectionError: (connectionErrorState: ConnectionErrorInfo) =>
    dispatch({ type: 'SET_CONNECTION_ERROR', connectionErrorState }),
  clearConnectionError: () => dispatch({ type: 'CLEAR_CONNECTION_ERROR' }),
  // The press stays set until a screen takes it with `clearButtonPress`.
  setButtonPress: () => dispatch({ type: 'SET_BUTTON_PRESS' }),
  clearButtonPress: () => dispatch({ type: 'CLEAR_BUTTON_PRESS' }),
  setDeviceBatteryLevel: (level: number) => dispatch({ type: 'SET_BATT_LEVEL', level }),
  setHardwareMode: (mode: string) => dispatch({ type: 'SET_HARDWARE_MODE', mode }),
  // Derives the instrument family from the device type, then sets it by the same action as
  // `setHardwareMode`.
  setHardwareModeFromDeviceType: (deviceType?: string) =>
    dispatch({ type: 'SET_HARDWARE_MODE', mode: hardwareModeOf(deviceType) }),
  setDeviceScanningCooldown: startScanCooldown,
  setLastScanBatches: (batches: LastScanBatches | null) =>
    dispatch({ type: 'SET_LAST_SCAN_BATCHES', batches }),
  setLastConnectedDevice(deviceInfo: LastDeviceInfo | null): void {
    dispatch({ type: 'SET_LAST_CONNECTED_DEVICE', deviceInfo });
    // Null removes the stored entry, so a forgotten instrument does not come back at the next
    // start.
    remember('last_device_info', deviceInfo ? JSON.stringify(deviceInfo) : undefined);
  },
  setConnectedDeviceInfo: (info: ConnectedDeviceInfo | null) =>
    dispatch({ type: 'SET_CONNECTED_DEV_INFO', info }),
  /** Does nothing while no instrument is connected. */
  patchConnectedDeviceInfo(fields: Partial<ConnectedDeviceInfo>): void {
    const info = store.getState().device.connectedDeviceInfo;
    // Copies the known details and lays the new fields over them: { battery_percent: 80 } changes
    // the percentage and keeps serial and firmware. A field given explicitly as undefined would
    // overwrite the known value.
    if (info) dispatch({ type: 'SET_CONNECTED_DEV_INFO', info: { ...info, ...fields } });
  },
  setConnectedDeviceNeedsCalibration: (needsCalibration: boolean) =>
    dispatch({ type: 'SET_CONNECTED_DEVICE_NEEDS_CALIBRATION', needsCalibration }),
  // Null and a missing argument differ: null is stored as null, a missing list as an empty one.
  setConnectedDeviceSupportedBatches: (batches?: readonly string[] | null) =>
    dispatch({ type: 'SET_CONNECTED_DEVICE_SUPPORTED_BATCHES', batches }),
  setDeviceIncompatibleWithPackageBatch: (incompatible: boolean) =>
    dispatch({ type: 'SET_DEVICE_INCOMPATIBLE_WITH_PACKAGE_BATCH', incompatible }),
  setHasConnectedToCZ3(value: boolean): void {
    dispatch({ type: 'SET_HAS_CONNECTED_TO_CZ3', value });
    // False is stored by removing the key, so a missing entry and false mean the same when
    // loading.
    remember('has_connected_to_cz3', value ? 'true' : undefined);
  },
  // Restores the flag from storage, or works it out from the instrument connected last. The second
  // way needs `lastConnectedDevice` to be in the state already, so restore that first. If neither
  // applies, the flag is left as it is and not set to false. A failed read rejects the returned
  // promise, which the caller has to handle.
  async loadHasConnectedToCZ3FromStorage(): Promise<void> {
    // Dispatches directly, since the value just came from storage and need not be written back.
    if ((await keyValue.get('has_connected_to_cz3')) === 'true') {
      dispatch({ type: 'SET_HAS_CONNECTED_TO_CZ3', value: true });
    } else if (store.getState().device.lastConnectedDevice?.deviceModel === 'color_zephor_3') {
      // Goes through the setter so that the flag is stored too. It then holds at later starts,
      // even when another type of instrument has become the last one.
      storeActions.setHasConnectedToCZ3(true);
    }
  },

  pauseNotifications: () => dispatch({ type: 'PAUSE_NOTIFICATIONS' }),
  resumeNotifications: () => dispatch({ type: 'RESUME_NOTIFICATIONS' }),
  addNotification: (notification: Notification) => dispatch({ type: 'ADD_NOTIFICATION', notification }),
  removeNotification: (notification: Notification) => dispatch({ type: 'REMOVE_NOTIFICATION', notification }),
  setAppDimensions: (dims: AppDims) => dispatch({ type: 'SET_APP_DIMS', dims }),
  // Sends just this flag; the two functions that follow do likewise with theirs.
  setUseSQLiteSearch: (useSQLiteSearch: boolean) =>
    dispatch({ type: 'SET_DEV_FEATURES', devFeatures: { useSQLiteSearch } }),
  setShowDevMatchInfo: (showDevMatchInfo: boolean) =>
    dispatch({ type: 'SET_DEV_FEATURES', devFeatures: { showDevMatchInfo } }),
  setColorFamilyBrowsing: (colorFamilyBrowsing: boolean) =>
    dispatch({ type: 'SET_DEV_FEATURES', devFeatures: { colorFamilyBrowsing } }),
  // The default is evaluated at the call, so leaving out the date records the current time.
  setAppDataSynced: (date = new Date()) => dispatch({ type: 'SET_APPDATA_SYNC_DATE', date }),
  setQpSyncState: (syncState: QpSyncState) => dispatch({ type: 'SET_QP_SYNC_STATE', syncState }),
  addProductGroupSync(id: string): void {
    const { qpSyncState } = store.getState().app;
    const { currentlySyncingLibraries } = qpSyncState;
    // A group already listed is not added twice, since one removal takes out every entry with its
    // id. Nothing is dispatched then, so `isSyncing` is not touched either.
    if (currentlySyncingLibraries.includes(id)) return;
    storeActions.setQpSyncState({
      ...qpSyncState,
      isSyncing: true,
      currentlySyncingLibraries: [...currentlySyncingLibraries, id],
    });
  },
  // The caller says whether synchronising goes on; it is not worked out from the list. Removing
  // 'a' from ['a', 'b'] leaves ['b'] with `isSyncing` true, and the last removal should pass false
  // to end it.
  removeProductGroupSync(id: string, isSyncing = true): void {
    const { qpSyncState } = store.getState().app;
    // Dispatches even when the id is not listed, so `isSyncing` still takes the given value.
    storeActions.setQpSyncState({
      ...qpSyncState,
      isSyncing,
      currentlySyncingLibraries: qpSyncState.currentlySyncingLibraries.filter((library) => library !== id),
    });
  },
  setHideScanColorValues: (value: boolean) => dispatch({ type: 'SET_HIDE_SCAN_VALUES', value }),
  setScanAveragingMode: (value: number) => dispatch({ type: 'SET_SCAN_AVERAGING_MODE', value }),
  setScanAveragingDevForce: (value: boolean) => dispatch({ type: 'SET_SCAN_AVERAGING_DEV_FORCE', value }),
  setServiceURLS: (urls: ServiceURLs) => dispatch({ type: 'SET_SERVICE_URLS', urls }),
  /** Also counts the view for the question whether the user likes the app. */
  incrementSessionProductViewCount(): void {
    dispatch({ type: 'INCREMENT_SESSION_PRODUCT_VIEW_COUNT' });
    // Runs on its own after the session count has changed; if it fails, the session count stands
    // and the caller hears nothing.
    updateAppReviewState.incrementProductViews().catch(() => undefined);
  },
  incrementSessionInspectionCount: () => dispatch({ type: 'INCREMENT_SESSION_INSPECTION_COUNT' }),
  setPendingColorSearch: (pendingColorSearch: PendingColorSearch) =>
    dispatch({ type: 'SET_PENDING_COLOR_SEARCH', pendingColorSearch }),
  clearPendingColorSearch: () => dispatch({ type: 'CLEAR_PENDING_COLOR_SEARCH' }),
  // One action that reaches several slices, which return to their initial state. Colour notation
  // settings have no case for it and stay. Stored entries such as 'last_device_info' are not
  // removed here.
  resetStoreForLogout: () => dispatch({ type: 'LOGOUT_RESET' }),

  // Without an argument it takes back the choice of mode.
  setCompareMode: (mode?: CompareViewMode) => dispatch({ type: 'SET_COMPARE_MODE', mode }),
  setCurrentCompareStandard: (wrapper?: ColorWrapper) =>
    dispatch({ type: 'SET_CURRENT_COMPARE_STANDARD', wrapper }),
  setCurrentCompareSample: (wrapper?: ColorWrapper) =>
    dispatch({ type: 'SET_CURRENT_COMPARE_SAMPLE', wrapper }),
  setCurrentCompareInspection: (inspection?: ADBase) =>
    dispatch({ type: 'SET_CURRENT_COMPARE_INSPECTION', inspection }),
  // Keeps the chosen mode and a pending comparison.
  clearCurrentCompare: () => dispatch({ type: 'CLEAR_CURRENT_COMPARE' }),
  // Replaces a pending comparison that has not been taken yet; there is no queue.
  setPendingCompare: (pendingCompare: PendingCompare) =>
    dispatch({ type: 'SET_PENDING_COMPARE', pendingCompare }),
  clearPendingCompare: () => dispatch({ type: 'CLEAR_PENDING_COMPARE' }),

  // Drops the filters when the package id changes, so call `setFilterSet` after this, not before.
  setProductSubscription: (productSubscription?: ProductSubscription) =>
    dispatch({ type: 'SET_PRODUCT_SUBSCRIPTION', productSubscription }),
  setFilterSet: (fs: ProductFilterSet | null) => dispatch({ type: 'SET_PRODUCT_FILTERSET', fs }),
  // Two slices respond: product search stores the colour, and colour notation ends the temporary
  // mode unless the wrapper is null.
  setCurrentSearchWrapper: (wrapper: ColorWrapper | null) =>
    dispatch({ type: 'SET_CURRENT_SEARCH_WRAPPER', wrapper }),
  setActiveSearchTab: (tab: SearchResultTabKeys) => dispatch({ type: 'SET_ACTIVE_SEARCH_TAB', tab }),
  setSearchTextTerm: (textTerm: string | null) => dispatch({ type: 'SET_SEARCH_TEXT_TERM', textTerm }),
  // Clears colour, text, forced online search and scanning flag, but leaves package, filters and
  // tab.
  clearColorSearch: () => dispatch({ type: 'CLEAR_COLOR_SEARCH' }),
  setForceOnlineSearch: (forceOnline: boolean) => dispatch({ type: 'SET_FORCE_ONLINE_SEARCH', forceOnline }),
  setIsScanning: (isScanning: boolean) => dispatch({ type: 'SET_IS_SCANNING', isScanning }),

  // Null also discards the cached items of the palettes; an empty list does not.
  setPalettes: (palettes: ADBase[] | null) => dispatch({ type: 'SET_PALETTES', palettes }),
  // Replaces the items of this palette as a whole, so pass the full list and not just additions.
  setPaletteItems: (paletteUUID: string, paletteItems: ADBase[]) =>
    dispatch({ type: 'SET_PALETTE_ITEMS', paletteUUID, paletteItems }),
};
