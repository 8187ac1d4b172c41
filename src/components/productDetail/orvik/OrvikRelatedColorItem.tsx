/*
 * Shows one notation as a full-width button that is painted in the colour it names, with an icon
 * at the end of the row. The background and the text colour are both derived from color, and a
 * press is left to the caller.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvikData';
import {
  colorNotationToStyleString,
  getTextColorFromBackgroundColorNotation,
} from '@/color-science/orvikDisplayColor';
import { scale, verticalScale } from '@/theme/scaling';
import { Disclosure } from '@/ui/lists/Disclosure';
import { Text } from '@/ui/text/Text';

interface OrvikRelatedColorItemProps {
  color: OrvikColorNotation;
  onPress(): void;
}

/** A row in the notation's own colour. */
export function OrvikRelatedColorItem({ color, onPress }: OrvikRelatedColorItemProps) {
  // Depends on the background, since one fixed text colour would be lost on some rows. The icon
  // takes it too.
  const textColor = getTextColorFromBackgroundColorNotation(color);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, { backgroundColor: colorNotationToStyleString(color) }]}
    >
      <View style={styles.texts}>
        <Text bold huge color={textColor}>
          Orvik
        </Text>
        <Text large color={textColor}>
          {color.orvik.notation}
        </Text>
      </View>
      <Disclosure iconColor={textColor} iconSize={scale(24)} />
    </TouchableOpacity>
  );
}

/**
 * The texts take all the width that is left, which pushes the icon to the edge.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(18),
    paddingVertical: verticalScale(12),
  },
  texts: { flex: 1, gap: verticalScale(2) },
});
