import { type InstrumentFamily, instrumentModels } from '@/color-science/instrumentCatalog';
import type { MeasurementMode } from '@/color-science/MeasurementMode';
import { strings } from '@/i18n/strings';

const models = instrumentModels.flatMap(({ family, ...model }) => (family ? [{ family, ...model }] : []));

/** What the instruments that can measure a job can do. The first mode is the default. */
export const SUPPORTED_MODES = Object.fromEntries(
  models.map(({ family, modes }) => [family, modes]),
) as Record<InstrumentFamily, readonly MeasurementMode[]>;

export const isInstrumentFamily = (family: unknown): family is InstrumentFamily =>
  typeof family === 'string' && Object.hasOwn(SUPPORTED_MODES, family);

export const defaultModeForFamily = (family: InstrumentFamily): MeasurementMode => SUPPORTED_MODES[family][0];

export const familyRequiresModeChoice = (family: InstrumentFamily): boolean =>
  SUPPORTED_MODES[family].length > 1;

export const familySupportsGloss = (wanted?: string | null): boolean =>
  models.some(({ family, hasGloss }) => family === wanted && hasGloss);

/** A family that only a newer version knows goes by its id. */
export function familyLabel(family?: string | null): string {
  const { family_brantix1, family_brantix1_pro, family_brantix3 } = strings.quality_control;
  const labels = { brantix1: family_brantix1, brantix1Pro: family_brantix1_pro, brantix3: family_brantix3 };
  return isInstrumentFamily(family) ? labels[family] : (family ?? '');
}

/** Whose picture stands for the family. */
export const deviceTypeForFamily = (family?: string | null): 'brantix' | 'brantix_3' =>
  family === 'brantix3' ? 'brantix_3' : 'brantix';
