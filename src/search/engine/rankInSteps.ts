import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { standardConditions } from '@/color-science/conditions';
import type { SqlConnection } from '@/platform/database/types';
import type { BatchingChains } from './batchingChain';
import { enoughDeltaE } from './enoughDeltaE';
import { findNearProducts } from './nearColors';
import { type MatchedModel, rankByColor } from './rankByColor';
import type { Match, RankingOptions } from './ranking.types';
import { type Conditions, standsUnder } from './searchConditions';
import { type Reach, reachIn2000, widestReach } from './searchReach';
import type { SearchLab } from './searchRequest.types';
import { selectRows } from './selectRows';

type Options = RankingOptions & MatchedModel;

/** Holds whatever is within `maxDeltaE` of one of the Labs. */
function boxAround(labs: readonly SearchLab[], maxDeltaE: number, formula: string) {
  const rangeOf = (key: 'L' | 'a' | 'b') => {
    const values = labs.map((lab) => lab[key]);
    const [min, max] = [Math.min(...values), Math.max(...values)];
    return { middle: (min + max) / 2, half: (max - min) / 2 };
  };
  const [L, a, b] = [rangeOf('L'), rangeOf('a'), rangeOf('b')];
  const reaches = formula === 'de_2000' ? labs.map((lab) => reachIn2000(lab, maxDeltaE)) : [widestReach];
  const reach: Reach = {
    lightness: L.half + Math.max(...reaches.map(({ lightness }) => lightness)),
    hueAndChroma: Math.max(a.half, b.half) + Math.max(...reaches.map(({ hueAndChroma }) => hueAndChroma)),
  };
  return { center: { L: L.middle, a: a.middle, b: b.middle }, reach };
}

async function productsUnknownUnder(
  connection: SqlConnection,
  { illuminant, observer }: Conditions,
  ids: readonly number[],
): Promise<number[]> {
  const rows = await selectRows<{ id: number }>(
    connection,
    `SELECT DISTINCT value AS id FROM json_each(?) WHERE NOT EXISTS (
       SELECT 1 FROM product_colors WHERE product_id = value
         AND illuminant_id = (SELECT id FROM enum_illuminant WHERE name = ?)
         AND observer_id = (SELECT id FROM enum_observer WHERE name = ?))`,
    [JSON.stringify(ids), illuminant, observer],
  );
  return rows.map(({ id }) => id);
}

/**
 * Products that are known under D50 and 2° only, as far as they can stand among the needed `matches`.
 * Most libraries have none, so these are looked for in the smallest box that will do.
 */
async function rankStandardOnly(
  connection: SqlConnection,
  chains: BatchingChains,
  labs: readonly SearchLab[],
  options: Options,
  matches: readonly Match[],
): Promise<Match[]> {
  if (labs.length === 0) return [];
  const { formula, count = Number.POSITIVE_INFINITY, maxDeltaE = Number.POSITIVE_INFINITY } = options;
  const farthest = Math.min(enoughDeltaE(matches, count), maxDeltaE);
  const { center, reach } = boxAround(labs, farthest, formula);
  const others = new Set(
    await findNearProducts(connection, center, undefined, standardConditions, options, reach),
  );
  for (const { productId } of matches) others.delete(productId);
  const onlyProducts = others.size > 0 ? await productsUnknownUnder(connection, options, [...others]) : [];
  if (onlyProducts.length === 0) return [];
  return rankByColor(connection, chains, labs, { ...options, ...standardConditions, onlyProducts });
}

/**
 * Colours under different light can't be compared, so the Labs under the asked conditions come first. What the
 * library knows under D50 and 2° only is compared under these, and all of it when nothing else is found.
 */
export async function rankInSteps(
  connection: SqlConnection,
  chains: BatchingChains,
  labs: readonly SearchLab[],
  options: Options,
): Promise<Match[]> {
  const standardLabs = labs.filter((lab) => standsUnder(lab, standardConditions));
  const rankStandard = (more: Partial<Options> = {}) =>
    rankByColor(connection, chains, standardLabs, { ...options, ...standardConditions, ...more });

  if (!standsUnder(options, standardConditions)) {
    const fitting = labs.filter((lab) => lab.batch !== BATCH_ADJUSTED && standsUnder(lab, options));
    const matches = await rankByColor(connection, chains, fitting, options);
    if (matches.length > 0) {
      const others = await rankStandardOnly(connection, chains, standardLabs, options, matches);
      return others.length > 0 ? [...matches, ...others] : matches;
    }
  }
  const matches = await rankStandard();
  // The app leaves these matches out, but learns from them that the instrument doesn't suit the library.
  return matches.length === 0 && options.disableAdjustedMatching
    ? rankStandard({ disableAdjustedMatching: false })
    : matches;
}
