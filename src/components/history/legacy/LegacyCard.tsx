/*
 * Lays out a history record as a row: preview and date at the start, notes with optional extras
 * beside them. Outside edit mode a press on the row opens the record. In edit mode the start
 * becomes a checkbox and the notes an input, whose text goes through a draft from useNotesDraft
 * and is stored on submit and when edit mode ends.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { formatDateTime } from '@/i18n/dates';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Disclosure } from '@/ui/lists/Disclosure';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { HistoryCardProps } from '../HistoryPage';
import type { HistoryRecord } from '../sectionedByCreatedAt';
import { HistoryItemNotes } from './HistoryItemNotes';

interface LegacyCardProps<Item> extends HistoryCardProps<Item> {
  preview: ReactNode;
  /**
   * The stored text; the draft decides whether a new value replaces what is being written.
   */
  notes: string;
  saveNotes: (uuid: string, notes: string) => Promise<void>;
  aboveNotes?: ReactNode;
  belowNotes?: ReactNode;
}

/** A record as a row on the edition's own ground. Its notes are written in edit mode. */
export function LegacyCard<Item extends HistoryRecord>(props: LegacyCardProps<Item>) {
  const { item, isEditing, isSelected } = props;
  const { background, content, border } = themeProvider.colors.card;
  // The draft knows only the text; the record's uuid is added here.
  const draft = useNotesDraft(props.notes, (text) => props.saveNotes(item.uuid, text));
  // As an effect event it calls the latest store without being a dependency, so the effect below
  // doesn't run on each keystroke.
  const store = useEffectEvent(draft.store);
  // Runs on mount as well, where an unchanged draft has nothing to store.
  useEffect(() => {
    if (!isEditing) store();
  }, [isEditing]);

  // Also the checkbox's spoken label, as it helps to tell one record from another.
  const date = formatDateTime(item.locallyCreatedAt);
  // The two pressables take turns. An accessible parent hides its children from a screen reader,
  // so in edit mode the outer one gives that up to let the checkbox and the input be reached.
  // Otherwise the inner one is disabled, and a press on it goes to the row.
  return (
    <Pressable
      accessible={!isEditing}
      accessibilityRole={isEditing ? undefined : 'button'}
      focusable={!isEditing}
      onPress={isEditing ? undefined : () => props.onPress(item)}
      style={[getShadowedCardStyle(), styles.card, { backgroundColor: background }]}
    >
      <Pressable
        accessible={isEditing}
        accessibilityRole={isEditing ? 'checkbox' : undefined}
        accessibilityLabel={date}
        aria-checked={isEditing ? isSelected : undefined}
        disabled={!isEditing}
        onPress={() => props.onToggleSelected(item.uuid)}
        style={styles.start}
      >
        {isEditing && (
          <FontAwesome name={isSelected ? 'dot-circle-o' : 'circle-o'} size={scale(20)} color={content} />
        )}
        <View style={styles.preview}>
          {props.preview}
          <Text center bold color={content} textSize={themeProvider.textSizes.small} style={styles.date}>
            {date}
          </Text>
        </View>
      </Pressable>
      <View style={[styles.texts, { borderLeftColor: border }]}>
        {props.aboveNotes}
        <HistoryItemNotes
          notes={draft.text}
          isEditing={isEditing}
          handleSave={draft.store}
          onChangeText={draft.type}
        />
        {props.belowNotes}
      </View>
      <Disclosure hide={isEditing} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: verticalScale(6),
    paddingVertical: verticalScale(10),
    paddingHorizontal: scale(12),
  },
  start: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  preview: { alignItems: 'center', gap: verticalScale(6) },
  // Wraps under the preview.
  date: { width: scale(70) },
  texts: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    gap: verticalScale(6),
    marginLeft: scale(12),
    paddingLeft: scale(12),
    borderLeftWidth: StyleSheet.hairlineWidth,
  },
});
