/*
 * Lays out one row of entries, each with a title, a line in the color of its curve and, while a
 * wavelength is highlighted, the value there. With two wrappers the difference stands between
 * them; with a companion mode the one scan appears twice, titled by mode instead of by name. The
 * entries share the width by flex weights.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { sourceName } from '@/color/items/sourceName';
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { SPECTRAL_CURVE_COLORS } from './curveColors';
import type { CompanionModes, ComparedWrappers } from './getCompanionModes';
import type { SpectralValues } from './spectralCurves';

interface BrantixGraphLegendProps extends ComparedWrappers {
  companionModeInfo: CompanionModes;
  /** The values at the wavelength under the finger. */
  highlightData?: SpectralValues | null;
}

/** Names the curves, and tells their values at a wavelength. */
export function BrantixGraphLegend({
  standardWrapper,
  sampleWrapper,
  companionModeInfo: { showCompanion, currentMode, companionMode },
  highlightData: values,
}: BrantixGraphLegendProps) {
  const { color_sensor } = strings;
  const colors = SPECTRAL_CURVE_COLORS;
  // An absent wrapper leaves a falsy value here, which renders nothing and also steers the layout
  // below. An empty source name falls back to the general word.
  const standard = standardWrapper && (
    <Entry
      title={showCompanion ? currentMode : sourceName(standardWrapper) || color_sensor.standard}
      color={colors.standard}
      value={values?.standard}
    />
  );
  const sample = sampleWrapper && (
    <Entry
      title={showCompanion ? currentMode : sourceName(sampleWrapper) || color_sensor.sample}
      color={colors.sample}
      value={values?.sample}
    />
  );
  // The dashed difference entry needs both wrappers; the weights are then 3, 1 and 3.
  const isPair = standard && sample;
  // A lone entry gets an empty space of the same weight on either side, so it stays in the middle
  // at a third of the width. With a companion there are two entries, which take half each.
  const isSingle = !isPair && !showCompanion && (standard || sample);
  return (
    <View style={styles.legend}>
      {isSingle && <View style={styles.wide} />}
      {standard}
      {isPair && <Entry narrow dashed title="∆" color={colors.delta} value={values?.delta} />}
      {sample}
      {showCompanion && <Entry title={companionMode} color={colors.companion} value={values?.companion} />}
      {isSingle && <View style={styles.wide} />}
    </View>
  );
}

interface EntryProps {
  title: string;
  color: string;
  /**
   * A fraction, so 0.4231 is shown as 42.31%. Undefined leaves the text out, while 0 is still
   * shown as a value.
   */
  value?: number;
  narrow?: boolean;
  dashed?: boolean;
}

const Entry = ({ title, color, value, narrow = false, dashed = false }: EntryProps) => (
  <View style={[styles.entry, narrow ? styles.narrow : styles.wide]}>
    <Text center medium numberOfLines={1} color={themeProvider.colors.primary.content}>
      {title}
    </Text>
    <Svg width="100%" height={verticalScale(6)}>
      <Line
        x1="15%"
        x2="85%"
        y1="50%"
        y2="50%"
        stroke={color}
        strokeWidth={2}
        strokeDasharray={dashed ? [4, 4] : undefined}
      />
    </Svg>
    {value !== undefined && (
      <Text center medium numberOfLines={1} color={themeProvider.colors.primary.content}>
        {`${toFixedText(100 * value, 2)}%`}
      </Text>
    )}
  </View>
);

/**
 * The legend has a fixed height, so the layout around it does not jump when the values appear and
 * vanish.
 */
const styles = StyleSheet.create({
  legend: { flexDirection: 'row', width: '100%', height: verticalScale(48) },
  entry: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: scale(4) },
  wide: { flex: 3 },
  narrow: { flex: 1 },
});
