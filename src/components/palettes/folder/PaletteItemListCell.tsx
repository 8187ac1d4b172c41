/*
 * Shows one saved item as a cell with its preview, title and up to two more lines. The texts come
 * from ThemedAttrHelper without the hex codes. Screen readers also get the colour values of a
 * scan, unless these are hidden, and all of the lines.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { extractColorProvider } from '@/app/hooks/extractColorProvider';
import { isScan } from '@/color/items/isScan';
import { readoutText } from '@/color/readout/readoutText';
import { usePaletteItem } from '@/datastore/hooks/usePaletteItem';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { strings } from '@/i18n/strings';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { verticalScale } from '@/theme/scaling';
import { useColorReadout } from '@/ui/color/useColorReadout';
import { useHidesColorValues } from '@/ui/color/useHidesColorValues';
import { Text } from '@/ui/text/Text';
import { PaletteItemPreview } from '../previews/PaletteItemPreview';

interface PaletteItemListCellProps {
  paletteItem: PaletteItem;
  onItemPress: (paletteItem: PaletteItem) => void;
}

/** One of two colours side by side. */
export const PaletteItemListCell = memo(function PaletteItemListCell(props: PaletteItemListCellProps) {
  // The record from the store goes first, so the cell follows later changes; the one from the
  // props serves while the store gives none.
  const item = usePaletteItem(props.paletteItem.uuid) ?? props.paletteItem;
  // The first line left is the title: ['Sky', '#88AACC', 'Wall 2'] gives 'Sky' and ['Wall 2'].
  // With nothing left the title is undefined, and the cell is read out as a photo.
  const [title, ...lines] = ThemedAttrHelper.paletteItemDisplayStrings(item).filter(
    (line) => !line.startsWith('#'),
  );
  // Scans without a name of their own are told apart by their values.
  const areValuesHidden = useHidesColorValues(item);
  const scanned = isScan(item) && !areValuesHidden ? extractColorProvider(item) : null;
  // Hooks can't be skipped, so useColorReadout is called with undefined for items whose values
  // aren't wanted.
  const values = readoutText(useColorReadout(scanned ?? undefined).rows);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={
        title ? [title, values, ...lines].filter(Boolean).join(', ') : strings.wall_painter.photo
      }
      onPress={() => props.onItemPress(item)}
      style={styles.cell}
    >
      <PaletteItemPreview
        paletteItem={item}
        width={400}
        height={400}
        showFormulatonQR={isTolvaneFormulationScan(item)}
      />
      <Text primary bold large numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {lines.slice(0, 2).map((line) => (
        <Text key={line} primary medium numberOfLines={1}>
          {line}
        </Text>
      ))}
    </Pressable>
  );
});

/**
 * 46% and twice 2% of margin make half the width, so two cells fill a row.
 */
const styles = StyleSheet.create({
  cell: { width: '46%', marginHorizontal: '2%', marginVertical: verticalScale(14) },
  title: { marginTop: verticalScale(6) },
});
