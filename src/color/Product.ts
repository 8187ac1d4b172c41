/*
 * Models a library product with its colours, pictures, attributes and filters. It is read from two
 * JSON forms: search answers with full attribute descriptors, and app data with one-entry
 * attribute records, which toAppDataJSON writes as well. The display methods work on attributes(),
 * not on the raw product_attributes, so keys hidden or reworded there are so for lookups and
 * filter merging too.
 */
import { isRecord, toList, toRecord, toText } from '@/lib/json';
import { AttributeReader } from './AttributeReader';
import type { ColorSearchTerm } from './ColorProvider';
import type { ColorContainer } from './ColorWrapper';
import { type FilterDescriptor, readFilterDescriptors } from './FilterDescriptor';
import { ProductColor } from './ProductColor';
import { ProductWithSelectedColor } from './ProductWithSelectedColor';

/** Libraries write keys as words joined by "_". */
const withBlanks = (key: string) => key.replaceAll('_', ' ');

const toDisplayed = ({ k, kt, v, vt, vals }: FilterDescriptor): FilterDescriptor => ({
  k: withBlanks(k),
  kt: withBlanks(kt || k),
  v,
  vt,
  vals,
});

/**
 * With one side empty the other stands alone, so no stray comma appears.
 */
const joinValues = (first?: string, second?: string) =>
  first && second ? `${first}, ${second}` : first || second;

/** From the kind of picture to its address, one entry. */
type ProductImage = Readonly<Record<string, string>>;

/**
 * Only the first value is checked, because images() reads only that one. An empty record fails the
 * test.
 */
const isProductImage = (value: unknown): value is ProductImage =>
  isRecord(value) && typeof Object.values(value)[0] === 'string';

/** One product of a library, such as a paint colour. */
export class Product extends AttributeReader implements ColorContainer {
  uuid = '';
  source?: string;
  /**
   * Undefined means that the source had no filter list; an empty array means that it had an empty
   * one. The saved form leaves the key out only for undefined.
   */
  filters?: FilterDescriptor[] = [];
  product_colors: ProductColor[] = [];
  product_attributes: FilterDescriptor[] = [];
  product_images: ProductImage[] = [];
  selectedColorIndex = 0;
  delta_e?: number;

  /** Reads the form in which searches answer. */
  static fromJSON(json: unknown): Product {
    const product = Product.fromProductServerJSON(json);
    product.source = toText(toRecord(json).source);
    return product;
  }

  static fromProductServerJSON(json: unknown): Product {
    const { uuid, filters, colors, imgs, product_attributes } = toRecord(json);
    const product = new Product();
    product.uuid = toText(uuid) ?? '';
    product.filters = Array.isArray(filters) ? readFilterDescriptors(filters) : undefined;
    product.product_colors = toList(colors).map(ProductColor.fromJSON);
    product.product_images = toList(imgs).filter(isProductImage);
    product.product_attributes = readFilterDescriptors(product_attributes);
    return product;
  }

  /** Reads the form in which palettes, comparisons and quality control keep products. */
  static fromAppDataJSON(json: unknown): Product {
    const { uuid, source, filters, colors, imgs, attrs } = toRecord(json);
    const product = new Product();
    product.uuid = toText(uuid) ?? '';
    product.source = toText(source);
    product.filters = readFilterDescriptors(filters);
    product.product_colors = toList(colors).map(ProductColor.fromAppDataJSON);
    product.product_images = toList(imgs).filter(isProductImage);
    // Each saved attribute counts with its first entry only. { "Colour Name": "Red" } becomes k
    // and kt "Colour Name" with v and vt "Red", since the raw key and value are not in this form.
    product.product_attributes = toList(attrs)
      .flatMap((attribute) => Object.entries(toRecord(attribute)).slice(0, 1))
      .map(([k, value]) => ({ k, kt: k, v: toText(value) ?? '', vt: toText(value) ?? '' }));
    return product;
  }

  /**
   * Empty colours and images are left out altogether. The hex comes from the Lab of the first
   * colour, not from its own hex field.
   */
  toAppDataJSON() {
    const { uuid, source, filters, product_colors, product_images, product_attributes } = this;
    return {
      uuid,
      source,
      ...(filters && { filters }),
      ...(product_colors.length > 0 && {
        hex: product_colors[0].labColor().hex(),
        colors: product_colors.map((color) => color.toAppDataJSON()),
      }),
      ...(product_images.length > 0 && { imgs: product_images }),
      attrs: product_attributes.map(({ k, kt, v, vt }) => ({ [kt || k]: vt || v || '' })),
    };
  }

  override attributes(): FilterDescriptor[] {
    // The filter must run before toDisplayed, which would turn the key into "sort order".
    return this.product_attributes.filter(({ k }) => k !== 'sort_order').map(toDisplayed);
  }

  /** The filter values that no attribute shows already; values of one key are joined. */
  displayableFilters(): FilterDescriptor[] {
    // Both sides are compared with blanks for "_" and in lower case, so "colour_name" and "Colour
    // Name" are the same key.
    const attributeKeys = new Set(this.attributes().map(({ k }) => k.toLowerCase()));
    const merged = new Map<string, FilterDescriptor>();
    for (const filter of (this.filters ?? []).map(toDisplayed)) {
      const key = filter.k.toLowerCase();
      if (attributeKeys.has(key)) continue;
      const first = merged.get(key);
      // Setting an existing key again keeps its place in a Map, so the result follows the first
      // appearance of each key. The first filter also supplies k, kt and vals.
      merged.set(
        key,
        first ? { ...first, v: joinValues(first.v, filter.v), vt: joinValues(first.vt, filter.vt) } : filter,
      );
    }
    return [...merged.values()];
  }

  displayStrings(): string[] {
    // Missing and empty lines become empty arrays, which flatMap removes, so they do not use up
    // any of the five places.
    return [...this.multiLineTitle(), ...this.collectionVendorText(), this.category()]
      .flatMap((line) => line || [])
      .slice(0, 5);
  }

  images(): string[] {
    return this.product_images.map((image) => Object.values(image)[0]);
  }

  hasImage(): boolean {
    return this.product_images.length > 0;
  }

  colors(): ProductColor[] {
    return this.product_colors;
  }

  selectedColor(): ProductColor | null {
    // An index outside the list gives null instead of failing.
    return this.product_colors[this.selectedColorIndex] ?? null;
  }

  get productWithSelectedColor(): ProductWithSelectedColor<Product> {
    return this.asWrapper();
  }

  asWrapper(): ProductWithSelectedColor<Product> {
    return new ProductWithSelectedColor(this, 0);
  }

  toColorSearchTerm(index = 0): ColorSearchTerm | undefined {
    // An index outside the list falls back to the first colour; only a product without colours
    // gives undefined.
    return (this.product_colors[index] ?? this.product_colors[0])?.toColorSearchTerm();
  }
}
