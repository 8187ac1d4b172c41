import { useRootState } from './useRootState';

/** Seconds until the next scan is allowed; changes three times a second while it runs. */
export const useDeviceScanCooldown = () => useRootState(({ device }) => device.deviceScanCooldown);
