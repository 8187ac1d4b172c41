import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ComparedPair } from '@/color/commonBatches';
import { compareLab } from '@/color/delta/compareLab';
import { deltaBand } from '@/color/delta/deltaBand';
import { readPair } from '@/color/delta/readPair';
import { haveCommonBatches } from '@/color/haveCommonBatches';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { type Illuminant, type Observer, observerText } from '@/color-science/conditions';
import { InspectionResult } from '@/datastore/records/InspectionResult';
import { strings } from '@/i18n/strings';
import { once } from '@/lib/once';
import { toFixedText } from '@/lib/toFixedText';
import { themeProvider } from '@/theme/themeManager';

export interface CompareParams extends ComparedPair {
  illuminantMode: Illuminant;
  observerMode: Observer;
  deltaEType: DeltaFormula;
  /** The instrument batch in which colors are evaluated, if both know it. */
  targetBatch?: string | null;
}

export interface SpectralPair {
  standardWrapper: ColorWrapper;
  sampleWrapper: ColorWrapper;
}

const noSampleHex = '#777777';
const noStandardHex = '#434A51';

/** In words; a difference right on a limit belongs to the words before it. */
function describe(deltaE: number): string {
  const { inspection } = strings;
  if (deltaE <= 0.5) return inspection.no_color_difference;
  if (deltaE <= 1) return inspection.super_humans;
  if (deltaE <= 2) return inspection.minimal_color_difference;
  if (deltaE <= 4) return inspection.percievable_color_difference;
  if (deltaE <= 5) return inspection.significant_color_difference;
  return inspection.different_colors;
}

/** How far a sample lies from its standard. Each pair and each change of the settings gets a helper of its own. */
export class CompareDeltaHelper {
  private readonly compared = once(() => {
    const { sampleWrapper, standardWrapper, illuminantMode, observerMode, targetBatch } = this.params;
    const wanted = { illuminant: illuminantMode, observer: observerMode, batch: targetBatch };
    const pair = readPair(sampleWrapper, standardWrapper, wanted);
    return { batch: pair.batch, labs: pair.labs(), hasCurves: pair.curves().every(Boolean) };
  });

  constructor(private readonly params: CompareParams) {}

  get sampleLab() {
    return this.compared().labs[0];
  }

  get standardLab() {
    return this.compared().labs[1];
  }

  /** In which all of the comparison is read. One color alone may have another than the wanted one. */
  get batch(): string | null | undefined {
    const { batch } = this.compared();
    return this.isComplete ? batch : (this.comparedLab?.batch ?? batch);
  }

  /** Both colors, provided that each has a curve in this batch. */
  get spectralPair(): SpectralPair | undefined {
    const { standardWrapper, sampleWrapper } = this.params;
    const { hasCurves } = this.compared();
    return hasCurves && standardWrapper && sampleWrapper ? { standardWrapper, sampleWrapper } : undefined;
  }

  get isComplete(): boolean {
    return this.sampleLab !== undefined && this.standardLab !== undefined;
  }

  /** 0 as long as a side is missing. */
  get deltaE(): number {
    const { sampleLab, standardLab } = this;
    return sampleLab && standardLab ? compareLab(this.deltaEType, sampleLab, standardLab) : 0;
  }

  /** Null as long as a side is missing. */
  get result(): string | null {
    return this.isComplete ? toFixedText(this.deltaE, 2) : null;
  }

  get resultContainerColor(): string {
    return deltaBand(this.deltaE).color;
  }

  get starRating() {
    return deltaBand(this.deltaE).stars;
  }

  get descriptiveText(): string {
    return strings.inspection[`star_${this.starRating}`];
  }

  get colorDiffText(): string {
    const { deltaE } = this;
    return themeProvider.options.comparePage?.colorDiffTexts?.(deltaE) ?? describe(deltaE);
  }

  get sampleHex(): string {
    return this.sampleLab?.hex() ?? noSampleHex;
  }

  get standardHex(): string {
    return this.standardLab?.hex() ?? noStandardHex;
  }

  get deltaEType(): DeltaFormula {
    return this.params.deltaEType;
  }

  /** Under which the colors are compared: one without a curve may be known under others than the user has chosen. */
  get illuminantMode(): Illuminant {
    return this.comparedLab?.illuminant ?? this.params.illuminantMode;
  }

  get observerMode(): Observer {
    return this.comparedLab?.observer ?? this.params.observerMode;
  }

  get deltaTypeText(): string {
    return ColorDelta.displayName(this.deltaEType);
  }

  get illumObsText(): string {
    return `${this.illuminantMode} • ${observerText(this.observerMode)}`;
  }

  get conditionsText(): string {
    return `${this.deltaTypeText} • ${this.illumObsText}`;
  }

  get hasInvalidBatches(): boolean {
    return !haveCommonBatches(this.params);
  }

  /** A new record of the comparison, which nobody has stored yet. */
  toInspectionResult(): InspectionResult {
    const { sampleWrapper, standardWrapper } = this.params;
    const deltaE = { type: this.deltaEType, result: this.deltaE };
    return new InspectionResult({ sampleWrapper, standardWrapper, deltaE });
  }

  private get comparedLab() {
    return this.standardLab ?? this.sampleLab;
  }
}
