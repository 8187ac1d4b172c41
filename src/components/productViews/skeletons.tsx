import { type DimensionValue, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ShimmerBlock } from '@/ui/shimmer/ShimmerBlock';

// Placeholders in the shapes of what they stand for.

interface LineProps {
  width: DimensionValue;
  height: number;
}

/** Numbers are drawn sizes, which grow with the screen; texts are shares of the width. */
const Line = ({ width, height }: LineProps) => (
  <ShimmerBlock
    style={{ width: typeof width === 'number' ? scale(width) : width, height: verticalScale(height) }}
  />
);

const Rule = () => <View style={[styles.rule, { backgroundColor: themeProvider.colors.card.border }]} />;

/**
 * Minimum height, side margins and the swatch's share of 30 percent equal those of the real card
 * in resultRowParts.tsx. Change them together, or the list will jump when the results arrive.
 */
export const ResultCardSkeleton = () => (
  <View style={[styles.card, { backgroundColor: themeProvider.colors.card.background }]}>
    <ShimmerBlock style={[styles.swatch, { backgroundColor: themeProvider.colors.primary.background }]} />
    <View style={styles.lines}>
      <Line width="75%" height={16} />
      <Line width="40%" height={12} />
      <Line width="60%" height={12} />
      <Rule />
      <Line width="80%" height={6} />
      <Line width="45%" height={12} />
      <Line width="90%" height={10} />
      <Line width="70%" height={10} />
    </View>
  </View>
);

export const SearchResultsSkeleton = () => (
  <View style={styles.results}>
    {[0, 1, 2].map((place) => (
      <ResultCardSkeleton key={place} />
    ))}
  </View>
);

/**
 * Eight rows, each with a label on the left and three short values on the right, as for the
 * channels of a colour.
 */
export const ColorAttributesSkeleton = () => (
  <View style={styles.section}>
    <Line width={120} height={16} />
    {[0, 1, 2, 3, 4, 5, 6, 7].map((place) => (
      <View key={place}>
        <View style={styles.attribute}>
          <Line width={80} height={14} />
          <View style={styles.values}>
            {[0, 1, 2].map((channel) => (
              <Line key={channel} width={36} height={14} />
            ))}
          </View>
        </View>
        <Rule />
      </View>
    ))}
  </View>
);

/**
 * The widths also serve as keys, so they must differ within one list. The block above the lines
 * fills what they leave of the card: of a height of 120, one line of 10 and a gap of 6 leave 104,
 * and two lines leave 88, before scaling.
 */
const ColorCards = ({ textLines }: { textLines: DimensionValue[] }) => (
  <View style={styles.cards}>
    {[0, 1, 2, 3, 4].map((place) => (
      <View key={place} style={styles.colorCard}>
        <ShimmerBlock style={styles.fill} />
        {textLines.map((width) => (
          <Line key={String(width)} width={width} height={10} />
        ))}
      </View>
    ))}
  </View>
);

export const CoordinatingColorsSkeleton = () => (
  <View style={styles.section}>
    <Line width={120} height={16} />
    <ColorCards textLines={['70%']} />
  </View>
);

export const SimilarColorItemsSkeleton = () => <ColorCards textLines={['70%', '50%']} />;

/**
 * Stacks two sections that bring their own padding, so the wrapper sets nothing but the width.
 */
export const MeasureTabSkeleton = () => (
  <View style={styles.wide}>
    <ColorAttributesSkeleton />
    <CoordinatingColorsSkeleton />
  </View>
);

/**
 * Five colour cards of 105 with four gaps of 8 take 557 before scaling, so on a narrower screen
 * the hidden overflow cuts the row off at the edge.
 */
const styles = StyleSheet.create({
  wide: { width: '100%' },
  fill: { flex: 1 },
  results: { width: '100%', marginTop: verticalScale(8) },
  card: {
    flexDirection: 'row',
    gap: scale(12),
    minHeight: verticalScale(115),
    borderRadius: scale(8),
    marginHorizontal: scale(9),
    marginVertical: verticalScale(3),
    padding: scale(8),
  },
  swatch: { width: '30%' },
  lines: { flex: 1, gap: verticalScale(6), justifyContent: 'center' },
  rule: { height: 1, opacity: 0.3 },
  section: { width: '100%', gap: verticalScale(10), padding: scale(12) },
  attribute: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingVertical: verticalScale(8),
  },
  values: { flexDirection: 'row', gap: scale(8) },
  cards: { flexDirection: 'row', gap: scale(8), overflow: 'hidden' },
  colorCard: { width: scale(105), height: verticalScale(120), gap: verticalScale(6) },
});
