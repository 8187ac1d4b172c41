/*
 * Turns a colour into labelled, rounded texts for the format that is asked for. The format's name
 * is checked first and then selects an entry of one table. The entries either convert the Lab
 * themselves or, for OKLab, OKLCh and CMYK, print values that the caller has derived beforehand,
 * and they give no rows without them. The order of the rows matters, since export columns and
 * their values are matched by position.
 */
import type { Lab } from '@/color-science/Lab';
import type { OkLab, OkLch } from '@/color-science/oklab';
import type { Rgb } from '@/color-science/Rgb';
import { toFixedText } from '@/lib/toFixedText';
import { type ColorFormat, isColorFormat } from './colorFormats';

export interface ReadoutRow {
  label: string;
  value: string;
}

/** What some formats need besides the Lab. */
export interface DerivedValues {
  okLab?: OkLab | null;
  okLch?: OkLch | null;
  /** Printed as they are: fractions on screens, percent in exports. */
  cmyk?: readonly number[] | null;
}

export interface ReadoutInput extends DerivedValues {
  format?: string | null;
  lab: Lab;
}

/**
 * String keys keep the order in which they are written, so the object literal decides the order of
 * the rows. With 2 decimals, { L: 53.2349 } becomes the label L with 53.23.
 */
const rows = (decimals: number, channels: Record<string, number>): ReadoutRow[] =>
  Object.entries(channels).map(([label, value]) => ({ label, value: toFixedText(value, decimals) }));

const rgbRows = ({ r, g, b }: Rgb) => rows(1, { R: r, G: g, B: b });

/**
 * Typed over ColorFormat, so a new format doesn't compile until it has an entry here.
 */
const readouts: Record<ColorFormat, (input: ReadoutInput) => ReadoutRow[]> = {
  hex: ({ lab }) => [{ label: 'HEX', value: lab.toHex() }],
  lab: ({ lab: { L, a, b } }) => rows(2, { L, a, b }),
  lch({ lab }) {
    const { L, c, h } = lab.toLCH();
    return rows(1, { L, C: c, H: h });
  },
  oklab: ({ okLab }) => (okLab ? rows(4, { L: okLab.L, a: okLab.a, b: okLab.b }) : []),
  // The hue is an angle and gets one decimal, while lightness and chroma are small numbers that
  // need four.
  oklch: ({ okLch }) => (okLch ? [...rows(4, { L: okLch.L, C: okLch.c }), ...rows(1, { h: okLch.h })] : []),
  rgb: ({ lab }) => rgbRows(lab.toRGB('srgb')),
  adobe_rgb: ({ lab }) => rgbRows(lab.toRGB('adobe_rgb')),
  hsb({ lab }) {
    const { hue, saturation, brightness } = lab.toRGB().toHSB();
    return rows(1, { H: hue, S: saturation, B: brightness });
  },
  hsv({ lab }) {
    const { hue, saturation, brightness } = lab.toRGB().toHSB();
    return rows(1, { H: hue, S: saturation, V: brightness });
  },
  cmyk({ cmyk }) {
    // Four zeros are a valid colour and are printed; a list that is too short counts as missing.
    if (!cmyk || cmyk.length < 4) return [];
    const [C, M, Y, K] = cmyk;
    return rows(2, { C, M, Y, K });
  },
};

/** The channels of a colour in a format; none when the format is unknown or its values are missing. */
export const formatColorReadout = (input: ReadoutInput): ReadoutRow[] =>
  isColorFormat(input.format) ? readouts[input.format](input) : [];
