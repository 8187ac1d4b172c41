/*
 * Draws the light twice with an arrow between: on the left while charging, on the right when full.
 * A 'color_zephor_2' pulses green and then goes dark, a 'color_zephor_3' shines steadily in amber
 * and then in green.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { usePulse } from '@/components/connection/instructions/motions';
import { Devices } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { Layer } from '../DeviceGlow';

/**
 * Laid as a tint over the green glow, so amber needs no image of its own.
 */
const amber = '#ed7a34';

interface IndicatorProps {
  model: DeviceTypeId;
}

/** The light while the instrument charges, and after that. First-generation instruments and others show nothing. */
export const DeviceChargingIndicator = ({ model }: IndicatorProps) =>
  (model === 'color_zephor_2' || model === 'color_zephor_3') && (
    <View style={styles.row}>
      <DeviceChargingIndicatorPulse model={model} charged={false} />
      <RightArrow />
      <DeviceChargingIndicatorPulse model={model} charged />
    </View>
  );

function DeviceChargingIndicatorPulse({ model, charged }: IndicatorProps & { charged: boolean }) {
  const pulse = usePulse();
  const hasSteadyLight = model === 'color_zephor_3';
  // Counts only for the model without a steady light: the pulse while charging, 0 once charged.
  const pulseOrDark = charged ? 0 : pulse;
  return (
    <View style={styles.state}>
      <Layer source={Devices.gen3Top} tint={themeProvider.colors.primary.content} />
      {hasSteadyLight && <Layer source={Devices.gen3ButtonOnly} />}
      <Layer
        source={Devices.gen3GreenGlow}
        tint={hasSteadyLight && !charged ? amber : undefined}
        opacity={hasSteadyLight ? 1 : pulseOrDark}
      />
    </View>
  );
}

const RightArrow = () => (
  <View style={styles.arrow}>
    <FontAwesome name="arrow-right" size={scale(16)} color={themeProvider.colors.primary.content} />
    <Text primary textSize={themeProvider.textSizes.mini}>
      90 mins
    </Text>
  </View>
);

/**
 * The layers are positioned absolutely and give no size, so it comes from the row. At 360 wide the
 * row is 80 high, and flex 2, 1, 2 gives 144, 72 and 144.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '85%', aspectRatio: 4.5 },
  state: { flex: 2, height: '100%' },
  arrow: { flex: 1, alignItems: 'center' },
});
