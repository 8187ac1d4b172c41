import { MeasurementMode } from '@/app/state/MeasurementMode';
import { strings } from '@/i18n/strings';

const { M0, M1, M2, M3, SCI, SCE } = MeasurementMode;

/** The instruments that can measure a job. The first mode is the default. */
export const SUPPORTED_MODES = {
  brantix1: [SCE],
  brantix1Pro: [SCI],
  brantix3: [M0, M1, M2, M3, SCI, SCE],
} satisfies Record<string, readonly MeasurementMode[]>;

export type InstrumentFamily = keyof typeof SUPPORTED_MODES;

export const isInstrumentFamily = (family: unknown): family is InstrumentFamily =>
  typeof family === 'string' && Object.hasOwn(SUPPORTED_MODES, family);

export const defaultModeForFamily = (family: InstrumentFamily): MeasurementMode => SUPPORTED_MODES[family][0];

export const familyRequiresModeChoice = (family: InstrumentFamily): boolean =>
  SUPPORTED_MODES[family].length > 1;

export const familySupportsGloss = (family?: string | null): boolean => family === 'brantix3';

/** A family that only a newer version knows goes by its id. */
export function familyLabel(family?: string | null): string {
  const { family_brantix1, family_brantix1_pro, family_brantix3 } = strings.quality_control;
  const labels = { brantix1: family_brantix1, brantix1Pro: family_brantix1_pro, brantix3: family_brantix3 };
  return isInstrumentFamily(family) ? labels[family] : (family ?? '');
}

/** Whose picture stands for the family. */
export const deviceTypeForFamily = (family?: string | null): 'brantix' | 'brantix_3' =>
  family === 'brantix3' ? 'brantix_3' : 'brantix';
