/*
 * Turns the connection state into the sentence at the top of the page. The component reads the
 * state and the connected device, textOf picks the translated text, and in one theme a subheader
 * joins it during discovery.
 */
import { useConnectionState } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';
import { Instructions } from '../connectionLayoutKit';

/**
 * States without a case here give an empty string, so the result can be rendered as it is.
 */
function textOf(state: ConnectionState, hasShutter: boolean): string {
  const { color_sensor } = strings;
  switch (state) {
    case ConnectionState.SEARCHING_FOR_SAVED:
      return color_sensor.request_device_single_click;
    case ConnectionState.CONNECTING_TO_SAVED:
      // Two lines: the progress first, then the same request for a click as while searching.
      return `${color_sensor.connecting_to_discovered_device}\n${color_sensor.request_device_single_click}`;
    case ConnectionState.DEVICE_READY:
      return color_sensor.device_ready;
    case ConnectionState.AWAITING_WHITEPOINT_CALIBRATION:
      // With a shutter the line stays empty here; without one it says that calibration is
      // required.
      return hasShutter ? '' : color_sensor.calibration_required;
    case ConnectionState.FETCHING_CALIBRATION:
      return color_sensor.fetching_device_info;
    case ConnectionState.DEVICE_DISCOVERY:
      return color_sensor.request_device_double_click;
    case ConnectionState.DEVICE_CONNECTION:
      return color_sensor.connecting_to_discovered_device;
    default:
      return '';
  }
}

/** What the user has to do with the instrument now. */
export function ConnectionInstructionText() {
  const { currentState } = useConnectionState();
  // No connected device counts as one without a shutter.
  const hasShutter = useConnectedDeviceInfo()?.hasShutter ?? false;
  // With the subheader below it the text starts at the top; alone it is centred.
  const explainsGlow = themeManager.isPelmont && currentState === ConnectionState.DEVICE_DISCOVERY;
  return (
    <Instructions.Container justify={explainsGlow ? 'flex-start' : 'center'}>
      <Instructions.Text>{textOf(currentState, hasShutter)}</Instructions.Text>
      {explainsGlow && (
        <Instructions.Subheader>{strings.color_sensor.connection_text_during_pairing}</Instructions.Subheader>
      )}
    </Instructions.Container>
  );
}
