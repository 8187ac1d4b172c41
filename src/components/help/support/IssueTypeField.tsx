/*
 * Offers the issue types as a wrapping group of buttons of which one is chosen. The choice belongs
 * to the parent: a press only reports the type, and the look follows the value passed back.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { pressedState } from '@/ui/pressedState';
import { type IssueType, issueTypeLabel, issueTypes } from './issueTypes';

interface IssueTypeFieldProps {
  /**
   * The button whose type equals this is filled and the others are outlined, so exactly one stands
   * out as long as the value is among the offered types.
   */
  value: IssueType;
  onChange: (type: IssueType) => void;
}

export function IssueTypeField({ value, onChange }: IssueTypeFieldProps) {
  // The chosen button takes its background and text colour as a pair, which keeps its label
  // readable on the fill.
  const { primary, primaryButton } = themeProvider.colors;
  return (
    <View style={styles.types}>
      {issueTypes.map((type) => (
        <SolidButton
          key={type}
          thin
          outline={type !== value}
          color={type === value ? primaryButton.background : primary.contentSubtle}
          textColor={type === value ? primaryButton.content : primary.content}
          {...pressedState(type === value)}
          style={styles.type}
          onPress={() => onChange(type)}
        >
          {issueTypeLabel(type)}
        </SolidButton>
      ))}
    </View>
  );
}

/**
 * The buttons take their width from their labels and wrap onto further lines, so long translations
 * need no change here.
 */
const styles = StyleSheet.create({
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
  type: { minHeight: verticalScale(38) },
});
