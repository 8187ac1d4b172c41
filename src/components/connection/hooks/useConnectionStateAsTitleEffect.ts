/*
 * Keeps the navigation title in step with the connection state: a ready instrument and an awaited
 * white point calibration have their own titles, and every other state falls through to the
 * connect title.
 */
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';
import { useNavigationTitleEffect } from '@/navigation/useNavigationTitleEffect';

function titleOf(state: ConnectionState): string {
  if (state === ConnectionState.DEVICE_READY) return strings.page_titles.manage_device;
  if (state === ConnectionState.AWAITING_WHITEPOINT_CALIBRATION) return strings.color_sensor.calibrate_device;
  return strings.color_sensor.connect_device;
}

export const useConnectionStateAsTitleEffect = (): void =>
  useNavigationTitleEffect(titleOf(useConnectionState().currentState));
