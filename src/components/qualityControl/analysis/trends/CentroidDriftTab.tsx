/*
 * Shows the drift charts of one part at a time, with a range bar and, if the job has several
 * parts, a mini map to switch between them. The chosen part and the deferred range decide which
 * runs and run steps are collected, and these feed the colours and the charts. While a chart is
 * being scrubbed it reports so, and the page stops scrolling.
 */
import { useDeferredValue, useState } from 'react';
import { completedRuns } from '@/qc/analysis/completedRuns';
import type { RangeChoice } from '@/qc/analysis/DataRange';
import type { AnalysedPart, JobAnalysis } from '@/qc/analysis/JobAnalysis';
import { runStepsOfPart } from '@/qc/analysis/toleranceCharts';
import { trendRuns } from '@/qc/analysis/trendRuns';
import { TabScrollView } from '../../kit/TabScrollView';
import { useLazyUnmountDiscipline } from '../../kit/useLazyUnmountDiscipline';
import { QCJobRunMiniMap } from '../../results/QCJobRunMiniMap';
import { DataRangeBar } from '../DataRangeBar';
import { useDriftColors } from '../driftMap/useDriftColors';
import { ChartToCome } from './ChartToCome';
import { PartTrends } from './PartTrends';
import { useHiddenTrendCharts } from './useHiddenTrendCharts';

/** How the parts of a job drift from run to run, one at a time. */
export function CentroidDriftTab(props: JobAnalysis & RangeChoice) {
  const { job, jobRuns, jobRunSteps, jobSteps, isJudging, selectedRange, onRangeChange } = props;
  const isBuilt = useLazyUnmountDiscipline();
  // An index into jobSteps, while the mini map speaks in uuids; its onPress translates.
  const [chosen, choose] = useState(0);
  const [isScrubbing, setScrubbing] = useState(false);
  // Held above PartTrends, which is mounted anew for each part by its key, so this hook carries on
  // when the part changes.
  const hiddenCharts = useHiddenTrendCharts(job.uuid);

  // The page stands there before its charts do, and keeps those of the last range until the next are drawn.
  const shownRange = useDeferredValue(isBuilt ? selectedRange : undefined, undefined);
  // The clamp covers a list that has become shorter: with 2 chosen and two steps left the index is
  // 1. Without steps it is -1 and part is undefined.
  const part: AnalysedPart | undefined = jobSteps[Math.min(chosen, jobSteps.length - 1)];
  const runs = shownRange ? trendRuns(jobRuns, shownRange) : [];
  const runStepOf = runStepsOfPart(jobRunSteps, part?.uuid);
  // A run without a step for this part yields an empty array, which flatMap drops.
  const colors = useDriftColors(
    part?.uuid,
    runs.flatMap(({ uuid }) => runStepOf.get(uuid) ?? []),
  );
  // Comes after the last hook, so that the same hooks run whether or not the tab is built.
  if (!isBuilt) return null;
  return (
    <TabScrollView scrollEnabled={!isScrubbing}>
      <DataRangeBar
        runs={completedRuns(jobRuns)}
        selectedRange={selectedRange}
        onRangeChange={onRangeChange}
      />
      {jobSteps.length > 1 && (
        <QCJobRunMiniMap
          parts={jobSteps}
          activeUUID={part?.uuid}
          onPress={(uuid) => choose(jobSteps.findIndex((other) => other.uuid === uuid))}
        />
      )}
      {!shownRange && <ChartToCome />}
      {shownRange && part && (
        <PartTrends
          key={part.uuid}
          job={job}
          isJudging={isJudging}
          part={part}
          runs={runs}
          runStepOf={runStepOf}
          colors={colors}
          hiddenCharts={hiddenCharts}
          onScrubInteractionChange={setScrubbing}
        />
      )}
    </TabScrollView>
  );
}
