/*
 * Lets the user calibrate again after closing the shutter by hand, and shows either instructions
 * or the last failure. The attempt, its busy flag and the failure live in useShutterCalibration;
 * the screen turns them into texts and buttons. As the hook clears the failure when an attempt
 * starts, a retry brings back the instructions and the single button while it runs. Whether the
 * instrument is ready decides the wording, and whether asking for support gives up the connection
 * first.
 */
import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { navigationService } from '@/navigation/navigationService';
import { Screen } from '@/navigation/Screen';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useLeaveWhenDisconnected } from '../useLeaveWhenDisconnected';
import { CalibrationFailureText } from './CalibrationFailureText';
import { calibrationSupportNote } from './calibrationSupportNote';
import { leaveConnection } from './leaveConnection';
import { ShutterCapAnimation } from './ShutterCapAnimation';
import { useShutterCalibration } from './useShutterCalibration';

/** Asks the user to close the shutter by hand, and calibrates again. */
export function CloseShutterForCalibrationScreen() {
  useLeaveWhenDisconnected();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // The key names this very route, so leaving takes the right page off the stack even if another
  // one has come on top.
  const { key } = useRoute();
  const { isConnectedAndReady } = useConnectionState();
  const { calibrate, isCalibrating, failure } = useShutterCalibration();

  const contactSupport = async () => {
    // Built before anything is left, because leaveConnection unpairs the instrument that the note
    // describes.
    const internalNote = calibrationSupportNote(ConnectionManager.connectedDevice, failure);
    // An instrument that isn't ready yet would hold up the user who comes back from support.
    if (!isConnectedAndReady) await leaveConnection(navigation, key);
    // This page may have been popped by now, so the next one is opened through navigationService
    // and not through the page's own navigation.
    navigationService.navigate({
      routeName: Screen.RootContactSupport,
      params: { internalNote, issueType: 'device_connection' },
    });
  };

  const { buttons, color_sensor, common } = strings;
  // Shared by both sets of buttons: the first try and the retry run the same attempt and show the
  // same loading state.
  const start = { loading: isCalibrating, onPress: () => void calibrate() };
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <ShutterCapAnimation direction="close" />
        <View style={styles.texts}>
          {failure ? <CalibrationFailureText failure={failure} /> : <Instructions />}
        </View>
      </AppScrollView>
      <FloatingActionBar
        noTabBar
        buttons={
          failure
            ? [
                { ...start, label: buttons.retry },
                { label: buttons.contact_support, secondary: true, onPress: () => void contactSupport() },
              ]
            : [
                {
                  ...start,
                  label: isConnectedAndReady ? color_sensor.calibrate_device_short : common.continue,
                },
              ]
        }
      />
    </OuterWrapper>
  );
}

function Instructions() {
  const { pelmont } = strings;
  // Reads the connection state itself, so the text changes if the instrument becomes ready while
  // the page is open. A ready instrument gets the "non_connection" pair.
  const [title, message] = useConnectionState().isConnectedAndReady
    ? [pelmont.calibration_title_during_non_connection, pelmont.calibration_message_during_non_connection]
    : [pelmont.calibration_title_during_connection, pelmont.calibration_message_during_connection];
  return (
    <>
      <Text primary large bold>
        {title}
      </Text>
      <Text primary large>
        {message}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: verticalScale(130) },
  texts: { paddingHorizontal: scale(20), paddingTop: verticalScale(12), gap: verticalScale(12) },
});
