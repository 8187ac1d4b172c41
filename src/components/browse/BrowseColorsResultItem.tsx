/*
 * Draws a product as a square of its colour with lines of text below, the whole tile being one
 * button. linesOf collects the texts through ThemedAttrHelper; the first becomes the title, the
 * others subtitles, and all of them joined the accessibility label. The flags compact and
 * showCollection change how much text is shown, not what a press does.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { Productflair } from '@/components/productViews/Productflair';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface BrowseColorsResultItemProps {
  searchResult: ProductSearchResult;
  onPress: () => void;
  /** Nothing is drawn until it is known. */
  width?: number;
  compact?: boolean;
  showCollection?: boolean;
}

/**
 * Counts the title too, so at most five subtitles follow it.
 */
const maxLines = 6;

function linesOf({ productWithSelectedColor }: ProductSearchResult, showCollection: boolean): string[] {
  const helper = new ThemedAttrHelper(productWithSelectedColor.product);
  const lines = showCollection
    ? helper.browseColorsDisplayStrings()
    : [helper.name(), helper.code(), helper.vendor()];
  // Missing and empty lines are dropped before the cut, so they use up none of the six places. A
  // name, an empty code and a vendor give two lines, not three.
  return lines.flatMap((line) => line || []).slice(0, maxLines);
}

/** A colour with its names, as one tile of many. */
export function BrowseColorsResultItem({
  searchResult,
  onPress,
  width,
  compact = false,
  showCollection = true,
}: BrowseColorsResultItemProps) {
  const { productWithSelectedColor: wrapper } = searchResult;
  // Must stay above the early return: hooks have to run in the same order in each render, and
  // width may be absent at first and known later.
  const { hex, conHex } = useProductColor(wrapper);
  // A width of 0 counts as unknown as well.
  if (!width) return null;
  const lines = linesOf(searchResult, showCollection);
  const [title, ...subtitles] = lines;
  // Applies to each text by itself, so a compact tile with three texts can still take six rows.
  // Undefined sets no limit.
  const numberOfLines = compact ? 2 : undefined;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={lines.join(', ')}
      onPress={onPress}
      style={[styles.tile, { width }]}
    >
      <View style={[styles.swatch, { backgroundColor: hex }]}>
        <Productflair wrapper={wrapper} searchResult={searchResult} tintColor={conHex} />
      </View>
      <View style={compact ? styles.compactTexts : styles.texts}>
        <Text primary bold textSize={themeProvider.textSizes.medium} numberOfLines={numberOfLines}>
          {title}
        </Text>
        {subtitles.map((line) => (
          <Text
            key={line}
            color={themeProvider.colors.primary.contentSubtle}
            textSize={0.85 * themeProvider.textSizes.medium}
            numberOfLines={numberOfLines}
          >
            {line}
          </Text>
        ))}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: { padding: scale(4) },
  swatch: { aspectRatio: 1, justifyContent: 'flex-end', alignItems: 'flex-start' },
  texts: { minHeight: verticalScale(64), paddingTop: verticalScale(4) },
  compactTexts: { paddingVertical: verticalScale(6) },
});
