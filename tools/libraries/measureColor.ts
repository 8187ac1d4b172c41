import { observers } from '@/color-science/conditions';
import { curveForHex } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import { Spectrum } from '@/color-science/Spectrum';
import type { LibraryColor } from './LibraryProduct';

/** What people can choose in the app; the standard comes first. */
export const illuminants = ['D50', 'D65', 'A', 'F2', 'F7'] as const;

const round = (value: number) => Math.round(value * 1e5) / 1e5;

/** No eye or instrument sees a thousandth, and numbers that end early in binary pack much better. */
const toBinaryStep = (value: number) => Math.round(value * 1024) / 1024;

const withShortNumbers = ({ L, a, b, illuminant, observer }: Lab) =>
  new Lab({ L: toBinaryStep(L), a: toBinaryStep(a), b: toBinaryStep(b), illuminant, observer });

function spectrumOf(source: LibraryColor): Spectrum | undefined {
  if ('lab' in source) return undefined;
  const curve = 'curve' in source ? source.curve : curveForHex(source.hex).curve;
  return new Spectrum(400, 10, curve.map(round));
}

/** `labs` begins with the one under D50 and 2°; without a curve there is no other. */
export function measureColor(source: LibraryColor) {
  const spectrum = spectrumOf(source);
  const labs = spectrum
    ? illuminants.flatMap((illuminant) =>
        observers.map((observer) => withShortNumbers(spectrum.toLab(illuminant, observer))),
      )
    : [Lab.fromJSON('lab' in source ? source.lab : undefined)];
  const rgb = labs[0].toRGB();
  return { source, spectrum, labs, rgb, hex: source.hex ?? rgb.toHex() };
}

export type MeasuredLibraryColor = ReturnType<typeof measureColor>;
