import type { ColorReading } from '@/color/ColorReading';
import { stripBatchSuffix } from '@/color/stripBatchSuffix';
import { ModelDetector } from '@/color-science/ModelDetector';
import type { InstrumentFamily } from './InstrumentFamily';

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

function familyOfModel(model: unknown): InstrumentFamily | undefined {
  if (ModelDetector.isBrantix3(model)) return 'brantix3';
  if (ModelDetector.isBrantix1Pro(model)) return 'brantix1Pro';
  return ModelDetector.isBrantix1(model) ? 'brantix1' : undefined;
}

/** Of the instrument that `useConnectedDeviceInfo` tells of. */
export const getConnectedDeviceFamily = (
  info?: { deviceModel?: unknown } | null,
): InstrumentFamily | undefined => familyOfModel(info?.deviceModel);

export function classifyReadingInstrument({ model, batch }: MeasuredWith): ReadingInstrument {
  if (isLegacyModel(model)) {
    return { status: 'legacy', family: /^cz2-[0-3]$/.test(stripBatchSuffix(batch)) ? 'brantix3' : null };
  }
  const family = familyOfModel(model);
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
