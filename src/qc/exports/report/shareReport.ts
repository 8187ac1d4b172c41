import { CurrentUser } from '@/account/CurrentUser';
import { rnShare } from '@/export/sharedFolder/rnShare';
import { readRunStep } from '../../judging/readRunStep';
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
  runSteps.every((runStep) => {
    const { standard, colorSampleScans } = runStep;
    const { curveOf } = readRunStep(runStep, job);
    return standard && curveOf(standard) && colorSampleScans.every((scan) => !scan || curveOf(scan));
  });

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
