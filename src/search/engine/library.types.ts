/** Rows of a product database, as the search and its callers read them. */

export interface ProductRow {
  id: number;
  uuid: string;
  is_inspiration: number;
  name: string | null;
  code: string | null;
  hex: string | null;
  vendor_order: number | null;
  saturation: number | null;
  brightness: number | null;
  hue: number | null;
}

/** One Lab of a product colour: `d50_l`, `d50_a` and `d50_b` stand under the row's own illuminant and observer. */
export interface ColorRow {
  id: number;
  product_id: number;
  product_uuid: string;
  d50_l: number;
  d50_a: number;
  d50_b: number;
  illuminant: string;
  observer: string;
  batch: string;
  model: string | null;
  hex: string | null;
  name: string | null;
  comp: number | null;
  composition_position: number | null;
}

export interface FilterRow {
  id: number;
  product_id: number;
  product_uuid: string;
  key: string;
  val: string;
  key_translated: string | null;
  val_translated: string | null;
  kv_hash: string;
}

export interface AttributeRow {
  id: number;
  product_id: number;
  product_uuid: string;
  key: string;
  val: string | null;
  val_translated: string | null;
}

export interface ImageRow {
  id: number;
  product_id: number;
  product_uuid: string;
  key: string;
  url: string;
}

/** The reflectance curve of one colour of a product. */
export interface CurveRow {
  product_id: number;
  composition_position: number;
  start: number;
  step: number;
  /** JSON list of fractions. */
  curve: string;
}

export interface ProductRowSet {
  product: ProductRow;
  colors: ColorRow[];
  filters: FilterRow[];
  attributes: AttributeRow[];
  images: ImageRow[];
  curves?: CurveRow[];
}

/** A filter value of a library. */
export interface LibraryFilter {
  k: string;
  v: string;
  kt: string | null;
  vt: string | null;
}
