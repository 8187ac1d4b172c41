/*
 * Lists the options handed over in the route params and reports the one that is pressed.
 * OptionList draws the list with the row and divider given to it, while the screen itself holds no
 * state. The selection isn't updated here, since the opener owns it.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { RouteParams } from '@/navigation/RouteParams';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Checkmark } from '@/ui/icons/IconSet';
import { OuterWrapper, SubtleDivider } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { OptionList, type OptionRowProps } from '../OptionList';
import type { SelectableRecord } from './records';

export interface SelectableOptionParams {
  /** Stands in the header. */
  title: string;
  options: readonly SelectableRecord[];
  selectedOption?: SelectableRecord;
  /**
   * Has to close the screen too, as nothing here navigates back. SelectableOption does so before
   * it passes on the choice.
   */
  onOptionSelected: (option: SelectableRecord) => void;
}

export function SelectableOptionListScreen({
  route,
}: {
  route: { params: RouteParams['SelectableOptionList'] };
}) {
  const { options, selectedOption, onOptionSelected } = route.params;
  return (
    <OuterWrapper>
      <OptionList
        options={options}
        selectedOption={selectedOption}
        onSelect={onOptionSelected}
        Row={OptionRow}
        Separator={SubtleDivider}
      />
    </OuterWrapper>
  );
}

/**
 * The id stands below the title, which tells options with equal titles apart. It goes through
 * String so that a numeric id is shown as well.
 */
function OptionRow({ option: { id, title }, isSelected, onPress }: OptionRowProps<SelectableRecord>) {
  const { content, contentSubtle } = themeProvider.colors.primary;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.row, isSelected && styles.selected]}
    >
      <View style={styles.texts}>
        <Text primary large fontWeight={isSelected ? '600' : '300'}>
          {title}
        </Text>
        <Text textSize={themeProvider.textSizes.small} color={contentSubtle}>
          {String(id)}
        </Text>
      </View>
      {isSelected && <Checkmark color={content} />}
    </TouchableOpacity>
  );
}

/**
 * The left padding of a selected row overrides the horizontal one on that side, so its texts move
 * in from scale(12) to scale(20).
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(52),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
  },
  selected: { paddingLeft: scale(20) },
  texts: { flex: 1, gap: verticalScale(2) },
});
