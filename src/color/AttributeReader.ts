import { extractTitle } from './extractTitle';
import type { FilterDescriptor } from './FilterDescriptor';
import { shortenName } from './shortenName';

/** The texts that a list of attributes holds under well-known keys. */
export abstract class AttributeReader {
  abstract attributes(): FilterDescriptor[];

  valForAttr(key: string): string | undefined {
    const wanted = key.toLowerCase();
    const attribute = this.attributes().find(({ k }) => k.toLowerCase() === wanted);
    return attribute?.vt || attribute?.v;
  }

  name(): string | undefined {
    return this.valForAttr('name') || this.valForAttr('colour name');
  }

  /** Nothing when it only repeats the name, as many libraries do. */
  code(): string | null {
    const code = this.valForAttr('code');
    return !code || code === this.name() ? null : code;
  }

  collection(): string | undefined {
    return this.valForAttr('collection');
  }

  vendor(): string | undefined {
    return this.valForAttr('vendor');
  }

  brand(): string | undefined {
    return this.valForAttr('brand');
  }

  category(): string | undefined {
    return this.valForAttr('category');
  }

  title(): string {
    return extractTitle(this);
  }

  shortName(): string {
    return shortenName(this.name() || 'Product');
  }

  /** The name and, when it says more, the code. */
  multiLineTitle(): string[] {
    return [this.name(), this.code()].flatMap((line) => line || []);
  }

  collectionVendorText(): string[] {
    return [this.vendor(), this.collection()].flatMap((text) => text || []);
  }
}
