/*
 * Draws a caption over four coloured segments, red at the left to green at the right, and lays a
 * round knob over them. The knob's place comes from `knob01` and its colour from `zone`; the two
 * are independent here, so the caller must hand over a matching pair.
 */
import { StyleSheet, View } from 'react-native';
import type { AgreementZone } from '@/instrument/averaging/computeAgreement';
import { Text } from '@/ui/text/Text';
import { averagingColors, zoneColors } from './averagingColors';

interface AgreementBarProps {
  label: string;
  zone: AgreementZone;
  /**
   * Runs from 0 to 1 and isn't clamped here. The knob's centre goes to 7 + 86 × the value in
   * percent, so 0 gives 7%, 0.5 gives 50% and 1 gives 93%, which keeps the knob off the ends.
   */
  knob01: number;
}

/**
 * The colours also serve as React keys, so no two may be equal.
 */
const segments = ['#e8493f', '#f0a93a', '#c4d645', '#76c948'];

/** Full agreement is at the right. */
export const AgreementBar = ({ label, zone, knob01 }: AgreementBarProps) => (
  <View style={styles.bar}>
    <Text bold textSize={11} color={averagingColors.contentSubtle}>
      {label.toUpperCase()}
    </Text>
    <View style={styles.segments}>
      {segments.map((backgroundColor) => (
        <View key={backgroundColor} style={[styles.segment, { backgroundColor }]} />
      ))}
      <View style={[styles.knob, { backgroundColor: zoneColors[zone], left: `${7 + 86 * knob01}%` }]} />
    </View>
  </View>
);

const knobSize = 18;

const styles = StyleSheet.create({
  bar: { flex: 1, gap: 8 },
  segments: { height: knobSize, flexDirection: 'row', alignItems: 'center', gap: 3 },
  segment: { flex: 1, height: 8, borderRadius: 4 },
  knob: {
    position: 'absolute',
    width: knobSize,
    height: knobSize,
    marginLeft: -knobSize / 2,
    borderRadius: knobSize / 2,
    borderWidth: 3,
    borderColor: averagingColors.sheet,
  },
});
