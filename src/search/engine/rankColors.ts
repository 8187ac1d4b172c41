/*
 * Ranks the products near some Labs, either along a chain of batch pairs or batch by batch.
 * `rankByColor` chooses the chain first and falls back to the batches when it gives nothing. Both
 * ways fetch colours in a box around a Lab, compute the differences in memory and keep one best
 * match per product in a map, whose order says nothing about rank.
 */
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { ColorDelta } from '@/color-science/ColorDelta';
import type { SqlConnection } from '@/platform/database.types';
import {
  type BatchingChain,
  type BatchingChains,
  findBatchingChain,
  MATCHING_PRIORITY_ANY,
  type MatchingChainEntry,
} from './batchingChain';
import {
  type Conditions,
  findNearColors,
  findNearProducts,
  type NearColor,
  type ProductChoice,
} from './nearColors';
import type { SearchLab } from './searchRequest.types';

export interface RankingOptions extends Conditions, ProductChoice {
  /** Id of the colour-difference formula. */
  formula: string;
  /**
   * Leaves the adjusted batch out of the chain as well as out of the last fallback of
   * `rankByBatch`.
   */
  disableAdjustedMatching: boolean;
}

/** The best match of one product. */
export interface Match {
  color: NearColor;
  deltaE: number;
  inputLab: SearchLab;
  /**
   * Set by `rankByChain` alone; matches from `rankByBatch` have none.
   */
  chainEntry?: UsedChainEntry;
}

/**
 * Carries the key of its chain, so that a match still tells which chain it came from.
 */
export type UsedChainEntry = MatchingChainEntry & { lookupKey: string };

export const standardConditions: Conditions = { illuminant: 'D50', observer: 'TWO_DEGREE' };

/**
 * Only the illuminant of `lab` is put in upper case; the second argument must already have it so,
 * as `toConditions` provides.
 */
export const standsUnder = (lab: Conditions, { illuminant, observer }: Conditions) =>
  lab.illuminant.toUpperCase() === illuminant && lab.observer === observer;

/**
 * Missing values become D50 and TWO_DEGREE, and an observer other than TWO_DEGREE counts as
 * TEN_DEGREE. For example, "d65" without an observer gives D65 and TWO_DEGREE.
 */
export const toConditions = ({
  illuminant,
  observer,
}: {
  illuminant?: string | null;
  observer?: string | null;
}): Conditions => ({
  illuminant: (illuminant ?? standardConditions.illuminant).toUpperCase(),
  observer: (observer ?? 'TWO_DEGREE') === 'TWO_DEGREE' ? 'TWO_DEGREE' : 'TEN_DEGREE',
});

/**
 * A missing or empty model places no limit, just like the explicit marker.
 */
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
  // Each entry is copied once here, and the loop below tells entries apart by identity, so these
  // same objects must be used throughout.
  const entries = chain.priorities
    .filter(({ batch }) => !(options.disableAdjustedMatching && batch === BATCH_ADJUSTED))
    .map((entry) => ({ ...entry, lookupKey: chain.lookupKey }));
  const withModel = entries.some(({ model }) => model !== null);
  // The first fitting Lab in the given order wins, not the closest one.
  const inputOf = (entry: MatchingChainEntry, modelFits: (lab: SearchLab) => boolean) =>
    labs.find((lab) => lab.batch === entry.inputBatch && standsUnder(lab, options) && modelFits(lab));

  const matches = new Map<number, Match>();

  /** The box lies around the Lab of the batch's first entry that has one for exactly its model. */
  const colorsNearby = async (batch: string) => {
    for (const entry of entries) {
      if (entry.batch !== batch) continue;
      // Stricter than the choice of `inputLab` below: a Lab without a model centres the box only
      // if the entry takes any model.
      const center = inputOf(
        entry,
        ({ model }) => entry.inputModel === null || entry.inputModel === (model || MATCHING_PRIORITY_ANY),
      );
      if (!center) continue;
      // With no matches yet there is nothing to leave out, so a single query is enough.
      if (matches.size === 0)
        return findNearColors(connection, center, batch, options, options, { withModel });
      // Products with a match from an earlier entry keep it, and in most libraries these are all of them.
      const nearby = await findNearProducts(connection, center, batch, options, options);
      // Asks for ids first, so that colours are loaded just for products that still lack a match.
      const onlyProducts = nearby.filter((id) => !matches.has(id));
      return onlyProducts.length > 0
        ? findNearColors(connection, center, batch, options, options, { withModel, onlyProducts })
        : [];
    }
    return [];
  };

  // Entries that share a batch share one query. Its list stays valid because matches are never
  // removed: a product left out for having a match still has it later.
  const colorsOfBatch = new Map<string, NearColor[]>();
  for (const chainEntry of entries) {
    const { batch, model, inputModel } = chainEntry;
    // Here a Lab without a model also serves an entry that names one.
    const inputLab = inputOf(
      chainEntry,
      (lab) => inputModel === null || inputModel === lab.model || anyModel(lab.model),
    );
    if (!inputLab) continue;
    const colors = colorsOfBatch.get(batch) ?? (await colorsNearby(batch));
    colorsOfBatch.set(batch, colors);
    for (const color of colors) {
      const best = matches.get(color.productId);
      // With differences 3 from the first entry and 1 from the second, the 3 stays. Within one
      // entry a later colour of the product may still improve the match.
      if (best && best.chainEntry !== chainEntry) continue;
      // A colour without a model fits an entry that names one; a colour with another model does
      // not.
      if (model !== null && model !== color.model && !anyModel(color.model)) continue;
      const deltaE = ColorDelta.compare(options.formula, inputLab, color);
      if (!best || deltaE < best.deltaE) {
        matches.set(color.productId, { color, deltaE, inputLab, chainEntry });
      }
    }
  }
  return [...matches.values()];
}

/** The older rule: each Lab meets the product colours of its own batch, and the smallest difference wins. */
export async function rankByBatch(
  connection: SqlConnection,
  labs: readonly SearchLab[],
  options: RankingOptions,
): Promise<Match[]> {
  // Searches one box per Lab and notes the batch with each colour. Overlapping boxes can deliver a
  // colour twice, which is harmless because a repeated comparison isn't smaller.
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
  // Each fallback runs only while nothing was found at all. First come measured Labs under
  // standard conditions, unless those were requested anyway, then the adjusted ones.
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
    // All Labs of the batch are compared, including those that weren't the centre of the box.
    for (const inputLab of labs) {
      if (inputLab.batch !== batch) continue;
      const deltaE = ColorDelta.compare(options.formula, inputLab, color);
      const best = matches.get(color.productId);
      if (!best || deltaE < best.deltaE) matches.set(color.productId, { color, deltaE, inputLab });
    }
  }
  return [...matches.values()];
}

export interface MatchedModel {
  inputModel: string | null | undefined;
  measurementConditionBatch: string | null | undefined;
}

/** All products near the Labs with their best match, in no order. */
export async function rankByColor(
  connection: SqlConnection,
  chains: BatchingChains,
  labs: readonly SearchLab[],
  options: RankingOptions & MatchedModel,
): Promise<Match[]> {
  const chain = findBatchingChain(chains, options.inputModel, options.measurementConditionBatch);
  const matches = chain ? await rankByChain(connection, labs, chain, options) : [];
  // Also reached when a chain exists but none of its entries gives a match.
  return matches.length > 0 ? matches : rankByBatch(connection, labs, options);
}
