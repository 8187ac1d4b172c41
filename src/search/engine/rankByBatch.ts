import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import type { SqlConnection } from '@/platform/database.types';
import { differenceTo, findNearColors } from './nearColors';
import type { Match, RankingOptions } from './ranking.types';
import { type Conditions, standardConditions, standsUnder } from './searchConditions';
import { type Reach, reachIn2000, widestReach } from './searchReach';
import type { SearchLab } from './searchRequest.types';

const reachAround = (center: SearchLab, { formula, maxDeltaE }: RankingOptions): Reach =>
  formula === 'de_2000' && maxDeltaE !== undefined ? reachIn2000(center, maxDeltaE) : widestReach;

/** The older rule: each Lab meets the product colours of its own batch, and the smallest difference wins. */
export async function rankByBatch(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  options: RankingOptions,
): Promise<Match[]> {
  const matches = new Map<number, Match>();

  const rankAround = async (centers: readonly SearchLab[], conditions: Conditions) => {
    for (const center of centers) {
      const findWithin = (reach: Reach) =>
        findNearColors(connection, center, center.batch, conditions, options, { reach });
      let colors = await findWithin(reachAround(center, options));
      // Whether the batch has anything nearby decides if other batches are asked, however much it differs.
      if (colors.ids.length === 0) colors = await findWithin(widestReach);
      const inputLabs = labs.filter(({ batch }) => batch === center.batch);
      colors.productIds.forEach((productId, place) => {
        for (const inputLab of inputLabs) {
          const deltaE = differenceTo(colors, place, inputLab, options.formula);
          const best = matches.get(productId);
          if (!best || deltaE < best.deltaE) {
            matches.set(productId, { productId, colorId: colors.ids[place], deltaE, inputLab });
          }
        }
      });
    }
  };

  const measured = labs.filter(({ batch }) => batch !== BATCH_ADJUSTED);
  const adjusted = labs.filter(({ batch }) => batch === BATCH_ADJUSTED);
  await rankAround(measured, options);
  if (matches.size === 0 && !standsUnder(options, standardConditions)) {
    await rankAround(
      measured.filter((lab) => standsUnder(lab, standardConditions)),
      standardConditions,
    );
  }
  if (matches.size === 0 && !options.disableAdjustedMatching) {
    await rankAround(adjusted, standardConditions);
  }
  return [...matches.values()];
}
