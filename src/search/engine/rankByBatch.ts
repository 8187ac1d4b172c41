import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { ColorDelta } from '@/color-science/ColorDelta';
import type { SqlConnection } from '@/platform/database.types';
import { findNearColors, type NearColor } from './nearColors';
import type { Match, RankingOptions } from './ranking.types';
import { type Conditions, standardConditions, standsUnder } from './searchConditions';
import type { SearchLab } from './searchRequest.types';

/** The older rule: each Lab meets the product colours of its own batch, and the smallest difference wins. */
export async function rankByBatch(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  options: RankingOptions,
): Promise<Match[]> {
  const collect = async (centers: readonly SearchLab[], conditions: Conditions) => {
    const found: { batch: string; color: NearColor }[] = [];
    for (const lab of centers) {
      const colors = await findNearColors(connection, lab, lab.batch, conditions, options);
      for (const color of colors) found.push({ batch: lab.batch, color });
    }
    return found;
  };
  const measured = labs.filter(({ batch }) => batch !== BATCH_ADJUSTED);
  const adjusted = labs.filter(({ batch }) => batch === BATCH_ADJUSTED);

  let found = await collect(measured, options);
  if (found.length === 0 && !standsUnder(options, standardConditions)) {
    found = await collect(
      measured.filter((lab) => standsUnder(lab, standardConditions)),
      standardConditions,
    );
  }
  if (found.length === 0 && !options.disableAdjustedMatching) {
    found = await collect(adjusted, standardConditions);
  }

  const matches = new Map<number, Match>();
  for (const { batch, color } of found) {
    for (const inputLab of labs) {
      if (inputLab.batch !== batch) continue;
      const deltaE = ColorDelta.compare(options.formula, inputLab, color);
      const best = matches.get(color.productId);
      if (!best || deltaE < best.deltaE) matches.set(color.productId, { color, deltaE, inputLab });
    }
  }
  return [...matches.values()];
}
