/*
 * Draws the tiles that match a scan as cards in a scrolling list, below a header that the caller
 * passes in. A card shows the tile's color, name and code, its Lab values with the conditions they
 * hold for, and its difference from the scan. The order is that of the results, as nothing is
 * sorted or filtered here.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { differenceText } from '@/color/delta/differenceText';
import { formatColorReadout } from '@/color/readout/formatColorReadout';
import { observerText } from '@/color-science/conditions';
import { ColorPreviewSquare } from '@/components/productViews/PreviewSquare';
import {
  ContentColumn,
  DeltaContainer,
  PreviewColumn,
  Title,
} from '@/components/productViews/resultRowParts';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { CloseTile } from './closestTiles';

interface SearchResultListProps {
  /**
   * Undefined before the first scan and after clearing; the list then shows its header alone.
   */
  results?: readonly CloseTile[];
  /** Drawn above the tiles. */
  header: ReactElement;
}

/**
 * The key joins code and name, so tiles may share one of the two but not both.
 */
export const SearchResultList = ({ results, header }: SearchResultListProps) => (
  <FlatList
    data={results}
    keyExtractor={({ code, name }) => code + name}
    renderItem={({ item }) => <TileRow tile={item} />}
    ListHeaderComponent={header}
    renderScrollComponent={inAppScrollView}
    contentContainerStyle={styles.list}
  />
);

/**
 * One tile's card. The color square and the Lab text both come from standard, the tile's color
 * under the conditions of the search, which is also the color that delta was measured against.
 */
function TileRow({ tile }: { tile: CloseTile }) {
  const { name, code, standard, delta } = tile;
  const { colors, options, textSizes } = themeProvider;
  const formula = useDeltaEType();
  // Keeps just the value of each part of the readout; the template below joins them with commas
  // and adds the illuminant and observer in brackets.
  const values = formatColorReadout({ format: 'lab', lab: standard }).map(({ value }) => value);
  return (
    <View style={[getShadowedCardStyle(), styles.row, { backgroundColor: colors.card.background }]}>
      <PreviewColumn>
        <ColorPreviewSquare background={standard.hex()} />
      </PreviewColumn>
      <ContentColumn>
        <Title>{name}</Title>
        <Text textSize={textSizes.small} color={colors.card.content}>
          {code}
        </Text>
        <Text textSize={textSizes.small} color={colors.card.contentSubtle}>
          {`${values.join(', ')} (${standard.illuminant} ${observerText(standard.observer)})`}
        </Text>
      </ContentColumn>
      <View style={styles.delta}>
        <DeltaContainer
          quality={new SimpleDeltaHelper(delta)}
          isUnderlined={!options.matchResults?.hideDeltaEColorOnStarRating}
        >
          <Text bold large color={colors.card.content}>
            {differenceText(formula, delta)}
          </Text>
        </DeltaContainer>
      </View>
    </View>
  );
}

/**
 * Rows have a least height and no fixed one, so a long name makes its card grow instead of being
 * cut off.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: verticalScale(65 + 40) },
  row: {
    flexDirection: 'row',
    minHeight: verticalScale(80),
    marginHorizontal: scale(9),
    marginVertical: verticalScale(4),
    overflow: 'hidden',
  },
  delta: { justifyContent: 'center', paddingRight: scale(12) },
});
