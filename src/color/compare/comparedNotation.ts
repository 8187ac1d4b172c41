import type { Lab } from '@/color-science/Lab';
import type { Rgb } from '@/color-science/Rgb';

interface ComparedNotation {
  /** Says which notation it is where the components don't. */
  corner: string;
  components: string[];
  /** Where hue and chroma stand, in notations that have them. */
  polar?: { hue: number; chroma: number };
  /** CMYK has none: it needs a printing profile. */
  read?(lab: Lab): number[];
}

const componentsOf = ({ r, g, b }: Rgb) => [r, g, b];

const lab: ComparedNotation = {
  corner: '',
  components: ['L', 'a', 'b'],
  read: ({ L, a, b }) => [L, a, b],
};
const srgb: ComparedNotation = {
  corner: '(sRGB)',
  components: ['R', 'G', 'B'],
  read: (color) => componentsOf(color.toRGB()),
};

const notations = new Map<string | undefined, ComparedNotation>([
  ['lab', lab],
  ['rgb', srgb],
  ['hex', srgb],
  ['adobe_rgb', { ...srgb, corner: '(Adobe)', read: (color) => componentsOf(color.toRGB('adobe_rgb')) }],
  [
    'lch',
    {
      corner: '',
      components: ['L', 'C', 'H'],
      polar: { hue: 2, chroma: 1 },
      read(color) {
        const { L, c, h } = color.toLCH();
        return [L, c, h];
      },
    },
  ],
  [
    'hsb',
    {
      corner: '',
      components: ['H', 'S', 'B'],
      polar: { hue: 0, chroma: 1 },
      read(color) {
        const { hue, saturation, brightness } = color.toRGB().toHSB();
        return [hue, saturation, brightness];
      },
    },
  ],
  [
    'oklab',
    {
      ...lab,
      read(color) {
        const { L, a, b } = color.toOKLab();
        return [L, a, b];
      },
    },
  ],
  [
    'oklch',
    {
      corner: '',
      components: ['L', 'C', 'h'],
      polar: { hue: 2, chroma: 1 },
      read(color) {
        const { L, c, h } = color.toOKLch();
        return [L, c, h];
      },
    },
  ],
  ['cmyk', { corner: '', components: ['C', 'M', 'Y', 'K'] }],
]);

/** How two colours stand side by side in a notation; in CIE Lab when it has no such form. */
export const comparedNotation = (mode?: string): ComparedNotation => notations.get(mode) ?? lab;
