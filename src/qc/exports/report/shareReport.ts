import { CurrentUser } from '@/account/CurrentUser';
import { rnShare } from '@/export/sharedFolder/rnShare';
import { averageBatch, sampleBatch } from '../../judging/comparedBatches';
import type { MeasuredRun } from '../MeasuredRun';
import { preparePrinting } from '../preparePrinting';
import { buildColorQualityV3, buildTechnicalColorQualityV3 } from './colorQualityReport';
import { reportInputV3 } from './reportInputV3';

const kinds = {
  plain: {
    build: buildColorQualityV3,
    collection: 'colorQuality',
    shareType: 'color-quality-share',
    message: 'Check out your Color Quality Report',
  },
  technical: {
    build: buildTechnicalColorQualityV3,
    collection: 'technicalColorQuality',
    shareType: 'technical-color-quality-share',
    message: 'Check out your Technical Color Quality Report',
  },
};

/** The technical report shows the curve of each standard and of each scan. */
export const hasAllCurves = ({ job, runSteps }: Pick<MeasuredRun, 'job' | 'runSteps'>): boolean =>
  runSteps.every(
    (runStep) =>
      runStep.standard?.spectrum({ batch: averageBatch(runStep, job) }) &&
      runStep.colorSampleScans.every(
        (scan) => !scan || scan.spectrum({ batch: sampleBatch(scan, runStep, job) }),
      ),
  );

/** Shares a link to a new report. Fails when no report could be put behind it. */
export async function shareReport(
  { job, run, parts, runSteps }: MeasuredRun,
  kind: keyof typeof kinds,
): Promise<void> {
  const { build, collection, shareType, message } = kinds[kind];
  await preparePrinting(job, runSteps);
  const report = build(reportInputV3(job, run, runSteps, parts, { technical: kind === 'technical' }));
  const { shareableURL } = await CurrentUser.fetchHelper.uploadReportJSON(report, collection);
  await rnShare(shareableURL, shareType, message).catch(() => {}); // The user may think better of it.
}
