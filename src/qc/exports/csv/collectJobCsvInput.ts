/*
 * Gathers what the CSV of a job needs: it picks and sorts the runs, finds the measurement of each
 * part in them and works out one row per limit. For each measurement a single evaluation context
 * serves both the tolerance rows and the colors in the job's format. The result holds plain data,
 * which buildJobCsv turns into cells.
 */
import { displayFormatColumns, displayFormatValues, formatAddsColumns } from '@/color/readout/displayFormat';
import { okLabToOkLch } from '@/color-science/oklab';
import { formatISODateTime } from '@/i18n/dates';
import { meanGlossGU } from '../../judging/gloss';
import { retrieveOrCalcAndStoreStats } from '../../judging/judgeRunStep';
import type { ToleranceEvalContext } from '../../judging/ToleranceEvalContext';
import { buildToleranceEvalContext } from '../../judging/toleranceContexts';
import { partNames } from '../../records/partNames';
import type { QCJob } from '../../records/QCJob';
import type { QCJobRun } from '../../records/QCJobRun';
import type { QCJobRunStep } from '../../records/QCJobRunStep';
import type { QCJobStep } from '../../records/QCJobStep';
import { QCData } from '../../store/QCData';
import { type ToleranceRow, toleranceRowsForStep } from './toleranceRowsForStep';

interface PartOfRun {
  /** Counts from 1 among the parts of the job, measured or not. */
  partNumber: number;
  partName: string;
  uuid: string;
  /** Empty slots count too. */
  scanCount: number | null;
  rows: ToleranceRow[];
}

interface ExportedRun {
  runNumber: number;
  /** In the phone's time zone. */
  completedAtISO: string | null;
  /**
   * Null when the run has an empty owner.
   */
  inspector: string | null;
  uuid: string;
  parts: PartOfRun[];
}

export interface JobCsvInput {
  jobName: string;
  /** The columns of the job's colour format. */
  display?: ReturnType<typeof displayFormatColumns>;
  runs: ExportedRun[];
}

/** The standard and the average of the samples in the colour format of the job. */
function displayedColors({ settings }: QCJob, ctx: ToleranceEvalContext) {
  const { colorFormat: format, cmykProfile, cmykIntent, illuminant, observer } = settings;
  // Empty lists go with a format that adds no columns, so no cells are made for it.
  if (!formatAddsColumns(format)) return { displayStandard: [], displaySample: [] };
  const labs = ctx.labsFor({ illuminant: illuminant ?? undefined, observer: observer ?? undefined });
  // Ink values need both a profile and an intent; if either is missing, the color is passed on
  // without them.
  const inks = format === 'cmyk' && cmykProfile && cmykIntent ? ctx.cmykFor(cmykProfile, cmykIntent) : null;
  const valuesOf = (color: 'standard' | 'centroid') => {
    const okLab = ctx.okLabs[color];
    const cmyk = inks?.[color];
    return displayFormatValues({
      format,
      lab: labs[color],
      okLab,
      okLch: okLab && okLabToOkLch(okLab),
      cmyk: cmyk && [cmyk.c, cmyk.m, cmyk.y, cmyk.k],
    });
  };
  // The sample shown is the centroid of the scans, not one of them.
  return { displayStandard: valuesOf('standard'), displaySample: valuesOf('centroid') };
}

/**
 * Limits come from the settings of the run step itself, so later changes to the part's limits
 * don't alter the rows of an old run.
 */
function rowsOf(runStep: QCJobRunStep, job: QCJob): ToleranceRow[] {
  const ctx = buildToleranceEvalContext(runStep, job);
  // Empty slots are dropped before the gloss is averaged, although the exported scan count
  // includes them.
  const samples = runStep.colorSampleScans.filter((scan) => scan !== null);
  return toleranceRowsForStep({
    tolerances: runStep.settings.tolerances,
    entryResults: retrieveOrCalcAndStoreStats(QCData.qcStore, runStep, job).entries,
    ctx,
    glossTargetGU: meanGlossGU(runStep.colorStandardScans ?? []) ?? null,
    glossSampleGU: meanGlossGU(samples) ?? null,
    ...displayedColors(job, ctx),
  });
}

/** The results of finished runs, the oldest first, by the limits that held when they were measured. */
export function collectJobCsvInput(
  job: QCJob,
  parts: readonly QCJobStep[],
  runs: readonly QCJobRun[],
  runSteps: readonly QCJobRunStep[],
  { includeIncomplete = false } = {},
): JobCsvInput {
  // Names and numbers are taken from the full list of parts. If a run measured just the third
  // part, it still appears as number 3.
  const names = partNames(parts);
  // The filter also makes a new array, so the sort below leaves the caller's runs in their order.
  const exported = runs.filter(({ isFinished }) => includeIncomplete || isFinished);
  return {
    jobName: job.name,
    display: displayFormatColumns(job.settings.colorFormat),
    runs: exported
      .sort((a, b) => a.runNumber - b.runNumber)
      .map(({ uuid: runUUID, runNumber, locallyCompletedAt, owner }) => ({
        runNumber,
        completedAtISO: locallyCompletedAt ? formatISODateTime(locallyCompletedAt).replace(' ', 'T') : null,
        inspector: owner || null,
        uuid: runUUID,
        parts: parts.flatMap(({ uuid }, index) => {
          // The first match counts if a run holds a part twice.
          const runStep = runSteps.find(
            ({ jobRunUUID, jobStepUUID }) => jobRunUUID === runUUID && jobStepUUID === uuid,
          );
          // A part that wasn't measured vanishes through the empty list. A run without any
          // measured part stays in the input but adds no rows to the table.
          return runStep
            ? {
                partNumber: index + 1,
                partName: names[index],
                uuid,
                scanCount: runStep.sampleScanCount,
                rows: rowsOf(runStep, job),
              }
            : [];
        }),
      })),
  };
}
