/*
 * Compares two colors under a series of illuminants and draws the differences as bars in a radar
 * chart. One list of differences is computed for the chosen formula, observer and batch, and the
 * bars, the labels and the spoken description are all made from it. They share a center and a
 * coordinate system of fixed units that the SVG scales to its container.
 */
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { differenceText } from '@/color/delta/differenceText';
import { metamerism, metamerismIlluminants } from '@/color/delta/metamerism';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { pictureOf } from '../pictureOf';
import { GraphBars } from './metamerism/GraphBars';
import { RadarLines } from './metamerism/RadarLines';
import { FormulaLabel, OuterLabels, RangeLabels } from './metamerism/radarLabels';

interface MetamerismVizProps {
  standardWrapper: ColorWrapper;
  sampleWrapper: ColorWrapper;
}

/**
 * In units of the view box, not in pixels: the center is at 250, the radar has a radius of 245 and
 * the bars get 171.5.
 */
const canvasSize = 500;
const center = { x: canvasSize / 2, y: canvasSize / 2 };
const radius = 0.98 * center.x;
/**
 * Smaller than the radar, so that bars scaled to this radius stay clear of its outer edge.
 */
const barRadius = 0.7 * radius;

/** How the difference of two colors changes from one illuminant to another. */
export function MetamerismViz({ standardWrapper, sampleWrapper }: MetamerismVizProps) {
  // The chosen illuminant is skipped, since the chart goes through its own list of them. Only the
  // observer matters.
  const [, observer] = useIlluminantAndObserver();
  const formula = useDeltaEType();
  const batch = useTargetBatch();
  const data = metamerism({ formula, sample: sampleWrapper, standard: standardWrapper, observer, batch });
  // The bars and the labels of their range must get the same radius and data, or the labels would
  // not match the lengths.
  const bars = { data, radius: barRadius, center };
  // The SVG paints in order: the lines of the radar lie over the bars, and the labels over both.
  return (
    <View
      {...pictureOf([
        strings.color_sensor.metamerism,
        ...data.map(({ illuminant, difference }) => `${illuminant} ${differenceText(formula, difference)}`),
      ])}
      style={styles.container}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${canvasSize} ${canvasSize}`}>
        <GraphBars {...bars} />
        <RadarLines numSides={metamerismIlluminants.length} radius={radius} center={center} steps={6} />
        <OuterLabels data={data} radius={radius} center={center} />
        <RangeLabels {...bars} />
        <FormulaLabel formula={formula} />
      </Svg>
    </View>
  );
}

/**
 * The padding lies inside the full size, so the square drawing is scaled to what is left.
 */
const styles = StyleSheet.create({
  container: {
    width: '100%',
    height: '100%',
    padding: scale(8),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
