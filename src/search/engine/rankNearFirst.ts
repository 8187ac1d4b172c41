import type { Match, RankingOptions } from './ranking.types';

/** Near common colours the first one fills a page, elsewhere the second one mostly does. */
const closeDeltaEs = [2.5, 5];

/**
 * The matches near a colour when they fill the page, which spares reading thousands of others; else nothing.
 * `rankWithin` must find every match up to a difference. Those beyond may be wrong: they come after the page, and
 * only tell which products are known under its light.
 */
export async function rankNearFirst(
  { formula, count }: RankingOptions,
  rankWithin: (closeDeltaE: number) => Promise<Match[]>,
): Promise<Match[] | undefined> {
  // For other formulas no small box is known to hold all close colours.
  if (formula !== 'de_2000' || count === undefined) return undefined;
  for (const closeDeltaE of closeDeltaEs) {
    const matches = await rankWithin(closeDeltaE);
    if (matches.filter(({ deltaE }) => deltaE <= closeDeltaE).length >= count) return matches;
  }
  return undefined;
}
