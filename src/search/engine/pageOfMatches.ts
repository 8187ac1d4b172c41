/*
 * Turns an unordered list of matches into one page with a stable order. Ranking by difference
 * needs no database; codes and uuids are read just for the page and the ties that cross its edges.
 */
import type { SqlConnection } from '@/platform/database/types';
import { enoughDeltaE } from './enoughDeltaE';
import { marks } from './productRows';
import type { Match } from './ranking.types';
import { selectRows } from './selectRows';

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
): Promise<Match[]> {
  const farthest = enoughDeltaE(matches, offset + limit);
  const ranking = matches.filter(({ deltaE }) => deltaE <= farthest).sort((a, b) => a.deltaE - b.deltaE);
  // Compares a place with the one before it, so it can be asked for both edges of the page.
  const isTie = (place: number) => ranking[place]?.deltaE === ranking[place - 1]?.deltaE;
  let start = offset;
  let end = Math.min(offset + limit, ranking.length);
  if (start >= end) return [];
  // Widens the page to whole groups of equal differences, because the order inside a group is
  // known only after its codes are read. With offset 10, limit 10 and a tie over places 8 to 11,
  // `start` becomes 8 and the final slice begins at 2.
  while (start > 0 && isTie(start)) start--;
  while (end < ranking.length && isTie(end)) end++;

  const nearPage = ranking.slice(start, end);
  const ids = nearPage.map(({ productId }) => productId);
  const keys = new Map(
    (
      await selectRows<{ id: number; code: string | null; uuid: string }>(
        connection,
        `SELECT id, code, uuid FROM products WHERE id IN (${marks(ids)})`,
        ids,
      )
    ).map(({ id, code, uuid }) => [id, { code: code ?? '', uuid }]),
  );
  return nearPage
    .flatMap((match) => {
      const key = keys.get(match.productId);
      return key ? [{ match, ...key }] : [];
    })
    .sort(
      (a, b) =>
        a.match.deltaE - b.match.deltaE || compareTexts(a.code, b.code) || compareTexts(a.uuid, b.uuid),
    )
    .slice(offset - start, offset - start + limit)
    .map(({ match }) => match);
}
