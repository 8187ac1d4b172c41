import { type AccountEnvironment, provideAccountEnvironment } from '../environment';

const nothing = async () => {};

/** Stands in for start-up in tests: the layers above do nothing, but for the changes. */
export const joinAccount = (changes: Partial<AccountEnvironment> = {}): void =>
  provideAccountEnvironment({
    resetToLogin: () => {},
    resetTolvaneWelcomeSeen: nothing,
    unpairInstrument: nothing,
    clearCalibrationCaches: nothing,
    forgetSavedInstrument: nothing,
    ensureMeasurementModeForPackageBatch: nothing,
    unsubscribeRealtimeTopics: () => {},
    closeDatabase: nothing,
    deleteAccountData: nothing,
    bequeathGuestData: nothing,
    ...changes,
  });
