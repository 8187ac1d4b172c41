/*
 * Holds the comparison of a sample with a standard and turns it into JSON and back. The
 * constructor takes live wrappers or stored JSON, and readSide settles for each side which of them
 * it got. On the way out toDbJSON writes the source of each wrapper with the index of its chosen
 * colour, from which readSide builds the wrapper again.
 */
import { ADBase } from '@/color/ADBase';
import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import { Product } from '@/color/Product';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { Scan } from '@/color/Scan';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import { isRecord, toNumber, toRecord } from '@/lib/json';
import { PaletteItem } from './PaletteItem';

interface ColorDifference {
  type: DeltaFormula;
  result: number;
}

interface InspectionExtraData {
  notes?: string;
  [key: string]: unknown;
}

/**
 * Stands in when the source has no usable deltaE, so that readers of deltaE need no check for
 * null.
 */
const unknownDifference: ColorDifference = { type: 'de_2000', result: 500 };

/**
 * Checks that both keys are there, not what they hold.
 */
const isColorDifference = (json: unknown): json is ColorDifference =>
  isRecord(json) && 'type' in json && 'result' in json;

const isSerializable = (value: unknown): value is { toAppDataJSON(): unknown } =>
  isRecord(value) && typeof value.toAppDataJSON === 'function';

const isWrapper = (value: unknown): value is ColorWrapper =>
  isRecord(value) && typeof value.selectedColor === 'function';

/**
 * Stored JSON goes before a live wrapper. Null, which sourceJSON writes for a side without a
 * source, leaves the side undefined unless a wrapper came along.
 */
function readSide(json: unknown, colorIndex: unknown, wrapper: unknown): ColorWrapper | undefined {
  if (!json) return isWrapper(wrapper) ? wrapper : undefined;
  const child = InspectionResult.childFromAppDataJSON(json);
  return child && new ProductWithSelectedColor(child, toNumber(colorIndex));
}

/**
 * A PaletteItem that serves as the wrapper itself is stored as the product or scan within it,
 * since that is what its product getter returns.
 */
function sourceJSON(wrapper?: ColorWrapper): unknown {
  const source = wrapper?.product;
  return isSerializable(source) ? source.toAppDataJSON() : null;
}

/** A stored comparison of two colours. */
export class InspectionResult extends ADBase {
  sampleWrapper?: ColorWrapper;
  standardWrapper?: ColorWrapper;
  deltaE: ColorDifference;
  extra_data: InspectionExtraData;

  /** Takes the wrappers of both colours, or the stored form of a comparison. */
  constructor(source?: unknown) {
    super(source);
    const stored = toRecord(source);
    this.deltaE = isColorDifference(stored.deltaE) ? stored.deltaE : unknownDifference;
    this.extra_data = isRecord(stored.extra_data) ? stored.extra_data : { notes: '' };
    this.sampleWrapper = readSide(stored.sample, stored.sampleColorIndex, stored.sampleWrapper);
    this.standardWrapper = readSide(stored.standard, stored.standardColorIndex, stored.standardWrapper);
  }

  /** What one side compared. Nothing for a kind that this version doesn't know. */
  static childFromAppDataJSON(json: unknown): ColorContainer | undefined {
    const { paletteID, batch, serial, uuid } = toRecord(json);
    // The order matters: uuid is asked last, so that a scan with batch and serial is read as a
    // scan even if it has a uuid too.
    if (paletteID) return new PaletteItem(json);
    if (batch && serial) return new Scan(json);
    return uuid ? Product.fromAppDataJSON(json) : undefined;
  }

  static fromAppDataJSON(json: unknown, isSynced = true): InspectionResult {
    // Assigned after the constructor has run, so this value wins over an isSynced in the JSON.
    return Object.assign(new InspectionResult(json), { isSynced });
  }

  static fromDbJSONString(text: string): InspectionResult {
    return InspectionResult.fromAppDataJSON(JSON.parse(text));
  }

  toDbJSON() {
    const { sampleWrapper, standardWrapper, deltaE, extra_data } = this;
    return {
      ...this.baseToServerJSON(),
      model_type: 'inspection',
      sample: sourceJSON(sampleWrapper),
      sampleColorIndex: sampleWrapper?.selectedIndex ?? 0,
      standard: sourceJSON(standardWrapper),
      standardColorIndex: standardWrapper?.selectedIndex ?? 0,
      deltaE,
      extra_data,
    };
  }

  toDbJSONString(): string {
    return JSON.stringify(this.toDbJSON());
  }

  toServerJSON() {
    return this.toDbJSON();
  }

  toAppDataJSON() {
    return this.toDbJSON();
  }
}
