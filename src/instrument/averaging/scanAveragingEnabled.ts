/** Whether the build lets several scans be averaged into one reading. */
export const SCAN_AVERAGING_ENABLED = process.env.EXPO_PUBLIC_SCAN_AVERAGING === '1';
