/*
 * Reads a colour into plain values and turns these values into table cells, for tables of single
 * colours and of comparisons alike. collectColor does the reading, with the export options
 * deciding on conditions, batch, colour format and curve; the cell functions afterwards need only
 * its result. Each group of headers has a matching cell function with the same order and length,
 * also for a missing block, so rows stay aligned. Values that cannot be read end up as empty
 * cells.
 */
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { cmykPercentForLab } from '@/color/cmyk/cmykProfile';
import { displayFormatColumns, displayFormatValues, formatAddsColumns } from '@/color/readout/displayFormat';
import type { Conditions, Illuminant } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import { recordOf, serialOf } from '../ExportedRecord';
import type { ExportOpts } from '../ExportOpts';
import { getPropForObject } from '../getPropForObject';
import { type CompareRole, nameOfColor, nameOfSide } from '../nameOfSide';
import { emptyCells, fixed } from './csvCells';
import { REFL_WAVELENGTHS } from './wavelengths';

export interface ExportConditions {
  illuminant: Illuminant;
  observerDegrees: 2 | 10;
}

/** The columns of the colour format that the user has chosen. */
export type CsvDisplayFormat = NonNullable<ReturnType<typeof displayFormatColumns>>;

/** A colour in a row. */
export interface ExportColorBlock {
  name: string;
  code: string;
  brand: string;
  collection: string;
  serial: string;
  /** In gloss units. */
  gloss?: number;
  /**
   * Empty when there is no Lab, since the mode is that of the batch the Lab came from.
   */
  measurementMode: string;
  L?: number;
  a?: number;
  b?: number;
  C?: number;
  h?: number;
  hex: string;
  /** Only where it may leave the app. */
  curve?: readonly number[];
}

/** A colour with what else a row says of it. */
export interface CollectedColor {
  block?: ExportColorBlock;
  /** Under the conditions of the export, if they are known. */
  lab?: Lab;
  /** In the order of the display columns. */
  displayValues: string[];
}

/** The conditions of a Lab, or of the whole export, as the file writes them. */
export const conditionsOf = ({ illuminant, observer }: Conditions): ExportConditions => ({
  illuminant,
  observerDegrees: observer === 'TEN_DEGREE' ? 10 : 2,
});

/**
 * Undefined means that the table gets no columns after hex.
 */
export const displayOf = ({ colorFormat }: ExportOpts): CsvDisplayFormat | undefined =>
  displayFormatColumns(colorFormat);

/** A damaged record leaves a cell empty and keeps its row. */
export function readOrSkip<Value>(read: () => Value): Value | undefined {
  // Only what is thrown while read runs is caught; a promise that it returned could still reject
  // later.
  try {
    return read();
  } catch {
    return undefined;
  }
}

/**
 * Undefined unless the format is cmyk and both profile and intent are set. The order c, m, y, k
 * has to fit the channel labels of the format.
 */
function cmykOf(d50Lab: Lab, { colorFormat, cmykProfile, cmykIntent }: ExportOpts): number[] | undefined {
  if (colorFormat !== 'cmyk' || !cmykProfile || !cmykIntent) return undefined;
  const inks = cmykPercentForLab(cmykProfile, cmykIntent, d50Lab);
  return inks && [inks.c, inks.m, inks.y, inks.k];
}

/**
 * OKLab, OKLCh and CMYK are derived from the D50 Lab, not from the one under the export's
 * conditions. Without a D50 Lab, spreading undefined adds nothing, and the formatter gets the
 * format and the plain Lab alone.
 */
function displayValuesOf(lab: Lab, d50Lab: Lab | undefined, opts: ExportOpts): string[] {
  const derived = d50Lab && { okLab: d50Lab.toOKLab(), okLch: d50Lab.toOKLch(), cmyk: cmykOf(d50Lab, opts) };
  return displayFormatValues({ format: opts.colorFormat, lab, ...derived });
}

/** A side of a comparison. */
interface Compared {
  /** These depend on the other colour. */
  lab?: BatchedLabColor;
  d50Lab?: BatchedLabColor;
  role: CompareRole;
}

/**
 * Labs handed over in compared win over the wrapper's own, and each one that is missing there is
 * read from the wrapper instead. A wrapper without a record gives neither block nor Lab.
 */
export function collectColor(
  wrapper: ColorWrapper | null | undefined,
  opts: ExportOpts,
  compared?: Compared,
): CollectedColor {
  const record = recordOf(wrapper);
  if (!wrapper || !record) return { displayValues: [] };

  const { illuminant, observer, targetBatch: batch, colorFormat } = opts;
  // Colour, Lab, D50 Lab and curve are each read under their own guard, so a curve that throws
  // does not cost the row its Lab.
  const color = readOrSkip(() => wrapper.selectedColor());
  const lab = compared?.lab ?? readOrSkip(() => color?.labColor(illuminant, observer, { batch }));
  // Only the display columns use this Lab, so formats without such columns skip the reading.
  const d50Lab = formatAddsColumns(colorFormat)
    ? (compared?.d50Lab ?? readOrSkip(() => color?.labColor('D50', 'TWO_DEGREE', { batch })))
    : undefined;
  const lch = lab?.toLchColor();
  // The permission is asked before the spectrum is read. A refused curve stays undefined, and
  // hasCurve then counts the colour as one without a curve.
  const curve = readOrSkip(() =>
    opts.canExportCurve(wrapper, batch) ? color?.spectrum({ batch })?.curve : undefined,
  );
  // Gloss is stored as a fraction and scaled by 100: 0.29 becomes 29 and is later written as
  // "29.0". Without a Lab the numbers stay undefined, while mode and hex become empty texts.
  return {
    lab,
    displayValues: lab ? displayValuesOf(lab, d50Lab, opts) : [],
    block: {
      name: compared ? nameOfSide(compared.role, wrapper) : nameOfColor(wrapper),
      code: getPropForObject('code', record),
      brand: getPropForObject('brand', record),
      collection: getPropForObject('collection', record),
      serial: serialOf(wrapper),
      gloss: color?.gloss && 100 * color.gloss.gloss,
      measurementMode: lab ? opts.modeTextForBatch(lab.batch) : '',
      L: lab?.L,
      a: lab?.a,
      b: lab?.b,
      C: lch?.c,
      h: lch?.h,
      hex: lab?.hex() ?? '',
      curve,
    },
  };
}

export const identityHeaders = ['name', 'code', 'brand', 'collection', 'serial', 'gloss', 'measurement_mode'];

/**
 * Must keep the order and number of identityHeaders; a missing block gives seven empty cells.
 */
export function identityCells(block?: ExportColorBlock): string[] {
  if (!block) return emptyCells(identityHeaders.length);
  const { name, code, brand, collection, serial, gloss, measurementMode } = block;
  return [name, code, brand, collection, serial, fixed(gloss, 1), measurementMode];
}

const valueHeaders = ['L', 'a', 'b', 'C', 'h', 'hex'];

export function valueCells(block?: ExportColorBlock): string[] {
  if (!block) return emptyCells(valueHeaders.length);
  const { L, a, b, C, h, hex } = block;
  // L, a, b and C get four decimals and h gets two; an undefined number becomes an empty cell.
  return [...[L, a, b, C].map((value) => fixed(value, 4)), fixed(h, 2), hex];
}

function displayHeaders(display?: CsvDisplayFormat): string[] {
  if (!display) return [];
  const { title, channelLabels } = display;
  // A format with one channel uses its title alone, such as "Hex"; with several the label is
  // added, such as "OKLab-L".
  return channelLabels.length === 1 ? [title] : channelLabels.map((label) => `${title}-${label}`);
}

/** Those of the chosen colour format come after those that every export has. */
export const colorHeaders = (display?: CsvDisplayFormat): string[] => [
  ...valueHeaders,
  ...displayHeaders(display),
];

/**
 * The channel labels, not the values, set how many cells follow. A colour without a Lab has no
 * display values and still fills each of these columns with an empty text.
 */
export const colorCells = (
  block: ExportColorBlock | undefined,
  display: CsvDisplayFormat | undefined,
  displayValues: readonly string[],
): string[] => [
  ...valueCells(block),
  ...(display?.channelLabels.map((_, index) => displayValues[index] ?? '') ?? []),
];

/**
 * An empty curve counts as none.
 */
export const hasCurve = (block?: ExportColorBlock): boolean => !!block?.curve?.length;

/**
 * Runs over the wavelengths instead of the curve, so the result has 31 cells even for a short or
 * missing curve. A reflectance of 0.2 is written as "0.20000".
 */
export const reflectanceCells = (block?: ExportColorBlock): string[] =>
  REFL_WAVELENGTHS.map((_, index) => fixed(block?.curve?.[index], 5));
