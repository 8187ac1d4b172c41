/*
 * Shows a wrapping grid with one button for each device class and reports the pressed one to the
 * caller. The classes come from getDeviceClasses, so hardware that the theme options hide isn't
 * offered. The page keeps no state: what follows a press is up to onDeviceSelected. With an empty
 * list just the two texts are drawn.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { type DeviceTypeId, deviceTypes } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { DeviceGraphic } from '../../scanning/DeviceGraphic';
import { getDeviceClasses } from './getDeviceClasses';

/** Pelmont sells the instruments under names of its own. */
const pelmontNames: Partial<Record<DeviceTypeId, string>> = {
  color_zephor_2: 'Vandrel® Match Pro',
  color_zephor_3: 'Tolvane+™',
  zephor: 'Vandrel® Match',
};

interface ChooseDeviceInstructionPathProps {
  onDeviceSelected(deviceType: DeviceTypeId): void;
}

/** Asks which kind of instrument the user has, as each is woken in its own way. */
export const ChooseDeviceInstructionPath = ({ onDeviceSelected }: ChooseDeviceInstructionPathProps) => (
  <ScrollView nestedScrollEnabled style={styles.page} contentContainerStyle={styles.content}>
    <Text primary huge bold center>
      {strings.color_sensor.get_connected_before_use}
    </Text>
    <Text primary large center>
      {strings.color_sensor.select_device_below}
    </Text>
    <View style={styles.devices}>
      {getDeviceClasses().map((deviceType) => (
        <DeviceButton key={deviceType} deviceType={deviceType} onPress={() => onDeviceSelected(deviceType)} />
      ))}
    </View>
  </ScrollView>
);

/**
 * The picture is given an object with nothing but a deviceModel, since the button stands for a
 * kind of instrument and not for one that was found.
 */
function DeviceButton({ deviceType, onPress }: { deviceType: DeviceTypeId; onPress: () => void }) {
  const { card } = themeProvider.colors;
  // Names are looked up only when isPelmont is set. A type without an entry in the table leaves
  // the label undefined, and its button then shows the picture alone.
  const label = themeManager.isPelmont ? pelmontNames[deviceType] : undefined;
  // A screen reader gets the drawn label or, where there is none, the name from the catalogue, so
  // a button without text can still be announced.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label ?? deviceTypes.find(({ id }) => id === deviceType)?.name}
      onPress={onPress}
      style={[styles.device, { backgroundColor: card.background, borderColor: card.border }]}
    >
      <DeviceGraphic peripheral={{ deviceModel: deviceType }} />
      {label && (
        <Text medium center color={card.content}>
          {label}
        </Text>
      )}
    </TouchableOpacity>
  );
}

/**
 * Two devices of 46 percent take 92 percent of a row and leave 8 for the gap between them, so a
 * third one wraps onto the next row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  content: { alignItems: 'center', gap: verticalScale(8), padding: scale(16), paddingTop: verticalScale(24) },
  devices: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: scale(12),
    marginTop: verticalScale(12),
  },
  device: {
    width: '46%',
    height: verticalScale(130),
    gap: verticalScale(6),
    padding: scale(12),
    borderRadius: 12,
    borderWidth: 1,
  },
});
