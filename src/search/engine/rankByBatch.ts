/*
 * Ranks products by comparing Labs with colours of the same batch, collecting the best match for
 * each product in one shared map. A quick pass over small boxes comes first and may settle the
 * result. Otherwise larger boxes are searched, and while the map is still empty, standard
 * conditions and then the adjusted batch are tried.
 */
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { standardConditions } from '@/color-science/conditions';
import type { SqlConnection } from '@/platform/database/types';
import { differenceTo, findNearColors, type NearColors } from './nearColors';
import type { Match, RankingOptions } from './ranking.types';
import { rankNearFirst } from './rankNearFirst';
import { type Conditions, standsUnder } from './searchConditions';
import { type Reach, reachIn2000, widestReach } from './searchReach';
import type { SearchLab } from './searchRequest.types';

/** The older rule: each Lab meets the product colours of its own batch, and the smallest difference wins. */
export async function rankByBatch(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  options: RankingOptions,
): Promise<Match[]> {
  const { formula, maxDeltaE } = options;
  // Best match so far by product id. Matches from the quick pass stay in it when the full search
  // follows, which can then only replace them with closer ones.
  const matches = new Map<number, Match>();

  const rankColors = (colors: NearColors, batch: string) => {
    // A box is built around one Lab, but its colours meet all Labs of that batch, since another
    // one may be closer.
    const inputLabs = labs.filter((lab) => lab.batch === batch);
    colors.productIds.forEach((productId, place) => {
      for (const inputLab of inputLabs) {
        const deltaE = differenceTo(colors, place, inputLab, formula);
        const best = matches.get(productId);
        // On equal differences the match found first stays.
        if (!best || deltaE < best.deltaE) {
          matches.set(productId, { productId, colorId: colors.ids[place], deltaE, inputLab });
        }
      }
    });
  };
  const findAround = (center: SearchLab, conditions: Conditions, reach: Reach) =>
    findNearColors(connection, center, center.batch, conditions, options, { reach });

  const rankAround = async (centers: readonly SearchLab[], conditions: Conditions) => {
    for (const center of centers) {
      // The box can shrink to the allowed difference only for `de_2000`, because `reachIn2000` is
      // tied to that formula.
      const isLimited = formula === 'de_2000' && maxDeltaE !== undefined;
      const reach = isLimited ? reachIn2000(center, maxDeltaE) : widestReach;
      let colors = await findAround(center, conditions, reach);
      // Whether the batch has anything nearby decides if other batches are asked, however much it differs.
      if (colors.ids.length === 0) colors = await findAround(center, conditions, widestReach);
      rankColors(colors, center.batch);
    }
  };

  const measured = labs.filter(({ batch }) => batch !== BATCH_ADJUSTED);
  const adjusted = labs.filter(({ batch }) => batch === BATCH_ADJUSTED);

  // Runs with the difference that `rankNearFirst` hands in, and covers just the measured Labs
  // under the requested conditions.
  const near = await rankNearFirst(options, async (closeDeltaE) => {
    for (const center of measured) {
      rankColors(await findAround(center, options, reachIn2000(center, closeDeltaE)), center.batch);
    }
    return [...matches.values()];
  });
  // An empty list is truthy as well, so whatever list comes back here ends the search.
  if (near) return near;

  await rankAround(measured, options);
  // Skipped when the request already stands under standard conditions, as it would repeat the same
  // search.
  if (matches.size === 0 && !standsUnder(options, standardConditions)) {
    await rankAround(
      measured.filter((lab) => standsUnder(lab, standardConditions)),
      standardConditions,
    );
  }
  // Adjusted Labs are a last resort: one match from a measured batch is enough to leave them out.
  if (matches.size === 0 && !options.disableAdjustedMatching) {
    await rankAround(adjusted, standardConditions);
  }
  return [...matches.values()];
}
