/*
 * Shows how to reset the instrument, with a drawing and a list whose highlighted step moves on by
 * itself. The device from the navigation parameter decides both the drawing and the steps, and the
 * number of steps in turn sets the length of the highlight's cycle. Both buttons record an event
 * first and then leave, one for the charging help and the other out of troubleshooting.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { ConnectionEventType, EventType } from '@/app/tracking/eventTypes';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { InstructionStep } from '@/components/connection/instructions/InstructionStep';
import { strings } from '@/i18n/strings';
import { Screen } from '@/navigation/Screen';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { leaveTroubleshooting } from '../leaveTroubleshooting';
import { ResetDrawing } from './ResetDrawing';
import { resetSteps } from './resetSteps';

/**
 * With three steps, one pass through the list takes 9 seconds.
 */
const stepMs = 3000;

/**
 * Steps count from 1 to match stepNumber. With a count of 3, step 1 becomes 1 % 3 + 1 = 2, then 3,
 * and 3 % 3 + 1 = 1 starts over.
 */
function useActiveStep(count: number): number {
  const [step, setStep] = useState(1);
  useEffect(() => {
    // The updater form gets the current step from React, so the timer can keep running without
    // being set up again for each step.
    const timer = setInterval(() => setStep((current) => (current % count) + 1), stepMs);
    // Without this the timer would go on after the page has closed, and a new count would add a
    // second one.
    return () => clearInterval(timer);
  }, [count]);
  return step;
}

/** The phone is in order, so the instrument may need a new start. */
export function DeviceResetScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const targetDevice = useNavigationParam<DeviceTypeId>('targetDevice');
  const steps = resetSteps(targetDevice);
  const activeStep = useActiveStep(steps.length);

  // String() turns a missing device into the text 'undefined', so the event carries a deviceType
  // in that case too.
  const track = (connectionEventType: ConnectionEventType, action: string) =>
    appTracker.trackEventForCurrentUser(EventType.ConnectionEvent, {
      connectionEventType,
      deviceType: String(targetDevice),
      action,
    });
  const findPower = () => {
    track(ConnectionEventType.ConnectionTroubleshootingSelection, 'still_no_lights');
    navigation.navigate(Screen.BatteryChargingHelp, { targetDevice });
  };
  const goOn = () => {
    track(ConnectionEventType.ConnectionHelpButtonPressed, 'continue_after_reset');
    leaveTroubleshooting(navigation);
  };

  const { color_sensor, common } = strings;
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <Text primary huge bold center>
          {color_sensor.lets_perform_reset}
        </Text>
        <ResetDrawing targetDevice={targetDevice} />
        <View>
          {steps.map((text, index) => (
            <InstructionStep
              key={text}
              activeStep={activeStep}
              stepNumber={index + 1}
              numberFill={themeProvider.colors.primaryButton.background}
            >
              {text}
            </InstructionStep>
          ))}
        </View>
      </AppScrollView>
      <FloatingActionBar
        noTabBar
        vertical
        buttons={[
          { label: color_sensor.still_no_lights, outline: true, onPress: findPower },
          { label: common.continue, onPress: goOn },
        ]}
      />
    </OuterWrapper>
  );
}

/**
 * The bottom padding lets the last step scroll clear of the two stacked buttons.
 */
const styles = StyleSheet.create({
  page: { paddingTop: verticalScale(24), paddingBottom: verticalScale(180), gap: verticalScale(20) },
});
