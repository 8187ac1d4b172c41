/*
 * Chooses the hint for the next scan from the connection state alone: calibrate, scan, or connect.
 */
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';

/** What the user has to do for the next scan. */
export function useConnectionHint(): string {
  const { currentState } = useConnectionState();
  const { device_hint_calibration, device_hint_scan, device_hint_connection } = strings.color_sensor;
  if (currentState === ConnectionState.AWAITING_WHITEPOINT_CALIBRATION) return device_hint_calibration;
  // States in between, such as fetching the calibration, also get the connection hint.
  return currentState === ConnectionState.DEVICE_READY ? device_hint_scan : device_hint_connection;
}
