/*
 * Draws a search result as a row painted in the color of the match, which takes the place of a
 * preview square. useMatchHex gives the ground, and contrastingHex picks a text color for it that
 * the title, stars, subtitles and flair share. The direction pills don't take that color, since
 * they bring a ground of their own.
 */
import { StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { DirectionIndicators } from './DirectionIndicators';
import { DeveloperMatchInfo } from './matchDiagnostics/DeveloperMatchInfo';
import { Productflair } from './Productflair';
import type { ResultRowProps } from './ResultRowProps';
import {
  ContentColumn,
  DeltaContainer,
  ProductSearchResultWrapper,
  Subtitles,
  Title,
} from './resultRowParts';
import { SearchResultStarRating } from './SearchResultStarRating';
import { useMatchHex } from './useMatchHex';

/** The whole row is painted in the product's colour. */
export function FullWidthResultRow(props: ResultRowProps) {
  const { searchResult, search, title, subtitles, onPress } = props;
  // The delta may be missing, and the header then holds the title alone. A delta of 0 still gets
  // its stars, since the type is tested below.
  const { delta_e, match_details, productWithSelectedColor } = searchResult;
  const hex = useMatchHex(props);
  const { darkBackground, card } = themeProvider.colors;
  // The theme's card text is offered as the dark choice and its text for dark backgrounds as the
  // light one. The pick depends on the hex, so neighbouring rows can differ.
  const color = contrastingHex(hex, { darkColor: card.content, lightColor: darkBackground.content });
  return (
    <ProductSearchResultWrapper onPress={onPress} style={{ backgroundColor: hex }}>
      <ContentColumn>
        <View style={styles.header}>
          <Title color={color}>{title}</Title>
          {typeof delta_e === 'number' && (
            <DeltaContainer
              quality={new SimpleDeltaHelper(delta_e)}
              isUnderlined={themeProvider.options.matchResults?.hideDeltaEColorOnStarRating}
            >
              <SearchResultStarRating searchResult={searchResult} starColor={color} />
            </DeltaContainer>
          )}
        </View>
        <Subtitles lines={subtitles} color={color} />
        <Productflair wrapper={productWithSelectedColor} tintColor={color} />
        <DeveloperMatchInfo search={search} searchResult={searchResult} />
        <DirectionIndicators matchDetails={match_details} />
      </ContentColumn>
    </ProductSearchResultWrapper>
  );
}

/**
 * The title and the rating go to opposite ends of the header, and the gap keeps them apart when a
 * long title fills the line.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: scale(8),
    paddingVertical: verticalScale(8),
  },
});
