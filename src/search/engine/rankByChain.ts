import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import type { SqlConnection } from '@/platform/database/types';
import {
  type BatchingChain,
  MATCHING_PRIORITY_ANY,
  type MatchingChainEntry,
  type UsedChainEntry,
} from './batchingChain';
import { differenceTo, findNearColors, type NearColors } from './nearColors';
import type { Match, RankingOptions } from './ranking.types';
import { rankNearFirst } from './rankNearFirst';
import { standsUnder } from './searchConditions';
import { type Reach, reachIn2000, widestReach } from './searchReach';
import type { SearchLab } from './searchRequest.types';

const anyModel = (model: string | null | undefined) => !model || model === MATCHING_PRIORITY_ANY;

/**
 * A product's match comes from the first entry that gives one, even if a later entry would be closer. Each batch is
 * looked through in a box around one Lab, as large as `reachOf` says.
 */
async function rankByEntries(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  entries: readonly UsedChainEntry[],
  options: RankingOptions,
  reachOf: (center: SearchLab) => Reach = () => widestReach,
): Promise<Match[]> {
  const withModel = entries.some(({ model }) => model !== null);
  const inputOf = (entry: MatchingChainEntry, modelFits: (lab: SearchLab) => boolean) =>
    labs.find((lab) => lab.batch === entry.inputBatch && standsUnder(lab, options) && modelFits(lab));

  const matches = new Map<number, Match>();

  /** The Lab of the batch's first entry that has one for exactly its model. */
  const centerOf = (batch: string) =>
    entries
      .filter((entry) => entry.batch === batch)
      .flatMap(
        (entry) =>
          inputOf(
            entry,
            ({ model }) => entry.inputModel === null || entry.inputModel === (model || MATCHING_PRIORITY_ANY),
          ) ?? [],
      )
      .at(0);

  const findColors = async (batch: string) => {
    const center = centerOf(batch);
    if (!center) return undefined;
    // Products with a match from an earlier entry keep it, and in most libraries these are all of them.
    const choice = { ...options, exceptProducts: [...matches.keys()] };
    const reach = reachOf(center);
    return findNearColors(connection, center, batch, options, choice, { withModel, reach });
  };

  const colorsOfBatch = new Map<string, NearColors | undefined>();
  for (const chainEntry of entries) {
    const { batch, model, inputModel } = chainEntry;
    const inputLab = inputOf(
      chainEntry,
      (lab) => inputModel === null || inputModel === lab.model || anyModel(lab.model),
    );
    if (!inputLab) continue;
    if (!colorsOfBatch.has(batch)) colorsOfBatch.set(batch, await findColors(batch));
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

/** Compares the batches that the chain names: those of products near the colour, and all when they fill no page. */
export async function rankByChain(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  chain: BatchingChain,
  options: RankingOptions,
): Promise<Match[]> {
  const entries = chain.priorities
    .filter(({ batch }) => !(options.disableAdjustedMatching && batch === BATCH_ADJUSTED))
    .map((entry) => ({ ...entry, lookupKey: chain.lookupKey }));

  const rankWithin = async (closeDeltaE: number) => {
    const reachOf = (center: SearchLab) => reachIn2000(center, closeDeltaE);
    const near = await rankByEntries(connection, labs, entries, options, reachOf);
    // Of these products an earlier entry may know a colour outside the small box, and that one would count.
    const isUnsure = ({ deltaE, chainEntry }: Match) => deltaE <= closeDeltaE && chainEntry !== entries[0];
    const onlyProducts = near.filter(isUnsure).map(({ productId }) => productId);
    if (onlyProducts.length === 0) return near;
    const checked = await rankByEntries(connection, labs, entries, { ...options, onlyProducts });
    return [...near.filter((match) => !isUnsure(match)), ...checked];
  };

  // With models, the Lab that an entry compares with can be another one than that in the middle of the box.
  const namesModels = entries.some(({ model, inputModel }) => model !== null || inputModel !== null);
  const nearest = namesModels ? undefined : await rankNearFirst(options, rankWithin);
  return nearest ?? rankByEntries(connection, labs, entries, options);
}
