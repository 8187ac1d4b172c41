/*
 * Draws a full-width row with a title, up to two smaller lines, and an arrow or a spinner at the
 * right. The caller owns the busy state and passes it as loading; the row then takes no presses
 * and shows the spinner in the arrow's place. Colors are read from the theme at each render, while
 * the sizes are set once in the style sheet.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';

export interface ButtonProps {
  /**
   * Without a title the button isn't drawn, whatever else is given.
   */
  title?: string;
  subTitle?: string;
  /**
   * A note in italics below subTitle; it leaves no gap when absent.
   */
  subTitle2?: string;
  loading?: boolean;
  onPress(): void;
}

/** Something to do with the instrument. */
export function Button({ title, subTitle, subTitle2, loading = false, onPress }: ButtonProps) {
  if (!title) return null;
  const { background, border, content, contentSubtle } = themeProvider.colors.primary;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={loading}
      onPress={onPress}
      style={[styles.row, { backgroundColor: background, borderColor: border }]}
    >
      <View style={styles.texts}>
        <Text primary huge>
          {title}
        </Text>
        {subTitle && (
          <Text medium color={contentSubtle}>
            {subTitle}
          </Text>
        )}
        {subTitle2 && (
          <Text medium color={contentSubtle} style={styles.note}>
            {subTitle2}
          </Text>
        )}
      </View>
      {loading ? (
        <ActivityIndicator color={content} />
      ) : (
        <FontAwesome name="angle-right" size={scale(28)} color={content} />
      )}
    </TouchableOpacity>
  );
}

/**
 * The texts take the width that is left over, which pushes the arrow to the right edge and makes
 * long lines wrap before it.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    padding: scale(14),
    borderWidth: 1,
    borderRadius: 10,
  },
  texts: { flex: 1 },
  note: { fontStyle: 'italic', marginTop: verticalScale(4) },
});
