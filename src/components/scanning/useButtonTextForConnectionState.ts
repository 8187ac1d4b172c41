/*
 * Picks the words on a scan button from the connection state, the cooldown and the last device in
 * the store. The checks run from the strongest reason to the weakest and the first that holds
 * wins, so their order is part of the result. What remains at the end counts as not connected.
 */
import { useConnectionState, useDeviceScanCooldown, useLastConnectedDevice } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';

const { AWAITING_WHITEPOINT_CALIBRATION, DEVICE_READY, DEVICE_CONNECTION, FETCHING_CALIBRATION } =
  ConnectionState;

/**
 * These count as reconnecting only when a last device is known; on a first connection the button
 * keeps its connect text.
 */
const reconnectingStates = [DEVICE_CONNECTION, FETCHING_CALIBRATION, ConnectionState.AUTO_CALIBRATING];

export type ScanButtonMode =
  | 'normal'
  | 'short'
  | 'scan-standard'
  | 'scan-sample'
  | 'rescan'
  | 'color-1'
  | 'color-2'
  | 'qc-define-standard-first-scan'
  | 'qc-define-standard-avg-scan';

/**
 * `ignoreCalibration` shows the scan text although calibration is due, `disableCooldown` hides the
 * seconds, and `useShortDisconnectString` shortens only the connect text.
 */
export interface ScanButtonTextOptions {
  mode?: ScanButtonMode;
  ignoreCalibration?: boolean;
  useShortDisconnectString?: boolean;
  disableCooldown?: boolean;
}

function scanText(mode: ScanButtonMode): string {
  const { buttons, pelmont } = strings;
  switch (mode) {
    case 'scan-standard':
      return buttons.scan_standard;
    case 'scan-sample':
      return buttons.scan_sample;
    case 'rescan':
      return pelmont.rescan;
    case 'color-1':
      return pelmont.scan_color_1;
    case 'color-2':
      return pelmont.scan_color_2;
    // English in every language.
    case 'qc-define-standard-first-scan':
      return 'Scan Standard';
    case 'qc-define-standard-avg-scan':
      return 'Add Scan';
    // Takes in 'normal' and 'short'; the latter makes a difference only while disconnected.
    default:
      return buttons.scan;
  }
}

/** What a press of a scan button will do; while the instrument rests, the seconds that are left. */
export function useButtonTextForConnectionState({
  mode = 'normal',
  ignoreCalibration = false,
  useShortDisconnectString = false,
  disableCooldown = false,
}: ScanButtonTextOptions = {}): string {
  const { currentState } = useConnectionState();
  const cooldown = useDeviceScanCooldown();
  const lastDevice = useLastConnectedDevice();

  // Comes first because the simulator shows the scan text whatever the connection or cooldown.
  if (SettingsManager.isSimulator) return scanText(mode);
  // Whole seconds: 4.6 shows as "5".
  if (!disableCooldown && cooldown > 0) return String(Math.round(cooldown));
  const wantsCalibration = currentState === AWAITING_WHITEPOINT_CALIBRATION;
  if (wantsCalibration && !ignoreCalibration) return strings.color_sensor.calibrate_device_short;
  if (lastDevice && reconnectingStates.includes(currentState)) return strings.color_sensor.reconnecting;
  // Calibration can still be due here, but only if the caller ignores it.
  if (wantsCalibration || currentState === DEVICE_READY) return scanText(mode);
  const isShort = mode === 'short' || useShortDisconnectString;
  return isShort ? strings.color_sensor.connect_device_short : strings.color_sensor.connect_device;
}
