import type { Illuminant, Observer } from '@/color-science/conditions';
import { Lab } from '@/color-science/Lab';
import { toList, toNumber, toRecord, toText } from '@/lib/json';
import { BATCH_ADJUSTED, BatchedLabColor } from './BatchedLabColor';
import { BatchedSpectrum } from './BatchedSpectrum';
import type { ColorProvider, ColorSearchTerm, LookupOptions } from './ColorProvider';
import { findByBatch } from './findByBatch';
import { isDarkColor } from './isDarkColor';
import { MeasuredColor } from './MeasuredColor';
import { substitutes } from './substitutes';

let lastNumber = 0;

/** One colour of a library product, with what each kind of instrument measures on it. */
export class ProductColor implements ColorProvider, ColorSearchTerm {
  /** The reference colour, which belongs to no instrument. */
  lab = new Lab();
  hex?: string = '#000000';
  mcs: MeasuredColor[] = [];
  comp?: number;
  eadj?: unknown;
  emcs?: unknown;
  name?: string;
  readonly #number = ++lastNumber;

  /** Tells colours apart on screen; a getter, so that it is never stored. */
  get id(): string {
    return `color_${this.#number}`;
  }

  /** Reads the form in which searches answer. */
  static fromJSON(json: unknown): ProductColor {
    const { lab, mcs, hex } = toRecord(json);
    const color = ProductColor.withCommonFields(json);
    color.hex = toText(hex) ?? color.hex;
    color.mcs = toList(mcs).map(MeasuredColor.fromJSON);
    // Some answers leave out the Lab; the swatch would turn black.
    color.lab = lab ? Lab.fromJSON(lab) : (color.mcs[0]?.labColor() ?? Lab.fromHex(color.hex));
    return color;
  }

  static fromProductServerJSON(json: unknown): ProductColor {
    return ProductColor.fromJSON(json);
  }

  static fromAppDataJSON(json: unknown): ProductColor {
    const { lab, mcs, hex } = toRecord(json);
    const color = ProductColor.withCommonFields(json);
    color.hex = toText(hex);
    color.mcs = toList(mcs).map(MeasuredColor.fromAppDataJSON);
    if (lab) color.lab = Lab.fromAppDataJSON(lab);
    return color;
  }

  private static withCommonFields(json: unknown): ProductColor {
    const { name, comp, eadj, emcs } = toRecord(json);
    const color = new ProductColor();
    return Object.assign(color, { name: toText(name), comp: toNumber(comp), eadj, emcs });
  }

  toAppDataJSON() {
    const { name, hex, lab, comp, eadj, emcs, mcs } = this;
    return {
      name,
      hex,
      lab: lab.toAppDataJSON(),
      comp,
      eadj,
      emcs,
      ...(mcs.length > 0 && { mcs: mcs.map((color) => color.toAppDataJSON()) }),
    };
  }

  labColor(
    illuminant: Illuminant = 'D50',
    observer: Observer = 'TWO_DEGREE',
    wanted: LookupOptions = {},
  ): BatchedLabColor {
    const options = this.inMeasuredBatch(wanted);
    const spectrum = this.spectrum(options);
    if (spectrum) return spectrum.labColor(illuminant, observer);

    const labs = this.batchedLabs(options.batch);
    const exact = BatchedLabColor.find(labs, illuminant, observer, options);
    if (exact) return exact;

    const d50 = BatchedLabColor.find(labs, 'D50', 'TWO_DEGREE', options);
    const { batch, model } = d50 ?? { batch: BATCH_ADJUSTED, model: BATCH_ADJUSTED };
    return new BatchedLabColor({ lab: (d50 ?? this.lab).toIlluminant(illuminant), batch, model });
  }

  toLab(...conditions: Parameters<ProductColor['labColor']>): BatchedLabColor {
    return this.labColor(...conditions);
  }

  /** The curve of a batch or its substitute. Any other stands in only when none in particular is asked for. */
  spectrum(wanted: LookupOptions = {}): BatchedSpectrum | null {
    const options = this.inMeasuredBatch(wanted);
    const measured = options.batch
      ? findByBatch(this.mcs, options)
      : this.mcs.find(({ spectrum }) => spectrum);
    return measured?.spectrum
      ? BatchedSpectrum.fromSpectrum(measured.spectrum, measured.batch, measured.model)
      : null;
  }

  /** Whoever shows a paint alone sees it as comparisons do. */
  private inMeasuredBatch(wanted: LookupOptions): LookupOptions {
    const { batch } = wanted;
    if (!batch || this.supported_batches.includes(batch)) return wanted;
    return { ...wanted, batch: substitutes[batch] ?? batch };
  }

  /** Those of one batch where it is named: to work out the Labs of all curves takes long for rows of a list. */
  batchedLabs(wantedBatch?: string | null): BatchedLabColor[] {
    return this.mcs.flatMap(({ lab, batch, model, spectrum, spectrum_labs = [] }) => {
      const main = new BatchedLabColor({ lab, batch });
      if (wantedBatch && main.batch !== wantedBatch) return [];
      const labs = spectrum?.labsUnderAllConditions() ?? spectrum_labs;
      return [main, ...BatchedLabColor.labsToBatchedLabs(labs, batch, model)];
    });
  }

  get supported_batches(): string[] {
    return this.mcs.map(({ batch }) => batch);
  }

  auxSearchLab(): Lab {
    return this.lab;
  }

  toColorSearchTerm(): ColorSearchTerm {
    return this;
  }

  hasName(): boolean {
    return !!this.name;
  }

  contrastingHex(darkTextColor = '#333', lightTextColor = '#fff'): string {
    return isDarkColor(this.hex ?? '') ? lightTextColor : darkTextColor;
  }
}
