/*
 * Draws one round chip for each entry of OrvikRelatedColorTypes, so S, C, H and W from left to
 * right, and marks the chosen one. It keeps no state of its own: a press hands the letter to
 * setSelectedType, and the mark moves when the caller renders again with a new selectedType.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import {
  type OrvikRelatedColorsType,
  OrvikRelatedColorTypes,
  relatedColorTypeDescription,
} from './relatedColors';

interface OrvikComboTypeSelectorProps {
  selectedType: OrvikRelatedColorsType;
  setSelectedType(type: OrvikRelatedColorsType): void;
}

/** A chip for each part of the notation. */
export const OrvikComboTypeSelector = ({ selectedType, setSelectedType }: OrvikComboTypeSelectorProps) => (
  <View style={styles.row}>
    {OrvikRelatedColorTypes.map((type) => {
      const selected = type === selectedType;
      // Chosen during render, as a chip swaps all three colours at once when it is selected or
      // released.
      const { background, border, content } =
        themeProvider.colors[selected ? 'selectedContent' : 'availableContent'];
      return (
        <Pressable
          key={type}
          accessibilityRole="button"
          accessibilityLabel={relatedColorTypeDescription(type)}
          accessibilityState={{ selected }}
          onPress={() => setSelectedType(type)}
          style={[styles.chip, { backgroundColor: background, borderColor: border }]}
        >
          <Text bold large color={content}>
            {type}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * Width and height share this value, and half of it as the radius makes the chip a circle.
 */
const size = scale(44);

const styles = StyleSheet.create({
  row: {
    width: '85%',
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: verticalScale(12),
  },
  chip: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
