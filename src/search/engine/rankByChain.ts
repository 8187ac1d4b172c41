import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import type { SqlConnection } from '@/platform/database/types';
import { type BatchingChain, MATCHING_PRIORITY_ANY, type MatchingChainEntry } from './batchingChain';
import { differenceTo, findNearColors, findNearProducts, type NearColors } from './nearColors';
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
        ? findNearColors(connection, center, batch, options, { ...options, onlyProducts }, { withModel })
        : undefined;
    }
    return undefined;
  };

  const colorsOfBatch = new Map<string, NearColors | undefined>();
  for (const chainEntry of entries) {
    const { batch, model, inputModel } = chainEntry;
    const inputLab = inputOf(
      chainEntry,
      (lab) => inputModel === null || inputModel === lab.model || anyModel(lab.model),
    );
    if (!inputLab) continue;
    if (!colorsOfBatch.has(batch)) colorsOfBatch.set(batch, await colorsNearby(batch));
    const colors = colorsOfBatch.get(batch);

    colors?.productIds.forEach((productId, place) => {
      const best = matches.get(productId);
      if (best && best.chainEntry !== chainEntry) return;
      const colorModel = colors.models?.[place];
      if (model !== null && model !== colorModel && !anyModel(colorModel)) return;
      const deltaE = differenceTo(colors, place, inputLab, options.formula);
      if (!best || deltaE < best.deltaE) {
        matches.set(productId, { productId, colorId: colors.ids[place], deltaE, inputLab, chainEntry });
      }
    });
  }
  return [...matches.values()];
}
