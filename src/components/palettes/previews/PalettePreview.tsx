/*
 * Chooses how to draw a folder by the number of its items: a plain square for none, the item's own
 * preview for one, a mosaic for two or more. Being memoised, it renders again only when it is
 * given another array.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { themeProvider } from '@/theme/themeManager';
import { PaletteColorMosaic } from './PaletteColorMosaic';
import { PaletteItemPreview } from './PaletteItemPreview';

/** What lies in a folder, as a square that fills its container. */
export const PalettePreview = memo(function PalettePreview({
  paletteItems,
}: {
  paletteItems: readonly PaletteItem[];
}) {
  // Destructuring an empty array gives undefined for both, so no length check is needed.
  const [first, second] = paletteItems;
  if (!first)
    return <View style={[styles.empty, { backgroundColor: themeProvider.colors.primary.contentSubtle }]} />;
  return second ? (
    <PaletteColorMosaic paletteItems={paletteItems} />
  ) : (
    <PaletteItemPreview paletteItem={first} />
  );
});

const styles = StyleSheet.create({ empty: { width: '100%', aspectRatio: 1 } });
