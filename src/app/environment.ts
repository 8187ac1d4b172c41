import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { MeasurementMode } from './state/MeasurementMode';
import type { ProductSubscription } from './state/ProductSubscription';
import type { DeviceState, LastDeviceInfo } from './state/slices/device';
import type { AnalyticsSummaries, TrackedInstrument } from './tracking/AnalyticsSummaries';

/**
 * What the app's state, settings, dialogs and tracking ask of the layers above them. Start-up hands it in before
 * the first of them runs. The optional member belongs to a capability that the app can run without.
 */
export interface AppEnvironment {
  currentUser: CurrentUser;
  updateAppReviewState: {
    incrementProductViews(): Promise<unknown>;
    incrementScans(): Promise<unknown>;
  };
  getLastDeviceInfo(): Promise<LastDeviceInfo | null>;
  checkWrapperForCZ3(wrapper: ProductWithSelectedColor): void;
  analyticsSummaries: AnalyticsSummaries;

  navigate(target: { routeName: string; params?: object }): void;
  logoutUser(): Promise<unknown>;

  measurementModes: MeasurementModes;
  connectionManager?: {
    readonly connectedDevice?: TrackedInstrument | null;
    /** Without an instrument that of the connected one, or of the latest attempt to connect. */
    getDiagnosticContext(device?: TrackedInstrument | null): Record<string, string>;
  };
}

/** The signed-in account. */
export interface CurrentUser {
  readonly user?: { email?: string } | null;
  readonly active_subscription?: ProductSubscription | null;
  readonly isAnonymous: boolean;
  /** The address was made by the app, even where such accounts count as full ones. */
  readonly isUsingAnonymousEmail: boolean;
  readonly fetchHelper: { post(url: string, body: object): Promise<unknown> };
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
