/*
 * Translates between instrument batches and measurement modes through two fixed tables. One gives
 * the batch for a mode, and its key order also ranks the modes; the other gives the mode for a
 * batch. Detected batches go through the lookup that strips suffixes, lose those it doesn't know
 * and come out ranked.
 */
import { stripBatchSuffix } from '@/color/stripBatchSuffix';
import { deviceTypes } from '@/color-science/instrumentCatalog';
import { MeasurementMode } from '@/color-science/MeasurementMode';

/** Each mode is the measuring geometry of one instrument batch. Most wanted modes first. */
const batchOfMode: Partial<Record<MeasurementMode, string>> = {
  [MeasurementMode.SCI]: 'bx1-2',
  [MeasurementMode.SCE]: 'bx1-1',
  [MeasurementMode.M0]: 'cz2-0',
  [MeasurementMode.M1]: 'cz2-1',
  [MeasurementMode.M2]: 'cz2-2',
  [MeasurementMode.M3]: 'cz2-3',
};

/**
 * Several batches share SCI, so the way back is lossy: 'bx1-3' gives SCI, and SCI gives 'bx1-2'.
 */
const modeOfBatch: Partial<Record<string, MeasurementMode>> = {
  'bx1-1': MeasurementMode.SCE,
  'bx1-2': MeasurementMode.SCI,
  'bx1-3': MeasurementMode.SCI,
  'cz2-0': MeasurementMode.M0,
  'cz2-1': MeasurementMode.M1,
  'cz2-2': MeasurementMode.M2,
  'cz2-3': MeasurementMode.M3,
  'km-2': MeasurementMode.SCI,
};

/**
 * Object.keys follows the order in which these keys are written, so moving a line of `batchOfMode`
 * changes the ranking.
 */
const modesByPreference = Object.keys(batchOfMode) as MeasurementMode[];

/** Batches whose mode is shown beside illuminant and observer. */
export const displayableBatches: readonly string[] = Object.keys(modeOfBatch);

/**
 * An unknown type gets M2 alone. The spread makes a new array, so callers can change theirs
 * without touching the catalogue.
 */
export const getModesForDeviceType = (deviceType: string): MeasurementMode[] => [
  ...(deviceTypes.find(({ id }) => id === deviceType)?.modes ?? [MeasurementMode.M2]),
];

/** Assumed for a Brantix 3 until its batches are known. */
export const LEGACY_BRANTIX3_MODES: readonly MeasurementMode[] = getModesForDeviceType('brantix_3');

/**
 * Filters the ranking and not the input, which also removes duplicates: [M2, SCI, M2] becomes
 * [SCI, M2].
 */
export const sortMeasurementModesByPreference = (modes: readonly MeasurementMode[]): MeasurementMode[] =>
  modesByPreference.filter((mode) => modes.includes(mode));

export const knownMeasurementModeForBatch = (batch: string): MeasurementMode | null =>
  modeOfBatch[stripBatchSuffix(batch)] ?? null;

export const measurementModesForBatches = (batches: readonly string[]): MeasurementMode[] =>
  sortMeasurementModesByPreference(
    batches.map(knownMeasurementModeForBatch).filter((mode): mode is MeasurementMode => mode !== null),
  );

export function brantix3ModesFromDetectedBatches(batches?: readonly string[] | null): MeasurementMode[] {
  const modes = measurementModesForBatches(batches ?? []);
  // Reached with null, an empty list or nothing but unknown batches. The copy keeps the shared
  // constant out of callers' hands.
  return modes.length > 0 ? modes : [...LEGACY_BRANTIX3_MODES];
}

/** Unlike `knownMeasurementModeForBatch` it has an answer for every batch, and looks at the whole id. */
export const getMeasurementModeForBatch = (batch: string): MeasurementMode =>
  modeOfBatch[batch] ?? MeasurementMode.M2;

export function getDisplayTextForBatch(batch: string): string {
  return batch === 'km-2' ? 'Trismere CM-26d' : (modeOfBatch[batch] ?? '');
}

/**
 * Of the default only SCI matters here; with any other, a missing or unmapped mode ends in
 * 'cz2-2'.
 */
export const batchForMode = (
  mode: MeasurementMode | null | undefined,
  defaultMode: MeasurementMode,
): string => (mode && batchOfMode[mode]) || (defaultMode === MeasurementMode.SCI ? 'bx1-2' : 'cz2-2');
