/*
 * Draws one labelled number box in which a tap anywhere focuses the input. The text belongs to the
 * caller, while this component remembers what to hide on focus and what to restore on blur. With
 * "1.5" in it, a focused field looks empty; leaving it untouched shows "1.5" again without any
 * onChange, and typing "2" reports "2".
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { TextField } from '@/ui/inputs/TextField';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';

interface ToleranceNumberFieldProps {
  label: string;
  labelColor?: string;
  value: string;
  onChange: (text: string) => void;
  onFocus?: () => void;
}

/** One limit. It looks empty for typing, and has its old text back when nothing was typed. */
export function ToleranceNumberField({
  label,
  labelColor,
  value,
  onChange,
  onFocus,
}: ToleranceNumberFieldProps) {
  const field = useRef<TextInputInstance>(null);
  // The text at the last focus. It is a ref because nothing drawn depends on it.
  const before = useRef('');
  // Only here: phones report that one field is left and the next one touched at the same moment.
  const [hidden, setHidden] = useState<string>();
  const { navigation, primary } = themeProvider.colors;
  return (
    <TapArea
      onPress={() => field.current?.focus()}
      style={[styles.box, { backgroundColor: navigation.background, borderColor: primary.border }]}
    >
      <Text medium bold={labelColor !== undefined} color={labelColor ?? primary.contentSubtle}>
        {label}
      </Text>
      <TextField
        ref={field}
        aria-label={label}
        keyboardType="decimal-pad"
        value={value === hidden ? '' : value}
        onChangeText={(text) => {
          // Ends the hiding with the first input. Otherwise typing the old text again, such as "2"
          // over "2", would equal the hidden value and look empty.
          setHidden(undefined);
          onChange(text);
        }}
        onFocus={() => {
          before.current = value;
          setHidden(value);
          onFocus?.();
        }}
        onBlur={() => {
          setHidden(undefined);
          // Blank here means that something was typed and erased again, or that the field was
          // blank from the start. In the first case the caller already has the blank text, so the
          // old one must be reported back.
          if (value.trim() === '') onChange(before.current);
        }}
        style={[styles.field, { color: primary.content, fontSize: themeProvider.textSizes.huge }]}
      />
    </TapArea>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    borderWidth: 1,
    borderRadius: 8,
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
  },
  field: { width: '100%', minHeight: 32, padding: 0, fontWeight: 'bold' },
});
