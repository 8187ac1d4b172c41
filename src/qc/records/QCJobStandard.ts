/*
 * Keeps a colour standard as one JSON text with a type that says whether scans or a product define
 * it, and derives colours, hex values and batches from them. The setters replace type and text
 * together and then call `standardChanged`, so that a subclass can drop what it had cached. Parsed
 * values are memoised by the text, which means a change has to replace the text; altering a parsed
 * object would go unnoticed in storage. The functions for scans and averages also serve the
 * samples of a run.
 */
import { averageOfScans } from '@/color/averaging/averageOfScans';
import type { ColorProvider } from '@/color/ColorProvider';
import { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { Product } from '@/color/Product';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';
import { jsonMemo } from './jsonMemo';
import { parseStored, stringifyRemoteJSON } from './parseStored';
import { QCBaseModel } from './QCBaseModel';

/**
 * These numbers are stored in rows and sent to the cloud, so existing records depend on them.
 */
export enum ColorStandardType {
  Scan = 0,
  Product = 1,
}

/** The scans of a standard or of samples as columns hold them, with their average. Empty slots are null. */
export const scansToJSON = (scans: readonly (ColorReading | null)[]): JsonRecord => ({
  scans: scans.map((scan) => scan?.toJSON() ?? null),
  centroid: averageOfScans(scans)?.toJSON(),
});

/**
 * Keeps the position of each slot: [a, null, b] stays three long.
 */
export const readScans = (stored: JsonRecord): (ColorReading | null)[] =>
  toList(stored.scans).map((scan) => (scan ? ColorReading.fromJSON(scan) : null));

/** The stored average, or that of the scans where an older record has none. */
export function averageWrapper(
  stored: JsonRecord,
  scans: readonly (ColorReading | null)[],
): ColorWrapper | undefined {
  // A stored average wins over the scans beside it, so whoever writes other scans must write their
  // average too, as `scansToJSON` does.
  const average = stored.centroid ? ColorReading.fromJSON(stored.centroid) : averageOfScans(scans);
  return average?.asWrapper();
}

/**
 * The key of the four memos below. The type is no part of it, so callers check the type before
 * they ask for scans, an average or a product.
 */
const textOf = ({ _colorStandardJSON }: QCJobStandard) => _colorStandardJSON;

const jsonOf = jsonMemo(textOf, ({ _colorStandardJSON }: QCJobStandard) =>
  toRecord(parseStored(_colorStandardJSON)),
);

/**
 * Empty slots are dropped here, so [a, null, b] gives [a, b] and an index no longer tells the
 * slot.
 */
const scansOf = jsonMemo(textOf, ({ colorStandardJSON }: QCJobStandard) =>
  readScans(colorStandardJSON).filter((scan) => scan !== null),
);

const averageOf = jsonMemo(textOf, (record: QCJobStandard) =>
  averageWrapper(record.colorStandardJSON, scansOf(record)),
);

/**
 * Expects a product in the JSON; `standardWrapper` makes sure of that first.
 */
const productOf = jsonMemo(textOf, ({ colorStandardJSON: { product } }: QCJobStandard) =>
  Product.fromAppDataJSON(product).asWrapper(),
);

/** A record with the colour that samples are held against. What is read of it is the same object until it changes. */
export abstract class QCJobStandard extends QCBaseModel {
  colorStandardType = ColorStandardType.Scan;
  _colorStandardJSON = '{}';

  /** For what a record keeps of its standard. */
  protected standardChanged(): void {}

  get colorStandardJSON(): JsonRecord {
    return jsonOf(this);
  }

  /** Null when a product defines the standard. */
  get colorStandardScans(): ColorReading[] | null {
    return this.colorStandardType === ColorStandardType.Scan ? scansOf(this) : null;
  }
  /**
   * Null is ignored, but an empty list is not: it replaces the standard with one that has no
   * scans, and `hasColorStandardDefinition` turns false. The hook comes last, when type and text
   * are both new.
   */
  set colorStandardScans(scans: readonly ColorReading[] | null) {
    if (!scans) return;
    this.colorStandardType = ColorStandardType.Scan;
    this._colorStandardJSON = JSON.stringify(scansToJSON(scans));
    this.standardChanged();
  }

  get colorStandardProduct(): Product | null {
    const { product } = this.colorStandardJSON;
    return this.colorStandardType === ColorStandardType.Product && product
      ? Product.fromAppDataJSON(product)
      : null;
  }
  /**
   * The whole text is replaced, so scans of an earlier standard don't linger beside the product.
   * Null leaves the standard as it is.
   */
  set colorStandardProduct(product: Product | null) {
    if (!product) return;
    this.colorStandardType = ColorStandardType.Product;
    this._colorStandardJSON = JSON.stringify({ product: product.toAppDataJSON() });
    this.standardChanged();
  }

  /**
   * A list of empty slots alone defines nothing, hence the look at each entry and not at the
   * length.
   */
  get isDefinedUsingScan(): boolean {
    return (
      this.colorStandardType === ColorStandardType.Scan && toList(this.colorStandardJSON.scans).some(Boolean)
    );
  }

  get isDefinedUsingProduct(): boolean {
    return this.colorStandardType === ColorStandardType.Product && Boolean(this.colorStandardJSON.product);
  }

  get hasColorStandardDefinition(): boolean {
    return this.isDefinedUsingScan || this.isDefinedUsingProduct;
  }

  /**
   * Undefined until there is a real definition, whatever the type says. `standard` and
   * `colorStandardHex` pass that undefined on.
   */
  get standardWrapper(): ColorWrapper | undefined {
    if (this.isDefinedUsingScan) return averageOf(this);
    return this.isDefinedUsingProduct ? productOf(this) : undefined;
  }

  get standard(): ColorProvider | undefined {
    return this.standardWrapper?.selectedColor();
  }

  colorStandardHex(
    illuminant: Illuminant,
    observer: Observer,
    batch: string | null = null,
  ): string | undefined {
    return this.standard?.labColor(illuminant, observer, { batch }).hex();
  }

  /**
   * Only the first scan or the first colour of the product is asked. An entry without a batch
   * turns into an empty list, which `flatMap` drops. For scans, duplicates go too: batches 'a',
   * null and 'a' give ['a']. With no standard the result is an empty list.
   */
  get standardBatches(): string[] {
    if (this.isDefinedUsingScan) {
      const [first] = this.colorStandardScans ?? [];
      return [...new Set(first?.batched_labs.flatMap(({ batch }) => batch || []))];
    }
    const [color] = this.colorStandardProduct?.colors() ?? [];
    return (
      color
        ?.toColorSearchTerm()
        .batchedLabs()
        ?.flatMap(({ batch }) => batch || []) ?? []
    );
  }

  /**
   * Writes the fields directly and doesn't call `standardChanged`. Returning `this` lets the
   * factories of the subclasses chain their own reading after it.
   */
  protected override readAppData(json: JsonRecord, isSynced: number): this {
    super.readAppData(json, isSynced);
    this.colorStandardType = toNumber(json.colorStandardType) ?? ColorStandardType.Scan;
    this._colorStandardJSON = stringifyRemoteJSON(json.colorStandard);
    return this;
  }

  /**
   * A row already holds text, which is taken over unparsed; the cost of parsing comes with the
   * first use.
   */
  protected override readRow(row: JsonRecord): this {
    super.readRow(row);
    this.colorStandardType = toNumber(row.colorStandardType) ?? ColorStandardType.Scan;
    this._colorStandardJSON = toText(row.colorStandardJSON) ?? '{}';
    return this;
  }

  /**
   * Sends the parsed object under `colorStandard`, the key that `readAppData` turns back into
   * text.
   */
  override toAppDataJSON(): JsonRecord {
    const { colorStandardType, colorStandardJSON: colorStandard } = this;
    return { ...super.toAppDataJSON(), colorStandardType, colorStandard };
  }
}
