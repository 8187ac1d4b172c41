/*
 * Draws the frame that a history record sits in: its colors as the ground, a header with time and
 * buttons, the caller's content, the notes and a footer. A press on the card opens the record, or
 * toggles its selection while editing. The notes editor holds the text shown here and saves it
 * through the caller. Deleting asks first, then fades the card out while the caller deletes the
 * record, and brings it back if that fails.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ReactNode, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { formatDateTime, formatTime } from '@/i18n/dates';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import { confirmDelete, type DeleteQuestion } from '../confirmDelete';
import type { HistoryCardProps } from '../HistoryPage';
import type { HistoryRecord } from '../sectionedByCreatedAt';
import { NotesField } from './NotesField';
import { useFadeOut } from './useFadeOut';
import { useNotesEditor } from './useNotesEditor';

interface ModernCardProps<Item> extends HistoryCardProps<Item> {
  /** The colors of the record, which fill the card from left to right. */
  hexes: readonly string[];
  /** Six digits: what reads on the first color, and on the last. */
  tint: string;
  /**
   * Colors the trash button, which lies at the right end over the last color. Without it the tint
   * serves there too.
   */
  lastTint?: string;
  isCompact?: boolean;
  icon?: ReactNode;
  notes: string;
  saveNotes: (uuid: string, notes: string) => Promise<void>;
  deleteQuestion: DeleteQuestion;
  /**
   * Must reject when the record could not be deleted, for only then does the card come back with
   * an alert.
   */
  deleteItem: (item: Item) => Promise<void>;
  children: ReactNode;
  /** Below the notes. */
  footer?: ReactNode;
}

/**
 * Sizes before scaling, so each use has to pass them through scale.
 */
const plainSizes = { mark: 22, time: 12, notes: 16, trash: 14 };
const compactSizes = { mark: 20, time: 10, notes: 14, trash: 12 };

/** A record painted in its own colors, with notes that can be written in place. */
export function ModernCard<Item extends HistoryRecord>(props: ModernCardProps<Item>) {
  // Two hex digits for the opacity are appended to the tints below, which is why they must have
  // exactly six. '#FFFFFF' becomes '#FFFFFF12' for the header, about 7 percent opaque, and the
  // notes button goes from '40', 25 percent, to 'B0', 69 percent, once there are notes.
  const { item, hexes, tint, lastTint = tint, isEditing, isSelected, notes } = props;
  const sizes = props.isCompact ? compactSizes : plainSizes;
  // Kept as state because the pressable is a sibling of the content, not its parent, and so could
  // not dim the whole card by its own style.
  const [isPressed, setPressed] = useState(false);
  const { fadeOut, comeBack, ...frame } = useFadeOut();
  const editor = useNotesEditor({
    stored: notes,
    save: (text) => props.saveNotes(item.uuid, text),
    isEditing,
    onNudgeScroll: props.onNudgeScroll,
  });

  const askToDelete = () =>
    confirmDelete(props.deleteQuestion, () => {
      // The editor is dropped and the fade begun before the delete is started, so the card answers
      // at once, however long the delete takes.
      editor.drop();
      fadeOut();
      props.deleteItem(item).catch(() => {
        // Undoes the fade, since the record still exists.
        comeBack();
        Alerts.GeneralError.show();
      });
    });

  // The order of the children is the order of the layers: the colors lie lowest, the pressable
  // over them, and the header, content and notes on top. Moving the pressable to the end would
  // make it cover the buttons and the notes field.
  return (
    <Animated.View {...frame}>
      <View style={[getShadowedCardStyle(), styles.card, isPressed && styles.pressed]}>
        <View style={styles.ground}>
          {hexes.map((hex, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a color may stand on both sides
            <View key={index} style={[styles.fill, { backgroundColor: hex }]} />
          ))}
        </View>
        {/* Buttons and fields can't lie within another button, so they lie over it. */}
        <Pressable
          accessibilityRole={isEditing ? 'checkbox' : 'button'}
          accessibilityLabel={formatDateTime(item.locallyCreatedAt)}
          aria-checked={isEditing ? isSelected : undefined}
          onPressIn={() => setPressed(true)}
          onPressOut={() => setPressed(false)}
          onPress={() => (isEditing ? props.onToggleSelected(item.uuid) : props.onPress(item))}
          style={StyleSheet.absoluteFill}
        />
        <View style={[styles.header, { backgroundColor: `${tint}12` }]}>
          <View style={styles.headerStart}>
            {isEditing && (
              <FontAwesome
                name={isSelected ? 'check-circle' : 'circle-o'}
                size={scale(sizes.mark)}
                color={tint}
              />
            )}
            {props.icon}
            <Text fontWeight="300" textSize={scale(sizes.time)} color={props.isCompact ? `${tint}90` : tint}>
              {formatTime(item.locallyCreatedAt)}
            </Text>
          </View>
          {!isEditing && (
            <View style={styles.buttons}>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={strings.scan_history.enter_notes}
                hitSlop={12}
                onPress={editor.toggle}
              >
                <MaterialCommunityIcons
                  name="note-edit"
                  size={scale(sizes.notes)}
                  color={`${tint}${editor.text ? 'B0' : '40'}`}
                />
              </Pressable>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={props.deleteQuestion.title}
                hitSlop={12}
                onPress={askToDelete}
              >
                <FontAwesome name="trash" size={scale(sizes.trash)} color={`${lastTint}90`} />
              </Pressable>
            </View>
          )}
        </View>
        <View style={styles.still}>{props.children}</View>
        {editor.text !== '' && !editor.isOpen && (
          <View style={[styles.still, styles.notes]}>
            <MaterialCommunityIcons name="note-edit" size={scale(11)} color={`${tint}80`} />
            <Text numberOfLines={1} textSize={scale(12)} color={`${tint}B0`} style={styles.fill}>
              {editor.text}
            </Text>
          </View>
        )}
        <NotesField editor={editor} tint={tint} />
        {props.footer && <View style={styles.still}>{props.footer}</View>}
      </View>
    </Animated.View>
  );
}

/**
 * Only the ground clips its content, to round the color stripes. The header paints a tint of its
 * own over it and therefore rounds its upper corners itself, by the same 12. With 'box-none' it
 * lets presses through to the card but leaves its buttons working.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: scale(10),
    marginVertical: verticalScale(5),
    borderRadius: scale(12),
    paddingBottom: verticalScale(10),
  },
  pressed: { opacity: 0.8 },
  ground: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    borderRadius: scale(12),
    overflow: 'hidden',
  },
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: verticalScale(34),
    marginBottom: verticalScale(8),
    paddingHorizontal: scale(12),
    borderTopLeftRadius: scale(12),
    borderTopRightRadius: scale(12),
    pointerEvents: 'box-none',
  },
  headerStart: { flexDirection: 'row', alignItems: 'center', gap: scale(8), pointerEvents: 'none' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: scale(22) },
  /** Leaves presses to the card. */
  still: { pointerEvents: 'none', paddingHorizontal: scale(12), gap: verticalScale(6) },
  notes: { flexDirection: 'row', alignItems: 'center', gap: scale(6), paddingTop: verticalScale(4) },
});
