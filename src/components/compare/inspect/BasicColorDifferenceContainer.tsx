/*
 * Shows a comparison in words: two swatches with a card that carries an indicator, a title and a
 * description, and the gloss gauges below. One rounded ∆E feeds both the indicator and the helper
 * that chooses the words, so the two can't contradict each other. In this view each color can also
 * be cleared from its swatch.
 */
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AccuracyIndicator } from '@/ui/accuracy/AccuracyIndicator';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { Text } from '@/ui/text/Text';
import { clearSide } from '../current/clearSide';
import { useHelpers } from '../useHelpers';
import { ComparedSwatches } from './ComparedSwatches';
import type { ColorDifferenceProps } from './CompareModeView';
import { GlossContainer } from './GlossContainer';
import { roundedDifference } from './roundedDifference';
import { sideTitles } from './sideTitles';

/** Says in words how well two colors match. */
export function BasicColorDifferenceContainer({ standard, sample }: ColorDifferenceProps) {
  // The comparison follows the ∆E type in the store and is made anew when that changes.
  const { cdh } = useHelpers({ standard, sample, deltaEType: useDeltaEType() });
  const deltaE = roundedDifference(cdh);
  const words = new SimpleDeltaHelper(deltaE);
  // Titles for a side whose color has no product name.
  const { color_1, color_2 } = strings.pelmont;
  const { options, colors, textSizes } = themeProvider;
  // Undefined if the theme has no scanDetails, which counts as showing the gloss. Without the
  // gauges the swatches start 135 units higher, at 450 instead of 315, to fill their place.
  const hidesGloss = options.scanDetails?.hideGloss;
  return (
    <>
      <ComparedSwatches
        deltaHelper={cdh}
        titles={sideTitles(standard, sample, [color_1, color_2])}
        minHeight={verticalScale(hidesGloss ? 450 : 315)}
        cardHeight="33%"
        onClear={clearSide}
      >
        <AccuracyIndicator asColorMatch deltaE={deltaE} />
        <Text
          center
          large
          fontWeight="600"
          color={colors.card.content}
          style={{ letterSpacing: 1, marginTop: scale(6) }}
        >
          {words.titleText}
        </Text>
        <Text center textSize={textSizes.small} color={colors.card.content}>
          {words.inspectDescriptiveTextPelmontOnly}
        </Text>
      </ComparedSwatches>
      {!hidesGloss && <GlossContainer standard={standard} sample={sample} />}
    </>
  );
}
