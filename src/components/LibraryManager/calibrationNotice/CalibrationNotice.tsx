/*
 * Shows why calibrating matters and offers two ways on: to the instrument page, or straight to the
 * products. Each time the page comes to the front it looks up the last calibration and, if that is
 * fresh, moves on to the products without a tap. Both ways to the products replace this page, so
 * going back from there doesn't lead to the reminder again.
 */
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRootState } from '@/app/hooks/useRootState';
import { ModelDetector } from '@/color-science/ModelDetector';
import { DeviceGraphic } from '@/components/scanning/DeviceGraphic';
import { diffMinutes } from '@/i18n/dates';
import { helpers } from '@/i18n/helpers';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useInstrumentPage } from '../useInstrumentPage';

/**
 * Fresh means that the difference comes out as 0 minutes. An instrument without a recorded
 * calibration counts as not calibrated, while a failed lookup rejects and is left to the caller.
 */
async function isJustCalibrated(): Promise<boolean> {
  const calibration = await ConnectionManager.lastCalibrationScan();
  return calibration !== undefined && diffMinutes(new Date(), calibration.date) === 0;
}

/** Reminds of the calibration before a library is measured. Whoever has just calibrated goes on at once. */
export function CalibrationNotice() {
  const navigation = useNavigation();
  const instrumentPage = useInstrumentPage();
  // Decides which number the explanation names: 20 for a Color Zephor, otherwise 100.
  const model = useRootState(({ device }) => device.connectedDeviceInfo?.model.version);
  const { library_manager: texts, color_sensor } = strings;

  // Runs on focus and not just on mounting, because the page may stay in the stack while the user
  // calibrates elsewhere and then comes back. The callback has to be memoised, or the lookup would
  // start again with each render.
  useFocusEffect(
    useCallback(() => {
      // The lookup may finish after the user has left. Without this flag a late answer would still
      // navigate, although another page is in front by then.
      let isInFront = true;
      isJustCalibrated().then(
        (isCalibrated) => {
          if (isInFront && isCalibrated) navigation.dispatch(StackActions.replace('ProductsPage'));
        },
        () => {}, // A damaged record says nothing of the calibration.
      );
      // Called when the page loses focus or unmounts; the next focus starts a new lookup with a
      // flag of its own.
      return () => {
        isInFront = false;
      };
    }, [navigation]),
  );

  return (
    <OuterWrapper withHeaderInset style={styles.page}>
      <View style={styles.picture}>
        <DeviceGraphic />
      </View>
      <Text role="heading" huge bold center primary>
        {texts.why_calibrate}
      </Text>
      <Text medium center primary>
        {helpers.whyCalibrateAnswer(ModelDetector.isColorZephor(model) ? 20 : 100)}
      </Text>
      <SolidButton onPress={instrumentPage.open} style={styles.button}>
        {instrumentPage.isReady ? color_sensor.calibrate_device : color_sensor.connect_device}
      </SolidButton>
      <PlainButton
        size={themeProvider.textSizes.medium}
        textStyle={styles.link}
        onPress={() => navigation.dispatch(StackActions.replace('ProductsPage'))}
        style={styles.skip}
      >
        {texts.skip_calibration}
      </PlainButton>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: verticalScale(16),
    paddingHorizontal: scale(24),
    paddingBottom: verticalScale(24),
  },
  picture: { flex: 1, width: scale(200), maxHeight: verticalScale(260), marginTop: verticalScale(16) },
  button: { width: '75%', marginTop: verticalScale(8) },
  skip: { minHeight: 44 },
  link: { textDecorationLine: 'underline' },
});
