/*
 * Picks the buttons from the connection state. A device that is ready or waits for calibration can
 * be calibrated or disconnected, and in zephor mode a stored calibration may be used again. In
 * other states unpairing is offered, provided that a device is saved. Calibrating, applying and
 * unpairing share the busy state of useCalibrateConnectedDevice, while disconnecting runs outside
 * it.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useConnectionState, useHardwareMode } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { Buttons } from '../connectionLayoutKit';
import { useCalibrateConnectedDevice } from './useCalibrateConnectedDevice';

interface DeviceButtonsProps {
  handleUnpair(): Promise<void>;
}

/** What can be done with the instrument in the state that it is in. */
export function DeviceButtons({ handleUnpair }: DeviceButtonsProps) {
  const navigation = useNavigation();
  const isZephor = useHardwareMode() === 'zephor';
  const hasStoredCalibration = useHasStoredCalibration(isZephor);
  // One isBusy serves both the calibrate and the unpair button, so either shows as loading
  // whichever action runs.
  const { isBusy, calibrate, applyStoredCalibration, runBusy } = useCalibrateConnectedDevice();
  const { currentState } = useConnectionState();
  const isUncalibrated = currentState === ConnectionState.AWAITING_WHITEPOINT_CALIBRATION;

  // Stops a connection attempt and forgets the saved device before it drops the connection, then
  // leaves. Forgetting is not awaited, so the page closes at once.
  const disconnect = () => {
    ConnectionManager.haltConnect();
    void ConnectionManager.forgetSavedDevice();
    ConnectionManager.disconnect();
    navigation.goBack();
  };

  // This test comes before the one for a saved device, so in these two states unpairing is not
  // offered, even when a device is saved.
  if (isUncalibrated || currentState === ConnectionState.DEVICE_READY) {
    return (
      <Buttons.Container>
        <ConnectFlowCalibrateButton
          show={ConnectionManager.connectedDevice?.isCalibratable ?? false}
          isBusy={isBusy}
          onPress={calibrate}
        />
        <TextButton onPress={disconnect}>{strings.buttons.disconnect}</TextButton>
        {isUncalibrated && isZephor && hasStoredCalibration && (
          <TextButton onPress={applyStoredCalibration}>{strings.buttons.use_existing_calibration}</TextButton>
        )}
      </Buttons.Container>
    );
  }
  // Without a saved device there is nothing to unpair.
  if (!ConnectionManager.savedDevice) return null;
  return (
    <Buttons.Container>
      <Buttons.Button loading={isBusy} onPress={() => runBusy(handleUnpair)}>
        <Buttons.Text>{strings.buttons.unpair}</Buttons.Text>
      </Buttons.Button>
    </Buttons.Container>
  );
}

/**
 * Looks once per mode for a stored calibration, and answers false until one is found.
 */
function useHasStoredCalibration(isZephor: boolean): boolean {
  const [hasOne, setHasOne] = useState(false);
  useEffect(() => {
    // Other modes don't ask. hasOne is not set back when the mode changes, but the button tests
    // isZephor as well.
    if (!isZephor) return;
    // Belongs to this run of the effect, so an answer that arrives after the cleanup changes
    // nothing.
    let isOutdated = false;
    ConnectionManager.lastCalibrationScan().then(
      (stored) => stored && !isOutdated && setHasOne(true),
      () => {}, // Without a readable one there is none to offer.
    );
    return () => {
      isOutdated = true;
    };
  }, [isZephor]);
  return hasOne;
}

interface CalibrateButtonProps {
  show: boolean;
  isBusy: boolean;
  onPress(): void;
}

/**
 * When show is false the result is false, which React renders as nothing.
 */
const ConnectFlowCalibrateButton = ({ show, isBusy, onPress }: CalibrateButtonProps) =>
  show && (
    <Buttons.Button loading={isBusy} onPress={onPress}>
      <Buttons.Text>{strings.color_sensor.calibrate_device_short}</Buttons.Text>
    </Buttons.Button>
  );

const TextButton = ({ children, onPress }: { children: string; onPress(): void }) => (
  <PlainButton size={themeProvider.textSizes.large} onPress={onPress}>
    {children}
  </PlainButton>
);
