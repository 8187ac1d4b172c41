/*
 * Draws one metric as a horizontal scale: a title and a range text above, a track with a band from
 * minimum to maximum, a line at the mean and a dot for each scan, and tick texts below. Everything
 * on the track is placed through `positionOf`, which turns a value into a percentage of the
 * track's width, so band, mean and dots stay in line with each other.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';
import type { AgreementMetric } from '@/instrument/averaging/computeAgreement';
import { Text } from '@/ui/text/Text';
import { averagingColors } from './averagingColors';

interface AgreementNumberLineProps {
  metric: AgreementMetric;
  title: string;
  rangeLabel: string;
  rangeColor: string;
  domainMin: number;
  domainMax: number;
  /**
   * Spread evenly from edge to edge whatever their text says, so they should be evenly spaced
   * values from `domainMin` to `domainMax`. They are also React keys and must differ.
   */
  ticks: string[];
}

/**
 * Taken in the order of the scans and begun again after the fifth, so the sixth dot has the colour
 * of the first.
 */
const dotColors = ['#b9823f', '#8fb0c4', '#d9cbb2', '#c98f6a', '#a7b59a'];

/** Shows each scan at its value, with the range of all and their mean. */
export function AgreementNumberLine({
  metric,
  title,
  rangeLabel,
  rangeColor,
  domainMin,
  domainMax,
  ticks,
}: AgreementNumberLineProps) {
  // Held between 2 and 98 so that a dot at the edge stays in view. In a domain from 0 to 2, 1.5
  // lands at 75%, 0 at 2%, and 2.6 would be 130% but stops at 98%.
  const positionOf = (value: number): number => {
    // An empty domain would divide by zero; all marks then meet in the middle and the band has no
    // width.
    if (domainMax <= domainMin) return 50;
    return Math.min(98, Math.max(2, (100 * (value - domainMin)) / (domainMax - domainMin)));
  };
  const at = (value: number): { left: DimensionValue } => ({ left: `${positionOf(value)}%` });
  const { min, max, avg, points } = metric;
  return (
    <View>
      <View style={styles.ends}>
        <Text bold textSize={14} color={averagingColors.content}>
          {title}
        </Text>
        <Text bold textSize={14} color={rangeColor}>
          {rangeLabel}
        </Text>
      </View>
      <View style={styles.track}>
        <View style={styles.line} />
        <View
          style={[
            styles.range,
            at(min),
            { width: `${positionOf(max) - positionOf(min)}%`, backgroundColor: rangeColor },
          ]}
        />
        <View style={[styles.mean, at(avg)]} />
        {points.map((value, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: two scans may have the same value.
            key={index}
            style={[styles.dot, at(value), { backgroundColor: dotColors[index % dotColors.length] }]}
          />
        ))}
      </View>
      <View style={styles.ends}>
        {ticks.map((tick) => (
          <Text key={tick} textSize={12} color={averagingColors.contentSubtle}>
            {tick}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * Half of this is taken off as a left margin, so that a dot's centre, not its left edge, lies at
 * its value.
 */
const dotSize = 13;

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { height: 32, justifyContent: 'center' },
  line: { height: 2, borderRadius: 1, backgroundColor: averagingColors.control },
  range: { position: 'absolute', height: 8, borderRadius: 4, opacity: 0.55 },
  mean: { position: 'absolute', width: 2, height: 22, marginLeft: -1, backgroundColor: '#ffffff99' },
  dot: {
    position: 'absolute',
    width: dotSize,
    height: dotSize,
    marginLeft: -dotSize / 2,
    borderRadius: dotSize / 2,
    borderWidth: 1.5,
    borderColor: '#ffffff',
  },
});
