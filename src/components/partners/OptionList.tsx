/*
 * Lists options in a scrolling page and leaves their look to the Row that the caller passes. A
 * press hands the whole option to onSelect, and the mark follows selectedOption, which the caller
 * keeps.
 */
import type { ComponentType } from 'react';
import { FlatList } from 'react-native';
import { inAppScrollView } from '@/ui/AppScrollView';

interface Option {
  /**
   * Compared with === for the mark but turned into a string for the list key, so 1 and '1' would
   * clash as keys.
   */
  id: unknown;
  title: string;
}

export interface OptionRowProps<Item extends Option> {
  option: Item;
  isSelected: boolean;
  onPress: () => void;
}

interface OptionListProps<Item extends Option> {
  options: readonly Item[];
  selectedOption?: Option;
  onSelect: (option: Item) => void;
  Row: ComponentType<OptionRowProps<Item>>;
  Separator?: ComponentType;
}

/** A page of options, of which one is chosen. */
export const OptionList = <Item extends Option>(props: OptionListProps<Item>) => {
  const { options, selectedOption, onSelect, Row, Separator } = props;
  return (
    <FlatList
      renderScrollComponent={inAppScrollView}
      data={options}
      keyExtractor={({ id }) => String(id)}
      ItemSeparatorComponent={Separator}
      renderItem={({ item }) => (
        <Row option={item} isSelected={item.id === selectedOption?.id} onPress={() => onSelect(item)} />
      )}
    />
  );
};
