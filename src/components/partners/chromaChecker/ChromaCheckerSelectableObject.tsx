/*
 * Draws one row of a single-choice list: the titles of an object and its track beside a swatch of
 * the color to be matched. The row keeps no state; the parent says whether it is selected and
 * handles the press. Selection shows in the caret, the text color and the text size, and is also
 * given to screen readers.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Lab } from '@/color-science/Lab';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { ChromaCheckerObject, ChromaCheckerTrack } from './records';

interface ChromaCheckerSelectableObjectProps {
  object: ChromaCheckerObject;
  track: ChromaCheckerTrack;
  selected?: boolean;
  onPress: () => void;
}

/** One track of a printed item, with the color that it should have. */
export function ChromaCheckerSelectableObject({
  object,
  track,
  selected = false,
  onPress,
}: ChromaCheckerSelectableObjectProps) {
  const { background, content, contentSubtle } = themeProvider.colors.card;
  const color = selected ? content : contentSubtle;
  // Renamed to the keys that Lab.fromJSON takes, from which the swatch gets its hex color.
  const { L_ref: L, a_ref: a, b_ref: b } = track;
  // Number(true) is 1, so the text of the selected row is one unit larger than that of the others.
  const text = { color, textSize: themeProvider.textSizes.medium + Number(selected) };
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={`${object.title}, ${track.title}`}
      aria-checked={selected}
      onPress={onPress}
      style={[getShadowStyle(), styles.row, { backgroundColor: background }]}
    >
      {selected && <FontAwesome name="caret-right" size={scale(16)} color={color} />}
      <View style={styles.texts}>
        <Text fontWeight="600" numberOfLines={1} {...text}>
          {object.title}
        </Text>
        <Text fontWeight="600" numberOfLines={1} {...text}>
          {track.title}
        </Text>
      </View>
      <View style={[styles.swatch, { backgroundColor: Lab.fromJSON({ L, a, b }).hex() }]} />
    </TouchableOpacity>
  );
}

/**
 * The texts take all the width that is left, which keeps the swatch at the end of the row however
 * short the titles are; long ones are cut to one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    marginHorizontal: scale(9),
    marginBottom: verticalScale(6),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(6),
    borderRadius: scale(6),
  },
  texts: { flex: 1, gap: verticalScale(2) },
  swatch: { width: scale(36), height: scale(36), borderRadius: scale(4) },
});
