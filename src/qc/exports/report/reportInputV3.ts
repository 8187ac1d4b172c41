/*
 * Gathers what a colour quality report tells of one run into a single plain object, from which the
 * report is then built. The head comes from the job, the run and the first run step; after it come
 * the records as app data, and then one entry for each run step, joined with its part by uuid.
 * With `technical` set, an entry also holds curves and Lab values. A missing sample, part or curve
 * throws, so a caller gets a whole input or none.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { ColorProvider } from '@/color/ColorProvider';
import { ModelDetector } from '@/color-science/ModelDetector';
import { formatDateSlash, formatTime } from '@/i18n/dates';
import { host } from '@/platform/host';
import { shortRunId } from '../../analysis/shortRunId';
import { getMeasurementModeForStep } from '../../instruments/jobInstrument';
import { glossDeltaForSample, meanGlossGU } from '../../judging/gloss';
import { retrieveOrCalcAndStoreStats } from '../../judging/judgeRunStep';
import { readRunStep } from '../../judging/readRunStep';
import { partNames } from '../../records/partNames';
import type { QCJob } from '../../records/QCJob';
import type { QCJobRun } from '../../records/QCJobRun';
import type { QCJobRunStep } from '../../records/QCJobRunStep';
import type { QCJobStep } from '../../records/QCJobStep';
import { resolveEntryConditions } from '../../settings/conditions';
import { QCData } from '../../store/QCData';

/** A report without what it tells of would mislead, so there is none. */
function needed<Value>(value: Value | null | undefined, name: string): Value {
  // Only null and undefined count as lacking; 0 and an empty text pass.
  if (value === null || value === undefined) throw new Error(`The report lacks ${name}.`);
  return value;
}

/** The curves behind the results. */
function technicalOf(
  runStep: QCJobRunStep,
  { settings }: QCJobStep,
  job: QCJob,
  glossTargetGU: number | null,
) {
  // The empty entry leaves the conditions to the part's settings, so the standard and its samples
  // get their Lab values under the same ones, whatever a single limit asks for.
  const { illuminant, observer } = resolveEntryConditions({}, settings);
  const { curveOf } = readRunStep(runStep, job);
  const curveAndLab = (owner: string, color?: ColorProvider) => {
    // A colour that isn't there and a colour without a curve both end here in the same error.
    const curve = needed(color && curveOf(color), `the curve of a ${owner}`);
    return { curve: curve.toJSON(), lab: curve.labColor(illuminant, observer).toJSON() };
  };
  // Scans not yet taken are null and drop out, so later ones move up: of [a, null, b], b becomes
  // the second sample.
  const samples = runStep.colorSampleScans.filter((scan) => scan !== null);
  return {
    standard: curveAndLab('standard', runStep.standard),
    samples: samples.map((scan) => {
      // Null stays null, for a gloss that couldn't be compared, while a part without a gloss limit
      // gets no `gloss_delta` at all. A delta of 2.4 is told as 2.
      const delta = glossDeltaForSample(glossTargetGU, scan);
      return {
        ...curveAndLab('sample', scan),
        ...(hasGloss(settings) && { gloss_delta: delta === null ? null : Math.round(delta) }),
      };
    }),
  };
}

export const hasGloss = ({ tolerances }: QCJobStep['settings']): boolean =>
  tolerances.some(({ kind }) => kind === 'gloss');

function stepOf(runStep: QCJobRunStep, part: QCJobStep, job: QCJob, technical: boolean) {
  const { settings } = part;
  // Without a gloss limit the target is null even when the standard's scans have a gloss.
  const glossTargetGU = hasGloss(settings) ? (meanGlossGU(runStep.colorStandardScans ?? []) ?? null) : null;
  const sample = needed(runStep.sampleWrapper, 'a sample');
  return {
    user: runStep.owner || CurrentUser.email || '',
    colorName: sample.product?.name?.() || '-',
    settings,
    stats: retrieveOrCalcAndStoreStats(QCData.qcStore, runStep, job),
    glossTargetGU,
    ...(technical && technicalOf(runStep, part, job, glossTargetGU)),
  };
}

/** What a report tells of a run. Fails when the run lacks a part of it. */
export function reportInputV3(
  job: QCJob,
  run: QCJobRun,
  runSteps: readonly QCJobRunStep[],
  parts: readonly QCJobStep[],
  { technical }: { technical: boolean },
) {
  // Model and serial are those of the first run step only, and an empty list of run steps fails
  // here.
  const { model = '', serial = '' } = needed(runSteps[0]?.sampleWrapper?.selectedColor(), 'a sample');
  const names = partNames(parts);
  const completedAt = run.locallyCompletedAt ?? Date.now();
  return {
    appVersion: host.appVersion,
    inspector: run.owner,
    model: `${ModelDetector.modelName(model)} - ${serial}`,
    measurementMode: getMeasurementModeForStep(job, needed(parts[0], 'the parts')),
    job: {
      uuid: shortRunId(run),
      name: job.name,
      inspectionDate: formatDateSlash(completedAt),
      inspectionTime: formatTime(completedAt),
    },
    extras: {
      job: job.toAppDataJSON(),
      jobRun: run.toAppDataJSON(),
      jobRunSteps: runSteps.map((runStep) => runStep.toAppDataJSON()),
      jobSteps: parts.map((part) => part.toAppDataJSON()),
    },
    steps: runSteps.map((runStep) => {
      // Run steps needn't be in the order of the parts. Without a match the index is -1,
      // `parts[-1]` is undefined, and `needed` throws.
      const place = parts.findIndex(({ uuid }) => uuid === runStep.jobStepUUID);
      return { name: names[place], ...stepOf(runStep, needed(parts[place], 'a part'), job, technical) };
    }),
  };
}

export type ReportInput = ReturnType<typeof reportInputV3>;
