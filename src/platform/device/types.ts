export interface PowerState {
  /** 0 to 1. */
  batteryLevel: number;
  batteryState: 'unknown' | 'unplugged' | 'charging' | 'full';
  lowPowerMode: boolean;
}

/** What support wants to know of the phone. Every call answers, whatever the phone hides. */
export interface Device {
  appName(): Promise<string>;
  bundleId(): Promise<string>;
  /** Version and build. */
  readableVersion(): Promise<string>;
  /** Milliseconds since the epoch; 0 when unknown. */
  firstInstallTime(): Promise<number>;
  lastUpdateTime(): Promise<number>;
  systemName(): Promise<string>;
  systemVersion(): Promise<string>;
  manufacturer(): Promise<string>;
  brand(): Promise<string>;
  model(): Promise<string>;
  hardwareId(): Promise<string>;
  deviceClass(): Promise<'Handset' | 'Tablet'>;
  deviceName(): Promise<string>;
  /** Tells an iPhone from the one whose backup it was set up from. Empty when unknown, and on all other phones. */
  iphoneId(): Promise<string>;
  isTablet(): Promise<boolean>;
  hasNotch(): Promise<boolean>;
  /** In bytes, like all sizes here. */
  totalMemory(): Promise<number>;
  usedMemory(): Promise<number>;
  diskCapacity(): Promise<number>;
  freeDisk(): Promise<number>;
  supportedAbis(): Promise<string[]>;
  powerState(): Promise<PowerState | undefined>;
  runsOnMac(): Promise<boolean>;
  isEmulator(): Promise<boolean>;
}
