/*
 * Lets the user pick a score with a slider or jump to either end with a pill, then submit it. The
 * score lives here while it is being chosen, and the parent hears of it when the button is
 * pressed. Number and slider take their colour from the score's category.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { StepSlider } from '@/ui/inputs/StepSlider';
import { Text } from '@/ui/text/Text';
import { categoryColors, categoryForScore, maxScore } from './categoryForScore';

/** Everything below the question. */
export function ScorePage({ onSubmit }: { onSubmit: (score: number) => void }) {
  // Starts at the top, so pressing the button without touching the slider submits 10.
  const [score, setScore] = useState(maxScore);
  // Worked out anew at each drawing, so the colour changes as the slider crosses a border, as from
  // 7 (passive) to 6 (detractor).
  const color = categoryColors[categoryForScore(score)];
  const { nps, buttons } = strings;
  return (
    <>
      <Text bold center textSize={scale(44)} color={color}>
        {score}
      </Text>
      <StepSlider
        value={score}
        last={maxScore}
        onChange={setScore}
        accessibilityLabel={nps.question_body}
        thumbSize={scale(28)}
        fillColor={color}
        lineColor={`${themeProvider.colors.card.contentSubtle}44`}
        edgeColor={themeProvider.colors.card.background}
      />
      <View style={styles.ends}>
        <Pill color={categoryColors.detractor} text={nps.scale_low} onPress={() => setScore(0)} />
        <Pill color={categoryColors.promoter} text={nps.scale_high} onPress={() => setScore(maxScore)} />
      </View>
      <SolidButton onPress={() => onSubmit(score)}>{buttons.continue_button}</SolidButton>
    </>
  );
}

interface PillProps {
  color: string;
  text: string;
  onPress: () => void;
}

/**
 * At its least height of 28 the hit slop of 8 above and below makes 44 to press. The text colour
 * is derived from the background, so a new category colour needs no second one.
 */
const Pill = ({ color, text, onPress }: PillProps) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={{ top: 8, bottom: 8 }}
    onPress={onPress}
    style={[styles.pill, { backgroundColor: color }]}
  >
    <Text bold center textSize={themeProvider.textSizes.small} color={contrastingHex(color)}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  ends: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scale(8),
    marginTop: verticalScale(4),
    marginBottom: verticalScale(20),
  },
  pill: {
    flexShrink: 1,
    minHeight: 28,
    justifyContent: 'center',
    borderRadius: 14,
    paddingHorizontal: scale(10),
    paddingVertical: 4,
  },
});
