import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { type JsonRecord, toList, toRecord, toText } from '@/lib/json';
import { laterTime, ProductCompositionDetail } from './ProductCompositionDetail';

const toTexts = (json: unknown): string[] => toList(json).flatMap((value) => toText(value) ?? []);

/**
 * Colours that came from a list may share the moment at which they were entered, or have none. All phones move them on
 * in the same way, and the first change of the product stores these times.
 */
function readColors(json: unknown): ProductCompositionDetail[] {
  const keys = new Set<string>();
  return toList(json).map((item) => {
    const color = new ProductCompositionDetail(item);
    while (keys.has(color.key)) color.created_at = laterTime(color.created_at, 1);
    keys.add(color.key);
    return color;
  });
}

/** A product of a cloud library, whose colours the library manager measures. */
export class LibraryProduct {
  /** Its library comes first. */
  collection_uuids: string[];
  product_uuid?: string;
  dbid: string;
  product_attributes: JsonRecord[];
  product_images: JsonRecord[];
  filters: unknown;
  sorts: JsonRecord;
  updated_at?: string;
  created_at?: string;
  composition_details: ProductCompositionDetail[];

  constructor(json: unknown) {
    const source = toRecord(json);
    this.collection_uuids = toTexts(source.collection_uuids);
    this.product_uuid = toText(source.product_uuid);
    this.dbid = toText(source.dbid) ?? '';
    this.product_attributes = toList(source.product_attributes).map(toRecord);
    this.product_images = toList(source.product_images).map(toRecord);
    this.filters = source.filters;
    this.sorts = toRecord(source.sorts);
    this.updated_at = toText(source.updated_at);
    this.created_at = toText(source.created_at);
    this.composition_details = readColors(source.composition_details);
  }

  /** To be edited in the place of a product that is on the screen. */
  copy(): LibraryProduct {
    const composition_details = this.composition_details.map((detail) => detail.copy());
    return Object.assign(new LibraryProduct({}), this, { composition_details });
  }

  /** As it is stored. */
  withoutBlankDetails(): LibraryProduct {
    const stored = this.copy();
    stored.composition_details = stored.composition_details.filter(({ isBlankDetail }) => !isBlankDetail);
    return stored;
  }

  attrValForKey(key: string): string | undefined {
    const wanted = key.toLowerCase();
    const attribute = this.product_attributes.find(
      ({ attr_key }) => toText(attr_key)?.toLowerCase() === wanted,
    );
    return toText(attribute?.attr_value);
  }

  /** In the form of which display strings are made. */
  attributes(): (FilterDescriptor & JsonRecord)[] {
    return this.product_attributes.map((attribute) => {
      const key = toText(attribute.attr_key) ?? '';
      const value = toText(attribute.attr_value);
      return { ...attribute, k: key, kv: key, v: value, vt: value };
    });
  }

  productGroupID(): string {
    return this.collection_uuids[0] ?? '';
  }

  name(): string {
    return this.attrValForKey('name') ?? '-';
  }

  code(): string {
    return this.attrValForKey('code') ?? '-';
  }

  urlForImageWithKey(key: string): string | undefined {
    return toText(this.product_images.find(({ image_key }) => image_key === key)?.url);
  }

  get hex_colors(): string[] {
    return this.composition_details.flatMap(({ isBlankDetail, hex }) => (isBlankDetail ? [] : (hex ?? [])));
  }

  get image_url(): string | undefined {
    return this.urlForImageWithKey('full') ?? toText(this.product_images[0]?.url);
  }
}
