/*
 * Draws the results of a run's parts as a wrapping set of tiles, each with its name and a pill.
 * Expanded, a tile adds a line for each judged limit, and its spoken label grows by the same
 * entries. The words and the lines take their labels and digits from the same helpers, so what is
 * read aloud matches what is seen.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { JudgedLimit, PartSquare } from '@/qc/analysis/partSquares';
import { toleranceCardLabel, toleranceValueDigits } from '@/qc/settings/toleranceLabels';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ToleranceLabelBlock } from '../../kit/ToleranceLabelBlock';
import { ResultPill } from '../../results/ResultPill';
import { formatToleranceValue, withResult } from '../../results/resultLook';
import { ToleranceValueCell } from '../../results/ToleranceCells';

interface PartResultSquaresProps {
  squares: readonly PartSquare[];
  /** Shows the values, too. */
  expanded: boolean;
  /** The run has but one value, which takes the whole width. */
  flattened: boolean;
  /**
   * Without it the tiles are disabled and lose their button role, but they keep their label.
   */
  onPartPress?: (partUUID: string) => void;
}

/**
 * Collapsed tiles stand two to a row, expanded ones take the full width. Flattened, the tile has
 * neither background nor padding, and its name is left out if it is exactly 'Part 1'. Another name
 * still shows.
 */
export const PartResultSquares = ({ squares, expanded, flattened, onPartPress }: PartResultSquaresProps) => (
  <View style={styles.squares}>
    {squares.map(({ uuid, partUUID, name, result, isSingleScan, entries }) => (
      <Pressable
        key={uuid}
        role={onPartPress && 'button'}
        aria-label={[
          withResult(name, result),
          ...(expanded ? entries.map((entry) => limitInWords(entry, isSingleScan)) : []),
        ].join(', ')}
        disabled={!onPartPress}
        onPress={() => onPartPress?.(partUUID)}
        style={
          flattened
            ? styles.wide
            : [
                styles.square,
                expanded ? styles.wide : styles.half,
                { backgroundColor: themeProvider.colors.primary.background },
              ]
        }
      >
        {!(flattened && name === 'Part 1') && (
          <Text primary bold numberOfLines={1} textSize={themeProvider.textSizes.small}>
            {name}
          </Text>
        )}
        <View style={result === undefined && styles.unjudged}>
          <ResultPill result={result} />
        </View>
        {expanded &&
          entries.map((entry) => <LimitLine key={entry.id} {...entry} singleScan={isSingleScan} />)}
      </Pressable>
    ))}
  </View>
);

/**
 * Label and value come first and the result is added by withResult, as it is for the name of the
 * part.
 */
const limitInWords = ({ def, value, result }: JudgedLimit, singleScan: boolean): string =>
  withResult(
    `${toleranceCardLabel(def, { singleScan })} ${formatToleranceValue(value, toleranceValueDigits(def))}`,
    result,
  );

/**
 * The label takes the room that is left, as the value has a fixed width and so lines up from limit
 * to limit.
 */
const LimitLine = ({ def, value, result, singleScan }: JudgedLimit & { singleScan: boolean }) => (
  <View style={styles.limit}>
    <ToleranceLabelBlock compact entry={def} singleScan={singleScan} />
    <ToleranceValueCell
      framed={false}
      value={value}
      result={result}
      width={scale(56)}
      rowHeight={verticalScale(18)}
      digits={toleranceValueDigits(def)}
    />
  </View>
);

/**
 * Two halves take 97.6% of the width, and space-between leaves the other 2.4% as the gap between
 * them.
 */
const styles = StyleSheet.create({
  squares: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  square: { borderRadius: 6, padding: scale(8) },
  half: { width: '48.8%' },
  // In half of it the names of limits would be cut.
  wide: { width: '100%' },
  unjudged: { opacity: 0.2 },
  limit: { flexDirection: 'row', alignItems: 'center', gap: scale(4), paddingVertical: verticalScale(2) },
});
