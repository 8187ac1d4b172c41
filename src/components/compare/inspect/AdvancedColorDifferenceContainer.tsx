/*
 * Shows a comparison in its numeric form: two swatches with a card that names the conditions and
 * the ∆E, then the gloss gauges and the detail tables. The figures on the card come from one delta
 * helper, which useHelpers makes of the two wrappers. While a color is missing, ComparedSwatches
 * puts a hint in place of the children built here.
 */
import { StyleSheet, View } from 'react-native';
import { observerText } from '@/color-science/conditions';
import { toFixedText } from '@/lib/toFixedText';
import { verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AccuracyIndicator } from '@/ui/accuracy/AccuracyIndicator';
import { Text } from '@/ui/text/Text';
import { DetailSwiper } from '../detail/DetailSwiper';
import { useHelpers } from '../useHelpers';
import { ComparedSwatches } from './ComparedSwatches';
import type { ColorDifferenceProps } from './CompareModeView';
import { GlossContainer } from './GlossContainer';
import { roundedDifference } from './roundedDifference';
import { sideTitles } from './sideTitles';

/** Says in numbers how well two colors match. */
export function AdvancedColorDifferenceContainer({ standard, sample }: ColorDifferenceProps) {
  // No ∆E type is passed, unlike in the basic view, so the choice is left to useHelpers.
  const { cdh } = useHelpers({ standard, sample });
  // Rounded once for both the text and the indicator, so that they agree at a limit: 0.9996 counts
  // as 1 in both.
  const deltaE = roundedDifference(cdh);
  // A theme may leave out scanDetails; the gloss is then shown.
  const { options, colors, textSizes } = themeProvider;
  const { content, contentSubtle } = colors.card;
  return (
    <>
      <ComparedSwatches
        deltaHelper={cdh}
        titles={sideTitles(standard, sample, themeManager.compareColorTitles)}
        minHeight={verticalScale(175)}
        cardHeight="60%"
      >
        <Text center textSize={textSizes.small} color={contentSubtle} style={styles.caption}>
          {[cdh.deltaTypeText, cdh.illuminantMode, observerText(cdh.observerMode)].join(' | ')}
        </Text>
        <Text center fontWeight="600" textSize={textSizes.small} color={content}>
          ∆E
        </Text>
        <Text center fontWeight="600" textSize={textSizes.massive_plus} color={content}>
          {toFixedText(deltaE, 2)}
        </Text>
        <AccuracyIndicator asColorMatch deltaE={deltaE} />
      </ComparedSwatches>
      {!options.scanDetails?.hideGloss && <GlossContainer showGU standard={standard} sample={sample} />}
      <View style={styles.tables}>
        <DetailSwiper standard={standard} sample={sample} />
      </View>
    </>
  );
}

/**
 * The tables take a share of the free height, and minHeight keeps them from collapsing on a low
 * screen.
 */
const styles = StyleSheet.create({
  caption: { letterSpacing: 1 },
  tables: { flex: 1, width: '100%', minHeight: verticalScale(140) },
});
