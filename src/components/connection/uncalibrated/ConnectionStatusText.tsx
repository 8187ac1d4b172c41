/*
 * Shows a progress bar while calibration data is fetched, a spinner during discovery, and nothing
 * in other states.
 */
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';
import { ProgressBar } from '@/ui/ProgressBar';
import { Status } from '../connectionLayoutKit';

/** What the app is doing about the connection. */
export function ConnectionStatusText() {
  const { currentState, calibrationFetchProgress } = useConnectionState();
  // Until the first progress above 0 there is no bar: the state then falls through to the next
  // test, which renders nothing.
  if (currentState === ConnectionState.FETCHING_CALIBRATION && calibrationFetchProgress > 0) {
    return (
      <Status.ContainerColumn>
        <ProgressBar
          label={strings.color_sensor.downloading_alignment_data}
          progress={calibrationFetchProgress}
        />
      </Status.ContainerColumn>
    );
  }
  // The isPelmont theme has no spinner, as ConnectionInstructionText explains the discovery there.
  if (currentState !== ConnectionState.DEVICE_DISCOVERY || themeManager.isPelmont) return null;
  return (
    <Status.Container>
      <Status.ActivityIndicator />
      <Status.Text>{strings.color_sensor.searching_for_devices}</Status.Text>
    </Status.Container>
  );
}
