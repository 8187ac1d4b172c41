/*
 * Draws the types as round chips that act like radio buttons and reports the pressed one to the
 * parent, which holds the choice.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface ChipType {
  key: string;
  label: string;
  shortLabel: string;
}

interface TypeChipsProps<Type extends ChipType> {
  types: readonly Type[];
  selectedType: Type;
  /**
   * NoInfer keeps the callback out of the inference, so Type follows from the values in types and
   * selectedType.
   */
  setSelectedType(type: NoInfer<Type>): void;
}

/** A row of circles, of which one is chosen. */
export const TypeChips = <Type extends ChipType>({
  types,
  selectedType,
  setSelectedType,
}: TypeChipsProps<Type>) => (
  <View style={styles.row}>
    {types.map((type) => {
      // Compared by key, since a parent may build its type objects anew on each render.
      const isSelected = type.key === selectedType.key;
      const { selectedContent, availableContent } = themeProvider.colors;
      const { background, border, content } = isSelected ? selectedContent : availableContent;
      return (
        <Pressable
          key={type.key}
          accessibilityRole="radio"
          aria-checked={isSelected}
          accessibilityLabel={type.label}
          onPress={() => setSelectedType(type)}
          style={[styles.chip, { backgroundColor: background, borderColor: border }]}
        >
          <Text bold medium color={content}>
            {type.shortLabel}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * At least 44, however small the screen: a scaled value of 38 gives 44, one of 50 stays 50. Half
 * of it as the radius makes the chip a circle.
 */
const side = Math.max(44, scale(44));

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    width: '100%',
    paddingVertical: verticalScale(12),
  },
  chip: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: side / 2,
  },
});
