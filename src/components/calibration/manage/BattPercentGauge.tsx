/*
 * Draws the battery's charge as a large percentage with the voltage beside it and a colored bar
 * below. The values come from the connected instrument's info, and the gauge takes up no room when
 * there is no percentage to show.
 */
import { StyleSheet, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { strings } from '@/i18n/strings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ProgressBar } from '@/ui/ProgressBar';
import { Text } from '@/ui/text/Text';

/**
 * Red below 20, yellow from 20 to just under 50, green from 50 on: 19 is red, 20 and 49 are
 * yellow, 50 is green.
 */
function colorOf(percent: number): string {
  if (percent < 20) return brantixColorDefs.red;
  return percent < 50 ? brantixColorDefs.yellow : brantixColorDefs.green;
}

/** How full the connected instrument's battery is. */
export function BattPercentGauge() {
  const device = useConnectedDeviceInfo();
  const percent = device?.battery_percent;
  // A missing instrument and a missing percentage both end here. Past this line device is known to
  // exist, so only the voltage still needs a fallback.
  if (!percent) return null;
  const { colors, textSizes } = themeProvider;
  return (
    <View style={styles.gauge}>
      <View style={styles.values}>
        <Text primary bold textSize={1.5 * textSizes.massive_plus}>
          {percent}
          <Text primary fontWeight="normal" textSize={textSizes.large}>
            %
          </Text>
        </Text>
        <Text medium color={colors.primary.contentSubtle}>
          {`${(device.battery_volts ?? 0).toFixed(2)} V`}
        </Text>
      </View>
      <ProgressBar
        label={strings.color_sensor.battery}
        progress={percent}
        height={scale(14)}
        filledBarColor={colorOf(percent)}
        showSpinnerAt100={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  gauge: { width: '85%', gap: verticalScale(4) },
  values: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
