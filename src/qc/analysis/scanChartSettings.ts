/*
 * Settles what a chart or table of scans shows when the settings leave it open: the colour space,
 * the viewing conditions, the colour format and the difference formula. The space comes first,
 * since conditions, unit and formula depend on it.
 */
import type { ColorFormat } from '@/color/readout/colorFormats';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import { type Conditions, parseIlluminant, parseObserver } from '@/color-science/conditions';
import type { QCJobSettings } from '../records/QCJob';
import { resolveEntryConditions } from '../settings/conditions';

/** The space whose differences are drawn. */
export type ChartSpaceName = 'cie' | 'oklab';

export const chartSpaceForFormat = (colorFormat?: ColorFormat | null): ChartSpaceName =>
  colorFormat === 'oklab' || colorFormat === 'oklch' ? 'oklab' : 'cie';

/** A difference that can just be seen, about. */
export const chartSpaceUnit = (space: ChartSpaceName): number => (space === 'oklab' ? 0.01 : 1);

interface ChartConditionsInput {
  space: ChartSpaceName;
  stepIlluminant?: string;
  stepObserver?: string;
  jobSettings?: QCJobSettings;
}

export function chartConditions({
  space,
  stepIlluminant,
  stepObserver,
  jobSettings,
}: ChartConditionsInput): Conditions {
  // OKLab differences are shown under one fixed pair, whatever the job or part says.
  if (space === 'oklab') return { illuminant: 'D65', observer: 'TEN_DEGREE' };
  const illuminant = parseIlluminant(jobSettings?.illuminant);
  const observer = parseObserver(jobSettings?.observer);
  // The job's pair counts only when both halves can be read. A job with just an illuminant falls
  // back on the part for both, so the two sources are not mixed.
  return illuminant && observer
    ? { illuminant, observer }
    : resolveEntryConditions({}, { illuminant: stepIlluminant, observer: stepObserver });
}

/** CMYK needs a profile, for which a table of scans doesn't wait. */
export const scanTableFormat = (colorFormat?: ColorFormat | null): ColorFormat =>
  !colorFormat || colorFormat === 'cmyk' ? 'lab' : colorFormat;

/**
 * A chosen metric is kept in either space; the space only decides the default.
 */
export const standardChartMetric = (metric: DeltaFormula | undefined, space: ChartSpaceName): DeltaFormula =>
  metric ?? (space === 'oklab' ? 'de_ok' : 'de_2000');
