import { ciede2000 } from './ciede2000';
import type { LabCoordinates } from './cieLab';
import { Lab } from './Lab';
import { toChroma, toPolar } from './polar';

/** Gives 0 or more. The weights of CIE94 and CMC come from the standard. */
type Difference = (sample: LabCoordinates, standard: LabCoordinates) => number;

/** Differences of two Labs; `hue` is the squared ∆H. */
function parts(sample: LabCoordinates, standard: LabCoordinates) {
  const standardChroma = toChroma(standard.a, standard.b);
  const chroma = toChroma(sample.a, sample.b) - standardChroma;
  const hue = (sample.a - standard.a) ** 2 + (sample.b - standard.b) ** 2 - chroma ** 2;
  return { lightness: sample.L - standard.L, chroma, hue: Math.max(0, hue), standardChroma };
}

const cie76: Difference = (sample, standard) =>
  Math.sqrt((sample.L - standard.L) ** 2 + (sample.a - standard.a) ** 2 + (sample.b - standard.b) ** 2);

const cie94 =
  (kL: number, k1: number, k2: number): Difference =>
  (sample, standard) => {
    const { lightness, chroma, hue, standardChroma } = parts(sample, standard);
    const sC = 1 + k1 * standardChroma;
    const sH = 1 + k2 * standardChroma;
    return Math.sqrt((lightness / kL) ** 2 + (chroma / sC) ** 2 + hue / sH ** 2);
  };

/** `l` is the weight of lightness; that of chroma is 1. */
const cmc =
  (l: number): Difference =>
  (sample, standard) => {
    const { lightness, chroma, hue, standardChroma: c } = parts(sample, standard);
    const { L } = standard;
    const { h } = toPolar(standard.a, standard.b);
    const cos = (angle: number) => Math.abs(Math.cos((angle * Math.PI) / 180));
    const t = h >= 164 && h <= 345 ? 0.56 + 0.2 * cos(h + 168) : 0.36 + 0.4 * cos(h + 35);
    const f = Math.sqrt(c ** 4 / (c ** 4 + 1900));
    const sL = L < 16 ? 0.511 : (0.040975 * L) / (1 + 0.01765 * L);
    const sC = (0.0638 * c) / (1 + 0.0131 * c) + 0.638;
    const sH = sC * (f * t + 1 - f);
    return Math.sqrt((lightness / (l * sL)) ** 2 + (chroma / sC) ** 2 + hue / sH ** 2);
  };

/** Scaled to the size of the other formulas. */
const okLab: Difference = (sample, standard) => {
  const sampleOk = Lab.fromJSON(sample).toOKLab();
  const standardOk = Lab.fromJSON(standard).toOKLab();
  return 100 * cie76(sampleOk, standardOk);
};

const formulas = {
  de_2000: { name: '∆E 2000', symbol: 'ΔE₀₀', difference: ciede2000 },
  de_76: { name: '∆E 1976', symbol: 'ΔE₇₆', difference: cie76 },
  de_94_gfx: { name: '∆E 1994 Graphic Arts', symbol: 'ΔE₉₄g', difference: cie94(1, 0.045, 0.015) },
  de_94_textiles: { name: '∆E 1994 Textiles', symbol: 'ΔE₉₄t', difference: cie94(2, 0.048, 0.014) },
  de_cmc_11: { name: '∆E CMC 1:1', symbol: 'ΔECMC₁', difference: cmc(1) },
  de_cmc_21: { name: '∆E CMC 2:1', symbol: 'ΔECMC₂', difference: cmc(2) },
  de_ok: { name: '∆E OKLab', symbol: 'ΔEok', difference: okLab },
};

export type DeltaFormula = keyof typeof formulas;

/** Fails for a text that is the id of no formula. */
function translate(formula: string): DeltaFormula {
  if (!Object.hasOwn(formulas, formula)) throw new Error(`Unknown color difference formula: ${formula}`);
  return formula as DeltaFormula;
}

/** Colour differences; the sample always comes first, the standard second. */
export const ColorDelta = {
  translate,
  displayName: (formula: string): string => formulas[translate(formula)].name,
  /** Short enough to stand behind each figure. */
  symbol: (formula: string): string => formulas[translate(formula)].symbol,
  compare: (formula: string, sample: LabCoordinates, standard: LabCoordinates): number =>
    formulas[translate(formula)].difference(sample, standard),
  cie2000Lab: ciede2000,
};
