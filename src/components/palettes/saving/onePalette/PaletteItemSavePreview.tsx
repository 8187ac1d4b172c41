/*
 * Shows the colour to be saved as a card with its preview, a title and, where known, its vendor
 * and collection.
 */
import { StyleSheet, View } from 'react-native';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { PaletteItemPreview } from '../../previews/PaletteItemPreview';

/** The colour that is about to be saved. */
export function PaletteItemSavePreview({ paletteItem }: { paletteItem: PaletteItem }) {
  const attributes = new ThemedAttrHelper(paletteItem);
  // The first text that is not empty wins: the name attribute, then the colour name, then the
  // item's own name. With || an empty string is passed over as well as a missing value.
  const title = attributes.valForAttr('name') || attributes.valForAttr('colour name') || paletteItem.name();
  // Empty parts are dropped before joining: "A" and "B" give "A - B", "A" alone gives "A" without
  // a dash. With neither the result is an empty string and the line is not drawn.
  const subtitle = [attributes.vendor(), attributes.collection()].filter(Boolean).join(' - ');
  const { background, content } = themeProvider.colors.card;
  return (
    <View style={[styles.card, { backgroundColor: background }]}>
      <View style={styles.preview}>
        <PaletteItemPreview paletteItem={paletteItem} />
      </View>
      <View style={styles.texts}>
        <Text bold large color={content} numberOfLines={2}>
          {title}
        </Text>
        {subtitle !== '' && (
          <Text medium color={content} numberOfLines={2}>
            {subtitle}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The texts take the width beside the preview, so long ones wrap there, up to two lines each.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: scale(12), padding: scale(12) },
  preview: { width: scale(64) },
  texts: { flex: 1, gap: verticalScale(4) },
});
