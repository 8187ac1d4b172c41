/*
 * Shows the outcome of judgePrint: a ring for the color difference and, below it, a label with the
 * verdict and the limit. Nothing is compared here; color, word and sign all follow hasPassed, so
 * they can't contradict each other.
 */
import { StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { differenceText } from '@/color/delta/differenceText';
import { DeltaECircleVisual } from '@/components/compare/ring/DeltaECircleVisual';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { Judgement } from './judgePrint';

/**
 * Fills the label only. The text color is derived from it with contrastingHex, so another shade
 * needs no second change.
 */
const passColor = '#91EA2A';
const failColor = '#EA2A4A';

export function JudgementCard({ deltaHelper, limit, hasPassed }: Judgement) {
  const background = hasPassed ? passColor : failColor;
  const color = contrastingHex(background);
  const { massive_plus, large } = themeProvider.textSizes;
  return (
    <View
      style={[getShadowedCardStyle(), styles.card, { backgroundColor: themeProvider.colors.card.background }]}
    >
      <View style={styles.ring}>
        <DeltaECircleVisual deltaHelper={deltaHelper} />
      </View>
      <View style={[styles.label, { backgroundColor: background }]}>
        <Text bold center color={color} textSize={massive_plus}>
          {hasPassed ? 'PASS' : 'FAIL'}
        </Text>
        <Text center color={color} textSize={large}>
          {`${hasPassed ? '<' : '>'} ${differenceText(deltaHelper.deltaEType, limit, 1)}`}
        </Text>
      </View>
    </View>
  );
}

/**
 * The ring takes 80% of the card's width up to a maximum, and the aspect ratio of 1 derives its
 * height from that width.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: verticalScale(12),
    marginHorizontal: scale(9),
    marginVertical: verticalScale(2),
    padding: scale(16),
  },
  ring: { width: '80%', maxWidth: scale(260), aspectRatio: 1 },
  label: { minWidth: scale(150), padding: scale(10), borderRadius: scale(12) },
});
