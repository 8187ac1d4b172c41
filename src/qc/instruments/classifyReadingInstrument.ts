import type { ColorReading } from '@/color/ColorReading';
import { stripBatchSuffix } from '@/color/stripBatchSuffix';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { ModelDetector } from '@/color-science/ModelDetector';

type MeasuredWith = Pick<ColorReading, 'model' | 'batch'>;

/** "legacy" readings don't say their model; some tell their family by the batch. */
export type ReadingInstrument =
  | { status: 'legacy'; family: InstrumentFamily | null }
  | { status: 'supported'; family: InstrumentFamily }
  | { status: 'unsupported'; family?: undefined };

/** What readings have in place of a model that nobody knew. */
const unknownModel = 4;

const isLegacyModel = (model = ''): boolean =>
  model.trim() === '' || !Number.isFinite(Number(model)) || Number(model) === unknownModel;

/** The family of the instrument that `useConnectedDeviceInfo` tells of. */
export const getConnectedDeviceFamily = (
  info?: { deviceModel?: unknown } | null,
): InstrumentFamily | undefined => ModelDetector.family(info?.deviceModel);

export function classifyReadingInstrument({ model, batch }: MeasuredWith): ReadingInstrument {
  if (isLegacyModel(model)) {
    return { status: 'legacy', family: /^cz2-[0-3]$/.test(stripBatchSuffix(batch)) ? 'brantix3' : null };
  }
  const family = ModelDetector.family(model);
  return family ? { status: 'supported', family } : { status: 'unsupported' };
}

export function familyFromReadings(readings: readonly MeasuredWith[]): InstrumentFamily | null {
  for (const reading of readings) {
    const { family } = classifyReadingInstrument(reading);
    if (family) return family;
  }
  return null;
}

/** A reading whose family can't be told gets the benefit of the doubt. */
export function isReadingInstrumentFamilyCompatible(
  reading: MeasuredWith,
  wanted: InstrumentFamily,
): boolean {
  const { status, family } = classifyReadingInstrument(reading);
  return status !== 'unsupported' && (family === null || family === wanted);
}
