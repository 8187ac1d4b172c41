/*
 * Draws one color as a card that is filled with it, with a title and perhaps a subtitle in a color
 * that stands out.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import type { PickableColor } from './PickableColor';

/**
 * Without `key`, which React takes for itself and doesn't hand on as a prop.
 */
interface ColorCardProps extends Omit<PickableColor, 'key'> {
  onPress: () => void;
}

export function ColorCard({ hex, title, subtitle, onPress }: ColorCardProps) {
  // Decides the subtitle as well: white text gets white at about 65%, other text black at 50%.
  const color = contrastingHex(hex);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.card, { backgroundColor: hex }]}
    >
      <Text medium fontWeight="600" numberOfLines={1} color={color}>
        {title}
      </Text>
      {subtitle !== '' && (
        <Text numberOfLines={1} textSize={scale(10)} color={color === '#ffffff' ? '#FFFFFFA6' : '#00000080'}>
          {subtitle}
        </Text>
      )}
    </TouchableOpacity>
  );
}

/**
 * `maxWidth` keeps a lone card in the last row of two columns from filling the whole row.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    maxWidth: '50%',
    minHeight: verticalScale(56),
    justifyContent: 'flex-end',
    gap: verticalScale(2),
    padding: scale(10),
    borderRadius: scale(10),
    borderWidth: 1,
    borderColor: '#FFFFFF26',
  },
});
