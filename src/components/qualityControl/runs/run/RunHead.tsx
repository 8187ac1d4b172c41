/*
 * Shows the active part at the top of the run page, with a map of the parts if there are several.
 * Below stand the limits while scans are missing, and the result once the run step has them all.
 * The results are only looked up here by the uuid of the run step, and a press in the map is
 * passed up to the page, which holds the active part.
 */
import { strings } from '@/i18n/strings';
import { limitsAsJudged } from '@/qc/judging/asJudged';
import type { RunStepStats } from '@/qc/judging/RunStepStats';
import { partNames } from '@/qc/records/partNames';
import { standardHex } from '../../jobs/detail/standardHex';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { JobStepDetailHeader } from '../../readout/JobStepDetailHeader';
import { QCJobRunMiniMap } from '../../results/QCJobRunMiniMap';
import { QCJobStepToleranceLimits, RunStepResultView } from './RunStepResultView';
import { resultOf } from './resultOf';
import type { MeasuredPart, RunData } from './useRun';

interface RunHeadProps {
  data: RunData;
  active: MeasuredPart;
  /** By run step. */
  stats: ReadonlyMap<string, RunStepStats>;
  onPartPress: (partUUID: string) => void;
}

/** The active part among the others: its standard and its limits, which its result replaces. */
export function RunHead({ data: { job, parts }, active, stats, onPartPress }: RunHeadProps) {
  const { part, runStep } = active;
  // The settings of the run step come first; those of the part serve only while it has no run
  // step.
  const settings = runStep?.settings ?? part.settings;
  // Names are picked by position, so they must keep the order of `parts`. `active` has to be one
  // of the objects in that list, since `indexOf` compares by identity.
  const names = partNames(parts.map((measured) => measured.part));
  // A complete run step can be here before its stats: for that moment only the title "Result"
  // shows, with nothing below it.
  return (
    <>
      <QCSectionHeader title={strings.color_sensor.standard} />
      <JobStepDetailHeader
        part={part}
        partName={names[parts.indexOf(active)]}
        measurementMode={job.measurementMode}
        jobSettings={job.settings}
        samples={runStep?.colorSampleScans.filter((scan) => scan !== null)}
      />
      {parts.length > 1 && (
        <QCJobRunMiniMap
          parts={parts.map((measured) => ({
            uuid: measured.part.uuid,
            name: measured.part.name,
            hex: standardHex(measured.part, job),
            result: resultOf(measured.runStep, stats),
          }))}
          activeUUID={part.uuid}
          onPress={onPartPress}
        />
      )}
      {runStep?.hasAllScans ? (
        <>
          <QCSectionHeader title="Result" />
          <RunStepResultView key={runStep.uuid} stats={stats.get(runStep.uuid)} settings={settings} />
        </>
      ) : (
        settings.tolerances.length > 0 && (
          <>
            <QCSectionHeader title={strings.quality_control.tolerances_section} />
            <QCJobStepToleranceLimits
              limits={runStep ? limitsAsJudged(runStep, job) : settings.tolerances}
              singleScan={settings.numberOfSampleScans <= 1}
            />
          </>
        )
      )}
    </>
  );
}
