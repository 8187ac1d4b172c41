/*
 * Lists battery, serial, firmware and scan counts of the connected device as rows of title and
 * value. DeviceInfo takes everything from one hook and hands each value to InfoRow, which drops
 * the rows that have none. A tap on the serial row passes the serial to copySerial.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { copySerial } from './copySerial';

/**
 * Derived from the hook, so it follows the hook's result with null and undefined taken out.
 */
type KnownDevice = NonNullable<ReturnType<typeof useConnectedDeviceInfo>>;

/**
 * 80 percent and 3.912 volts give "80% (3.91V)"; with the volts missing or 0 it is "80%". Without
 * a percentage there is no text, even if the volts are known.
 */
function batteryText({ battery_percent, battery_volts }: KnownDevice): string | undefined {
  if (battery_percent === undefined) return undefined;
  return `${battery_percent}%${battery_volts ? ` (${battery_volts.toFixed(2)}V)` : ''}`;
}

/** What the instrument says of itself. */
export function DeviceInfo({ show = true }: { show?: boolean }) {
  const device = useConnectedDeviceInfo();
  // Nothing is drawn without a device, so the code below can read its fields freely.
  if (!show || !device) return null;
  const { model, serial, deviceModel } = device;
  // The counts are left out only for a model that is an object whose version isColorZephor
  // accepts. A model in another form keeps them.
  const countsScans = !(typeof model === 'object' && ModelDetector.isColorZephor(model.version));
  const { color_sensor } = strings;
  return (
    <View style={styles.rows}>
      <InfoRow title={color_sensor.battery} value={batteryText(device)} />
      {serial && (
        <TouchableOpacity accessibilityRole="button" onPress={() => copySerial(serial)}>
          <InfoRow title={color_sensor.serial} value={`${serial} (${deviceModel})`} />
        </TouchableOpacity>
      )}
      <InfoRow title={color_sensor.firmware} value={device.firmware_long || device.firmware_short} />
      {countsScans && (
        <>
          <InfoRow title={color_sensor.scan_count} value={device.scan_count} />
          <InfoRow
            title={color_sensor.scans_until_next_calibration}
            value={device.scans_until_next_calibration}
          />
        </>
      )}
    </View>
  );
}

/**
 * An undefined, null, empty or 0 value leaves out the whole row, title included. A battery at 0
 * percent still shows, because it arrives as the text "0%".
 */
function InfoRow({ title, value }: { title: string; value?: string | number | null }) {
  if (!value) return null;
  return (
    <View style={styles.row}>
      <Text primary large>
        {title}
      </Text>
      <Text selectable large color={themeProvider.colors.primary.contentSubtle} style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { width: '100%', marginBottom: verticalScale(24) },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scale(12),
    paddingHorizontal: scale(20),
    paddingVertical: verticalScale(8),
  },
  value: { flexShrink: 1, fontStyle: 'italic', textAlign: 'right' },
});
