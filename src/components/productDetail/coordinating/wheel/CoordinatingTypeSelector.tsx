/*
 * Draws one icon button per harmony in a row that they share equally. It keeps no state: the
 * parent passes the selected index and gets the index of a pressed button back through onPress.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import type { CoordinatingColors } from '@/ui/color/extractCoordinatingColors';
import { pressedState } from '@/ui/pressedState';

interface CoordinatingTypeSelectorProps {
  colors: readonly CoordinatingColors[];
  /**
   * Index into colors. The button at this position is tinted with content, the others with
   * contentSubtle.
   */
  selectedIndex: number;
  onPress(index: number): void;
}

/**
 * The name is both the key and the label for screen readers, so the names within colors must
 * differ.
 */
export function CoordinatingTypeSelector({ colors, selectedIndex, onPress }: CoordinatingTypeSelectorProps) {
  const { content, contentSubtle } = themeProvider.colors.primary;
  return (
    <View style={styles.row}>
      {colors.map(({ name, icon }, index) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          accessibilityLabel={name}
          {...pressedState(index === selectedIndex)}
          onPress={() => onPress(index)}
          style={styles.type}
        >
          <Image
            source={icon}
            resizeMode="contain"
            tintColor={index === selectedIndex ? content : contentSubtle}
            style={styles.icon}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  type: { flex: 1 },
  icon: { width: '100%', height: '100%' },
});
