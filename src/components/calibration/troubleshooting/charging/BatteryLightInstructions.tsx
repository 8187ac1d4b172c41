/*
 * Gathers what is known about the instrument and shows one section for each model that
 * modelsToExplain returns. The model comes from the navigation parameter, the last connected
 * device or the allowed hardware, in this order.
 */
import { StyleSheet, View } from 'react-native';
import { useLastConnectedDevice } from '@/app/hooks/storeHooks';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { BatteryLightInstructionsForModel } from './BatteryLightInstructionsForModel';
import { modelsToExplain } from './modelsToExplain';

/** How the light of an instrument shows its charge. */
export function BatteryLightInstructions() {
  const targetDevice = useNavigationParam<DeviceTypeId>('targetDevice');
  const lastModel = useLastConnectedDevice()?.deviceModel;
  // With 'color_zephor_3' as last model, allowed and without a target, the list has one entry, and
  // its section goes without a header.
  const models = modelsToExplain(themeProvider.options.allowedHardware, lastModel, targetDevice);
  return (
    <View style={styles.list}>
      <Text primary huge bold center>
        {strings.color_sensor.charging_indicator}
      </Text>
      {models.map((model) => (
        <BatteryLightInstructionsForModel key={model} model={model} hideHeader={models.length === 1} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: verticalScale(24) } });
