/*
 * Decides whether a second measurement mode is shown beside the current one, and fetches its
 * curve. This takes exactly one wrapper, a Brantix 3 scan and a current mode that has a partner in
 * the table; otherwise the companion fields are empty.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isBrantix3Scan } from '@/color/items/scanModel';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { type CurvePoint, curveOf } from './curveOf';

export interface ComparedWrappers {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
}

interface CompanionParams extends ComparedWrappers {
  measurementMode?: string | null;
}

export interface CompanionModes {
  showCompanion: boolean;
  currentMode: string;
  companionMode: string;
  companionBatch: string;
  companionCurve: CurvePoint[] | null;
}

const M1 = { companionMode: MeasurementMode.M1, companionBatch: 'cz2-1' };
const M2 = { companionMode: MeasurementMode.M2, companionBatch: 'cz2-2' };

/**
 * M1 and M2 point at each other, and SCI is paired with M2. A mode without an entry has no
 * companion.
 */
const companions: Record<string, typeof M1 | typeof M2 | undefined> = {
  [MeasurementMode.M1]: M2,
  [MeasurementMode.M2]: M1,
  [MeasurementMode.SCI]: M2,
};

/** A Brantix 3 measures in several modes at once: a scan of its own is shown in a second one beside the chosen one. */
export function getCompanionModes({
  measurementMode,
  standardWrapper,
  sampleWrapper,
}: CompanionParams): CompanionModes {
  // Without a mode the empty string finds no entry below, so no companion is shown.
  const currentMode = measurementMode ?? '';
  // Undefined when both wrappers are given, since the chart then compares two colors; otherwise
  // the one that exists, if there is one.
  const only = standardWrapper && sampleWrapper ? undefined : (standardWrapper ?? sampleWrapper);
  const companion = only && isBrantix3Scan(only) ? companions[currentMode] : undefined;
  if (!companion) {
    return {
      showCompanion: false,
      currentMode,
      companionMode: '',
      companionBatch: '',
      companionCurve: null,
    };
  }
  // The same scan read again with the batch of the other mode. The curve can be null although
  // showCompanion is true.
  const companionCurve = curveOf(only, companion.companionBatch);
  return { showCompanion: true, currentMode, ...companion, companionCurve };
}
