import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { ColorDelta } from '@/color-science/ColorDelta';
import type { SqlConnection } from '@/platform/database.types';
import { type BatchingChain, MATCHING_PRIORITY_ANY, type MatchingChainEntry } from './batchingChain';
import { findNearColors, findNearProducts, type NearColor } from './nearColors';
import type { Match, RankingOptions } from './ranking.types';
import { standsUnder } from './searchConditions';
import type { SearchLab } from './searchRequest.types';

const anyModel = (model: string | null | undefined) => !model || model === MATCHING_PRIORITY_ANY;

/**
 * Compares the batches that the chain names. A product's match comes from the first entry that gives one,
 * even if a later entry would be closer.
 */
export async function rankByChain(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  chain: BatchingChain,
  options: RankingOptions,
): Promise<Match[]> {
  const entries = chain.priorities
    .filter(({ batch }) => !(options.disableAdjustedMatching && batch === BATCH_ADJUSTED))
    .map((entry) => ({ ...entry, lookupKey: chain.lookupKey }));
  const withModel = entries.some(({ model }) => model !== null);
  const inputOf = (entry: MatchingChainEntry, modelFits: (lab: SearchLab) => boolean) =>
    labs.find((lab) => lab.batch === entry.inputBatch && standsUnder(lab, options) && modelFits(lab));

  const matches = new Map<number, Match>();

  /** The box lies around the Lab of the batch's first entry that has one for exactly its model. */
  const colorsNearby = async (batch: string) => {
    for (const entry of entries) {
      if (entry.batch !== batch) continue;
      const center = inputOf(
        entry,
        ({ model }) => entry.inputModel === null || entry.inputModel === (model || MATCHING_PRIORITY_ANY),
      );
      if (!center) continue;
      if (matches.size === 0)
        return findNearColors(connection, center, batch, options, options, { withModel });
      // Products with a match from an earlier entry keep it, and in most libraries these are all of them.
      const nearby = await findNearProducts(connection, center, batch, options, options);
      const onlyProducts = nearby.filter((id) => !matches.has(id));
      return onlyProducts.length > 0
        ? findNearColors(connection, center, batch, options, options, { withModel, onlyProducts })
        : [];
    }
    return [];
  };

  const colorsOfBatch = new Map<string, NearColor[]>();
  for (const chainEntry of entries) {
    const { batch, model, inputModel } = chainEntry;
    const inputLab = inputOf(
      chainEntry,
      (lab) => inputModel === null || inputModel === lab.model || anyModel(lab.model),
    );
    if (!inputLab) continue;
    const colors = colorsOfBatch.get(batch) ?? (await colorsNearby(batch));
    colorsOfBatch.set(batch, colors);
    for (const color of colors) {
      const best = matches.get(color.productId);
      if (best && best.chainEntry !== chainEntry) continue;
      if (model !== null && model !== color.model && !anyModel(color.model)) continue;
      const deltaE = ColorDelta.compare(options.formula, inputLab, color);
      if (!best || deltaE < best.deltaE) {
        matches.set(color.productId, { color, deltaE, inputLab, chainEntry });
      }
    }
  }
  return [...matches.values()];
}
