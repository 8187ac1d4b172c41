/*
 * Lays out the rows from mosaicRows as equal strips, with a picture for items that have one and a
 * plain colour for the others. Five items give a row of three and a row of two. Without items only
 * the background is left.
 */
import { StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { themeProvider } from '@/theme/themeManager';
import { mosaicRows } from './mosaicRows';
import { PaletteItemPreview } from './PaletteItemPreview';

/** The first colours of a folder side by side. */
export const PaletteColorMosaic = ({ paletteItems }: { paletteItems: readonly PaletteItem[] }) => (
  <View style={[styles.square, { backgroundColor: themeProvider.colors.primary.border }]}>
    {mosaicRows(paletteItems).map((row) => (
      <View key={row[0].uuid} style={styles.row}>
        {row.map((item) => (
          <View key={item.uuid} style={styles.box}>
            {item.hasImage() ? <PaletteItemPreview paletteItem={item} /> : <ColorBox paletteItem={item} />}
          </View>
        ))}
      </View>
    ))}
  </View>
);

function ColorBox({ paletteItem }: { paletteItem: PaletteItem }) {
  // The hook needs a component of its own: called inside the loop above, its number of calls would
  // change with the items.
  const { hex } = useProductColor(paletteItem);
  return <View style={[styles.box, { backgroundColor: hex }]} />;
}

/**
 * Boxes share their row's width, so in a row of two each takes half, beside thirds in a row of
 * three.
 */
const styles = StyleSheet.create({
  square: { height: '100%', aspectRatio: 1 },
  row: { flex: 1, flexDirection: 'row' },
  box: { flex: 1, overflow: 'hidden', backgroundColor: '#000000', justifyContent: 'center' },
});
