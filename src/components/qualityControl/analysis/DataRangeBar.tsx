/*
 * Draws a row of buttons, one for each range that usefulRanges finds for these runs, and reports a
 * press through onRangeChange. The choice itself is held by the caller, so a button lights up only
 * once the new range comes back as selectedRange.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { isEveryRun, type RangeChoice, usefulRanges } from '@/qc/analysis/DataRange';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';

interface DataRangeBarProps extends RangeChoice {
  /** The finished ones of the job. */
  runs: readonly QCJobRun[];
}

/** Chooses the runs that an analysis is about. */
export function DataRangeBar({ selectedRange, onRangeChange, runs }: DataRangeBarProps) {
  const ranges = usefulRanges(runs);
  // Without a range worth choosing the whole bar goes, label included.
  if (ranges.length === 0) return null;
  const { selectedContent, availableContent } = themeProvider.colors;
  // The selected range is found by identity, so it has to be one of the very objects in ranges; an
  // equal copy would leave all buttons unlit. The range of every run shows how many there are:
  // with 12 runs its text is made from a count of 12, not from its short title.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.ranges}
    >
      <Text primary medium bold>
        Range:
      </Text>
      {ranges.map((range) => (
        <Pressable
          key={range.shortTitle}
          role="button"
          {...pressedState(range === selectedRange)}
          hitSlop={{ top: verticalScale(8), bottom: verticalScale(8) }}
          onPress={() => onRangeChange(range)}
          style={[
            styles.range,
            {
              backgroundColor: (range === selectedRange ? selectedContent : availableContent).background,
            },
          ]}
        >
          <Text medium color={brantixColorDefs.white}>
            {isEveryRun(range)
              ? strings.quality_control.range_max_count({ count: runs.length })
              : range.shortTitle}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * Without flexGrow 0 a scroll view would take up the free height of its column. The buttons are 28
 * high before scaling, and the hitSlop of 8 above and below makes 44 of it for the finger.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  ranges: { alignItems: 'center', gap: 4, paddingVertical: verticalScale(8) },
  range: {
    justifyContent: 'center',
    height: verticalScale(28),
    paddingHorizontal: scale(10),
    borderRadius: 6,
  },
});
