import { stepResultFromStats } from '../../judging/summarizeRuns';
import { QCResultType } from '../../records/QCResultType';
import { hasGloss, type ReportInput } from './reportInputV3';
import { REPORT_RESULT, tolerancesForStepV3 } from './tolerancesForStepV3';

// The page behind the link reads these members by their names.

function reportStep({ user, name, colorName, settings, stats, glossTargetGU }: ReportInput['steps'][number]) {
  return {
    user,
    name,
    color_name: colorName,
    no_of_scans: settings.numberOfSampleScans,
    result: REPORT_RESULT[stepResultFromStats(stats)],
    tolerances: tolerancesForStepV3(settings, stats.entries),
    ...(hasGloss(settings) && glossTargetGU !== null && { gloss_target: Math.round(glossTargetGU) }),
  };
}

/** Who measured what in a run, and how it came out. Only a part that fails makes the job fail. */
export function buildColorQualityV3(input: ReportInput) {
  const { appVersion, extras, job, inspector, model, measurementMode, steps } = input;
  const hasFailed = steps.some(({ stats }) => stepResultFromStats(stats) === QCResultType.Fail);
  return {
    version: 3,
    app_version: appVersion,
    extras,
    job: {
      uuid: job.uuid,
      name: job.name,
      inspection_date: job.inspectionDate,
      inspection_time: job.inspectionTime,
      result: hasFailed ? 'fail' : 'pass',
    },
    inspector,
    model,
    ...(measurementMode && { measurement_mode: measurementMode }),
    steps: steps.map((step, index) => ({ index: index + 1, ...reportStep(step) })),
  };
}

/** With the curves of standards and samples. */
export function buildTechnicalColorQualityV3(input: ReportInput) {
  const report = buildColorQualityV3(input);
  const steps = report.steps.map((step, index) => {
    const { standard, samples = [] } = input.steps[index];
    return { ...step, standard, samples };
  });
  return { ...report, steps };
}
