/*
 * Draws a title strip above whatever content it is given, as a tile for a wrapping row. The outer
 * view takes the share of the width and the inner one carries the color.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface PictureCardProps {
  /**
   * With null the strip and its border still appear, just without text.
   */
  title: string | null;
  /** How many of them stand side by side. */
  perRow?: 2 | 3;
  /**
   * Includes the outer padding of 6 on both sides, so 200 leaves a colored card 188 high.
   */
  height?: number;
  children: ReactNode;
}

/** A titled card on the picture of a comparison. */
export function PictureCard({ title, perRow = 2, height = 200, children }: PictureCardProps) {
  const { background, border, content } = themeProvider.colors.card;
  return (
    <View style={[styles.place, { width: `${100 / perRow}%`, height }]}>
      <View style={[styles.card, { backgroundColor: background }]}>
        <View style={[styles.title, { borderBottomColor: border }]}>
          <Text center textSize={14} fontWeight="600" color={content}>
            {title}
          </Text>
        </View>
        <View style={styles.content}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { padding: 6 },
  card: { flex: 1, borderRadius: 4, padding: 2 },
  title: { padding: 4, borderBottomWidth: 1, marginBottom: 2 },
  content: { flex: 1 },
});
