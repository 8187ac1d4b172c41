/*
 * Shows how one model signals its charge: a header with the name, if wanted, then the drawing of
 * the light and the lines of text from linesOf.
 */
import { StyleSheet, View } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { DeviceChargingIndicator } from './DeviceChargingIndicator';

interface ModelProps {
  model: DeviceTypeId;
  /**
   * Set when there is just one section, as there is nothing to tell it apart from.
   */
  hideHeader: boolean;
}

/**
 * Each line also serves as its React key, so the lines of one model have to differ from each
 * other.
 */
function linesOf(model: DeviceTypeId): string[] {
  const { color_sensor: texts } = strings;
  switch (model) {
    case 'color_zephor_2':
      return [
        texts.device_charging_pulse,
        'Note: If your device has a very low battery, it may take a minute to indicate charging',
        texts.device_fully_charged,
        texts.recommend_full_charge,
      ];
    case 'color_zephor_3':
      return [
        texts.turn_off_before_charging,
        texts.charging_amber_light,
        texts.charging_green_light,
        texts.recommend_full_charge,
      ];
    // DeviceChargingIndicator draws nothing for this model, so the text has to say it all.
    case 'zephor':
      return [texts.gen1_no_charging_indicator, texts.gen1_charging_time, texts.recommend_full_charge];
    // Models without a case, such as 'brantix', get no lines, and no drawing either.
    default:
      return [];
  }
}

export const BatteryLightInstructionsForModel = ({ model, hideHeader }: ModelProps) => (
  <View style={styles.section}>
    {!hideHeader && (
      <View style={styles.header}>
        <Text primary medium bold center style={styles.capitals}>
          {`For ${themeManager.deviceName(model)}`}
        </Text>
        <View style={[styles.rule, { backgroundColor: themeProvider.colors.primary.border }]} />
      </View>
    )}
    <DeviceChargingIndicator model={model} />
    {linesOf(model).map((line) => (
      <Text key={line} primary large center>
        {line}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: verticalScale(12) },
  header: { alignItems: 'center', gap: verticalScale(6) },
  capitals: { textTransform: 'uppercase' },
  rule: { width: scale(60), height: 1 },
});
