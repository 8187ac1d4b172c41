import { CurrentUser } from '@/account/CurrentUser';
import { rnShare } from '@/export/sharedFolder/rnShare';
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

/** Shares a link to a new report, once the report lies behind it. Otherwise it ends in silence, as exports do. */
export async function shareReport(
  { job, run, parts, runSteps }: MeasuredRun,
  kind: keyof typeof kinds,
): Promise<void> {
  const { build, collection, shareType, message } = kinds[kind];
  try {
    await preparePrinting(job, runSteps);
    const report = build(reportInputV3(job, run, runSteps, parts, { technical: kind === 'technical' }));
    const { shareableURL } = await CurrentUser.fetchHelper.uploadReportJSON(report, collection);
    await rnShare(shareableURL, shareType, message);
  } catch {
    // Without a report there is nothing to share.
  }
}
