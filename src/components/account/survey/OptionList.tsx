/*
 * Draws the answers to one survey question as a group of radio buttons, with a text field below
 * them when "other" is chosen. The list keeps no state: the parent passes in the chosen value and
 * the free text, and hears of changes through `onChoose` and `onChangeOtherText`. A row is told
 * whether it is the chosen one and reports nothing but the press.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Input } from '@/ui/inputs/Input';
import { Text } from '@/ui/text/Text';
import { longestOtherText } from './buildSurveyExtras';
import { OTHER_OPTION_VALUE, type SurveyOption } from './surveyOptions';

interface OptionListProps {
  options: SurveyOption[];
  /**
   * Undefined while nothing is chosen: no row is marked then, and the text field stays away.
   */
  value?: string;
  /**
   * Held by the parent even while the field is hidden, so choosing another answer does not by
   * itself lose the text.
   */
  otherText: string;
  onChoose: (value: string) => void;
  onChangeOtherText: (text: string) => void;
}

/** The answers to one question. "Other" asks for a word more. */
export const OptionList = ({ options, value, otherText, onChoose, onChangeOtherText }: OptionListProps) => (
  <View style={styles.list} accessibilityRole="radiogroup">
    {options.map((option) => (
      <OptionRow
        key={option.value}
        label={option.label()}
        isChosen={option.value === value}
        onPress={() => onChoose(option.value)}
      />
    ))}
    {value === OTHER_OPTION_VALUE && (
      <Input
        value={otherText}
        onChangeText={onChangeOtherText}
        placeholder={strings.personalization_survey.other_placeholder}
        autoCapitalize="sentences"
        returnKeyType="done"
        maxLength={longestOtherText}
      />
    )}
  </View>
);

interface OptionRowProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Colours are read while rendering and not in `styles`, which is built once at import, so a later
 * render can pick up another theme.
 */
function OptionRow({ label, isChosen, onPress }: OptionRowProps) {
  const { primary, primaryButton } = themeProvider.colors;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[
        styles.row,
        { borderColor: isChosen ? primaryButton.background : primary.contentSubtle },
        isChosen && { backgroundColor: primaryButton.background },
      ]}
    >
      <Text large bold={isChosen} color={isChosen ? primaryButton.content : primary.content}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { gap: verticalScale(10) },
  row: {
    minHeight: verticalScale(48),
    justifyContent: 'center',
    paddingHorizontal: scale(16),
    paddingVertical: verticalScale(8),
    borderWidth: 1,
    borderRadius: 12,
  },
});
