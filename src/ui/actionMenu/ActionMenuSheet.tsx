/*
 * Lays out the moving part of an action menu: a press area that fills the frame, and above it the
 * panel with the children, fixed to the bottom. The parent owns the animated value and the closing
 * flag; the sheet only turns them into a position and into a block on presses.
 */
import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';

interface ActionMenuSheetProps {
  /** From 0, below the screen, to 1. */
  expansion: Animated.Value;
  /** It takes no press any more: another row may slide below the finger. */
  isClosing: boolean;
  onPressOutside: () => void;
  children?: ReactNode;
}

export function ActionMenuSheet({ expansion, isClosing, onPressOutside, children }: ActionMenuSheetProps) {
  const { height } = useWindowDimensions();
  // Used as a style below: its top, right, bottom and left place the absolute frame, which keeps
  // the panel within the safe area.
  const insets = useSafeAreaInsets();
  // The way down is a whole window height, so the panel's own height need not be known. In a
  // window 800 high, 0 gives 800, 0.5 gives 400 and 1 gives 0, the resting place.
  const translateY = expansion.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    // Phones and browsers each heed one of the two.
    <View
      pointerEvents={isClosing ? 'none' : 'auto'}
      {...{ inert: isClosing }}
      style={[styles.frame, insets]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings.buttons.close}
        onPress={onPressOutside}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View style={[styles.sheet, { transform: [{ translateY }] }]}>
        <View
          style={[
            styles.panel,
            themeManager.isPelmont ? styles.roundedTop : styles.rounded,
            { backgroundColor: themeProvider.colors.navigation.background },
          ]}
        >
          {children}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute' },
  sheet: { position: 'absolute', bottom: 0, left: 0, right: 0, zIndex: 500 },
  panel: { paddingBottom: 20 },
  roundedTop: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  rounded: { width: '100%', borderRadius: 12 },
});
