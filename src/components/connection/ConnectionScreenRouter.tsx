/*
 * Picks the page that fits the connection state and dismisses the modal stack once the instrument
 * is ready. The checks run from top to bottom and the first match wins: progress, the wait for a
 * saved device, whitepoint calibration, then discovery. From the calibration page the user can
 * unpair, which forgets the saved device and starts a new search. The hooks stand before the
 * returns, as React needs the same hooks on every render.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { ModelDetector } from '@/color-science/ModelDetector';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { isOnItsWay } from '@/instrument/connection/isOnItsWay';
import { useIgnoredDeviceButton } from '@/instrument/scanning/useIgnoredDeviceButton';
import { useDismissModalStack } from '@/navigation/useDismissModalStack';
import { host } from '@/platform/host';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { GetConnectedScreen } from './discovery/GetConnectedScreen';
import { EstablishConnection } from './EstablishConnection';
import { useConnectionHooks } from './hooks/useConnectionHooks';
import { useSavedDeviceWait } from './hooks/useSavedDeviceWait';
import { Gen3Instructions } from './instructions/Gen3Instructions';
import { Calibration } from './uncalibrated/Calibration';

const { AWAITING_WHITEPOINT_CALIBRATION, DEVICE_READY } = ConnectionState;

const closeMs = 2500;
const searchAgainMs = 500;

/** One page for the whole way to an instrument: it shows what the connection's state asks for. */
export function ConnectionScreenRouter() {
  useConnectionHooks();
  useIgnoredDeviceButton();
  useCloseWhenReady();
  const { isWaiting, showHelp } = useSavedDeviceWait();
  const { currentState } = useConnectionState();

  // DEVICE_READY keeps the progress page up, so its last step stays visible for the 2500 ms until
  // the stack is dismissed.
  if (isOnItsWay(currentState) || currentState === DEVICE_READY) return <EstablishConnection />;
  if (isWaiting) {
    // When no type comes back for the saved model, the instructions below fall back to
    // color_zephor_3.
    const targetDevice = ModelDetector.deviceType(ConnectionManager.savedDevice?.deviceModel);
    return (
      <OuterWrapper withHeaderInset>
        <Gen3Instructions
          isConnectingToSaved
          targetDevice={targetDevice ?? 'color_zephor_3'}
          showHelpButtonOverride={showHelp}
        />
      </OuterWrapper>
    );
  }
  if (currentState === AWAITING_WHITEPOINT_CALIBRATION) return <Calibration handleUnpair={unpair} />;
  return <GetConnectedScreen />;
}

/** Lets the user choose another instrument at once. */
async function unpair(): Promise<void> {
  // The running attempt is halted before the device is forgotten, and the search is scheduled only
  // after the forgetting has finished. If that rejects, no search starts.
  ConnectionManager.haltConnect();
  await ConnectionManager.forgetSavedDevice();
  setTimeout(() => {
    if (host.os === 'android') ConnectionManager.stopDiscovery();
    void ConnectionManager.discoverPeripherals({
      doubleClickOnly: false,
      devices: CurrentUser.allowableHardware,
    });
  }, searchAgainMs);
}

/** The help pages may lie above it when the instrument gets ready. */
function useCloseWhenReady(): void {
  const dismiss = useDismissModalStack();
  const isReady = useConnectionState().currentState === DEVICE_READY;
  const isFocused = useIsFocused();
  useEffect(() => {
    // Losing focus clears the timer, and coming back into focus starts the full 2500 ms again.
    if (!isReady || !isFocused) return;
    // The ref is read when the timer fires, so the function called is the one that is current
    // then.
    const timer = setTimeout(() => dismiss.current(), closeMs);
    return () => clearTimeout(timer);
  }, [isReady, isFocused, dismiss]);
}
