/*
 * Shows the difference of a search result as a number, as stars or as dots, whichever form the
 * theme asks for. A result without a numeric difference shows nothing, and neither does a style
 * that has no case here. Stars and dots share one row of five glyphs and differ only in the pair
 * of names they pass.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { differenceText } from '@/color/delta/differenceText';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { scale } from '@/theme/scaling';
import { ColorMatchRatingStyle } from '@/theme/Theme';
import { themeProvider } from '@/theme/themeManager';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { pictureOf } from '@/ui/pictureOf';
import { Text } from '@/ui/text/Text';

interface SearchResultStarRatingProps {
  searchResult: Pick<ProductSearchResult, 'delta_e'>;
  starColor?: string;
}

/**
 * Themes that set no style get the accuracy indicator, which falls to the default case of the
 * switch below and so draws nothing here.
 */
export const ratingStyle = () =>
  themeProvider.options.matchResults?.starRatingStyle ?? ColorMatchRatingStyle.AccuracyIndicator;

/** How well a product matches, in the edition's short form; where a bar tells it, nothing. */
export function SearchResultStarRating({
  searchResult: { delta_e },
  starColor = themeProvider.colors.card.content,
}: SearchResultStarRatingProps) {
  // Needed only for the number, but a hook has to be called on each render, so it stands before
  // the early return.
  const formula = useDeltaEType();
  // Tests the type and not the truth, so a difference of 0, the best match, is still rated.
  if (typeof delta_e !== 'number') return null;
  const { starRating } = new SimpleDeltaHelper(delta_e);
  switch (ratingStyle()) {
    case ColorMatchRatingStyle.DeltaE:
      return (
        <Text bold huge style={{ color: starColor }}>
          {differenceText(formula, delta_e)}
        </Text>
      );
    case ColorMatchRatingStyle.Stars:
      return <RatingDisplay rating={starRating} glyphs={['star', 'star-o']} color={starColor} />;
    case ColorMatchRatingStyle.Dots:
      return <RatingDisplay rating={starRating} glyphs={['circle', 'circle-o']} color={starColor} />;
    default:
      return null;
  }
}

interface RatingDisplayProps {
  rating: number;
  /**
   * The order matters: the first glyph is drawn for the places reached, the second for the rest.
   */
  glyphs: readonly [filled: 'star' | 'circle', empty: 'star-o' | 'circle-o'];
  color: string;
}

/**
 * Places count from 0 and are filled while below the rating: a rating of 3 fills 0, 1 and 2 and
 * leaves 3 and 4 empty. The five places agree with the "/ 5" in the description.
 */
const RatingDisplay = ({ rating, glyphs: [filled, empty], color }: RatingDisplayProps) => (
  <View {...pictureOf([`${rating} / 5`])} style={styles.row}>
    {[0, 1, 2, 3, 4].map((place) => (
      <FontAwesome
        key={place}
        name={place < rating ? filled : empty}
        size={themeProvider.textSizes.small}
        color={color}
        style={styles.icon}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { marginHorizontal: scale(2.5) },
});
