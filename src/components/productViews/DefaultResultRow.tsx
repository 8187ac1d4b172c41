/*
 * Draws a search result as a row with a preview square, the product's texts beside it and the
 * quality of the match below them. The result goes to the preview and the flair as well as to
 * MatchDetails, which holds what depends on the delta. Flags and options of the theme, read at
 * each render, decide on the spacing, the angle at the right, the accuracy indicator and the
 * direction pills.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { ColorMatchRatingStyle } from '@/theme/Theme';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AccuracyIndicator } from '@/ui/accuracy/AccuracyIndicator';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { DirectionIndicators } from './DirectionIndicators';
import { MetamerismWarning } from './MetamerismWarning';
import { DeveloperMatchInfo } from './matchDiagnostics/DeveloperMatchInfo';
import { PreviewSquare } from './PreviewSquare';
import { Productflair } from './Productflair';
import type { ResultRowProps } from './ResultRowProps';
import {
  ContentColumn,
  DeltaContainer,
  MatchQualityHeaderText,
  PreviewColumn,
  ProductSearchResultWrapper,
  Subtitles,
  Title,
} from './resultRowParts';
import { ratingStyle, SearchResultStarRating } from './SearchResultStarRating';

export const DefaultResultRow = ({
  searchResult,
  searchWrapper,
  search,
  title,
  subtitles,
  onPress,
}: ResultRowProps) => (
  <ProductSearchResultWrapper onPress={onPress}>
    <PreviewColumn>
      <PreviewSquare searchResult={searchResult} searchWrapper={searchWrapper} />
    </PreviewColumn>
    <ContentColumn style={themeManager.isPelmont && styles.spread}>
      <View style={styles.texts}>
        <View style={styles.lines}>
          <Title>{title}</Title>
          <Subtitles lines={subtitles} />
          <Productflair searchResult={searchResult} />
          <DeveloperMatchInfo search={search} searchResult={searchResult} />
        </View>
        {themeManager.isPelmont && (
          <FontAwesome name="angle-right" size={scale(18)} color={themeProvider.colors.card.content} />
        )}
      </View>
      <MatchDetails searchResult={searchResult} searchWrapper={searchWrapper} />
    </ContentColumn>
  </ProductSearchResultWrapper>
);

/**
 * The rating style governs only the first block, with the rule, the indicator and the two texts on
 * quality. The stars and the metamerism check follow under other styles too, and MetamerismWarning
 * decides by itself whether it shows.
 */
function MatchDetails({
  searchResult,
  searchWrapper,
}: Pick<ResultRowProps, 'searchResult' | 'searchWrapper'>) {
  const { delta_e, match_details } = searchResult;
  // The type is tested and not the truth of the value, because a delta of 0 is a perfect match and
  // has to be shown. A result without a delta keeps its texts and loses this whole part.
  if (typeof delta_e !== 'number') return null;
  const quality = new SimpleDeltaHelper(delta_e);
  // A theme may lack either group, hence the optional chaining. Without matchResults the delta is
  // underlined, as the negated undefined gives true; without productDetails there are no direction
  // pills.
  const { matchResults, productDetails } = themeProvider.options;
  return (
    <View>
      {ratingStyle() === ColorMatchRatingStyle.AccuracyIndicator && (
        <>
          <View style={[styles.rule, { backgroundColor: themeProvider.colors.card.border }]} />
          <AccuracyIndicator asColorMatch deltaE={delta_e} indicatorShape={matchResults?.indicatorShape} />
          <MatchQualityHeaderText>{quality.titleText}</MatchQualityHeaderText>
          <Subtitles lines={[quality.descriptiveText]} />
        </>
      )}
      <DeltaContainer quality={quality} isUnderlined={!matchResults?.hideDeltaEColorOnStarRating} isExplained>
        <SearchResultStarRating searchResult={searchResult} />
      </DeltaContainer>
      <MetamerismWarning searchResult={searchResult} searchWrapper={searchWrapper} />
      {productDetails?.showDirectionIndicators && <DirectionIndicators matchDetails={match_details} />}
    </View>
  );
}

/**
 * The flex of lines gives the texts the width that the angle leaves, so a long title doesn't push
 * the angle out of the row.
 */
const styles = StyleSheet.create({
  spread: { justifyContent: 'space-evenly' },
  texts: { flexDirection: 'row', alignItems: 'center' },
  lines: { flex: 1 },
  rule: { height: 1, opacity: 0.4, marginVertical: verticalScale(4) },
});
