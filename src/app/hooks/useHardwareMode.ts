import { useRootState } from './useRootState';

/** "zephor" or "brantix". */
export const useHardwareMode = () => useRootState(({ device }) => device.hardwareMode);
