/*
 * Plots one group of points on two planes, ∆b against ∆a and ∆L against ∆C, with controls to walk
 * through the runs. The position from usePlayback drives everything: it picks the point that the
 * controls describe and cuts off the points that the charts draw. Buttons, slider and taps on a
 * dot all go back into the same handle, so both charts and the controls stay in step.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { driftMapDots, driftMapReach } from '@/qc/analysis/driftMapPoints';
import type { ScatterGroup } from '@/qc/analysis/runCentroidScatter';
import { trimmedNumber } from '@/qc/analysis/trimmedNumber';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { moderateScale, scale, verticalScale } from '@/theme/scaling';
import { XYChart } from '../../scanCharts/XYChart';
import { DriftMapLegend } from './DriftMapLegend';
import { PlaybackControls } from './PlaybackControls';
import { ToleranceRings } from './ToleranceRings';
import { usePlayback } from './usePlayback';

interface DriftScatterGroupCardProps {
  group: ScatterGroup;
  /**
   * Passed on to the slider, which reports when a drag begins and ends.
   */
  onScrubInteractionChange: (isScrubbing: boolean) => void;
}

/**
 * The constant types are needed below, where ring serves as a key of the group.
 */
const planes = [
  { plane: 'ab', ring: 'abRing', x: '∆a', y: '∆b' },
  { plane: 'lc', ring: 'lcRing', x: '∆C', y: '∆L' },
] as const;

const outline = { stroke: brantixColorDefs.white, strokeWidth: moderateScale(1.5) };

/** Where the averages of a part lay around its standard, run by run. */
export function DriftScatterGroupCard({ group, onScrubInteractionChange }: DriftScatterGroupCardProps) {
  const { points, space } = group;
  const { position, isPlaying, canPlay, handle } = usePlayback(points.length);
  // Relies on a group with at least one point; in an empty one there would be none to show.
  const point = points[position];
  // Up to and including the current point: at position 2 these are the first three.
  const passed = points.slice(0, position + 1);
  // Taken from the whole group, not from the passed points. Otherwise the axes would change with
  // each step and the dots would seem to move.
  const axisRange = driftMapReach(group);
  const tickFormat = space === 'oklab' ? (value: number) => trimmedNumber(value, 3) : undefined;
  // A tapped dot is looked up by its run number among all points, because positions count in that
  // list. Only the current dot is labelled and outlined.
  return (
    <View style={styles.card}>
      <DriftMapLegend />
      <PlaybackControls
        point={point}
        position={position}
        isPlaying={isPlaying}
        canPlay={canPlay}
        onScrubInteractionChange={onScrubInteractionChange}
        count={points.length}
        onEvent={handle}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.plots}>
        {planes.map(({ plane, ring, x, y }) => (
          <XYChart
            key={plane}
            connectData
            areLabelsAbove
            Rings={<ToleranceRings ring={group[ring]} />}
            data={driftMapDots(passed, plane).map((dot) => ({ ...dot, ...(dot.isCurrent && outline) }))}
            title={`${y} vs ${x}`}
            xAxisTitle={x}
            yAxisTitle={y}
            axisRange={axisRange}
            tickFormat={tickFormat}
            labelFor={({ runNumber, isCurrent }) => (isCurrent ? String(runNumber) : '')}
            onDatumPress={({ runNumber }) =>
              handle({ chosen: points.findIndex((other) => other.runNumber === runNumber) })
            }
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: verticalScale(10) },
  plots: { gap: scale(8) },
});
