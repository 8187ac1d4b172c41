/*
 * Draws a segmented choice that keeps no state of its own: a press reports the index, and the
 * highlight moves once the parent passes that index back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface OptionProps {
  /**
   * The words serve as React keys as well, so they must differ from each other.
   */
  opts: readonly string[];
  /**
   * Counts from 0; an index outside opts leaves all segments unselected.
   */
  selectedIndex: number;
  /**
   * Also called when the chosen segment is pressed again.
   */
  onSelectedIndexChange: (index: number) => void;
}

/** A few words side by side, of which one is chosen. */
export function Option({ opts, selectedIndex, onSelectedIndexChange }: OptionProps) {
  const { availableContent, selectedContent } = themeProvider.colors;
  return (
    <View
      accessibilityRole="radiogroup"
      style={[styles.segments, { backgroundColor: availableContent.background }]}
    >
      {opts.map((text, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Pressable
            key={text}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelectedIndexChange(index)}
            style={[styles.segment, isSelected && { backgroundColor: selectedContent.background }]}
          >
            <Text medium color={isSelected ? selectedContent.content : availableContent.contentSubtle}>
              {text}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The corners fit together: an outer radius of 10 less the padding of 2 gives the inner 8.
 */
const styles = StyleSheet.create({
  segments: { flex: 1, flexDirection: 'row', padding: scale(2), borderRadius: scale(10) },
  segment: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(8),
  },
});
