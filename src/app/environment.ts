import type { CurrentUser } from '@/account/CurrentUser';
import type { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import type { RouteTarget } from '@/navigation/RouteParams';
import type { TrackedInstrument } from './tracking/trackedRecords';

/**
 * What the app's state, settings, dialogs and tracking ask of the layers above them. Start-up hands it in before
 * the first of them runs.
 */
export interface AppEnvironment {
  currentUser: typeof CurrentUser;
  measurementModes: typeof MeasurementModeManager;

  navigate(target: RouteTarget): void;
  /** Starts the app anew, as after a change of the package. */
  resetToAuthCheckScreen(): void;
  signOut(): Promise<unknown>;

  connectionManager: {
    readonly connectedDevice?: TrackedInstrument | null;
    /** Without an instrument that of the connected one, or of the latest attempt to connect. */
    getDiagnosticContext(device?: TrackedInstrument | null): Record<string, string>;
  };
}

let provided: AppEnvironment | undefined;

export const provideAppEnvironment = (environment: AppEnvironment): void => {
  provided = environment;
};

export function appEnvironment(): AppEnvironment {
  if (!provided) throw new Error('provideAppEnvironment must run before the app starts.');
  return provided;
}
