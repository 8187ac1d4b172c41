/*
 * Turns a standard and a sample into the texts of the compare page and of match details.
 * `readPair` reads both colors once; their Labs then go through `valuesIn`, which applies a
 * notation's reader, and from there into tables or attributes. Inks take a separate, asynchronous
 * way through `profileRegistry`, while density and strength need the curves. Pairs from `compared`
 * hold the sample first, whereas tables and attributes start with the standard, so the names in
 * each destructuring matter.
 */
import { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
import { type ColumnTable, noValue } from '@/color/compare/columnTable';
import { comparedNotation } from '@/color/compare/comparedNotation';
import {
  type ComparedValues,
  type CompareTable,
  deltaLabel,
  differenceOf,
  toAttributes,
  toColumnTable,
  toCompareTable,
} from '@/color/compare/compareTable';
import { densityTable } from '@/color/compare/densityTable';
import { metamerismTable } from '@/color/compare/metamerismTable';
import { readPair } from '@/color/delta/readPair';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { IllObsString } from '@/color/IllObsString';
import { colorToClosestOrvikNotationString } from '@/color/orvik/closestOrvikNotation';
import { formatUsesConditions } from '@/color/readout/colorFormats';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { integratedColorStrength, rMinColorStrength } from '@/color-science/colorStrength';
import {
  type Conditions,
  type Illuminant,
  type Observer,
  observerText,
  standardConditions,
} from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import type { DensityStatus } from '@/color-science/printDensity';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { once } from '@/lib/once';
import { toFixedText } from '@/lib/toFixedText';
import { themeManager } from '@/theme/themeManager';

/**
 * Either side may be missing or null; the outputs then show a dash or an empty list in its place.
 */
export interface DeltaAttrParams {
  sample?: ColorWrapper | null;
  standard?: ColorWrapper | null;
  illuminantMode: Illuminant;
  observerMode: Observer;
  deltaEType: DeltaFormula;
  targetBatch?: string | null;
  cmykProfile?: string;
  cmykIntent?: string;
  /** The Labs on which a search has matched both colors. */
  matchDetails?: { input_lab: Lab; matching_lab: Lab } | null;
}

/**
 * Fixed conditions for the hex colors and the Orvik notation, independent of what the user has
 * chosen.
 */
const daylight: Conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' };

/**
 * Compares with undefined, because a gloss of 0 is a value: 0 gives "0", 0.85 gives "85", and a
 * missing one the dash.
 */
const glossUnits = (gloss?: number) => (gloss === undefined ? noValue : toFixedText(100 * gloss, 0));

/** The values of a standard and a sample, and their difference (sample − standard), as texts in every notation. */
export class DeltaAttrHelper {
  /**
   * Read on first use and then kept, so a helper answers for the parameters it was built with;
   * another choice takes a new helper. The work stands inside a function because field
   * initializers may run before `params` is assigned.
   */
  private readonly compared = once(() => {
    const { sample, standard, illuminantMode, observerMode, targetBatch } = this.params;
    const wanted = { illuminant: illuminantMode, observer: observerMode, batch: targetBatch };
    return readPair(sample, standard, wanted);
  });
  private readonly labs = once(() => this.compared().labs());

  constructor(private readonly params: DeltaAttrParams) {}

  get standardLabel(): string {
    return themeManager.isNorvette ? 'Product' : strings.color_sensor.standard;
  }

  get sampleLabel(): string {
    return themeManager.isNorvette ? 'Scan' : strings.color_sensor.sample;
  }

  /**
   * The Lab that a search matched on wins over the one read here, so that the values shown are
   * those behind the match. The input counts as the sample and the match as the standard.
   */
  get sampleLabColor(): Lab | undefined {
    return this.params.matchDetails?.input_lab ?? this.labs()[0];
  }

  get standardLabColor(): Lab | undefined {
    return this.params.matchDetails?.matching_lab ?? this.labs()[1];
  }

  get deltaTypeText(): string {
    return ColorDelta.displayName(this.params.deltaEType);
  }

  get conditionsText(): string {
    const { illuminant, observer } = this.conditions;
    return [this.deltaTypeText, illuminant, observerText(observer)].join(' • ');
  }

  /**
   * These are arrow functions in fields, so they keep `this` when handed over as bare callbacks.
   */
  labDeltaTitle = () => this.titleForColorDelta('lab');
  lchDeltaTitle = () => this.titleForColorDelta('lch');
  rgbDeltaTitle = () => this.titleForColorDelta('rgb');
  adobeDeltaTitle = () => this.titleForColorDelta('adobe_rgb');
  hsbDeltaTitle = () => this.titleForColorDelta('hsb');
  oklabDeltaTitle = () => this.titleForColorDelta('oklab');
  oklchDeltaTitle = () => this.titleForColorDelta('oklch');
  cmykDeltaTitle = () => this.titleForColorDelta('cmyk');
  colorStrengthTitle = () => strings.color_sensor.color_strength;

  /** Null for a notation that has no table of its own. */
  titleForColorDelta(mode: string): string | null {
    const { title } = comparedNotation(mode);
    // Only notations that depend on illuminant and observer get them in front: "Lab" under D65 and
    // 10° becomes "D65 10° Lab".
    if (!title || !formatUsesConditions(mode)) return title;
    const { illuminant, observer } = this.conditions;
    return `${IllObsString(illuminant, observer)} ${title}`;
  }

  /** Without values for "cmyk": those take a while and come from `cmykTableData`. */
  asTableData(mode = 'lab'): ColumnTable {
    // In that edition the sample's column comes before the standard's; the difference keeps its
    // sign.
    return toColumnTable(this.asCompareTable(mode), themeManager.isNorvette);
  }

  asCompareTable(mode = 'lab'): CompareTable {
    return toCompareTable(mode, this.labels, this.valuesIn(mode));
  }

  async cmykTableData(): Promise<ColumnTable> {
    return toColumnTable(await this.cmykCompareTable());
  }

  async cmykCompareTable(): Promise<CompareTable> {
    return toCompareTable('cmyk', this.labels, await this.cmykValues());
  }

  labDeltaAttrs = () => this.deltaAttrs('lab');
  lchDeltaAttrs = () => this.deltaAttrs('lch');
  sRGBDeltaAttrs = () => this.deltaAttrs('rgb');
  oklabDeltaAttrs = () => this.deltaAttrs('oklab');
  oklchDeltaAttrs = () => this.deltaAttrs('oklch');

  /** None for a notation that the details of a match leave out. */
  deltaAttrs(mode: string): FilterDescriptor[] {
    // The number of decimals doubles as the mark of a notation that can be listed.
    if (!comparedNotation(mode).decimals) return [];
    const compared = this.valuesIn(mode);
    const labelOf = (label: string, lab?: Lab) => {
      // The measurement mode is known only for a Lab that carries its batch. Without one, or for a
      // notation free of conditions, the batch is null, and an empty mode text leaves the plain
      // label.
      const batch = formatUsesConditions(mode) && lab instanceof BatchedLabColor ? lab.batch : null;
      const measurementMode = MeasurementModeManager.getDisplayableMeasurementModeText(batch);
      return measurementMode ? `${label} (${measurementMode})` : label;
    };
    return [
      { k: labelOf(this.standardLabel, this.standardLabColor), vals: toAttributes(mode, compared.standard) },
      { k: labelOf(this.sampleLabel, this.sampleLabColor), vals: toAttributes(mode, compared.sample) },
      { k: deltaLabel, vals: toAttributes(mode, differenceOf(compared, mode)) },
    ];
  }

  async cmykDeltaAttrs(): Promise<FilterDescriptor[]> {
    const compared = await this.cmykValues();
    // A missing side gives an empty list, not a row of dashes as in the table.
    const inksOf = (values?: number[]) => (values ? toAttributes('cmyk', values) : []);
    return [
      { k: this.standardLabel, vals: inksOf(compared.standard) },
      { k: deltaLabel, vals: inksOf(differenceOf(compared, 'cmyk')) },
      { k: this.sampleLabel, vals: inksOf(compared.sample) },
    ];
  }

  /** Nothing when a curve is missing or the standard absorbs no light. */
  colorStrengthAttrs(): FilterDescriptor[] | undefined {
    const { integrated, rMin } = this.colorStrength();
    // Zero is turned away as well as undefined, so a strength of nothing isn't listed.
    if (!integrated) return undefined;
    const { color_strength_integrated_long, color_strength_rmin_long } = strings.color_sensor;
    // Short and long forms of key and value are the same text here.
    const attribute = (k: string, v: string) => ({ k, v, kt: k, vt: v });
    return [
      attribute(color_strength_integrated_long, `${integrated} %`),
      attribute(color_strength_rmin_long, rMin ? `${rMin} %` : noValue),
    ];
  }

  /** In gloss units. */
  glossTableData(): ColumnTable {
    const standard = this.params.standard?.selectedColor()?.gloss?.gloss;
    const sample = this.params.sample?.selectedColor()?.gloss?.gloss;
    // Tested against undefined, not for truth, so that a gloss of 0 still gets a difference.
    const difference = standard === undefined || sample === undefined ? undefined : sample - standard;
    return [
      [this.standardLabel, this.sampleLabel, deltaLabel],
      [standard, sample, difference].map(glossUnits),
    ];
  }

  densityDeltaTableData(status: DensityStatus): ColumnTable {
    // The curves arrive with the sample first, but `densityTable` takes the standard first.
    const [sample, standard] = this.compared().curves();
    return densityTable(standard, sample, status);
  }

  colorStrengthTableData(): ColumnTable {
    const { integrated, rMin } = this.colorStrength();
    const { color_strength_integrated_short, color_strength_rmin_short } = strings.color_sensor;
    return [
      [color_strength_integrated_short, color_strength_rmin_short],
      rMin ? [`${integrated} %`, `${rMin} %`] : [noValue, noValue],
    ];
  }

  metamerismTableData(): ColumnTable {
    // Passes on the colors themselves and no `illuminantMode`: the table goes through illuminants
    // of its own and needs more than the Labs read for the chosen one.
    const { sample, standard, deltaEType, observerMode, targetBatch } = this.params;
    return metamerismTable({
      formula: deltaEType,
      sample,
      standard,
      observer: observerMode,
      batch: targetBatch,
    });
  }

  /** They don't follow the light that the user compares under, as long as both colors are known in daylight. */
  daylightHexes(): (string | undefined)[] {
    // The fallback works by position, so both lists must have the sample first. A color with no
    // daylight Lab gets the hex of the Lab that is shown, without affecting the other side.
    const shown = this.labs();
    return this.compared()
      .labsUnder(daylight)
      .map((lab, index) => (lab ?? shown[index])?.hex());
  }

  orvikNotationTableData(): ColumnTable {
    // Unlike the hex colors, this has no fallback: a side without a Lab under D65 and 10° gets the
    // dash, since a notation found from other conditions would mislead.
    const [sample, standard] = this.compared().labsUnder(daylight);
    const notationOf = (lab?: BatchedLabColor) =>
      (lab && colorToClosestOrvikNotationString({ labColor: () => lab })) || noValue;
    return [
      [' ', this.standardLabel, this.sampleLabel, ' '],
      [' ', notationOf(standard), notationOf(sample), ' '],
    ];
  }

  private get labels() {
    return { standard: this.standardLabel, sample: this.sampleLabel };
  }

  /** The conditions of the values: a color without a curve may be known under others than the user has chosen. */
  private get conditions(): Conditions {
    const { illuminantMode: illuminant, observerMode: observer } = this.params;
    // A Lab carries its own illuminant and observer. The standard's come first, then the sample's,
    // and the user's choice counts only when neither side has a Lab.
    return this.standardLabColor ?? this.sampleLabColor ?? { illuminant, observer };
  }

  /**
   * A side is undefined when it has no Lab or the notation has no reader; the tables turn that
   * into dashes.
   */
  private valuesIn(mode: string): ComparedValues {
    const { read } = comparedNotation(mode);
    const { standardLabColor, sampleLabColor } = this;
    return {
      standard: standardLabColor && read?.(standardLabColor),
      sample: sampleLabColor && read?.(sampleLabColor),
    };
  }

  /** Changes with all that the inks depend on. */
  get inkKey(): string {
    // One string can be compared by value, whereas a new array would differ on each call.
    const { cmykProfile, cmykIntent } = this.params;
    return [...this.inkLabs().map(String), cmykProfile, cmykIntent].join();
  }

  /** Printing profiles are made for D50 and 2°, whatever the user has chosen. */
  private inkLabs() {
    return this.compared().labsUnder(standardConditions);
  }

  private async cmykValues(): Promise<ComparedValues> {
    const [sample, standard] = this.inkLabs();
    // Converted one after the other, the standard first. The tests queue their mocked answers in
    // this order.
    return { standard: await this.cmykOf(standard), sample: await this.cmykOf(sample) };
  }

  private async cmykOf(lab?: Lab): Promise<number[] | undefined> {
    const { cmykProfile, cmykIntent } = this.params;
    // Without a Lab, a profile or an intent there is nothing to convert, and the registry isn't
    // asked.
    if (!lab || !cmykProfile || !cmykIntent) return undefined;
    try {
      const { c, m, y, k } = await profileRegistry.labToCmyk(cmykProfile, cmykIntent, lab);
      // The order has to match the rows C, M, Y and K of the table.
      return [c, m, y, k];
    } catch {
      // A failure counts as a missing side: the other one still gets its inks, and callers needn't
      // handle a rejection.
      return undefined;
    }
  }

  private colorStrength(): { integrated?: number; rMin?: number } {
    const [sample, standard] = this.compared().curves();
    // Strength is relative to the standard, so a single curve says nothing; both results are then
    // undefined.
    if (!standard || !sample) return {};
    return {
      integrated: integratedColorStrength(standard, sample),
      rMin: rMinColorStrength(standard, sample),
    };
  }
}
