import type { LabCoordinates } from '@/color-science/cieLab';
import type { Lab } from '@/color-science/Lab';
import type { OkLch } from '@/color-science/oklab';
import type { Rgb } from '@/color-science/Rgb';
import { type ColorFormat, isColorFormat } from '../readout/colorFormats';

interface ComparedNotation {
  /** Null for one that has no table of its own. */
  title: string | null;
  /** Says which notation it is where the components don't. */
  corner?: string;
  components: string[];
  /** Of each component in the details of a match. Null for one that these leave out. */
  decimals: number[] | null;
  /** Where hue and chroma stand, in notations that have them. */
  polar?: { hue: number; chroma: number };
  /** Null for CMYK, which needs a printing profile. */
  read: ((lab: Lab) => number[]) | null;
}

const componentsOf = ({ r, g, b }: Rgb) => [r, g, b];
const labComponents = ({ L, a, b }: LabCoordinates) => [L, a, b];
const lchComponents = ({ L, c, h }: OkLch) => [L, c, h];

const lab: ComparedNotation = {
  title: 'Lab',
  components: ['L', 'a', 'b'],
  decimals: [2, 2, 2],
  read: labComponents,
};
const srgb: ComparedNotation = {
  title: 'sRGB',
  corner: '(sRGB)',
  components: ['R', 'G', 'B'],
  decimals: [2, 2, 2],
  read: (color) => componentsOf(color.toRGB()),
};
const untitledLab: ComparedNotation = { ...lab, title: null, decimals: null };

const notations: Record<ColorFormat, ComparedNotation> = {
  lab,
  rgb: srgb,
  hex: { ...srgb, title: null, decimals: null },
  adobe_rgb: {
    title: 'Adobe RGB',
    corner: '(Adobe)',
    components: ['R', 'G', 'B'],
    decimals: null,
    read: (color) => componentsOf(color.toRGB('adobe_rgb')),
  },
  lch: {
    title: 'LCH',
    components: ['L', 'C', 'H'],
    decimals: [2, 2, 2],
    polar: { hue: 2, chroma: 1 },
    read: (color) => lchComponents(color.toLCH()),
  },
  hsb: {
    title: 'HSB',
    components: ['H', 'S', 'B'],
    decimals: null,
    polar: { hue: 0, chroma: 1 },
    read(color) {
      const { hue, saturation, brightness } = color.toRGB().toHSB();
      return [hue, saturation, brightness];
    },
  },
  hsv: untitledLab,
  oklab: {
    title: 'OKLab',
    components: ['L', 'a', 'b'],
    decimals: [4, 4, 4],
    read: (color) => labComponents(color.toOKLab()),
  },
  oklch: {
    title: 'OKLCh',
    components: ['L', 'C', 'h'],
    decimals: [4, 4, 1],
    polar: { hue: 2, chroma: 1 },
    read: (color) => lchComponents(color.toOKLch()),
  },
  cmyk: { title: 'D50 2˚ CMYK', components: ['C', 'M', 'Y', 'K'], decimals: [2, 2, 2, 2], read: null },
};

/** How two colours stand side by side in a notation; in CIE Lab when it is unknown. */
export const comparedNotation = (mode?: string): ComparedNotation =>
  isColorFormat(mode) ? notations[mode] : untitledLab;
