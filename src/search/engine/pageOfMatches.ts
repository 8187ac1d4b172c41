import type { SqlConnection } from '@/platform/database.types';
import type { ProductRow } from './library.types';
import { marks, selectColorRows } from './productRows';
import type { Match, UsedChainEntry } from './rankColors';
import type { SearchLab } from './searchRequest.types';
import { selectRows } from './selectRows';

/** The best match of one product, with the product. */
export interface SQLiteColorMatch {
  product: ProductRow;
  deltaE: number;
  matchingBatch: string;
  matchingModel: string | null;
  matchingColorIndex: number;
  matchingLab: SearchLab & { hex: string | null; name: string | null };
  inputLab: SearchLab;
  matchingChainEntry?: UsedChainEntry;
  matchPriorityValue?: number;
}

const compareTexts = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/**
 * Cuts a page from the full ranking. Equal differences go by code, then uuid; only the products around the
 * page are read for that.
 */
export async function pageOfMatches(
  connection: SqlConnection,
  matches: readonly Match[],
  offset: number,
  limit: number,
): Promise<SQLiteColorMatch[]> {
  const ranking = matches.toSorted((a, b) => a.deltaE - b.deltaE);
  const ties = (a: number, b: number) => ranking[a]?.deltaE === ranking[b]?.deltaE;
  let start = Math.min(offset, ranking.length);
  let end = Math.min(offset + limit, ranking.length);
  if (start === end) return [];
  while (start > 0 && ties(start - 1, start)) start--;
  while (end < ranking.length && ties(end - 1, end)) end++;

  const candidates = ranking.slice(start, end);
  const productIds = candidates.map(({ color }) => color.productId);
  const products = new Map(
    (
      await selectRows<ProductRow>(
        connection,
        `SELECT * FROM products WHERE id IN (${marks(productIds)})`,
        productIds,
      )
    ).map((row) => [row.id, row]),
  );
  const page = candidates
    .flatMap((match) => {
      const product = products.get(match.color.productId);
      return product ? [{ match, product }] : [];
    })
    .sort(
      (a, b) =>
        a.match.deltaE - b.match.deltaE ||
        compareTexts(a.product.code ?? '', b.product.code ?? '') ||
        compareTexts(a.product.uuid, b.product.uuid),
    )
    .slice(offset - start, offset - start + limit);

  const colorIds = page.map(({ match }) => match.color.id);
  const colors = new Map(
    (await selectColorRows(connection, `pc.id IN (${marks(colorIds)})`, colorIds)).map((row) => [
      row.id,
      row,
    ]),
  );
  return page.flatMap(({ match: { color, deltaE, inputLab, chainEntry }, product }) => {
    const row = colors.get(color.id);
    if (!row) return [];
    const { batch, illuminant, observer, model, hex, name } = row;
    return {
      product,
      deltaE,
      matchingBatch: batch,
      matchingModel: model,
      matchingColorIndex: row.composition_position ?? 0,
      matchingLab: { L: color.L, a: color.a, b: color.b, batch, illuminant, observer, model, hex, name },
      inputLab,
      ...(chainEntry && { matchingChainEntry: chainEntry, matchPriorityValue: chainEntry.priority }),
    };
  });
}
