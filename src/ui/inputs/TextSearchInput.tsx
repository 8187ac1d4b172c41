/*
 * Shows a search field that keeps its own text and tells the page which term to look for. Typing
 * plans a search after a pause if the caller wants that; submitting, leaving and clearing search
 * at once, and all of them go through one function that drops the planned search. An empty field
 * that loses the focus reports onClear after a short delay, which a new focus cancels. Both timers
 * end with the component.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { keyboard } from '@/platform/keyboard';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { PaddedIcon } from './PaddedIcon';
import { TextField } from './TextField';

const pauseInTypingMs = 300;
/** A field that closes at once would move what the press that left it is about to hit. */
const pressMs = 300;

interface TextSearchInputProps {
  /** Gets the text without blanks around it, with the wildcard; an empty text ends the search. */
  onSearch: (term: string) => void;
  /**
   * Appended to the trimmed term, but never to an empty one: ' red ' with '*' becomes 'red*', and
   * blanks alone become ''.
   */
  wildCard?: string;
  /**
   * Gets the text as typed, blanks included, before any search. The clear button doesn't call it
   * and reports through onSearch and onClear instead.
   */
  onChangeText?: (text: string) => void;
  /** Search at every pause in typing, not only at the end. */
  searchOnTextChange?: boolean;
  /** The search was cleared, or the field was left empty. */
  onClear?: () => void;
  autoFocus?: boolean;
  placeholder?: string;
  /**
   * Not only for the start: a later change replaces the text in the field, unless it equals what
   * is typed apart from the blanks around it.
   */
  initialValue?: string;
  /**
   * Takes the colors of the page and its cards instead of those of inputs.
   */
  dark?: boolean;
}

/** The search field above a list. */
export function TextSearchInput({
  onSearch,
  wildCard = '',
  onChangeText,
  searchOnTextChange = false,
  onClear,
  autoFocus = true,
  placeholder = strings.common.search_hint,
  initialValue = '',
  dark = false,
}: TextSearchInputProps) {
  // The text is stored with the initial value it was set under, so that a changed prop is noticed
  // while rendering and the old text is never shown with it. Setting the state there must also
  // store the new value, or the condition would stay true and the rendering would never end.
  const [field, setField] = useState({ text: initialValue, initialValue });
  const { text } = field;
  if (field.initialValue !== initialValue) {
    // What was searched for can come back without the blanks that are still being typed.
    setField({ text: text.trim() === initialValue ? text : initialValue, initialValue });
  }
  const setText = (typed: string) => setField({ text: typed, initialValue });

  // The search planned by the last keystroke. At most one is waiting, since each keystroke clears
  // the one before.
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The delayed onClear of a field left empty. Coming back to the field in time cancels it.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A timer that outlived the field would still call the page's handlers after the field is gone.
  useEffect(
    () => () => {
      clearTimeout(pending.current);
      clearTimeout(leaving.current);
    },
    [],
  );

  // Cancels the planned search first, so that a submit within the pause doesn't lead to a second
  // search for the same text.
  function search(typed: string) {
    clearTimeout(pending.current);
    const term = typed.trim();
    onSearch(term && term + wildCard);
  }

  function type(typed: string) {
    setText(typed);
    onChangeText?.(typed);
    if (!searchOnTextChange) return;
    clearTimeout(pending.current);
    // Searches for the text of this keystroke, passed along because the state seen by this closure
    // is still the one before it.
    pending.current = setTimeout(() => search(typed), pauseInTypingMs);
  }

  function clear() {
    // Without the keyboard the field reports its text once more.
    keyboard.dismiss();
    // The empty search comes after the keyboard is dismissed. Should that blur the field at once,
    // leave would still see the old text and search for it, and the empty term has to be the last
    // one the page gets.
    setText('');
    search('');
    onClear?.();
  }

  // Blanks alone count as text here: they go to search, which trims them and hands out an empty
  // term at once, without onClear.
  function leave() {
    if (text) search(text);
    else leaving.current = setTimeout(() => onClear?.(), pressMs);
  }

  const { primary } = themeProvider.colors;
  const look = colorsOf(dark);
  // The line below the bar is left out only where both hold, this edition and Android.
  const hasDivider = !(themeManager.isPelmont && host.os === 'android');
  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: look.bar, borderBottomColor: primary.border },
        hasDivider && styles.divider,
      ]}
    >
      <View style={[styles.field, { backgroundColor: look.background, borderColor: look.subtle }]}>
        <PaddedIcon name="search" size={scale(14)} color={look.subtle} />
        <TextField
          value={text}
          onChangeText={type}
          onSubmitEditing={() => {
            // If dismissing the keyboard blurs the field, leave searches for the same text again,
            // so onSearch can get one term twice in a row.
            search(text);
            keyboard.dismiss();
          }}
          onFocus={() => clearTimeout(leaving.current)}
          onBlur={leave}
          returnKeyType="search"
          autoFocus={autoFocus}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          placeholder={placeholder}
          placeholderTextColor={primary.contentSubtle}
          style={[styles.text, { color: look.content, fontSize: themeProvider.textSizes.medium }]}
        />
        {text !== '' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={strings.buttons.clear}
            onPress={clear}
            hitSlop={10}
          >
            <FontAwesome name="times-circle" size={scale(16)} color={look.subtle} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

/**
 * Read from the theme at each rendering. The light look gives the bar no color, so what lies
 * behind it shows through.
 */
function colorsOf(isDark: boolean) {
  const { primary, primaryInput, card } = themeProvider.colors;
  return isDark
    ? {
        bar: primary.background,
        background: card.background,
        content: primary.content,
        subtle: primary.contentSubtle,
      }
    : {
        bar: undefined,
        background: primaryInput.background,
        content: primaryInput.content,
        subtle: primaryInput.contentSubtle,
      };
}

const styles = StyleSheet.create({
  bar: { width: '100%', height: scale(70), justifyContent: 'center', paddingHorizontal: scale(14) },
  divider: { borderBottomWidth: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(4),
    height: scale(42),
    paddingHorizontal: scale(8),
    borderWidth: 1,
    borderRadius: 21,
  },
  text: { flex: 1, minWidth: 0, height: '100%', paddingVertical: 0 },
});
