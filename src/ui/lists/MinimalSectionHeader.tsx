/*
 * Draws a section's title as a left-aligned heading with no line below. The caller's `style` comes
 * after the shared frame and can replace its paddings; `textStyle` reaches only the title.
 */
import { type StyleProp, type TextStyle, View, type ViewProps } from 'react-native';
import { Text } from '../text/Text';
import { sectionHeaderFrame } from './sectionHeaderFrame';

interface MinimalSectionHeaderProps extends ViewProps {
  title: string;
  textStyle?: StyleProp<TextStyle>;
}

export const MinimalSectionHeader = ({ title, textStyle, style, ...props }: MinimalSectionHeaderProps) => (
  <View {...props} style={[sectionHeaderFrame, style]}>
    <Text role="heading" primary huge bold textAlign="left" style={textStyle}>
      {title}
    </Text>
  </View>
);
