/*
 * Draws one row of the folder list: a preview, the name, the number of items and any notes, with a
 * separate button for actions. The cell loads the record and the first items of its folder itself,
 * so the list has to pass only the palette. What it loaded goes along on both ways out: to the
 * folder's screen as navigation parameters, and to `onShowActions` for the menu.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { usePalette } from '@/datastore/hooks/usePalette';
import { usePaletteItems } from '@/datastore/hooks/usePaletteItems';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActionMenuIcon } from '@/ui/icons/ActionMenuIcon';
import { Text } from '@/ui/text/Text';
import { PalettePreview } from '../previews/PalettePreview';

interface PaletteListGridCellProps {
  palette: Palette;
  /**
   * The last row has no line below it. As this is a prop, a cell that stops being the last one
   * renders again in spite of memo.
   */
  isLastItem: boolean;
  /**
   * Gets the record and items the cell is showing, not the palette from the props. Pass a function
   * that stays the same between renders, as a state setter does, or memo has no effect.
   */
  onShowActions: (shown: { palette: Palette; paletteItems: PaletteItem[] }) => void;
}

const maxNameLength = 80;

/** A folder with its first colours. */
export const PaletteListGridCell = memo(function PaletteListGridCell(props: PaletteListGridCellProps) {
  const navigation = useNavigation();
  // The prop serves until the hook has a record of its own, so the row has a name from the first
  // render.
  const palette = usePalette(props.palette.uuid) ?? props.palette;
  // One small page is enough: the mosaic shows at most five of these eight. SinglePaletteScreen
  // takes the same items as its initial ones and so can show them before its own page is loaded.
  // The count is separate from the page; while it is undefined, a blank holds its line so that the
  // row doesn't jump.
  const { paletteItems, paletteItemCount } = usePaletteItems(palette.uuid, { pageSize: 8 });
  const { background, border, content, contentSubtle } = themeProvider.colors.card;
  const { name, notes } = palette;
  // The ellipsis counts towards the limit: a name of 100 characters becomes its first 79 and "…",
  // 80 in all, while one of exactly 80 stays whole.
  const shownName = name.length > maxNameLength ? `${name.slice(0, maxNameLength - 1)}…` : name;
  return (
    <View
      style={[
        styles.row,
        { backgroundColor: background, borderBottomColor: border },
        props.isLastItem && styles.lastRow,
      ]}
    >
      <Pressable
        accessibilityRole="button"
        onPress={() => navigation.navigate('SinglePalette', { palette, paletteItems })}
        style={styles.folder}
      >
        <View style={styles.preview}>
          <PalettePreview paletteItems={paletteItems} />
        </View>
        <View style={styles.texts}>
          <Text bold huge color={content} numberOfLines={2}>
            {shownName}
          </Text>
          <Text color={contentSubtle} textSize={themeProvider.textSizes.small} numberOfLines={2}>
            {paletteItemCount === undefined ? ' ' : strings.palettes.items({ count: paletteItemCount })}
          </Text>
          {notes !== '' && (
            <Text color={contentSubtle} textSize={themeProvider.textSizes.small} numberOfLines={4}>
              {notes}
            </Text>
          )}
        </View>
      </Pressable>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={strings.common.actions_header}
        onPress={() => props.onShowActions({ palette, paletteItems })}
        style={styles.menu}
      >
        <ActionMenuIcon />
      </TouchableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  lastRow: { borderBottomWidth: 0 },
  folder: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingLeft: scale(12),
    paddingVertical: verticalScale(12),
  },
  preview: { width: scale(70), height: scale(70), borderRadius: 6, overflow: 'hidden' },
  texts: { flex: 1, gap: verticalScale(2) },
  menu: { minWidth: scale(56), minHeight: scale(56), alignItems: 'center', justifyContent: 'center' },
});
