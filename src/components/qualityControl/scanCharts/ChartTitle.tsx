/*
 * Sets a title in large bold text with space around it. The caller's style comes after the
 * built-in padding, so it can override single values of it.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

interface ChartTitleProps {
  title: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const ChartTitle = ({ title, style, textStyle }: ChartTitleProps) => (
  <View style={[styles.title, style]}>
    <Text primary large bold style={textStyle}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: scale(14), paddingTop: verticalScale(10), paddingBottom: verticalScale(8) },
});
