import { appTracker } from '@/app/tracking/appTracker';
import { nowISO } from '@/i18n/dates';
import { buildComparisonCsv, collectComparisonCsvInput, type ExportedComparison } from '../csv/comparisonCsv';
import { recordOf } from '../ExportedRecord';
import { canExportWrapperAsCSV } from './exportRules';
import {
  appDataJSONOf,
  collectInSlices,
  curveHandlers,
  diagnosticsHandler,
  type OnExportProgress,
  type ShareActionHandlers,
  writeCsv,
} from './handlers';

interface ComparedColors extends ExportedComparison {
  /** The stored comparison. */
  inspection?: object | null;
}

/** Two colours as they stand side by side on a screen; a stored comparison has its own time. */
export async function writeComparisonCsv(
  compared: ExportedComparison,
  onProgress?: OnExportProgress,
): Promise<void> {
  const input = await collectInSlices(
    [{ locallyCreatedAt: nowISO(), ...compared }],
    collectComparisonCsvInput,
  );
  await writeCsv(buildComparisonCsv(input), 'inspections', onProgress);
}

/** The exports of a compare page; none until both sides are there. */
export function compareShareActions(compared: ComparedColors): ShareActionHandlers {
  const { standardWrapper: standard, sampleWrapper: sample, inspection } = compared;
  if (!standard || !sample) return {};

  async function handleShareAsCSV() {
    appTracker.onShare({ share_type: 'inspections' });
    await writeComparisonCsv(compared);
  }

  return {
    ...curveHandlers([{ standard, sample }]),
    handleShareAsCSV: [standard, sample].every(canExportWrapperAsCSV) ? handleShareAsCSV : undefined,
    handleShareAsJSON: diagnosticsHandler(() => ({
      standard: appDataJSONOf(recordOf(standard)) ?? {},
      sample: appDataJSONOf(recordOf(sample)),
      inspection: appDataJSONOf(inspection) ?? {},
    })),
  };
}
