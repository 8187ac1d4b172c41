import { type InstrumentEnvironment, provideInstrumentEnvironment } from '../environment';

/** Stands in for start-up in tests, without pages, libraries and cloud. */
export const joinInstrument = (changes: Partial<InstrumentEnvironment> = {}): void =>
  provideInstrumentEnvironment({
    goBack: () => {},
    startColorLibrary: async () => {},
    calibrationReports: { upload: async () => ({ failed: 0 }), keep: async () => {} },
    ...changes,
  });
