import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { MeasurementMode } from './state/MeasurementMode';
import type { DeviceState, LastDeviceInfo } from './state/slices/device';

/**
 * What the app's state, settings, dialogs and tracking ask of the layers above them. Start-up hands it in before
 * the first of them runs.
 */
export interface AppEnvironment {
  currentUser: CurrentUser;
  reviewState: {
    incrementProductViews(): Promise<unknown>;
    incrementScans(): Promise<unknown>;
  };
  getLastDeviceInfo(): Promise<LastDeviceInfo | null>;
  checkWrapperForCZ3(wrapper: ProductWithSelectedColor): void;
  measurementModes: MeasurementModes;
  navigate(target: { routeName: string; params?: object }): void;
  logoutUser(): Promise<void>;
}

/** The signed-in account. */
export interface CurrentUser {
  developerOptionsEnabled: boolean;
  readonly developerOptionsDefaultEnabled: boolean;
}

export interface MeasurementModes {
  /** As it is stored. */
  readonly MeasurementMode: Promise<string | null>;
  initMeasurementMode(): Promise<void>;
  setMeasurementMode(mode: MeasurementMode): Promise<void>;
  loadStoredScanBatches(): Promise<void>;
  updateBatchesFromScan(batchedLabs: readonly BatchedLabColor[], model?: string): Promise<void>;
  wrapperSupportsMeasurementMode(wrapper: ProductWithSelectedColor, mode: MeasurementMode): boolean;
  ensureMeasurementModeForWrapper(wrapper: ProductWithSelectedColor): Promise<void>;
  /** The batch in which colours are evaluated. */
  deduceTargetBatch(
    from: Pick<DeviceState, 'batchRestriction' | 'lastConnectedBatch' | 'lastConnectedDevice'> & {
      measurement_mode: MeasurementMode;
    },
  ): string | null | undefined;
}

let provided: AppEnvironment | undefined;

export const provideAppEnvironment = (environment: AppEnvironment): void => {
  provided = environment;
};

export function appEnvironment(): AppEnvironment {
  if (!provided) throw new Error('provideAppEnvironment must run before the app starts.');
  return provided;
}
