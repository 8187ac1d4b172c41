/*
 * Draws the trends of one part: tolerance charts over its runs, then scatter groups of colour
 * drift, then a list of what the user has hidden. What is visible follows on each render from the
 * keys in hiddenCharts, which the caller owns; the only state held here is which chart moved last
 * and where to. Hiding or restoring notes that move and changes the keys, and the next render puts
 * the chart in its new place with a pulse over it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { awaitsResults } from '@/qc/analysis/awaitsResults';
import type { AnalysedPart, JobAnalysis } from '@/qc/analysis/JobAnalysis';
import { partScatter } from '@/qc/analysis/partScatter';
import { toleranceCharts } from '@/qc/analysis/toleranceCharts';
import {
  chartKey,
  partitionTrendCharts,
  scatterChartId,
  toleranceChartId,
} from '@/qc/analysis/trendChartKeys';
import type { RunStepOutline } from '@/qc/records/outlines';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { verticalScale } from '@/theme/scaling';
import { DriftScatterSection, driftMapTitle } from '../driftMap/DriftScatterSection';
import type { DriftColors } from '../driftMap/useDriftColors';
import { ChartToCome } from './ChartToCome';
import { HiddenTrendChartsSection } from './HiddenTrendChartsSection';
import { MovingBlock } from './MovingBlock';
import { PulseOverlay } from './PulseOverlay';
import { ToleranceTrend } from './ToleranceTrend';
import type { useHiddenTrendCharts } from './useHiddenTrendCharts';

interface PartTrendsProps extends Pick<JobAnalysis, 'job' | 'isJudging'> {
  part: AnalysedPart;
  /** The oldest first. */
  runs: readonly QCJobRun[];
  /** The samples of this part, by run. */
  runStepOf: ReadonlyMap<string, RunStepOutline>;
  /** Nothing while they are read. */
  colors?: DriftColors;
  /**
   * Comes from the caller instead of being read here. The keys in it are built with the part's
   * uuid, so one list can serve several parts of a job.
   */
  hiddenCharts: ReturnType<typeof useHiddenTrendCharts>;
  onScrubInteractionChange: (isScrubbing: boolean) => void;
}

/** How a part has moved from run to run. Charts that nobody wants to see wait in a list at the end. */
export function PartTrends(props: PartTrendsProps) {
  const { job, isJudging, part, runs, runStepOf, colors, hiddenCharts, onScrubInteractionChange } = props;
  /** What has just been hidden or restored lights up in its new place. */
  const [moved, setMoved] = useState<{ id: string; to: 'list' | 'charts' }>();
  // The id to light up in the given place, if the last move went there. After hide('a'),
  // pulseIn('list') gives 'a' and pulseIn('charts') gives undefined.
  const pulseIn = (place: 'list' | 'charts') => (moved?.to === place ? moved.id : undefined);

  const { ready, hiddenKeys } = hiddenCharts;
  const charts = toleranceCharts(part.settings.tolerances, runs, runStepOf);
  const { visible, hidden } = partitionTrendCharts(charts, part.uuid, hiddenKeys);
  // Empty in two cases: the colours are still being read, when a placeholder stands in below, or
  // they hold none for this part, when nothing does.
  const driftMaps = colors?.part
    ? partScatter({ job, part: colors.part, runs, runStepOf, centroidOf: colors.centroidOf, isJudging })
    : [];
  // Groups without points drop out before the split into shown and hidden, so they appear in
  // neither place, even if their key is still stored as hidden.
  const groups = driftMaps.filter(({ points }) => points.length > 0);
  const isHidden = ({ key }: { key: string }) =>
    hiddenKeys.includes(chartKey(part.uuid, scatterChartId(key)));
  const isAwaited = awaitsResults(runs, { isJudging, jobRunSteps: [...runStepOf.values()] });

  // The pulse compares the bare id, while the stored key also needs the part. Both state changes
  // come from one press, so React draws them together and the chart arrives with its pulse.
  function hide(id: string) {
    setMoved({ id, to: 'list' });
    hiddenCharts.hide(chartKey(part.uuid, id));
  }
  function restore(id: string) {
    setMoved({ id, to: 'charts' });
    hiddenCharts.show(chartKey(part.uuid, id));
  }
  return (
    <MovingBlock style={styles.charts}>
      {visible.map((chart) => {
        const id = toleranceChartId(chart);
        // Only while results may still come does an empty chart get a placeholder; later
        // ToleranceTrend says that there is no data. The placeholder shares its key with the block
        // but not its type, so React mounts the block anew when data arrives, and it fades in.
        if (isAwaited && chart.data.length === 0) return <ChartToCome key={id} />;
        return (
          <MovingBlock key={id}>
            <ToleranceTrend chart={chart} onHide={ready ? () => hide(id) : undefined} />
            {pulseIn('charts') === id && <PulseOverlay />}
          </MovingBlock>
        );
      })}
      {!colors && <ChartToCome />}
      <DriftScatterSection
        groups={groups.filter((group) => !isHidden(group))}
        onHideGroup={ready ? (key) => hide(scatterChartId(key)) : undefined}
        onScrubInteractionChange={onScrubInteractionChange}
        pulseId={pulseIn('charts')}
      />
      <HiddenTrendChartsSection
        charts={[
          ...hidden.map((chart) => ({ id: toleranceChartId(chart), title: chart.title })),
          ...groups
            .filter(isHidden)
            .map((group) => ({ id: scatterChartId(group.key), title: driftMapTitle(group) })),
        ]}
        onRestore={restore}
        pulseId={pulseIn('list')}
      />
    </MovingBlock>
  );
}

const styles = StyleSheet.create({ charts: { gap: verticalScale(16) } });
