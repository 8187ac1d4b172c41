/*
 * Lays out labelled values in a row that can wrap, with the gloss kept apart at the right. The
 * channels arrive as finished text; only the gloss is formatted here, without decimals. Both go
 * through ReadoutValue and take their colour from the caller, who knows the ground they stand on.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ReadoutRow } from '@/color/readout/formatColorReadout';
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface StandardReadoutProps {
  /**
   * The labels serve as React keys, so no two rows may share one.
   */
  channels: readonly ReadoutRow[];
  /** In gloss units. */
  glossGU?: number;
  textColor: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * An empty value leaves just the label to be seen, which is how useReadoutChannels adds its note
 * on conditions. The label is set back by opacity rather than by a colour of its own, so it suits
 * whatever text colour is given.
 */
const ReadoutValue = ({ label, value, color }: ReadoutRow & { color: string }) => (
  <View style={styles.value}>
    <Text color={color} textSize={themeProvider.textSizes.small} style={styles.label}>
      {label}
    </Text>
    <Text large color={color} style={styles.digits}>
      {value}
    </Text>
  </View>
);

/** The values of a colour in one line, with its gloss at the right. */
export const StandardReadout = ({ channels, glossGU, textColor, style }: StandardReadoutProps) => (
  <View style={[styles.row, style]}>
    <View style={styles.channels}>
      {channels.map((channel) => (
        <ReadoutValue key={channel.label} {...channel} color={textColor} />
      ))}
    </View>
    {glossGU !== undefined && (
      <ReadoutValue
        label={strings.quality_control.gloss_delta_unit}
        value={toFixedText(glossGU, 0)}
        color={textColor}
      />
    )}
  </View>
);

/**
 * The channels may shrink and wrap, so a long list takes more lines instead of pushing the gloss
 * out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: scale(12) },
  channels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: scale(14),
    flexShrink: 1,
  },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: scale(4) },
  label: { opacity: 0.65 },
  digits: { fontVariant: ['tabular-nums'] },
});
