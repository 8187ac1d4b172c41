import type { CalibrationRecord } from './calibration/recordCalibration';

/** What the instrument layer asks of the layers above it. Start-up hands it in before an instrument connects. */
export interface InstrumentEnvironment {
  /** Leaves the page for connecting, if that is the one that the user is on. */
  goBack(): unknown;
  /** Starts the colour library anew for the active package. */
  startColorLibrary(): Promise<unknown>;
  calibrationReports: {
    /** Answers how many records the cloud didn't take. */
    upload(record: CalibrationRecord): Promise<{ failed: number }>;
    /** Stores the record until the next sync. */
    keep(record: CalibrationRecord): Promise<unknown>;
  };
}

let provided: InstrumentEnvironment | undefined;

export const provideInstrumentEnvironment = (environment: InstrumentEnvironment): void => {
  provided = environment;
};

export function instrumentEnvironment(): InstrumentEnvironment {
  if (!provided) throw new Error('provideInstrumentEnvironment must run before an instrument connects.');
  return provided;
}
