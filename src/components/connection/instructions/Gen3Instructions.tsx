/*
 * Shows how to wake an instrument: a heading, numbered steps, an animated drawing, and floating
 * buttons for help and unpairing. One active step from useCycleThroughSteps drives both the list
 * and the drawing, so the two point out the same action at the same time. Help comes after eight
 * seconds or as the caller decides, and takes the place of the heading. The texts depend on the
 * connection state, which the parts read for themselves.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { appTracker } from '@/app/tracking/appTracker';
import { ConnectionEventType } from '@/app/tracking/eventTypes';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { Screen } from '@/navigation/Screen';
import { useDismissModalStack } from '@/navigation/useDismissModalStack';
import { verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { DeviceImage } from './DeviceImage';
import { InstructionStep } from './InstructionStep';
import { useCycleThroughSteps } from './useCycleThroughSteps';

const helpMs = 8000;

interface Gen3InstructionsProps {
  targetDevice: DeviceTypeId;
  /** Decides alone; without it, help is offered after a while. */
  showHelpButtonOverride?: boolean;
  /**
   * Shows the unpair button at once, without waiting until help is due.
   */
  isConnectingToSaved?: boolean;
}

/** Tells the user how to wake an instrument, so that the app finds it. */
export function Gen3Instructions({
  targetDevice,
  showHelpButtonOverride,
  isConnectingToSaved = false,
}: Gen3InstructionsProps) {
  const activeStep = useCycleThroughSteps(targetDevice);
  const hasWaited = useHasWaited();
  // An override of false counts as well, since ?? passes over only null and undefined: help then
  // stays hidden however long the user waits.
  const showHelp = showHelpButtonOverride ?? hasWaited;
  const buttonsHeight = useRoomBelow(verticalScale(40)) + verticalScale(58);
  // The buttons float, and would hide the drawing.
  const paddingBottom = showHelp || isConnectingToSaved ? buttonsHeight : 0;
  return (
    <View style={[styles.page, { paddingBottom, backgroundColor: themeProvider.colors.primary.background }]}>
      {!showHelp && <UpperText />}
      <Instructions targetDevice={targetDevice} activeStep={activeStep} />
      <DeviceImage targetDevice={targetDevice} activeStep={activeStep} />
      <ActionButtons
        targetDevice={targetDevice}
        showHelp={showHelp}
        showUnpair={isConnectingToSaved || (showHelp && AppConnectionManager.hasSavedDevice())}
      />
    </View>
  );
}

/**
 * Counts from the mount alone; a new targetDevice or another render doesn't start the eight
 * seconds again.
 */
function useHasWaited(): boolean {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), helpMs);
    return () => clearTimeout(timer);
  }, []);
  return hasWaited;
}

function UpperText() {
  const isConnecting = useConnectionState().currentState === ConnectionState.CONNECTING_TO_SAVED;
  const { searching_for_paired_device, get_connected } = strings.color_sensor;
  return (
    <Text primary huge bold center style={styles.heading}>
      {isConnecting ? searching_for_paired_device : get_connected}
    </Text>
  );
}

interface StepsProps {
  targetDevice: DeviceTypeId;
  activeStep: number;
}

function Instructions({ targetDevice, activeStep }: StepsProps) {
  const { currentState } = useConnectionState();
  const { color_sensor } = strings;
  const isForSaved =
    currentState === ConnectionState.SEARCHING_FOR_SAVED ||
    currentState === ConnectionState.CONNECTING_TO_SAVED;
  // The number of steps must agree with useCycleThroughSteps, which counts to 3 for color_zephor_3
  // and to 2 for the others. A step added only here would never be pointed out.
  const steps = [
    ...(targetDevice === 'color_zephor_3'
      ? [color_sensor.depress_power_button, color_sensor.press_main_button_wake]
      : [color_sensor.press_top_button_wake]),
    isForSaved ? color_sensor.device_auto_connect : color_sensor.select_device_below,
  ];
  // The index starts at 0 and activeStep at 1, hence the + 1. The text is also the key, so the
  // steps of one list need different wordings.
  return steps.map((text, index) => (
    <InstructionStep key={text} activeStep={activeStep} stepNumber={index + 1}>
      {text}
    </InstructionStep>
  ));
}

interface ActionButtonsProps {
  targetDevice: DeviceTypeId;
  showHelp: boolean;
  showUnpair: boolean;
}

function ActionButtons({ targetDevice, showHelp, showUnpair }: ActionButtonsProps) {
  const navigation = useNavigation();
  const dismiss = useDismissModalStack();
  const getHelp = {
    label: strings.color_sensor.get_help,
    onPress: () => {
      appTracker.trackConnectionEvent(ConnectionEventType.ConnectionHelpButtonPressed, null);
      navigation.navigate(Screen.ConnectionHelp, { targetDevice });
    },
  };
  const unpair = {
    label: strings.buttons.unpair,
    secondary: !themeManager.isPelmont,
    // The pages are dismissed whether the unpairing succeeds or fails. The function is read from
    // the ref at the press, not at render.
    onPress: () => void AppConnectionManager.unpair().finally(() => dismiss.current()),
  };
  // Help stands before unpair when both are shown.
  const buttons = [...(showHelp ? [getHelp] : []), ...(showUnpair ? [unpair] : [])];
  // Without buttons this is false, which React renders as nothing, so no empty bar floats over the
  // page.
  return buttons.length > 0 && <FloatingActionBar noTabBar buttons={buttons} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', alignItems: 'center', paddingTop: verticalScale(24) },
  heading: { marginBottom: verticalScale(16) },
});
