/*
 * Draws one option of a list in which a single value is chosen: texts at the left, the radio mark
 * at the right. The row doesn't know its neighbours, so the caller must see to it that only one
 * has `selected`.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ItemContainer } from './itemPrimitives';
import { RadioMark } from './RadioMark';

export interface ChoiceRowProps {
  title: string;
  /**
   * Takes no space when it is missing or empty.
   */
  desc?: string;
  selected: boolean;
  onPress: () => void;
}

/** One of several values, of which one is chosen. */
export const ChoiceRow = ({ title, desc, selected, onPress }: ChoiceRowProps) => (
  <ItemContainer
    border
    accessibilityRole="radio"
    aria-checked={selected}
    onPress={onPress}
    style={styles.row}
  >
    <View style={[styles.texts, selected && styles.chosen]}>
      <Text huge primary bold={selected}>
        {title}
      </Text>
      {desc ? (
        <Text textSize={themeProvider.textSizes.small} color={themeProvider.colors.primary.contentSubtle}>
          {desc}
        </Text>
      ) : null}
    </View>
    <RadioMark isSelected={selected} />
  </ItemContainer>
);

/**
 * `texts` fills the free width and so keeps the mark at the right edge; `chosen` pads inside that
 * width, so the selected texts move in without shifting the mark.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: verticalScale(48) },
  texts: { flex: 1, gap: verticalScale(2) },
  chosen: { paddingLeft: scale(6) },
});
