/*
 * Checks the name of a colour while it is typed and paints the characters that fail in red. A text
 * field has one colour for all of its text, so a bad name is made transparent there and drawn
 * again, character by character, as an overlay of POTextInput.
 */
import { useEffect, useEffectEvent } from 'react';
import { isPrintable } from '@/edition-features/printableName';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { POTextInput } from './POTextInput';
import { useMaxLength } from './useMaxLength';

interface ColorNameInputProps {
  value: string;
  onChangeText: (text: string) => void;
  onValidationChange?: (isValid: boolean) => void;
  showValidationWarning?: boolean;
  forceLightColors?: boolean;
}

const errorColor = '#D93025';

/** The name of a colour; the Pelmont edition marks the characters that its tills can't print. */
export function ColorNameInput({
  value,
  onChangeText,
  onValidationChange,
  showValidationWarning = false,
  forceLightColors = false,
}: ColorNameInputProps) {
  const { pelmont } = strings;
  // Usually 30, or the greatest length the name has had while this field was shown.
  const maxLength = useMaxLength(value, 30);
  // One by one as the tills read them, so that both halves of an emoji count.
  const characters = value.split('');
  // An empty name has no characters to fail and so counts as valid.
  const isValid = !themeManager.isPelmont || characters.every(isPrintable);

  // An effect event sees the newest onValidationChange without being a dependency, so a parent
  // that passes a new function at each render isn't told again.
  const report = useEffectEvent((valid: boolean) => {
    if (themeManager.isPelmont) onValidationChange?.(valid);
  });
  // Runs once at the start and then when the verdict flips; a second bad character in a bad name
  // reports nothing new.
  useEffect(() => report(isValid), [isValid]);

  const { lightBackground, primaryInput } = themeProvider.colors;
  const { content } = forceLightColors ? lightBackground : primaryInput;
  // Bold and medium like the typed text beneath it, so that the drawn characters lie where the
  // hidden ones are.
  const markedText = () => (
    <Text bold medium numberOfLines={1} color={content}>
      {characters.map((character, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a character is nothing but its place.
        <Text key={index} color={isPrintable(character) ? content : errorColor}>
          {character}
        </Text>
      ))}
    </Text>
  );
  return (
    <>
      <POTextInput
        label={pelmont.color_name_label}
        placeholder={pelmont.color_name_placeholder}
        maxLength={maxLength}
        value={value}
        onChangeText={onChangeText}
        forceLightColors={forceLightColors}
        renderOverlay={isValid ? undefined : markedText}
        style={!isValid && { color: 'transparent' }}
      />
      {!isValid && showValidationWarning && (
        <Text medium color={errorColor}>
          {pelmont.color_name_invalid_characters_short}
        </Text>
      )}
    </>
  );
}
