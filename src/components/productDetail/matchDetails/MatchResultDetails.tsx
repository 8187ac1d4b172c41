/*
 * Turns a color difference into something readable, in one of two layouts. SimpleDeltaHelper
 * supplies the words for both; the usual layout adds stars, while the Norvette one fills a band
 * with the legend color and can add direction indicators. A theme option can switch the whole part
 * off, and it is tested before the choice of layout.
 */
import { StyleSheet, View } from 'react-native';
import { useSearchResultContext } from '@/app/hooks/SearchResultProvider';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { contrastingHex } from '@/color/contrastingHex';
import { differenceText } from '@/color/delta/differenceText';
import { DirectionIndicators } from '@/components/productViews/DirectionIndicators';
import { SearchResultStarRating } from '@/components/productViews/SearchResultStarRating';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { Text } from '@/ui/text/Text';

/** The color difference in stars and words. */
export function MatchResultDetails({ deltaE }: { deltaE: number }) {
  // Read before the early returns, since hooks must run in the same order at each drawing.
  const formula = useDeltaEType();
  if (themeProvider.options.productDetails?.hideMatchDetails) return null;
  if (themeManager.isNorvette) return <NorvetteBand deltaE={deltaE} formula={formula} />;
  const words = new SimpleDeltaHelper(deltaE);
  return (
    <View style={styles.frame}>
      <SearchResultStarRating
        searchResult={{ delta_e: deltaE }}
        starColor={themeProvider.colors.primary.content}
      />
      <Text primary medium center>
        {words.approximateDeltaText(formula)}
      </Text>
      <Text primary large center style={styles.description}>
        {words.descriptiveText}
      </Text>
    </View>
  );
}

/**
 * A component of its own, so that the search result context is read only for this layout.
 */
function NorvetteBand({ deltaE, formula }: { deltaE: number; formula: string }) {
  const { legendColor, titleText, descriptiveText } = new SimpleDeltaHelper(deltaE);
  const { matchingLab, inputLab } = useSearchResultContext();
  // The legend color changes with the difference, so the text color is derived from it rather than
  // taken from the theme.
  const color = contrastingHex(legendColor);
  // The indicators need both Lab values from the search result context; with only one of them the
  // band stands alone. ProductMatchDetails can draw the same indicators under an option of its
  // own.
  return (
    <>
      <View style={[styles.frame, { backgroundColor: legendColor }]}>
        <Text bold center color={color} textSize={themeProvider.textSizes.massive_plus * 1.2}>
          {differenceText(formula, deltaE)}
        </Text>
        <Text medium center color={color}>
          {titleText}
        </Text>
        <Text large center color={color} style={styles.description}>
          {descriptiveText}
        </Text>
      </View>
      {matchingLab && inputLab && (
        <View style={styles.directions}>
          <DirectionIndicators matchDetails={{ matching_lab: matchingLab, input_lab: inputLab }} />
        </View>
      )}
    </>
  );
}

/**
 * The frame is shared by both layouts; the band only adds its background, so a change of padding
 * or gap shows in both.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', alignItems: 'center', gap: verticalScale(6), padding: scale(16) },
  description: { maxWidth: '80%' },
  directions: { alignItems: 'center', paddingHorizontal: scale(16), paddingTop: verticalScale(6) },
});
