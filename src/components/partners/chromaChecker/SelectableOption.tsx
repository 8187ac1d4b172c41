/*
 * Shows the current choice as a button that opens the SelectableOptionList screen. That screen
 * gets the options and a callback through its route params; the callback closes it and hands the
 * chosen option to the parent, which owns the selection.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Disclosure } from '@/ui/lists/Disclosure';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { SelectableRecord } from './records';

interface SelectableOptionProps<Option extends SelectableRecord> {
  title: string;
  options: readonly Option[];
  /**
   * Without one, the row has no title and its accessibility label ends after the comma, as in
   * "Product, ".
   */
  selectedOption?: Option;
  onOptionSelected: (option: Option) => void;
}

/** Opens a list of choices. */
export function SelectableOption<Option extends SelectableRecord>({
  title,
  options,
  selectedOption,
  onOptionSelected,
}: SelectableOptionProps<Option>) {
  const navigation = useNavigation();
  const { primary, card } = themeProvider.colors;
  const openList = () =>
    navigation.navigate('SelectableOptionList', {
      title,
      options,
      selectedOption,
      // The list knows its entries only as SelectableRecord, so the id is used to find the
      // caller's own, fully typed option. An id that matches none closes the list and changes
      // nothing.
      onOptionSelected({ id }) {
        navigation.goBack();
        const option = options.find((candidate) => candidate.id === id);
        if (option) onOptionSelected(option);
      },
    });
  return (
    <>
      <Text medium color={primary.contentSubtle} style={styles.heading}>
        {title}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${title}, ${selectedOption?.title ?? ''}`}
        onPress={openList}
        style={[getShadowStyle(), styles.row, { backgroundColor: card.background }]}
      >
        <Text bold large numberOfLines={1} color={card.content} style={styles.title}>
          {selectedOption?.title}
        </Text>
        <Disclosure iconSize={scale(24)} />
      </TouchableOpacity>
    </>
  );
}

/**
 * Math.max keeps the row at least 44 high on small screens: if verticalScale(46) came to 40, the
 * row would still get 44.
 */
const styles = StyleSheet.create({
  heading: { paddingHorizontal: scale(12), paddingVertical: verticalScale(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(44, verticalScale(46)),
    marginHorizontal: scale(9),
    paddingHorizontal: scale(12),
    borderRadius: scale(6),
  },
  title: { flex: 1 },
});
