/*
 * Turns the JSON of a scan into an object that answers for its colour, curve, batches and saved
 * forms. The constructor reads the fields shared by the forms; fromJSON and fromAppDataJSON then
 * add the main curve and, through withLabs, a recipe for the Labs. That recipe runs on the first
 * use of batched_labs and its result is kept. Colour questions pass through toLab, which prefers a
 * curve, then a stored Lab, then an adjusted Lab, then black. A reading made by the constructor
 * alone has neither Labs nor a main curve.
 */
import type { Illuminant, Observer } from '@/color-science/conditions';
import { Lab } from '@/color-science/Lab';
import { ModelDetector } from '@/color-science/ModelDetector';
import { type JsonRecord, toList, toNumber, toNumbers, toRecord, toText } from '@/lib/json';
import { BATCH_ADJUSTED, BatchedLabColor } from './BatchedLabColor';
import { BatchedSpectrum } from './BatchedSpectrum';
import type { ColorProvider, ColorSearchTerm, Gloss, LookupOptions } from './ColorProvider';
import type { ColorContainer } from './ColorWrapper';
import { colorEnvironment } from './environment';
import type { FilterDescriptor } from './FilterDescriptor';
import { findByBatch } from './findByBatch';
import type { MeasuredColor } from './MeasuredColor';
import { ProductWithSelectedColor } from './ProductWithSelectedColor';
import { type ExtraData, readExtraData } from './reading/ExtraData';
import { labsOfAppDataForm, labsOfDeviceForm, type Measured } from './reading/labs';
import { readCurves } from './reading/readCurves';
import { readSenseValues } from './reading/readSenseValues';
import { toAppDataJSON } from './reading/toAppDataJSON';
import { measuredColorsOfCurves, measuredColorsOfLabs } from './reading/toMeasuredColors';
import { readingConfig } from './readingConfig';
import { readModel } from './readModel';
import { stripBatchSuffix } from './stripBatchSuffix';

/** Calibration scans differ from the field calibration by less than this when they look at the shutter. */
const closedShutterDelta = 1;

const readLab = (json: unknown): Lab | undefined => (json ? Lab.fromJSON(json) : undefined);

/**
 * The two forms spell this key differently; the second spelling counts when the first is null or
 * missing.
 */
const readAdjustedLab10Degree = (json: JsonRecord): Lab | undefined =>
  readLab(json.adjusted_lab_10_degree ?? json.adjLab10deg);

/**
 * Without a readable gloss number the whole record is dropped, details included. Otherwise the
 * fraction is rounded to whole gloss units, so 0.125 becomes 0.13.
 */
function readGloss(json: unknown): Gloss | undefined {
  const gloss = toNumber(toRecord(json).gloss);
  return gloss === undefined ? undefined : { ...toRecord(json), gloss: Math.round(gloss * 100) / 100 };
}

/**
 * The batch and model of the finished reading replace the raw ones in the JSON, so the main curve
 * carries the same labels as the reading. An empty curve counts as none, which sends the callers
 * down the path for Labs.
 */
const readSpectrum = (json: JsonRecord, { batch, model }: ColorReading): BatchedSpectrum | undefined =>
  toList(json.curve).length > 0 ? BatchedSpectrum.fromJSON({ ...json, batch, model }) : undefined;

/** One scan of an instrument. */
export class ColorReading implements ColorProvider, ColorSearchTerm, ColorContainer {
  /**
   * One object shared by all readings: a change to it is seen everywhere, not in a single reading.
   */
  static readonly config = readingConfig;
  static readonly stripBatchSuffix = stripBatchSuffix;

  serial?: string;
  model?: string;
  batch: string;
  raw_color?: number[];
  scan_count?: number;
  gloss?: Gloss;
  wt_gloss?: Gloss;
  uv?: unknown;
  wt_uv?: unknown;
  wt_spectrum?: unknown;
  wt_normalized?: unknown;
  delta_to_uncorrected_field_calibration?: number;
  is_shutter_closed: boolean;
  extra_data: ExtraData;
  adjusted_lab?: Lab;
  adjusted_lab_10_degree?: Lab;
  batched_curves?: BatchedSpectrum[];
  /** The main curve. */
  _spectrum?: BatchedSpectrum;
  ann_version_name: string | null;
  battery: number | null;
  firmware_version: string | null;
  is_charging: boolean | null;
  created_at: string;
  /** Start of a fresh scan; a saved one has this time too. */
  locallyCreatedAt?: string;
  /** Takes the place of the reading's own title. */
  titleOverride?: () => string;

  /** Most readings of a list are never asked for all their Labs, so these are worked out on demand. */
  private labs: BatchedLabColor[] | (() => BatchedLabColor[]) = [];
  /**
   * Makes the Labs without looking at the batched curves. It is not cached, so each call does the
   * work again.
   */
  private storedLabs: () => BatchedLabColor[] = () => [];

  /** Reads what all JSON forms share, but no Labs and no main curve. */
  constructor(json?: unknown) {
    const source = toRecord(json);
    const calibrationDelta = toNumber(source.delta_to_uncorrected_field_calibration);
    this.gloss = readGloss(source.gloss);
    this.wt_gloss = readGloss(source.wt_gloss);
    this.batch = stripBatchSuffix(toText(source.batch));
    this.serial = toText(source.serial);
    this.raw_color = source.raw_color ? toNumbers(source.raw_color) : undefined;
    this.model = readModel(source.model);
    this.delta_to_uncorrected_field_calibration = calibrationDelta;
    // A measured delta decides even against the instrument's flag, and exactly 1 counts as open.
    // The flag is used when there is no delta.
    this.is_shutter_closed =
      calibrationDelta === undefined
        ? Boolean(source.is_shutter_closed)
        : calibrationDelta < closedShutterDelta;
    this.extra_data = readExtraData(source.extra_data);
    this.adjusted_lab = readLab(source.adjusted_lab ?? source.adjLab);
    this.scan_count = toNumber(source.scan_count);
    this.wt_spectrum = source.wt_spectrum;
    this.wt_normalized = source.wt_normalized;
    this.uv = source.uv;
    this.wt_uv = source.wt_uv;
    this.ann_version_name = toText(source.ann_version_name) ?? null;
    // Zero becomes null as well as a missing value, so a level of 0 can't be told from an unknown
    // one.
    this.battery = toNumber(source.battery) || null;
    this.firmware_version = toText(source.firmware_version) ?? null;
    // Just a real boolean counts, so false is kept and text or numbers become null.
    this.is_charging = typeof source.is_charging === 'boolean' ? source.is_charging : null;
    // A reading saved without either time gets the time of loading, and so a new one each time it
    // is read.
    this.created_at =
      toText(source.created_at) ?? toText(source.locallyCreatedAt) ?? new Date().toISOString();
    // Needs this.model, set above, because the curves take their models from it. Without the key
    // batched_curves stays undefined, while an empty list in the JSON still goes through
    // readCurves.
    if (source.batched_curves) this.batched_curves = readCurves(toList(source.batched_curves), this.model);
  }

  /** The same reading under another title, for a place that has one for it. */
  withTitle(titleOverride: () => string): ColorReading {
    // Copies the own fields without running the constructor, which would parse them again. The
    // copy is shallow: arrays and nested objects are shared with the original. Labs not yet worked
    // out are worked out separately by each of the two.
    return Object.assign(Object.create(ColorReading.prototype), this, { titleOverride });
  }

  /** Reads an instrument's answer, or what `toJSON` wrote. */
  static fromJSON(json: unknown): ColorReading {
    const source = toRecord(json);
    const reading = new ColorReading(source);
    const spectrum = readSpectrum(source, reading);
    // The 10° adjusted Lab is taken up just when there is no main curve, since a curve can be
    // computed for any observer.
    if (!spectrum) reading.adjusted_lab_10_degree = readAdjustedLab10Degree(source);
    return reading.withLabs(spectrum, (measured) => labsOfDeviceForm(source, measured));
  }

  /** Reads the form in which saved scans, palettes, quality control and the cloud keep readings. */
  static fromAppDataJSON(json: unknown): ColorReading {
    const source = toRecord(json);
    // Saved data without a model is read as model 4.0. This must happen before the constructor
    // runs, as the curves and Labs take the model from there; an empty text is not replaced here.
    const reading = new ColorReading({ ...source, model: source.model ?? '4.0' });
    // Replaces what the constructor read from raw_color, because this form keeps the raw values as
    // sense values.
    reading.raw_color = readSenseValues(source);
    reading.adjusted_lab_10_degree = readAdjustedLab10Degree(source);
    return reading.withLabs(readSpectrum(source, reading), (measured) => labsOfAppDataForm(source, measured));
  }

  /** The form for the instrument module; `fromJSON` reads it back. */
  toJSON() {
    const { adjusted_lab, adjusted_lab_10_degree } = this;
    // With a curve at hand the app data form is enough. Without one, the Labs are the data itself,
    // so they and the adjusted Labs are added below.
    if (this._spectrum || this.batched_curves?.length) return this.toAppDataJSON();
    return {
      ...this.toAppDataJSON(),
      ...(adjusted_lab && { adjusted_lab: adjusted_lab.toAppDataJSON() }),
      ...(adjusted_lab_10_degree && { adjusted_lab_10_degree: adjusted_lab_10_degree.toAppDataJSON() }),
      batched_labs: this.batched_labs.map((lab) => lab.toBatchedJSON()),
    };
  }

  toAppDataJSON() {
    return toAppDataJSON(this);
  }

  get batched_labs(): BatchedLabColor[] {
    // The function is replaced by its result, so later calls return the same array; changing that
    // array changes the reading. If the work throws, the function stays in place and the next
    // access tries again.
    if (typeof this.labs === 'function') this.labs = this.labs();
    return this.labs;
  }

  /** Those of batches without a curve. The others follow from their curves, which takes long. */
  labsWithoutCurve(): BatchedLabColor[] {
    // Adjusted Labs are excluded too, along with every batch that has a curve. With curves for
    // cz2-2 and stored Labs for cz2-2 and 95, those of 95 remain.
    const ofCurves = new Set([BATCH_ADJUSTED, ...(this.batched_curves ?? []).map(({ batch }) => batch)]);
    return this.storedLabs().filter(({ batch }) => !ofCurves.has(batch));
  }

  private withLabs(
    spectrum: BatchedSpectrum | undefined,
    makeLabs: (measured: Measured) => BatchedLabColor[],
  ): this {
    // The values are captured now, so a later change to the batch, model or curves does not reach
    // the Labs. Set these fields before calling withLabs.
    const { batch, model, batched_curves: curves } = this;
    this._spectrum = spectrum;
    // Leaving out the curves is what keeps labsWithoutCurve cheap; the line below passes them for
    // the full list.
    this.storedLabs = () => makeLabs({ batch, model, spectrum });
    this.labs = () => makeLabs({ batch, model, spectrum, curves });
    return this;
  }

  /** The best Lab there is; under other conditions than asked for when nothing else is known. */
  toLab(illuminant: Illuminant = 'D50', observer: Observer = 'TWO_DEGREE', options: LookupOptions = {}): Lab {
    // A curve can be computed for any conditions, so it wins over stored Labs. The main curve also
    // answers for a batch that has no curve, even if a stored Lab of that batch exists.
    const spectrum = findByBatch(this.batched_curves ?? [], options) ?? this._spectrum;
    if (spectrum) return spectrum.labColor(illuminant, observer);

    const exact = BatchedLabColor.find(this.batched_labs, illuminant, observer, options);
    if (exact) return exact;

    // Only the illuminant is converted here. A 10° request is thus answered from the 2° value,
    // which is closer to the wanted batch than an adjusted Lab would be.
    const d50 = BatchedLabColor.find(this.batched_labs, 'D50', 'TWO_DEGREE', options);
    if (d50) return d50.toIlluminant(illuminant);

    const { adjusted_lab, adjusted_lab_10_degree } = this;
    // If the Lab for the wanted observer is missing, the 2° adjusted Lab is returned unconverted,
    // and with no Lab at all the result is an empty colour, which is black.
    const adjusted = observer === 'TWO_DEGREE' ? adjusted_lab : adjusted_lab_10_degree;
    return adjusted?.toIlluminant(illuminant) ?? adjusted_lab ?? new BatchedLabColor({});
  }

  labColor(illuminant?: Illuminant, observer?: Observer, options: LookupOptions = {}): BatchedLabColor {
    const lab = this.toLab(illuminant, observer, options);
    // Curves and stored Labs already carry their batch; a bare adjusted Lab is wrapped without one
    // and gets the adjusted label. It takes the model asked for first, then that of the reading.
    return lab instanceof BatchedLabColor
      ? lab
      : new BatchedLabColor({ lab, model: options.model || this.model });
  }

  hex(illuminant?: Illuminant, observer?: Observer, options?: LookupOptions): string {
    return this.toLab(illuminant, observer, options).hex();
  }

  rgb(illuminant?: Illuminant, observer?: Observer, options?: LookupOptions) {
    return this.toLab(illuminant, observer, options).toRGB();
  }

  lch(illuminant?: Illuminant, observer?: Observer, options?: LookupOptions) {
    return this.toLab(illuminant, observer, options).toLCH();
  }

  /** The curve of a batch; the main curve stands in for a batch without one. */
  spectrum(options: LookupOptions = {}): BatchedSpectrum | null {
    // Makes the same choice as toLab, so the curve shown and the colour computed belong together.
    return findByBatch(this.batched_curves ?? [], options) ?? this._spectrum ?? null;
  }

  batchedLabs(): BatchedLabColor[] {
    return this.batched_labs;
  }

  auxSearchLab(): Lab | undefined {
    // Undefined when there is neither a main curve nor an adjusted Lab, even if batched Labs
    // exist. GenericColorSearchTerm.fromColorSearchTerm throws in that case.
    return this._spectrum ? this.labColor() : this.adjusted_lab;
  }

  get supported_batches(): string[] {
    // Reading batched_labs here sets off the deferred Lab work. An empty list stands for a missing
    // batch, so flatMap drops it.
    const batches = [...(this.batched_curves ?? []), ...this.batched_labs, this].flatMap(
      ({ batch }) => batch || [],
    );
    const hasAdjusted = this.isColorZephor1() || this.isColorZephor2() || this.isColorZephor3();
    // The Set keeps first occurrences, so the order is curves, then Labs, then the reading's own
    // batch, with adjusted at the end unless a Lab has already brought it in.
    return [...new Set(hasAdjusted ? [...batches, BATCH_ADJUSTED] : batches)];
  }

  colors(): ColorReading[] {
    return [this];
  }

  asWrapper(): ProductWithSelectedColor<ColorReading> {
    // Index 0 is the one valid choice, as colors returns the reading alone.
    return new ProductWithSelectedColor(this, 0);
  }

  toColorSearchTerm(): ColorSearchTerm {
    // No copy is made, so the search sees later changes to the reading; GenericColorSearchTerm
    // takes the values out when they must stand alone.
    return this;
  }

  /** What a library editor keeps of the reading; `scanner` names the editor. */
  toMeasuredColors(scanner: string): MeasuredColor[] {
    return this.batched_curves?.length
      ? measuredColorsOfCurves(this, scanner)
      : this.batchedLabsToMeasuredColors(scanner);
  }

  batchedLabsToMeasuredColors(scanner: string): MeasuredColor[] {
    return measuredColorsOfLabs(this, scanner);
  }

  /** Works a reading out anew from an instrument's raw values. */
  static async _UNSAFE_scanFrom(serial: string, raw_colors: number[]): Promise<ColorReading> {
    // The answer goes through fromJSON like a normal scan; a failed recompute rejects the returned
    // promise.
    return ColorReading.fromJSON(await colorEnvironment().quilletColor.recompute({ serial, raw_colors }));
  }

  /** Whether the reading holds a curve, whatever its model. */
  isBrantix(): boolean {
    return !!this.batched_curves?.length || !!this._spectrum?.curve.length;
  }

  isColorZephor(): boolean {
    return ModelDetector.isColorZephor(this.model);
  }

  isColorZephor1(): boolean {
    return ModelDetector.isColorZephor1(this.model);
  }

  isCZ1v2(): boolean {
    return ModelDetector.isColorZephor1v2(this.model);
  }

  isColorZephor2(): boolean {
    return ModelDetector.isColorZephor2(this.model);
  }

  isColorZephor3(): boolean {
    return ModelDetector.isColorZephor3(this.model);
  }

  isColorZephorPro(): boolean {
    return ModelDetector.isColorZephorPro(this.model);
  }

  isBrantix3(): boolean {
    // Goes by the model name, unlike isBrantix, which asks for a curve, so the two can differ for
    // one reading.
    return ModelDetector.isBrantix3(this.model);
  }

  get extra_data_scan_id(): string | null | undefined {
    return this.extra_data.scan_uuid;
  }

  title(): string {
    // An override may return an empty title and it is kept, whereas an empty colour name gives way
    // to the default text.
    return this.titleOverride?.() ?? (this.extra_data.color_name || 'Scanned Color');
  }

  name(): string {
    return this.title();
  }

  displayTitle(): string {
    return this.title();
  }

  attributes(): FilterDescriptor[] {
    return [];
  }

  images(): string[] {
    return [];
  }

  hasImage(): boolean {
    return false;
  }
}
