import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { RouteParams } from '@/navigation/RouteParams';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { Checkmark } from '@/ui/icons/IconSet';
import { OuterWrapper, SubtleDivider } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import type { SelectableRecord } from './records';

export interface SelectableOptionParams {
  /** Of the header. */
  title: string;
  options: readonly SelectableRecord[];
  selectedOption?: SelectableRecord;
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
      <FlatList
        renderScrollComponent={inAppScrollView}
        data={options}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={SubtleDivider}
        renderItem={({ item }) => (
          <OptionListItem
            option={item}
            selected={item.id === selectedOption?.id}
            onPress={() => onOptionSelected(item)}
          />
        )}
      />
    </OuterWrapper>
  );
}

interface OptionListItemProps {
  option: SelectableRecord;
  selected: boolean;
  onPress: () => void;
}

function OptionListItem({ option: { id, title }, selected, onPress }: OptionListItemProps) {
  const { content, contentSubtle } = themeProvider.colors.primary;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={onPress}
      style={[styles.row, selected && styles.selected]}
    >
      <View style={styles.texts}>
        <Text primary large fontWeight={selected ? '600' : '300'}>
          {title}
        </Text>
        <Text textSize={themeProvider.textSizes.small} color={contentSubtle}>
          {String(id)}
        </Text>
      </View>
      {selected && <Checkmark color={content} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: verticalScale(40) },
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
