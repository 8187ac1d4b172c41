/*
 * Completes a page of ranked matches with colour details and whole product rows. The colour ids
 * lead to the colour rows, and the uuids in those lead to the products, so the two queries must
 * run in this order. The result keeps the order of the page.
 */
import type { SqlConnection } from '@/platform/database/types';
import type { UsedChainEntry } from './batchingChain';
import type { ProductRow } from './library.types';
import { getProductsByUuids, marks, selectColorRows } from './productRows';
import type { Match } from './ranking.types';
import type { SearchLab } from './searchRequest.types';

/** The best match of one product, with the product. */
export interface SQLiteColorMatch {
  product: ProductRow;
  deltaE: number;
  matchingBatch: string;
  matchingModel: string | null;
  /**
   * Position of the colour within its product, or 0 where the row has none.
   */
  matchingColorIndex: number;
  matchingLab: SearchLab & { hex: string | null; name: string | null };
  inputLab: SearchLab;
  matchingChainEntry?: UsedChainEntry;
  matchPriorityValue?: number;
}

/** Reads what ranking left out, for the matches of one page. */
export async function populateProductData(
  connection: SqlConnection,
  page: readonly Match[],
): Promise<SQLiteColorMatch[]> {
  const colorIds = page.map(({ colorId }) => colorId);
  const rows = await selectColorRows(connection, `pc.id IN (${marks(colorIds)})`, colorIds);
  // Rows come back in no promised order, so they are looked up by id while the page sets the
  // sequence.
  const colors = new Map(rows.map((row) => [row.id, row]));
  // Several colours can belong to one product, and the set asks for its uuid once.
  const products = await getProductsByUuids(connection, [...new Set(rows.map((row) => row.product_uuid))]);
  return page.flatMap(({ colorId, deltaE, inputLab, chainEntry }) => {
    const row = colors.get(colorId);
    const product = row && products.get(row.product_uuid);
    // A match whose colour or product isn't found is dropped, so the result can be shorter than
    // the page.
    if (!product) return [];
    const { d50_l: L, d50_a: a, d50_b: b, batch, illuminant, observer, model, hex, name } = row;
    // Without a chain entry the spread adds nothing, and both chain fields stay absent rather than
    // undefined.
    return {
      product,
      deltaE,
      matchingBatch: batch,
      matchingModel: model,
      matchingColorIndex: row.composition_position ?? 0,
      matchingLab: { L, a, b, batch, illuminant, observer, model, hex, name },
      inputLab,
      ...(chainEntry && { matchingChainEntry: chainEntry, matchPriorityValue: chainEntry.priority }),
    };
  });
}
