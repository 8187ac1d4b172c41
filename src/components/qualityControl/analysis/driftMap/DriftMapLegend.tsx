/*
 * Explains the marks of a drift map: a diamond for the standard, a dot for each of three results,
 * and two notes below. The colours are the fixed ones of brantixColorDefs, while the texts follow
 * the theme.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface LegendMarkerProps {
  color: string;
  label: string;
  /**
   * The standard and a warning are both yellow, so the shape alone tells them apart. Left out, the
   * mark is a dot.
   */
  diamond?: boolean;
}

const LegendMarker = ({ color, label, diamond = false }: LegendMarkerProps) => (
  <View style={styles.entry}>
    <View style={[diamond ? styles.diamond : styles.dot, { backgroundColor: color }]} />
    <Text color={themeProvider.colors.primary.contentSubtle} textSize={themeProvider.textSizes.small}>
      {label}
    </Text>
  </View>
);

/**
 * Takes a plain string, in the same small and subtle type as the labels of the markers.
 */
const Note = ({ children }: { children: string }) => (
  <Text color={themeProvider.colors.primary.contentSubtle} textSize={themeProvider.textSizes.small}>
    {children}
  </Text>
);

/** What the marks of a drift map mean. */
export function DriftMapLegend() {
  const { green, yellow, red } = brantixColorDefs;
  const texts = strings.quality_control;
  return (
    <View style={styles.legend}>
      <View style={styles.entries}>
        <LegendMarker diamond color={yellow} label={texts.drift_standard} />
        <LegendMarker color={green} label={texts.summary_pass_count} />
        <LegendMarker color={yellow} label={texts.summary_warn_count} />
        <LegendMarker color={red} label={texts.summary_fail_count} />
      </View>
      <Note>{texts.drift_marker_result_note}</Note>
      <Note>{texts.drift_tolerance_guide_note}</Note>
    </View>
  );
}

/**
 * The diameter of a dot, from which the diamond is derived, so that both grow together.
 */
const size = scale(9);

/**
 * The diamond is a square turned by 45 degrees, so its diagonal counts as its width. At a size of
 * 9 its sides are 7.2 and it measures about 10.2 across, a little more than a dot. Entries that
 * don't fit beside each other wrap onto the next row.
 */
const styles = StyleSheet.create({
  legend: { gap: verticalScale(4) },
  entries: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scale(14), rowGap: verticalScale(4) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  dot: { width: size, height: size, borderRadius: size / 2 },
  diamond: { width: 0.8 * size, height: 0.8 * size, transform: [{ rotate: '45deg' }] },
});
