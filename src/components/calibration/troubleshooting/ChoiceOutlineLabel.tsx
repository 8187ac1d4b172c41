/*
 * Draws a centred text in a rounded outline of the colour that the caller picks. The height is
 * only a minimum, so a label of several lines makes the box grow.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

interface ChoiceOutlineLabelProps {
  borderColor: ColorValue;
  children: string;
}

export const ChoiceOutlineLabel = ({ borderColor, children }: ChoiceOutlineLabelProps) => (
  <View style={[styles.label, { borderColor }]}>
    <Text primary large center>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  label: {
    width: '90%',
    minHeight: verticalScale(48),
    justifyContent: 'center',
    paddingHorizontal: scale(6),
    borderWidth: 2,
    borderRadius: 8,
  },
});
