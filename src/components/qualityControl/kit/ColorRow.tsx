/*
 * Shows a colour as a swatch at the start of a row, with its name and smaller lines of detail
 * beside it. Whether the row can be pressed depends on `onPress` alone; `dimmed` changes only the
 * look.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/**
 * The lines after the first serve as React keys, so no two of them may be the same.
 */
interface ColorRowProps {
  /**
   * Goes straight into the background of the swatch, so it has to be a colour that React Native
   * can read.
   */
  hex: string;
  /** The first one names the colour. */
  lines: readonly string[];
  /** For what can't be chosen; a press then says why. */
  dimmed?: boolean;
  /**
   * Without it the row is disabled and has no button role, so screen readers don't offer it for
   * pressing.
   */
  onPress?: () => void;
  /**
   * Comes last in the list of styles, so it can override the ground and the dimming.
   */
  style?: StyleProp<ViewStyle>;
}

/** A product or a saved colour in a list. */
export const ColorRow = ({ hex, lines: [title, ...others], dimmed, onPress, style }: ColorRowProps) => (
  <TouchableOpacity
    role={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    style={[
      styles.row,
      { backgroundColor: themeProvider.colors.navigation.background },
      dimmed && styles.dimmed,
      style,
    ]}
  >
    <View style={[styles.swatch, { backgroundColor: hex }]} />
    <View style={styles.lines}>
      <Text large primary numberOfLines={1}>
        {title}
      </Text>
      {others.map((line) => (
        <Text
          key={line}
          textSize={themeProvider.textSizes.small}
          color={themeProvider.colors.primary.contentSubtle}
          numberOfLines={1}
        >
          {line}
        </Text>
      ))}
    </View>
  </TouchableOpacity>
);

/**
 * The least height of the row equals the width of the swatch, which makes the swatch of a low row
 * a square. With more lines `stretch` makes it grow along with the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch', minHeight: verticalScale(52), overflow: 'hidden' },
  dimmed: { opacity: 0.4 },
  swatch: { width: verticalScale(52) },
  lines: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(6),
  },
});
