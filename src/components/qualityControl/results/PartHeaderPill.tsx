import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface PartHeaderPillProps {
  name: string;
  /** The color of the part's standard, if there is one. */
  hex?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** The name of a part on the colour of its standard. */
export const PartHeaderPill = ({ name, hex, style }: PartHeaderPillProps) => (
  <View style={[styles.pill, { backgroundColor: hex ?? themeProvider.colors.navigation.background }, style]}>
    <Text
      bold
      numberOfLines={1}
      textSize={themeProvider.textSizes.small}
      color={hex ? contrastingHex(hex) : themeProvider.colors.primary.content}
    >
      {name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    justifyContent: 'center',
    minWidth: scale(72),
    height: verticalScale(24),
    paddingHorizontal: scale(8),
    borderRadius: 4,
  },
});
