import type { ColorReading } from '@/color/ColorReading';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import {
  measurementModesForBatches,
  sortMeasurementModesByPreference,
} from '@/instrument/modes/measurementModes';
import { familyFromReadings } from './classifyReadingInstrument';
import { SUPPORTED_MODES } from './InstrumentFamily';

interface KnownOfJob {
  explicitFamily?: InstrumentFamily | null;
  standardScans?: readonly ColorReading[];
  runScans?: readonly ColorReading[];
}

/** What the user chose, else what the standards, else what the samples were measured with. */
export const resolveJobInstrumentFamily = ({
  explicitFamily,
  standardScans = [],
  runScans = [],
}: KnownOfJob): InstrumentFamily | null =>
  explicitFamily ?? familyFromReadings(standardScans) ?? familyFromReadings(runScans);

export const standardScansFromSteps = (
  parts: readonly { colorStandardScans: readonly ColorReading[] | null }[],
): ColorReading[] => parts.flatMap(({ colorStandardScans }) => colorStandardScans ?? []);

/** `deviceBatches` are those of the connected instrument, when it is a Brantix 3. Each of them measures SCE too. */
export function supportedModesForInstrumentFamily(
  family: InstrumentFamily,
  deviceBatches?: readonly string[] | null,
): MeasurementMode[] {
  const detected = family === 'brantix3' ? measurementModesForBatches(deviceBatches ?? []) : [];
  return detected.length > 0
    ? sortMeasurementModesByPreference([...detected, MeasurementMode.SCE])
    : [...SUPPORTED_MODES[family]];
}

export const getMeasurementModeForStep = (
  job?: { measurementMode?: string } | null,
  part?: { settings: { measurementMode?: string } } | null,
): string | undefined => job?.measurementMode || part?.settings.measurementMode;

const batchOfMode = (mode?: string): string | undefined =>
  mode ? MeasurementModeManager.getBatchForMeasurementMode(mode as MeasurementMode) : undefined;

/** In which the colours of a part are to be compared. */
export const wantedBatchForStep = (...[job, part]: Parameters<typeof getMeasurementModeForStep>) =>
  batchOfMode(getMeasurementModeForStep(job, part));

/** Nothing when the colour wasn't measured in this mode. */
export function resolveStepBatch(mode: string | undefined, batches: readonly string[]): string | undefined {
  const batch = batchOfMode(mode);
  return batch && batches.includes(batch) ? batch : undefined;
}

/** Without a mode every colour serves. */
export const isStandardCompatible = (
  mode: string | undefined,
  supportedBatches: readonly string[] = [],
): boolean => !mode || resolveStepBatch(mode, supportedBatches) !== undefined;

export const scanSupportsJobMode = (
  { batched_labs }: Pick<ColorReading, 'batched_labs'>,
  job?: { measurementMode?: string } | null,
): boolean =>
  isStandardCompatible(
    job?.measurementMode,
    batched_labs.flatMap(({ batch }) => batch || []),
  );

/** The batch in which the standard of a part is shown. Null for the one that the standard itself prefers. */
export const standardBatchForStep = (
  part: { settings: { measurementMode?: string }; standardBatches: readonly string[] },
  job?: { measurementMode?: string } | null,
): string | null => resolveStepBatch(getMeasurementModeForStep(job, part), part.standardBatches) ?? null;
