/** What the account layer asks of the layers above it. Start-up hands it in before the first request. */
export interface AccountEnvironment {
  /** Back to the signed-out state, with the support page on top when asked for. */
  resetToLogin(contactSupport: boolean): void;
  /** The welcome pages show again to the next user. */
  resetTolvaneWelcomeSeen(): Promise<void>;

  unpairInstrument(): Promise<unknown>;
  clearCalibrationCaches(): Promise<unknown>;
  forgetSavedInstrument(): Promise<unknown>;
  /** Without batches the package takes readings of every kind. */
  ensureMeasurementModeForPackageBatch(batches: string[] | undefined): Promise<unknown>;

  unsubscribeRealtimeTopics(): void;
  closeDatabase(): Promise<unknown>;
  /** What the phone has of an account that exists no more. */
  deleteAccountData(email: string, packageIds: readonly number[]): Promise<unknown>;
  /**
   * Whatever a guest has made is to go over to the heir, or to the next person on this phone. A color that wanted an
   * account to be saved goes to the heir, also without a guest. Never fails.
   */
  bequeathGuestData(guestEmail?: string, heirEmail?: string): Promise<unknown>;
}

let provided: AccountEnvironment | undefined;

export const provideAccountEnvironment = (environment: AccountEnvironment): void => {
  provided = environment;
};

export function accountEnvironment(): AccountEnvironment {
  if (!provided) throw new Error('provideAccountEnvironment must run before the first request.');
  return provided;
}
