/*
 * Draws the progress of a connection as numbered steps above a picture of the instrument. The
 * connection state is turned into a step number by activeStepOf, and the device model decides
 * whether a calibration step is part of the list. List and number must rest on the same
 * calibratesAtConnection value, since the last step is 3 without calibration and 4 with it.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { ConnectionState } from '@/app/state/ConnectionState';
import { storeActions } from '@/app/state/storeActions';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';
import { verticalScale } from '@/theme/scaling';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { DeviceGraphic } from '../scanning/DeviceGraphic';
import { activeStepOf } from './activeStepOf';
import { useCalibrationReminder } from './hooks/useCalibrationReminder';
import { useConnectionTimeout } from './hooks/useConnectionTimeout';
import { InstructionStep } from './instructions/InstructionStep';

/** How far the connection with the chosen instrument has got. */
export function EstablishConnection() {
  const { currentState, calibrationFetchProgress } = useConnectionState();
  const peripheral = useShownPeripheral();
  const connectedType = useConnectedDeviceInfo()?.deviceType;
  // The model of the shown peripheral comes first; the type of the connected device counts only
  // when that model is missing.
  const calibratesAtConnection = ModelDetector.requiresCalibrationAtConnection(
    peripheral?.deviceModel ?? connectedType,
  );
  // Runs once on mount. The void makes the effect return undefined, because React would take any
  // other return value for a cleanup function.
  useEffect(() => void storeActions.setConnectedDeviceNeedsCalibration(false), []);
  useConnectionTimeout();
  useCalibrationReminder();

  const { color_sensor } = strings;
  // Outside this state the progress is given as 0, so a value left in the store from an earlier
  // download isn't drawn.
  const isFetching = currentState === ConnectionState.FETCHING_CALIBRATION;
  // The order has to match the numbers of activeStepOf: AUTO_CALIBRATING gives 3, which is the
  // calibrating step when the list includes it. The texts also serve as React keys below, so they
  // have to differ from each other.
  const steps = [
    { text: color_sensor.establishing_connection },
    { text: color_sensor.downloading_alignment_data, progress: isFetching ? calibrationFetchProgress : 0 },
    ...(calibratesAtConnection ? [{ text: color_sensor.calibrating_device }] : []),
    { text: color_sensor.connection_successful, isLast: true },
  ];
  return (
    <OuterWrapper withHeaderInset>
      <ScrollView contentContainerStyle={styles.content}>
        <Text primary huge bold center style={styles.heading}>
          {color_sensor.getting_connected}
        </Text>
        {steps.map(({ text, progress, isLast = false }, index) => (
          <InstructionStep
            key={text}
            activeStep={activeStepOf(currentState, calibratesAtConnection)}
            stepNumber={index + 1}
            progress={progress}
            showSpinnerWhenActive={!isLast}
            animateWhenActive={isLast}
          >
            {text}
          </InstructionStep>
        ))}
        <View style={styles.picture}>
          <DeviceGraphic peripheral={peripheral ?? undefined} />
        </View>
      </ScrollView>
    </OuterWrapper>
  );
}

function useShownPeripheral(): Peripheral | null {
  const given = useNavigationParam<Peripheral>('peripheral');
  // A peripheral passed by navigation wins over the saved device, and that one over the device
  // being connected. The result can be null, which the page turns into undefined for the picture.
  return given ?? ConnectionManager.savedDevice ?? ConnectionManager.connectingDevice;
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', paddingVertical: verticalScale(24) },
  heading: { marginBottom: verticalScale(16) },
  picture: { width: '80%', height: verticalScale(250), marginTop: verticalScale(24) },
});
