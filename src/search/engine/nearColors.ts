import { ColorDelta } from '@/color-science/ColorDelta';
import type { SqlConnection, SqlValue } from '@/platform/database/types';
import { inspirationFlag } from './browseProducts';
import { type FilterGroup, groupCondition } from './filterCondition';
import type { ColorRow } from './library.types';
import { selectColorRows } from './productRows';
import type { Conditions } from './searchConditions';
import { type Coordinates, type Reach, widestReach } from './searchReach';
import type { SearchLab } from './searchRequest.types';
import { selectRows } from './selectRows';

export interface ProductChoice {
  filterGroups: FilterGroup[];
  searchType: string;
  /** Ids of the only products to look at. They are known to pass the filters. */
  onlyProducts?: readonly number[];
  /** Ids of products to leave out. */
  exceptProducts?: readonly number[];
}

/**
 * Product colours with no more than ranking needs. One list for each value: near a common colour lie thousands,
 * and making objects of them takes longer than comparing them.
 */
export interface NearColors {
  ids: number[];
  productIds: number[];
  Ls: number[];
  as: number[];
  bs: number[];
  /** Read only when a chain asks for the library's model. */
  models?: (string | null)[];
}

/** Up to so many products are found faster by their ids than among the colours. */
const fewProducts = 500;

/**
 * The index `idx_pc_match` answers this without touching the table, as long as no further column is read.
 * A "+" keeps the planner from starting with the products instead, or, for a few of them, with the colours.
 * Without a batch it looks into all.
 */
function nearColorsQuery(
  columns: string,
  { L, a, b }: Coordinates,
  batch: string | undefined,
  { illuminant, observer }: Conditions,
  { filterGroups, searchType, onlyProducts, exceptProducts = [] }: ProductChoice,
  { lightness, hueAndChroma } = widestReach,
): { sql: string; values: SqlValue[] } {
  const values: SqlValue[] = [...(batch === undefined ? [] : [batch]), illuminant, observer];
  values.push(L - lightness, L + lightness);
  for (const value of [a, b]) values.push(value - hueAndChroma, value + hueAndChroma);
  const startsWithProducts = onlyProducts && onlyProducts.length <= fewProducts;
  const [batchId, productId] = startsWithProducts ? ['+batch_id', 'product_id'] : ['batch_id', '+product_id'];
  values.push(JSON.stringify(exceptProducts));
  if (onlyProducts) values.push(JSON.stringify(onlyProducts));
  const inspirations = inspirationFlag(searchType) ? 'IN' : 'NOT IN';
  const isChosen = onlyProducts
    ? `${productId} IN (SELECT value FROM json_each(?))`
    : `${productId} ${inspirations} (SELECT id FROM products WHERE is_inspiration = 1)
       AND ${groupCondition(productId, filterGroups, values)}`;
  const sql = `SELECT ${columns} FROM product_colors
    WHERE ${batchId} ${batch === undefined ? 'IN (SELECT id FROM enum_batch)' : '= (SELECT id FROM enum_batch WHERE name = ?)'}
      AND illuminant_id = (SELECT id FROM enum_illuminant WHERE name = ?)
      AND observer_id = (SELECT id FROM enum_observer WHERE name = ?)
      AND d50_l BETWEEN ? AND ? AND d50_a BETWEEN ? AND ? AND d50_b BETWEEN ? AND ?
      AND +product_id NOT IN (SELECT value FROM json_each(?))
      AND ${isChosen}`;
  return { sql, values };
}

/** All rows come as one of JSON lists, which takes a quarter of the time of single rows in the browser. */
const parseList = <Value>(json: string): Value[] => JSON.parse(json);

/** Coordinates travel as whole numbers, which are written and read much faster than fractions. */
const precision = 1e6;
const listOfCoordinates = (column: string) => `json_group_array(CAST(${column} * ${precision} AS INTEGER))`;

export async function findNearProducts(
  connection: SqlConnection,
  lab: Coordinates,
  batch: string | undefined,
  conditions: Conditions,
  choice: ProductChoice,
  reach?: Reach,
): Promise<number[]> {
  const columns = 'json_group_array(product_id) AS ids';
  const { sql, values } = nearColorsQuery(columns, lab, batch, conditions, choice, reach);
  const [{ ids }] = await selectRows<{ ids: string }>(connection, sql, values);
  return parseList(ids);
}

export async function findNearColors(
  connection: SqlConnection,
  lab: SearchLab,
  batch: string,
  conditions: Conditions,
  choice: ProductChoice,
  { withModel = false, reach }: { withModel?: boolean; reach?: Reach } = {},
): Promise<NearColors> {
  const columns = `json_group_array(id) AS ids, json_group_array(product_id) AS productIds,
    ${listOfCoordinates('d50_l')} AS Ls, ${listOfCoordinates('d50_a')} AS "as",
    ${listOfCoordinates('d50_b')} AS bs,
    ${withModel ? 'json_group_array(model)' : "'[]'"} AS models`;
  const { sql, values } = nearColorsQuery(columns, lab, batch, conditions, choice, reach);
  const [lists] = await selectRows<Record<'ids' | 'productIds' | 'Ls' | 'as' | 'bs' | 'models', string>>(
    connection,
    sql,
    values,
  );
  return {
    ids: parseList(lists.ids),
    productIds: parseList(lists.productIds),
    Ls: parseList(lists.Ls),
    as: parseList(lists.as),
    bs: parseList(lists.bs),
    models: withModel ? parseList(lists.models) : undefined,
  };
}

/** The difference between a Lab and the near colour at a place of the lists. */
export const differenceTo = (
  { Ls, as, bs }: NearColors,
  place: number,
  inputLab: SearchLab,
  formula: string,
): number =>
  ColorDelta.compare(formula, inputLab, {
    L: Ls[place] / precision,
    a: as[place] / precision,
    b: bs[place] / precision,
  });

export function findColorCandidates(
  connection: SqlConnection,
  lab: SearchLab,
  batch: string,
  conditions: Conditions,
  choice: ProductChoice,
): Promise<ColorRow[]> {
  const { sql, values } = nearColorsQuery('id', lab, batch, conditions, choice);
  return selectColorRows(connection, `pc.id IN (${sql})`, values);
}
