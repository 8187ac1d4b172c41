/*
 * Shows a comparison as a small visual on a shadowed disc, with the text of its delta type
 * beneath. Both come from the helper that the caller passes in, so nothing is calculated here.
 */
import { StyleSheet, View } from 'react-native';
import type { CompareDeltaHelper } from '@/components/compare/CompareDeltaHelper';
import { DeltaECircleVisual } from '@/components/compare/ring/DeltaECircleVisual';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';

/** A comparison in small. */
export function ColorPreview({ deltaHelper }: { deltaHelper: CompareDeltaHelper }) {
  const { background, contentSubtle } = themeProvider.colors.card;
  return (
    <>
      <View style={[getShadowStyle(), styles.circle, { backgroundColor: background }]}>
        <DeltaECircleVisual deltaHelper={deltaHelper} hideSmallText />
      </View>
      <Text center color={contentSubtle} textSize={themeProvider.textSizes.small} style={styles.formula}>
        {deltaHelper.deltaTypeText}
      </Text>
    </>
  );
}

/**
 * The radius is half the side, 40 of 80, which makes the square a disc. The text is held to the
 * same width, so a long one wraps.
 */
const styles = StyleSheet.create({
  circle: { width: scale(80), height: scale(80), borderRadius: scale(40) },
  formula: { maxWidth: scale(80) },
});
