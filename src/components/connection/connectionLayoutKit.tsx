/*
 * Supplies the styled building blocks of connection pages: a container that fills its parent, and
 * groups for status, instructions, buttons and help. Theme values are read while a piece renders
 * and not when the module loads, so the next render picks up a changed theme. Views that accept a
 * style put it last in the array, which lets the caller override the defaults.
 */
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { AppScrollView } from '@/ui/AppScrollView';
import { RawButton, type RawButtonProps } from '@/ui/buttons/RawButton';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';
import { useRoomBelow } from '@/ui/useRoomBelow';

// The pieces that the pages around a connection are made of.

export const Container = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.container, { backgroundColor: themeManager.instrumentGround }, style]} />
);

interface ColumnProps extends ViewProps {
  background?: string;
}

export const Status = {
  Container: ({ style, ...props }: ViewProps) => (
    <View {...props} style={[styles.status, styles.row, style]} />
  ),
  // The default for background is evaluated at each render, so it follows the theme. A
  // backgroundColor in the caller's style still wins over it.
  ContainerColumn: ({ background = themeProvider.colors.card.background, style, ...props }: ColumnProps) => (
    <View {...props} style={[styles.status, { backgroundColor: background }, style]} />
  ),
  ActivityIndicator: ({ size = 'large' }: { size?: 'small' | 'large' }) => (
    <ActivityIndicator size={size} color={themeProvider.colors.primary.content} />
  ),
  Text: (props: TextProps) => <Text primary medium {...props} />,
};

interface InstructionsContainerProps extends ViewProps {
  justify?: ViewStyle['justifyContent'];
  alignItems?: ViewStyle['alignItems'];
}

/**
 * This is a function and not a constant, so that isPelmont is read at each render.
 */
const instructionAlign = () => (themeManager.isPelmont ? 'left' : 'center');

export const Instructions = {
  // Both alignment props are taken out of the rest, so they end up in the style and aren't handed
  // to the View as props.
  Container: ({ justify = 'center', alignItems = 'center', style, ...props }: InstructionsContainerProps) => (
    <View {...props} style={[styles.instructions, { justifyContent: justify, alignItems }, style]} />
  ),
  // The presets stand before the spread, so a caller can replace the alignment or any other of
  // them.
  Text: (props: TextProps) => <Text primary large bold textAlign={instructionAlign()} {...props} />,
  Subheader: (props: TextProps) => (
    <Text primary medium fontWeight="300" textAlign={instructionAlign()} {...props} />
  ),
};

interface ButtonTextProps extends TextProps {
  underline?: boolean;
}

export const Buttons = {
  // The padding comes from a hook, so this piece has to be rendered as an element. Calling it as a
  // plain function under a condition would change the order of hooks in the calling component.
  Container: ({ style, ...props }: ViewProps) => (
    <View {...props} style={[styles.buttons, { paddingBottom: useRoomBelow(verticalScale(24)) }, style]} />
  ),
  InfoText: (props: TextProps) => <Text primary medium center {...props} />,
  // Only the border's colour is set here, since it depends on the theme; its width is fixed in the
  // stylesheet, which is created once at load.
  Button: ({ style, ...props }: RawButtonProps) => (
    <RawButton
      {...props}
      style={[styles.button, { borderColor: themeProvider.colors.primaryButton.border }, style]}
    />
  ),
  // Without underline the array starts with false, which React Native skips. The caller's style
  // follows and can still change the decoration.
  Text: ({ underline = false, style, ...props }: ButtonTextProps) => (
    <Text primaryButton medium bold {...props} style={[underline && styles.underline, style]} />
  ),
};

export const Help = {
  Container: ({ children }: ViewProps) => (
    <AppScrollView style={{ backgroundColor: themeProvider.colors.primary.background }}>
      {children}
    </AppScrollView>
  ),
};

/**
 * In a parent laid out as a column, the automatic top margin of the buttons takes up the free
 * space and pushes them to the bottom. The button's radius of 50 keeps its ends fully round as
 * long as the scaled height is at most 100.
 */
const styles = StyleSheet.create({
  container: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  status: { height: verticalScale(65), alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row' },
  instructions: { width: '100%', minHeight: verticalScale(100), padding: '5%' },
  buttons: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 'auto',
    paddingTop: verticalScale(24),
  },
  button: { width: '65%', height: verticalScale(50), borderWidth: 1, borderRadius: 50 },
  underline: { textDecorationLine: 'underline' },
});
