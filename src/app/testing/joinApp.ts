import { CurrentUser } from '@/account/CurrentUser';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { type AppEnvironment, provideAppEnvironment } from '../environment';

/** Stands in for start-up in tests, with the real layers above but without screens. */
export const joinApp = (changes: Partial<AppEnvironment> = {}): void =>
  provideAppEnvironment({
    currentUser: CurrentUser,
    measurementModes: MeasurementModeManager,
    connectionManager: ConnectionManager,
    navigate: () => {},
    resetToAuthCheckScreen: () => {},
    signOut: async () => {},
    ...changes,
  });
