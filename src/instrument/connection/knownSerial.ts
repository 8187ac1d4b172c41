/** Some instruments go by "UNKNOWN" until their first pairing. */
export const knownSerial = (serial?: string): string | undefined =>
  serial?.trim().toUpperCase() === 'UNKNOWN' ? undefined : serial;
