/*
 * Provides the chips for quick choices, along with their heading and the wrapping row that holds
 * them. A chip keeps no state of its own: the caller passes whether it is selected and changes
 * that in onPress. Colours come from the theme at each render, sizes from the shared styles.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';

interface QuickAccessChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

export function QuickAccessChip({ label, selected, onPress }: QuickAccessChipProps) {
  // Background and text colour come from the same theme entry, so they change together when the
  // selection does.
  const { background, content } = themeProvider.colors[selected ? 'selectedContent' : 'availableContent'];
  return (
    <Pressable
      accessibilityRole="button"
      {...pressedState(selected)}
      hitSlop={scale(4)}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, { backgroundColor: background, opacity: pressed ? 0.7 : 1 }]}
    >
      <Text medium numberOfLines={1} fontWeight="normal" color={content}>
        {label}
      </Text>
    </Pressable>
  );
}

export const QuickAccessHeader = ({ title }: { title: string }) => (
  <Text primary bold textAlign="left" textSize={themeProvider.textSizes.small} style={styles.header}>
    {title.toUpperCase()}
  </Text>
);

/** Chips that save a long way through a list. */
export const QuickAccessSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <QuickAccessHeader title={title} />
    <View style={styles.chips}>{children}</View>
  </View>
);

/**
 * The radius of 17 is half the minimum height of 34, which makes the ends of a chip round. The gap
 * of 8 leaves room for the hitSlop of 4 on both neighbours, so their touch areas meet without
 * overlapping.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: scale(34),
    borderRadius: scale(17),
    paddingHorizontal: scale(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
  header: { opacity: 0.4, letterSpacing: 1 },
  section: { gap: verticalScale(8), paddingHorizontal: scale(16), paddingVertical: verticalScale(10) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
});
