/*
 * Takes a typed number of scans and hands it over once it is valid. The text is the only state,
 * and the count is parsed from it on each render. The save button and the keyboard's submit key
 * share `save`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { parseCustomScanCount } from '@/qc/settings/scanCount';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { TextField } from '@/ui/inputs/TextField';

interface CustomScanCountProps {
  initial: string;
  onSave: (count: number) => void;
  onCancel: () => void;
}

/** Takes any other number of scans. */
export function CustomScanCount({ initial, onSave, onCancel }: CustomScanCountProps) {
  // Typing keeps digits only, so '1.5' becomes '15'. `initial` counts just for the first render; a
  // later change of it doesn't replace what was typed.
  const [text, setText] = useState(initial);
  // Null means that the text is no acceptable count, which dims and disables the save button.
  const count = parseCustomScanCount(text);
  const save = () => {
    // The submit key works even while the button is disabled, so the check is needed here too. An
    // unacceptable text then simply stays in the field.
    if (count !== null) onSave(count);
  };
  const { colors, textSizes } = themeProvider;
  const { navigation, primary } = colors;
  const look = {
    color: primary.content,
    backgroundColor: navigation.background,
    fontSize: textSizes.large,
  };
  return (
    <View style={styles.row}>
      <TextField
        autoFocus
        keyboardType="number-pad"
        returnKeyType="done"
        placeholder="Number of scans"
        placeholderTextColor={primary.contentSubtle}
        aria-label="Number of scans"
        value={text}
        onChangeText={(typed) => setText(typed.replace(/\D/g, ''))}
        onSubmitEditing={save}
        style={[styles.field, look]}
      />
      <PlainButton size={textSizes.medium} onPress={onCancel}>
        {strings.buttons.cancel}
      </PlainButton>
      <PlainButton
        size={textSizes.medium}
        disabled={count === null}
        onPress={save}
        style={count === null && styles.dimmed}
      >
        {strings.buttons.save}
      </PlainButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(10), paddingVertical: verticalScale(8) },
  field: { flex: 1, minWidth: 0, minHeight: 44, borderRadius: 8, paddingHorizontal: scale(12) },
  dimmed: { opacity: 0.4 },
});
