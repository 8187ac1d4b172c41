/*
 * Builds the export handlers for what is selected in the history, once for scans and once for
 * comparisons. CSV and curve exports run inside `aroundExport`, which tracks them and tells the
 * screen about start and end. The JSON handler runs without it, so it calls none of the callbacks.
 */
import { appTracker } from '@/app/tracking/appTracker';
import type { Scan } from '@/color/Scan';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import { buildColorCsv, collectColorCsvInput } from '../csv/colorCsv';
import { buildComparisonCsv, collectComparisonCsvInput } from '../csv/comparisonCsv';
import { canExportCSV } from './exportRules';
import {
  type AroundExport,
  collectInSlices,
  curveHandlers,
  diagnosticsHandler,
  type OnExportProgress,
  type ShareActionHandlers,
  writeCsv,
} from './handlers';

/**
 * These are taken off their object and called bare, so an implementation must not rely on `this`.
 */
interface HistoryCallbacks {
  onStart(): void;
  /** However the export ended. */
  onFinish(): void;
  onExportProgress: OnExportProgress;
}

/**
 * The history and callbacks are fixed first, format and writer come with each export:
 * "scan-history" and "csv" are tracked as "scan-history-csv-export".
 */
const aroundExport =
  (history: string, { onStart, onFinish }: HistoryCallbacks): AroundExport =>
  async (format, write) => {
    appTracker.onShare({ share_type: `${history}-${format}-export` });
    onStart();
    // There is no catch, so a failed export still rejects for the caller after `onFinish` has run.
    try {
      await write();
    } finally {
      onFinish();
    }
  };

/** The exports of the scans selected in the history. */
export function scanHistoryActions({
  scans,
  ...callbacks
}: HistoryCallbacks & { scans: readonly Scan[] }): ShareActionHandlers {
  const { onExportProgress } = callbacks;
  const around = aroundExport('scan-history', callbacks);
  const pairs = scans.map(({ standardWrapper }) => ({ standard: standardWrapper }));

  async function writeScans() {
    const input = await collectInSlices(scans, collectColorCsvInput);
    await writeCsv(buildColorCsv(input), 'scans', onExportProgress);
  }

  // CSV hangs on the edition alone, whereas the curve formats also ask the selected pairs. A
  // selection without usable curves can therefore still offer CSV.
  return {
    ...curveHandlers(pairs, onExportProgress, around),
    handleShareAsCSV: canExportCSV() ? () => around('csv', writeScans) : undefined,
    handleShareAsJSON: diagnosticsHandler(() => ({ scans: scans.map((scan) => scan.toAppDataJSON()) })),
  };
}

/** The exports of the comparisons selected in the history. */
export function inspectionHistoryActions({
  inspections,
  ...callbacks
}: HistoryCallbacks & { inspections: readonly InspectionResult[] }): ShareActionHandlers {
  const { onExportProgress } = callbacks;
  const around = aroundExport('inspection-history', callbacks);
  const pairs = inspections.map(({ standardWrapper, sampleWrapper }) => ({
    standard: standardWrapper,
    sample: sampleWrapper,
  }));

  // The rows are collected only when the handler runs, so building the handlers stays cheap for a
  // long selection.
  async function writeInspections() {
    const input = await collectInSlices(inspections, collectComparisonCsvInput);
    await writeCsv(buildComparisonCsv(input), 'inspections', onExportProgress);
  }

  return {
    ...curveHandlers(pairs, onExportProgress, around),
    handleShareAsCSV: canExportCSV() ? () => around('csv', writeInspections) : undefined,
    handleShareAsJSON: diagnosticsHandler(() => ({
      inspections: inspections.map((inspection) => inspection.toAppDataJSON()),
    })),
  };
}
