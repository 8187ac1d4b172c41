/*
 * Shows the outcome of the runs as one pressable card: a ring cut by the counts of passes,
 * warnings and fails with the pass percentage in its middle, then a tile for each count. One list
 * of title, count and colour feeds both the ring and the tiles, so the two agree. Without stats a
 * card with a note takes its place, and that one can't be pressed.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { summaryJobStats } from '@/qc/judging/summarizeRuns';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Ring } from '@/ui/charts/drawing/Ring';
import { Text } from '@/ui/text/Text';
import { statsLayout } from './statsLayout';

/**
 * The type of stats is derived from summaryJobStats, so a change in what that returns shows up
 * here at compile time.
 */
interface StatsButtonProps {
  /** Nothing without a finished run. */
  stats: ReturnType<typeof summaryJobStats>;
  onPress: () => void;
}

/**
 * Read once when the module loads, while the colours of themeProvider are read on each render.
 */
const { green, yellow, red, white, almostBlack } = brantixColorDefs;

/** How many runs passed, warned and failed. Its texts are English in every language. */
export function StatsButton({ stats, onPress }: StatsButtonProps) {
  const { navigation, primary } = themeProvider.colors;
  // Shared by both forms, so the card keeps its padding and minimum height with or without stats.
  const card = [statsLayout.card, { backgroundColor: navigation.background }];
  if (!stats)
    return (
      <View style={[card, styles.empty]}>
        <Text center medium color={primary.contentSubtle}>
          {strings.quality_control.summary_no_completed_runs}
        </Text>
      </View>
    );
  // passPct is printed as it comes; no percent sign is added here.
  const { numPasses, numWarns, numFails, passPct } = stats.runStats;
  // The titles also serve as keys and have to differ. Each colour has to be a six-digit hex
  // string, since the tiles append 66 to it as alpha: 0x66 of 0xFF is 102 of 255, or 40 percent.
  const tiles = [
    { title: 'Pass', value: numPasses, color: green },
    { title: 'Warn', value: numWarns, color: yellow },
    { title: 'Fail', value: numFails, color: red },
  ];
  return (
    <Pressable role="button" onPress={onPress} style={card}>
      <Ring slices={tiles} radius={scale(40)} innerRadius={scale(26)}>
        <Text primary bold large>
          {passPct}
        </Text>
        <Text primary textSize={themeProvider.textSizes.small}>
          Pass
        </Text>
      </Ring>
      {tiles.map(({ title, value, color }) => (
        <View key={title} style={[statsLayout.tile, { backgroundColor: `${color}66` }]}>
          <View style={[styles.strip, { backgroundColor: color }]}>
            <Text bold center medium color={almostBlack}>
              {title}
            </Text>
          </View>
          <View style={styles.count}>
            <Text
              bold
              center
              numberOfLines={1}
              adjustsFontSizeToFit
              color={white}
              textSize={themeProvider.textSizes.massive_plus}
            >
              {value}
            </Text>
          </View>
        </View>
      ))}
      <FontAwesome name="angle-right" size={scale(18)} color={primary.contentSubtle} />
    </Pressable>
  );
}

/**
 * The card is a row, so justifyContent centres the note across its width. In count, a column, it
 * centres the number from top to bottom.
 */
const styles = StyleSheet.create({
  empty: { justifyContent: 'center' },
  strip: { paddingVertical: verticalScale(3) },
  count: { flex: 1, justifyContent: 'center' },
});
