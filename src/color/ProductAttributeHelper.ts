/*
 * Builds display lines from the attributes of whatever provider it is given. The formats of the
 * caller come first, then default formats chosen by vendor, then a title, so displayStrings has a
 * line even for an item without attributes. Attributes are not stored here but asked of the
 * provider at each lookup.
 */
import { AttributeReader } from './AttributeReader';
import type { FilterDescriptor } from './FilterDescriptor';

/** A product, or any other colour item that may have attributes. */
export interface AttributeProvider {
  /**
   * Both methods are optional: without attributes the helper sees an empty list, and without a
   * title it uses its inherited one.
   */
  attributes?(): FilterDescriptor[];
  title?(): string | undefined;
}

type Format = string | null | undefined;

/** A package can bring its own lines for naming a product. */
interface SubscriptionWithFormats {
  extras?: { header?: Format; secondary?: Format; line_3?: Format } | null;
}

const corvaneBookKey = 'CORVANE® Book';

/**
 * A Set keeps the first of equal texts and their order.
 */
const distinct = (texts: string[]) => [...new Set(texts)];

/** Turns the attributes of a product into the lines of text that lists, cards and exports show. */
export class ProductAttributeHelper extends AttributeReader {
  constructor(readonly provider?: AttributeProvider | null) {
    super();
  }

  static findVal(provider: AttributeProvider | null | undefined, key?: string | null): string | undefined {
    return key ? new ProductAttributeHelper(provider).valForAttr(key) : undefined;
  }

  override attributes(): FilterDescriptor[] {
    return this.provider?.attributes?.() ?? [];
  }

  isCorvaneProduct(): boolean {
    return this.lowerCaseVendor().includes('corvane');
  }

  /**
   * Has to match as a whole, whereas the other vendor checks accept the name anywhere in the text.
   */
  isRALProduct(): boolean {
    return this.lowerCaseVendor() === 'ral color';
  }

  isOrvikProduct(): boolean {
    return this.lowerCaseVendor().includes('orvik');
  }

  isPelmontProduct(): boolean {
    return this.lowerCaseVendor().includes('pelmont-oster');
  }

  isPelmontVerdaneProduct(): boolean {
    const collection = this.collection()?.toLowerCase() ?? '';
    return this.isPelmontProduct() && ['verdane', 'designer'].some((name) => collection.includes(name));
  }

  /**
   * `format` is an attribute key, or a text with keys in braces like "{vendor} • {collection}". The text
   * between two keys stands only when both have a value.
   */
  processFormatString(format: Format): string | null | undefined {
    if (!format) return undefined;
    // The capture group keeps the keys in the result, so texts stand at even and keys at odd
    // positions: "{vendor} • {collection}" gives "", "vendor", " • ", "collection", "". A single
    // part means no braces, and the whole format is the key.
    const parts = format.split(/\{(.*?)\}/);
    if (parts.length === 1) return this.valForAttr(format);

    const texts = parts.filter((_, index) => index % 2 === 0);
    const values = parts.filter((_, index) => index % 2 === 1).map((key) => this.valForAttr(key));
    const found = values.flatMap((value) => value || []);
    if (found.length === 0) return null;
    // A lone value stands without any text around it, whichever key it came from.
    if (found.length === 1) return found[0];

    let line = '';
    values.forEach((value, index) => {
      if (!value) return;
      // After a gap the separator gives way to one blank, or to nothing at the start of the line.
      // "{vendor} • {brand} / {code}." with only Acme and C1 grows from "Acme" to "Acme C1", then
      // gets its full stop.
      const isNextToPrevious = index === 0 || values[index - 1];
      line += (isNextToPrevious ? texts[index] : line && ' ') + value;
    });
    return values.at(-1) ? line + texts.at(-1) : line;
  }

  processFormatStrings(formats: readonly Format[]): string[] {
    // Formats that yield null, undefined or an empty text leave no line.
    return formats.flatMap((format) => this.processFormatString(format) || []);
  }

  corvaneDisplayStrings(): string[] {
    if (!this.isCorvaneProduct()) {
      return this.processFormatStrings(['code', 'name', '{vendor} • {collection}']);
    }
    const hasBook = this.attributes().some(({ k }) => k === corvaneBookKey);
    return this.processFormatStrings(['code', 'name', hasBook ? `{${corvaneBookKey}}` : '{collection}']);
  }

  displayStrings(formats?: readonly Format[] | null): string[] {
    const lines = formats ? this.processFormatStrings(formats) : [];
    if (lines.length > 0) return distinct(lines);

    const defaultLines = this.isCorvaneProduct()
      ? this.corvaneDisplayStrings()
      : this.processFormatStrings(['name', 'code', '{vendor} • {collection}']);
    return defaultLines.length > 0 ? distinct(defaultLines) : [this.provider?.title?.() || this.title()];
  }

  displayStringsWithSubscription(subscription?: SubscriptionWithFormats | null): string[] {
    const { header, secondary, line_3 } = subscription?.extras ?? {};
    // Without a subscription all three formats are undefined, so displayStrings goes on to its
    // defaults.
    return this.displayStrings([header, secondary, line_3]);
  }

  private lowerCaseVendor(): string {
    return this.vendor()?.toLowerCase() ?? '';
  }
}
