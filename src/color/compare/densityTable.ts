/*
 * Tabulates the ink densities of two spectra, one column per filter after the column of row
 * labels. A missing spectrum leaves dashes in its own row and in that of the difference.
 */
import { type DensityStatus, printDensity } from '@/color-science/printDensity';
import type { Spectrum } from '@/color-science/Spectrum';
import { type ColumnTable, noValue } from './columnTable';

/**
 * Trailing zeros are dropped: 1.5 stays "1.5", and 0.126 becomes "0.13".
 */
const toText = (density?: number) =>
  density === undefined ? noValue : String(Math.round(density * 100) / 100);

/** How dense an ink is through red, green and blue filters. The difference is standard − sample. */
export function densityTable(
  standard: Spectrum | null | undefined,
  sample: Spectrum | null | undefined,
  status: DensityStatus,
): ColumnTable {
  const ofStandard = standard && printDensity(standard, status);
  const ofSample = sample && printDensity(sample, status);
  const column = (heading: string, filter: 'red' | 'green' | 'blue') => {
    // Subtracted before rounding, so it can deviate from the difference of the two texts above it.
    const difference = ofStandard && ofSample ? ofStandard[filter] - ofSample[filter] : undefined;
    return [heading, toText(ofStandard?.[filter]), toText(ofSample?.[filter]), toText(difference)];
  };
  return [[' ', 'Standard', 'Sample', '∆'], column('R', 'red'), column('G', 'green'), column('B', 'blue')];
}
