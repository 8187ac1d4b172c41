/*
 * Gives a Pressable the colour and the rounded corners of a scan button and lays a dark shade over
 * its children while it is pressed. The caller's style comes last and so wins over these defaults.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { themeManager, themeProvider } from '@/theme/themeManager';

interface ScanButtonWrapperProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /**
   * A function is called with the pressed state at each render, so the content can change under
   * the finger.
   */
  children?: ReactNode | ((state: PressableStateCallbackType) => ReactNode);
}

/** The body of the large scan buttons; it darkens under the finger. */
export function ScanButtonWrapper({ style, children, ...props }: ScanButtonWrapperProps) {
  // Used for the body and the shade alike: the body does not clip, so a shade without the radius
  // would show square corners. A borderRadius given in style reaches the body alone.
  const borderRadius = themeManager.buttonRadius;
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={[
        styles.button,
        { backgroundColor: themeProvider.colors.primaryButton.background, borderRadius },
        style,
      ]}
    >
      {(state) => (
        <>
          {typeof children === 'function' ? children(state) : children}
          {state.pressed && <View pointerEvents="none" style={[styles.shade, { borderRadius }]} />}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.18)' },
});
