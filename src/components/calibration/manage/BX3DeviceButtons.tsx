/*
 * Lists the actions for the connected instrument: calibrating, verifying on a reference tile where
 * the model calls for it, and disconnecting. Calibration is handled within CalibrateButton,
 * verification opens another screen, and disconnecting is left to the caller through handleUnpair,
 * so the list keeps no state of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { Button } from './Button';
import { CalibrateButton } from './CalibrateButton';

/** What the user can do with the connected instrument. */
export function BX3DeviceButtons({ handleUnpair }: { handleUnpair(): Promise<void> }) {
  const navigation = useNavigation();
  // Undefined without instrument info, which hides the verification just as false does.
  const hasReferenceTiles = useConnectedDeviceInfo()?.isBrantix3;
  const { color_sensor } = strings;
  return (
    <View style={styles.rows}>
      <CalibrateButton />
      {hasReferenceTiles && (
        <Button
          title={color_sensor.verify_reference_tile}
          subTitle={color_sensor.verify_reference_tile_desc}
          onPress={() => navigation.navigate('Brantix3VerificationScreen')}
        />
      )}
      <Button
        title={color_sensor.disconnect_device}
        subTitle={color_sensor.disconnect_device_desc}
        onPress={() => void handleUnpair()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: verticalScale(10), paddingHorizontal: scale(16), paddingVertical: verticalScale(16) },
});
