/*
 * Builds the export handlers for the page of one color. A sample turns the CSV into that of a
 * comparison, written by the same function as on the compare page, and joins the standard in the
 * curve exports. The JSON for diagnostics adds what the page knows about the match.
 */
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { buildColorCsv, collectColorCsvInput } from '../csv/colorCsv';
import { recordOf } from '../ExportedRecord';
import { writeComparisonCsv } from './compareShareActions';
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

interface ShownColor {
  standardWrapper: ColorWrapper;
  sampleWrapper?: ColorWrapper | null;
  /** What the page shows of the match; for diagnostics only. */
  searchResult?: unknown;
  /**
   * Null and undefined are both exported as null, while a difference of 0 stays 0.
   */
  deltaE?: number | null;
  targetBatch?: string | null;
  onExportProgress: OnExportProgress;
}

/**
 * The file is named after the collected row: "Acme" and "Sun" give "Acme Sun", a missing brand
 * gives "Sun", and with neither it is "products".
 */
async function writeColorCsv(wrapper: ColorWrapper, onProgress: OnExportProgress): Promise<void> {
  const input = await collectInSlices([recordOf(wrapper)], collectColorCsvInput);
  const { brand, name } = input.rows[0]?.color ?? {};
  const baseName = [brand, name].filter(Boolean).join(' ').trim() || 'products';
  await writeCsv(buildColorCsv(input), baseName, onProgress);
}

/** The exports of a color's page; with a sample those of the comparison. */
export function productShareActions(shown: ShownColor): ShareActionHandlers {
  const { standardWrapper, sampleWrapper, searchResult, deltaE, targetBatch, onExportProgress } = shown;

  // Reports 1 percent at once, because collecting the colors comes before the writer and reports
  // nothing itself.
  async function handleShareAsCSV() {
    onExportProgress(1);
    const kind = sampleWrapper ? 'product-detail-with-sample' : 'product-detail';
    appTracker.onShare({ share_type: `${kind}-csv-export` });
    if (sampleWrapper) await writeComparisonCsv(shown, onExportProgress);
    else await writeColorCsv(standardWrapper, onExportProgress);
  }

  // Only the standard decides whether CSV is offered; the sample is not asked.
  return {
    ...curveHandlers([{ standard: standardWrapper, sample: sampleWrapper }], onExportProgress),
    handleShareAsCSV: canExportWrapperAsCSV(standardWrapper) ? handleShareAsCSV : undefined,
    handleShareAsJSON: diagnosticsHandler(() => ({
      standard: appDataJSONOf(recordOf(standardWrapper)) ?? {},
      sample: appDataJSONOf(recordOf(sampleWrapper)) ?? null,
      searchResult,
      deltaE: deltaE ?? null,
      targetBatch: targetBatch ?? null,
    })),
  };
}
