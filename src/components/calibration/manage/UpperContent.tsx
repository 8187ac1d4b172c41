/*
 * Draws the top band of the instrument's page: the picture at the left, and the serial number,
 * firmware and battery gauge at the right. The picture depends on the connected device and the
 * texts on its info, which come from two separate hooks, so each side copes by itself with its
 * source being absent. Tapping the serial number copies it.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { copySerial } from '@/components/connection/uncalibrated/copySerial';
import { DeviceGraphic } from '@/components/scanning/DeviceGraphic';
import { useConnectedDevice } from '@/instrument/useConnectedDevice';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { BattPercentGauge } from './BattPercentGauge';

/** The instrument with its serial number, firmware and battery. */
export function UpperContent() {
  const device = useConnectedDevice();
  // Without info the serial number is left out and the firmware line stays empty.
  const info = useConnectedDeviceInfo();
  return (
    <View style={styles.band}>
      <View style={styles.picture}>
        <DeviceGraphic peripheral={device ?? undefined} />
      </View>
      <View style={styles.facts}>
        {info?.serial && <Serial>{info.serial}</Serial>}
        <Text medium color={themeProvider.colors.primary.contentSubtle}>
          {info?.firmware_short}
        </Text>
        <BattPercentGauge />
      </View>
    </View>
  );
}

/**
 * The whole row is the button, icon included, and hitSlop widens its touch area by 8 on each side.
 * A screen reader speaks the fixed label in place of the number.
 */
const Serial = ({ children: serial }: { children: string }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel="Copy device serial number"
    hitSlop={8}
    onPress={() => copySerial(serial)}
    style={styles.serial}
  >
    <Text primary bold textSize={themeProvider.textSizes.massive} style={styles.serialText}>
      {serial}
    </Text>
    <FontAwesome name="copy" size={scale(14)} color={themeProvider.colors.primary.contentSubtle} />
  </TouchableOpacity>
);

/**
 * Picture and facts share the width 2 to 3. The serial text may shrink, so a long number wraps
 * instead of pushing the copy icon out of the row.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', height: scale(200), paddingVertical: verticalScale(16) },
  picture: { flex: 2, paddingHorizontal: scale(12) },
  facts: { flex: 3, justifyContent: 'center', gap: verticalScale(6) },
  serial: { flexDirection: 'row', alignItems: 'center', gap: scale(8), paddingRight: scale(12) },
  serialText: { flexShrink: 1 },
});
