/*
 * Lays out a wide table in which each colour of a record becomes one line, with its Lab, RGB and
 * hex values repeated for 14 pairs of illuminant and observer. The header list is built once at
 * module level, and a line is put together cell by cell in the same order, so a change to one
 * needs the same change to the other. Parts that cannot be filled give a fixed number of empty
 * cells, which keeps later values under their headers. The provider adds the time in front and
 * escapes the cells.
 */
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { extractGloss } from '@/edition-features/formulationScan';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { attributesText, type ExportedRecord, onOneLine, serialOf } from '../ExportedRecord';
import { getPropForObject } from '../getPropForObject';
import { wrapperCanExportCurve } from '../spectral/curvePermission';
import type { CsvRowProvider } from './CsvWriter';
import { csvEscape, emptyCells, fixed } from './csvCells';
import { reflectanceHeaders } from './wavelengths';

const illuminants: readonly Illuminant[] = ['A', 'B', 'C', 'D50', 'D65', 'F2', 'F7'];
const observers: readonly [degrees: string, Observer][] = [
  ['2', 'TWO_DEGREE'],
  ['10', 'TEN_DEGREE'],
];
/**
 * The observer changes fastest, so the prefixes run A_2_, A_10_, B_2_ and so on.
 */
const conditions = illuminants.flatMap((illuminant) =>
  observers.map(([degrees, observer]) => ({ illuminant, observer, prefix: `${illuminant}_${degrees}_` })),
);

const identityHeaders = ['name', 'code', 'brand', 'collection', 'serial', 'gloss', 'attrs', 'notes'];
const labHeaders = ['mode', 'L', 'a', 'b', 'R', 'G', 'B', 'hex'];
/**
 * These are 8 + 14 × 8 + 1 + 31 = 152 columns; datetime comes on top of them in the provider.
 */
const headers = [
  ...identityHeaders,
  ...conditions.flatMap(({ prefix }) => labHeaders.map((header) => prefix + header)),
  'spec_mode',
  ...reflectanceHeaders,
];

/** Stands for a colour that no screen can show. */
const black = ['0', '0', '0', '#000000'];

const modeText = (batch?: string) => (batch ? MeasurementModeManager.getDisplayTextForBatch(batch) : '');

function notesOf(record: ExportedRecord): string {
  return record.colorReading?.extra_data.notes || onOneLine(getPropForObject('notes', record));
}

/**
 * Gives eight cells in the order of labHeaders. One RGB channel that is not finite turns all three
 * channels and the hex into black, while L, a and b stay.
 */
function labCells(lab: BatchedLabColor): string[] {
  const { r, g, b } = lab.toRGB();
  const rgb = [r, g, b];
  return [
    modeText(lab.batch),
    ...[lab.L, lab.a, lab.b].map((value) => fixed(value, 4)),
    ...(rgb.every(Number.isFinite) ? [...rgb.map((value) => fixed(value, 1)), lab.hex()] : black),
  ];
}

/**
 * A curve that may not be exported and one that is missing look alike: 32 empty cells, the mode
 * included. Reflectances are written unrounded, so 0.5 stays "0.5".
 */
function curveCells(wrapper: ColorWrapper, batch: string): string[] {
  const spectrum = wrapperCanExportCurve(wrapper, batch) && wrapper.selectedColor()?.spectrum({ batch });
  if (!spectrum) return emptyCells(1 + reflectanceHeaders.length);
  return [modeText(spectrum.batch), ...spectrum.curve.map(String)];
}

/** In the order of the headers. */
function cellsOf(wrapper: ColorWrapper, record: ExportedRecord, batch: string): string[] {
  const color = wrapper.selectedColor();
  const gloss = extractGloss(color);
  return [
    ...['name', 'code', 'brand', 'collection'].map((name) => getPropForObject(name, record)),
    serialOf(wrapper),
    gloss ? String(gloss) : '',
    attributesText(record),
    notesOf(record),
    ...conditions.flatMap(({ illuminant, observer }) => {
      // Without a selected colour this is undefined, which matches no observer and leaves the
      // eight cells empty.
      const lab = color?.labColor(illuminant, observer, { batch });
      // Without a curve a colour answers with what it knows, mostly under 2°.
      return lab?.observer === observer ? labCells(lab) : emptyCells(labHeaders.length);
    }),
    ...curveCells(wrapper, batch),
  ];
}

/** One line for each colour of a record, with its values under all common conditions. */
export class SingleProductCSVProvider implements CsvRowProvider<ExportedRecord | null | undefined> {
  /**
   * The default batch is read when the provider is made, so one provider keeps the same batch for
   * all its lines.
   */
  constructor(
    private readonly targetBatch = reduxTargetBatch(),
    private readonly escapeCell: (text: string) => string = csvEscape,
  ) {}

  csvHeaders(): string {
    return ['datetime', ...headers].join(',');
  }

  toCsvStrings(record?: ExportedRecord | null): string[] {
    // No record still gives a line, of 153 empty cells parted by 152 commas. A record whose list
    // of colours is empty gives no line.
    if (!record) return [emptyCells(1 + headers.length).join(',')];
    const time = getPropForObject('locallyCreatedAt', record) || getPropForObject('createdAt', record);
    return record.colors().map((_, index) => {
      const wrapper = new ProductWithSelectedColor(record, index);
      return [time, ...cellsOf(wrapper, record, this.targetBatch)]
        .map((cell) => this.escapeCell(cell))
        .join(',');
    });
  }
}
