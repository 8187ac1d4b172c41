/*
 * Reads products and what belongs to them from the SQLite library. Colours are joined with the
 * names behind their ids, while filters, attributes and images share one query pattern.
 * `getRowSets` puts these together by first turning uuids into products and then using the numeric
 * product ids to fetch and group the children.
 */
import { groupBy } from '@/lib/groupBy';
import type { SqlConnection, SqlValue } from '@/platform/database/types';
import type {
  AttributeRow,
  ColorRow,
  CurveRow,
  FilterRow,
  ImageRow,
  ProductRow,
  ProductRowSet,
} from './library.types';
import { selectRows } from './selectRows';

/**
 * Placeholders for an IN list: three values give "?, ?, ?". An empty list gives an empty text, and
 * SQLite accepts the resulting `IN ()` as matching nothing.
 */
export const marks = (values: readonly unknown[]) => values.map(() => '?').join(', ');

/**
 * Looks in SQLite's own schema table, where a view of the same name wouldn't count.
 */
export async function hasTable(connection: SqlConnection, name: string): Promise<boolean> {
  const sql = "SELECT name FROM sqlite_master WHERE type = 'table' AND name = ?";
  return (await selectRows(connection, sql, [name])).length > 0;
}

/**
 * The type asks for a column for each field of `ColorRow`, so a field added there doesn't compile
 * until it is mapped here. The aliases are those of the joins in `selectColorRows`.
 */
const colorColumns: Record<keyof ColorRow, string> = {
  id: 'pc.id',
  product_id: 'pc.product_id',
  product_uuid: 'p.uuid',
  d50_l: 'pc.d50_l',
  d50_a: 'pc.d50_a',
  d50_b: 'pc.d50_b',
  illuminant: 'i.name',
  observer: 'o.name',
  batch: 'b.name',
  model: 'pc.model',
  hex: 'pc.hex',
  name: 'pc.name',
  comp: 'pc.comp',
  composition_position: 'pc.composition_position',
};

/**
 * Colour rows with the names of their batch, illuminant and observer; `condition` names the row `pc`. A page has
 * hundreds, which take half the time as one text.
 */
export async function selectColorRows(
  connection: SqlConnection,
  condition: string,
  values: readonly SqlValue[],
): Promise<ColorRow[]> {
  // Inserting the array into the SQL text joins its items with commas, which yields the
  // alternating names and values that `json_object` takes.
  const pairs = Object.entries(colorColumns).map(([name, column]) => `'${name}', ${column}`);
  // An aggregate without GROUP BY returns one row even when nothing matches, then with the text
  // "[]", so taking the first row works for an empty result too.
  const [{ rows }] = await selectRows<{ rows: string }>(
    connection,
    `SELECT json_group_array(json_object(${pairs})) AS rows
     FROM product_colors pc
     JOIN products p ON p.id = pc.product_id
     JOIN enum_batch b ON b.id = pc.batch_id
     JOIN enum_illuminant i ON i.id = pc.illuminant_id
     JOIN enum_observer o ON o.id = pc.observer_id
     WHERE ${condition}`,
    values,
  );
  return JSON.parse(rows);
}

export async function getProductsByUuids(
  connection: SqlConnection,
  uuids: readonly string[],
): Promise<Map<string, ProductRow>> {
  if (uuids.length === 0) return new Map();
  const sql = `SELECT * FROM products WHERE uuid IN (${marks(uuids)})`;
  const rows = await selectRows<ProductRow>(connection, sql, uuids);
  return new Map(rows.map((row) => [row.uuid, row]));
}

/** Everything about some products, in the given order; unknown ones are left out. */
export async function getRowSets(
  connection: SqlConnection,
  uuids: readonly string[],
): Promise<ProductRowSet[]> {
  const found = await getProductsByUuids(connection, uuids);
  // Follows the order of the uuids rather than that of the query; a uuid given twice appears
  // twice.
  const products = uuids.flatMap((uuid) => found.get(uuid) ?? []);
  const ids = products.map(({ id }) => id);
  // `table` and `columns` go into the SQL as plain text and must therefore be fixed names from the
  // code. The ids are bound as values.
  const selectChildren = async <Row extends { product_id: number }>(table: string, columns: string) => {
    const sql = `SELECT child.id, product_id, p.uuid AS product_uuid, ${columns}
      FROM ${table} child JOIN products p ON p.id = product_id WHERE product_id IN (${marks(ids)})`;
    return groupBy(await selectRows<Row>(connection, sql, ids), ({ product_id }) => product_id);
  };
  const [colorRows, filters, attributes, images] = await Promise.all([
    selectColorRows(connection, `pc.product_id IN (${marks(ids)})`, ids),
    selectChildren<FilterRow>('product_filters', 'key, val, key_translated, val_translated, kv_hash'),
    selectChildren<AttributeRow>('product_attributes', 'key, val, val_translated'),
    selectChildren<ImageRow>('product_images', 'key, url'),
  ]);
  const colors = groupBy(colorRows, ({ product_id }) => product_id);
  // A product without children of some kind gets an empty list for it.
  return products.map((product) => ({
    product,
    colors: colors.get(product.id) ?? [],
    filters: filters.get(product.id) ?? [],
    attributes: attributes.get(product.id) ?? [],
    images: images.get(product.id) ?? [],
  }));
}

export const getProductByUuid = async (
  connection: SqlConnection,
  uuid: string,
): Promise<ProductRowSet | null> => (await getRowSets(connection, [uuid]))[0] ?? null;

/**
 * Gives flat rows, with `product_id` and `composition_position` to assign them by.
 */
export const getCurves = (connection: SqlConnection, productIds: readonly number[]) =>
  selectRows<CurveRow>(
    connection,
    `SELECT product_id, composition_position, start, step, curve FROM product_curves
     WHERE product_id IN (${marks(productIds)})`,
    productIds,
  );
