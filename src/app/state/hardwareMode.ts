export type HardwareMode = 'zephor' | 'brantix';

/** The instrument family that the app works for. */
export const hardwareModeOf = (deviceType: string | undefined): HardwareMode =>
  deviceType === 'brantix' || deviceType === 'brantix_3' ? 'brantix' : 'zephor';
