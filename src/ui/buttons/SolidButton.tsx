/*
 * Puts bold, centered text into a RawButton. The text color gets its default here, so that the
 * text and the spinner that RawButton shows in its place use the same one.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import { RawButton, type RawButtonProps } from './RawButton';

export interface SolidButtonProps extends RawButtonProps {
  textStyle?: StyleProp<TextStyle>;
}

export const SolidButton = ({
  children,
  textColor = themeProvider.colors.primaryButton.content,
  textStyle,
  ...props
}: SolidButtonProps) => (
  <RawButton {...props} textColor={textColor}>
    <Text bold center medium color={textColor} style={textStyle}>
      {children}
    </Text>
  </RawButton>
);
