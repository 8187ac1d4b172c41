import type { Lab } from '@/color-science/Lab';
import type { Spectrum } from '@/color-science/Spectrum';
import type { DerivedValues } from './formatColorReadout';

interface ReadoutSource extends Pick<DerivedValues, 'cmyk'> {
  format?: string | null;
  /** On which a product search has matched the colour. */
  matchingLab?: Lab | null;
  spectrum(): Spectrum | null | undefined;
  /** Under D50 and 2°. */
  fallbackLab(): Lab;
}

/** What the values come from that the chosen conditions don't change. */
export const resolveDerivedReadoutLab = (matchingLab: Lab | null | undefined, fallback: () => Lab): Lab =>
  matchingLab ?? fallback();

/** The values that a read-out needs besides the Lab. */
export function deriveColorReadoutValues(source: ReadoutSource): DerivedValues {
  const { format, matchingLab, cmyk } = source;
  const color = () => matchingLab ?? source.spectrum() ?? source.fallbackLab();
  if (format === 'oklab') return { okLab: color().toOKLab() };
  if (format === 'oklch') return { okLch: color().toOKLch() };
  return format === 'cmyk' ? { cmyk } : {};
}
