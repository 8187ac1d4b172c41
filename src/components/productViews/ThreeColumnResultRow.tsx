/*
 * Draws a search result as a row with the preview on one side and the text on the other, where the
 * rating shares a line with the title. The numeric difference is turned into a quality once, and
 * that object feeds both the container of the rating and the description. The theme decides
 * whether the description is printed in the row or left to the container.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { Text } from '@/ui/text/Text';
import { DirectionIndicators } from './DirectionIndicators';
import { DeveloperMatchInfo } from './matchDiagnostics/DeveloperMatchInfo';
import { PreviewSquare } from './PreviewSquare';
import type { ResultRowProps } from './ResultRowProps';
import {
  ContentColumn,
  DeltaContainer,
  PreviewColumn,
  ProductSearchResultWrapper,
  Subtitles,
  Title,
} from './resultRowParts';
import { SearchResultStarRating } from './SearchResultStarRating';

export function ThreeColumnResultRow({
  searchResult,
  searchWrapper,
  search,
  title,
  subtitles,
  onPress,
}: ResultRowProps) {
  // The match details go to the direction indicators whether or not there is a numeric difference.
  const { delta_e, match_details } = searchResult;
  // A difference of 0 counts as a number and gets a quality. Without a number this is undefined,
  // and both the rating and the description are left out.
  const quality = typeof delta_e === 'number' ? new SimpleDeltaHelper(delta_e) : undefined;
  // The empty object stands in for a theme without these options. Both flags are then undefined,
  // so the description is printed under the subtitles. When matchDescriptionOnTap is set, the
  // printed one goes and the container is told to explain instead, so the text isn't offered
  // twice.
  const { matchDescriptionOnTap, hideDeltaEColorOnStarRating } = themeProvider.options.matchResults ?? {};
  return (
    <ProductSearchResultWrapper onPress={onPress}>
      <PreviewColumn>
        <PreviewSquare searchResult={searchResult} searchWrapper={searchWrapper} />
      </PreviewColumn>
      <ContentColumn>
        <View style={styles.header}>
          <Title>{title}</Title>
          {quality && (
            <DeltaContainer
              quality={quality}
              isUnderlined={hideDeltaEColorOnStarRating}
              isExplained={matchDescriptionOnTap}
            >
              <SearchResultStarRating searchResult={searchResult} />
            </DeltaContainer>
          )}
        </View>
        <Subtitles lines={subtitles} />
        {quality && !matchDescriptionOnTap && (
          <Text medium color={themeProvider.colors.card.content} style={styles.description}>
            {quality.descriptiveText}
          </Text>
        )}
        <DeveloperMatchInfo search={search} searchResult={searchResult} />
        <DirectionIndicators matchDetails={match_details} />
      </ContentColumn>
    </ProductSearchResultWrapper>
  );
}

/**
 * The title and the rating are pushed to opposite ends of the header, with a gap that remains when
 * the title is long.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: scale(8),
    paddingVertical: verticalScale(8),
  },
  description: { marginTop: verticalScale(12) },
});
