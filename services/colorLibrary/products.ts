/*
 * Finds the products of some groups page by page and shapes each for the answer. A product's name
 * and nominal colour are not stored but follow from its number alone, so the same number looks
 * alike in every group; only the colours set for it come from its row. Deleted products are left
 * out here, and the answer for their group lists them instead.
 */
import { Rgb } from '@/color-science/Rgb';
import { type NamedColor, sampleColors } from '../../tools/libraries/products/sampleColors';
import { uuidOf } from '../../tools/libraries/products/sampleProduct';
import type { ServiceDatabase } from '../store/openDatabase';
import type { ServiceSet } from '../store/ServiceSet';

/**
 * A row of library_products with the name of its group joined to it.
 */
interface ProductRow {
  id: string;
  group_id: string;
  group_name: string;
  /** From 1. */
  number: number;
  created_at: number;
  updated_at: number;
  colors_json: string;
}

/**
 * Made at the first need and then kept as long as the process runs.
 */
let colors: NamedColor[] | undefined;

/** What a product is called and looks like, measured or not. */
export function nominalColor(number: number): NamedColor {
  colors ??= sampleColors(5000);
  // Numbers past the end of the list begin it again with a counter behind the name. With 5000
  // colours, 5000 is the last one in round 0, and 5001 is the first again with " 2" added. Numbers
  // must start at 1, as 0 would lead to index -1.
  const round = Math.floor((number - 1) / colors.length);
  const { name, hex } = colors[(number - 1) % colors.length];
  return { name: round === 0 ? name : `${name} ${round + 1}`, hex };
}

function toAnswer({ url }: ServiceSet, row: ProductRow) {
  const { id, number } = row;
  const { name, hex } = nominalColor(number);
  const { hue, saturation, brightness } = Rgb.fromHex(hex).toHSB();
  const code = `A${number}`;
  // Written as a plain object and turned into key and value pairs below. The values are texts,
  // hence String for sort_order, which counts from 0 while vendor_order counts from 1.
  const attributes = {
    name,
    code,
    vendor: 'Example Coatings',
    collection: row.group_name,
    sort_order: String(number - 1),
  };
  // One product in four has a picture: numbers 2, 6, 10 and so on. The others get an empty list.
  const hasPicture = number % 4 === 2;
  return {
    dbid: id,
    product_uuid: uuidOf(id),
    collection_uuids: [row.group_id],
    product_images: hasPicture ? [{ image_key: 'full', url: `${url}/files/library/tin.jpg` }] : [],
    filters: [],
    product_attributes: Object.entries(attributes).map(([attr_key, attr_value]) => ({
      attr_key,
      attr_value,
    })),
    sorts: {
      brightness: Math.round(brightness),
      code,
      hue: Math.round(hue),
      name,
      saturation: Math.round(saturation),
      vendor_order: number,
    },
    created_at: new Date(row.created_at).toISOString(),
    updated_at: new Date(row.updated_at).toISOString(),
    composition_details: JSON.parse(row.colors_json),
  };
}

interface ProductQuery {
  groups: readonly string[];
  /** Only what has changed later. */
  after: number;
  /**
   * How many products to skip, not a page number.
   */
  from: number;
  size: number;
}

/** One page of the products that are asked for, the latest change last, and how many there are in all. */
export function searchProducts(set: ServiceSet, { groups, after, from, size }: ProductQuery) {
  const { database }: { database: ServiceDatabase } = set;
  // json_each lets a single parameter hold a list of any length, and an empty list finds nothing.
  // The comparison is strict, so a caller that passes the latest time it has seen doesn't get that
  // product again.
  const condition = 'group_id IN (SELECT value FROM json_each(?)) AND is_deleted = 0 AND updated_at > ?';
  const values = [JSON.stringify(groups), after];
  // Uses the same condition and values as the page below, but no limit, so the count covers all
  // pages.
  const counted = database.get<{ count: number }>(
    `SELECT count(*) AS count FROM library_products WHERE ${condition}`,
    ...values,
  );
  // The inner search needs the index alone, so a late page costs no more than the first.
  const rows = database.all<ProductRow>(
    `SELECT product.*, library_groups.name AS group_name
     FROM library_products product JOIN library_groups ON library_groups.id = group_id
     WHERE product.rowid IN (
       SELECT rowid FROM library_products WHERE ${condition} ORDER BY updated_at, id LIMIT ? OFFSET ?)
     ORDER BY product.updated_at, product.id`,
    ...values,
    size,
    from,
  );
  return { count: counted?.count ?? 0, docs: rows.map((row) => toAnswer(set, row)) };
}
