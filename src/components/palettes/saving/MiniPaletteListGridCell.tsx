/*
 * Draws one folder as a row with a preview, its name, the number of items and a heart button, and
 * below it either a notes field or a divider. It reads the folder and its items from the datastore
 * by uuid but writes nothing itself: taps and typed notes go to the callbacks of the parent. Which
 * callbacks are given decides which parts can be pressed, so the same row serves both for saving
 * directly and for choosing a folder.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { SavedProductIcon } from '@/components/productViews/SavedProductIcon';
import { usePalette } from '@/datastore/hooks/usePalette';
import { usePaletteItems } from '@/datastore/hooks/usePaletteItems';
import type { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { SubtleDivider } from '@/ui/pagePrimitives';
import { pressedState } from '@/ui/pressedState';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';
import { POTextInput } from '../details/POTextInput';
import { PalettePreview } from '../previews/PalettePreview';
import type { EditableNotes } from './useSavedNotes';

interface MiniPaletteListGridCellProps {
  palette: Palette;
  /**
   * Puts a bullet before the name and marks the button as pressed, but leaves the heart unfilled.
   */
  isSelected?: boolean;
  /**
   * Fills the heart, marks the button as pressed and changes its spoken label from save to saved.
   */
  itemAlreadyExists?: boolean;
  /**
   * Shows a spinner in place of the heart. It does not disable the button, so the parent has to
   * hold off a second tap.
   */
  isBusy?: boolean;
  /** The notes on the colour in this folder. */
  notes?: EditableNotes;
  onPress?: () => void;
  /**
   * Runs on the heart. Without it the heart is still drawn, but disabled.
   */
  handleSave?: () => void;
  handleShowDetail?: () => void;
}

/** A folder in a list into which a colour can be saved. */
export function MiniPaletteListGridCell(props: MiniPaletteListGridCellProps) {
  const { isSelected = false, itemAlreadyExists = false, isBusy = false, notes, onPress, handleSave } = props;
  const { uuid } = props.palette;
  // The record from the parent is handed over along with the uuid. Everything below draws the name
  // from the result, not from the prop.
  const palette = usePalette(uuid, props.palette);
  // One page of 12 items is asked for, for the preview; the count is a separate value. While the
  // count is undefined a single space stands in its line, so the row keeps its height when the
  // number arrives.
  const { paletteItems, paletteItemCount } = usePaletteItems(uuid, { pageSize: 12 });
  const { content } = themeProvider.colors.primary;
  // This has to stay below the hooks, because React needs the same hooks to run on each render.
  if (!palette) return null;
  return (
    <>
      <TapArea onPress={onPress} style={styles.row}>
        <View style={styles.preview}>
          <PalettePreview paletteItems={paletteItems} />
        </View>
        <View style={styles.texts}>
          <FolderName
            name={isSelected ? `• ${palette.name}` : palette.name}
            onPress={props.handleShowDetail}
          />
          <Text medium color={themeProvider.colors.primary.contentSubtle}>
            {paletteItemCount === undefined ? ' ' : strings.palettes.items({ count: paletteItemCount })}
          </Text>
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${itemAlreadyExists ? strings.buttons.saved : strings.buttons.save}, ${palette.name}`}
          aria-busy={isBusy}
          {...pressedState(itemAlreadyExists || isSelected)}
          disabled={!handleSave}
          onPress={handleSave}
          style={styles.heart}
        >
          {isBusy ? (
            <ActivityIndicator color={content} />
          ) : (
            <SavedProductIcon size={scale(24)} color={content} filled={itemAlreadyExists} />
          )}
        </TouchableOpacity>
      </TapArea>
      {notes ? (
        <POTextInput
          rounded
          subtle
          value={notes.text}
          onChangeText={notes.change}
          placeholder={strings.pelmont.notes_placeholder}
          containerStyle={styles.notes}
        />
      ) : (
        <SubtleDivider />
      )}
    </>
  );
}

/**
 * The name is a link to the folder only where a handler is given. Otherwise it has no link role,
 * no icon and is disabled.
 */
function FolderName({ name, onPress }: { name: string; onPress?: () => void }) {
  const { content } = themeProvider.colors.primary;
  return (
    <TouchableOpacity
      accessibilityRole={onPress && 'link'}
      accessibilityLabel={name}
      disabled={!onPress}
      onPress={onPress}
      hitSlop={8}
      style={styles.name}
    >
      <Text bold large color={content} numberOfLines={1} style={styles.nameText}>
        {name}
      </Text>
      {onPress && <FontAwesome name="external-link" size={scale(14)} color={content} />}
    </TouchableOpacity>
  );
}

/**
 * The texts take the width that the preview and the heart leave. In the name row only the text
 * shrinks, so a long name is cut to one line and the link icon stays visible. The hidden overflow
 * clips the preview to its rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingLeft: scale(12),
    paddingVertical: verticalScale(10),
  },
  preview: { width: scale(54), height: scale(54), borderRadius: 6, overflow: 'hidden' },
  texts: { flex: 1, alignItems: 'flex-start', gap: verticalScale(2) },
  name: { flexDirection: 'row', alignItems: 'center', gap: scale(6), maxWidth: '100%' },
  nameText: { flexShrink: 1 },
  heart: { width: scale(56), height: scale(54), alignItems: 'center', justifyContent: 'center' },
  notes: { paddingHorizontal: scale(12), paddingBottom: verticalScale(10) },
});
