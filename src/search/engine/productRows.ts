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

export const marks = (values: readonly unknown[]) => values.map(() => '?').join(', ');

export async function hasTable(connection: SqlConnection, name: string): Promise<boolean> {
  const sql = "SELECT name FROM sqlite_master WHERE type = 'table' AND name = ?";
  return (await selectRows(connection, sql, [name])).length > 0;
}

/** Colour rows with the names of their batch, illuminant and observer; `condition` names the row `pc`. */
export const selectColorRows = (connection: SqlConnection, condition: string, values: readonly SqlValue[]) =>
  selectRows<ColorRow>(
    connection,
    `SELECT pc.id, pc.product_id, p.uuid AS product_uuid, pc.d50_l, pc.d50_a, pc.d50_b,
       i.name AS illuminant, o.name AS observer, b.name AS batch, pc.model, pc.hex, pc.name, pc.comp,
       pc.composition_position
     FROM product_colors pc
     JOIN products p ON p.id = pc.product_id
     JOIN enum_batch b ON b.id = pc.batch_id
     JOIN enum_illuminant i ON i.id = pc.illuminant_id
     JOIN enum_observer o ON o.id = pc.observer_id
     WHERE ${condition}`,
    values,
  );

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
  const products = uuids.flatMap((uuid) => found.get(uuid) ?? []);
  const ids = products.map(({ id }) => id);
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

export const getCurves = (connection: SqlConnection, productIds: readonly number[]) =>
  selectRows<CurveRow>(
    connection,
    `SELECT product_id, composition_position, start, step, curve FROM product_curves
     WHERE product_id IN (${marks(productIds)})`,
    productIds,
  );
