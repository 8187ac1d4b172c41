/*
 * Turns products and matches of the local search into the JSON of the search service.
 * `answerMatch` starts from what `answerProduct` gives and adds what the match tells: color index,
 * difference, batch and Labs.
 */
import { usedChainEntryToJSON } from '@/search/engine/batchingChain';
import type { ProductColorJson, ProductJson } from '@/search/engine/fullProductToJSON';
import type { MatchedLab, SQLiteSearchResult } from '@/search/engine/searchRequest.types';
import { localAddress, sampleAddress } from '../libraries/pictureAddress';
import type { ServiceSet } from '../store/ServiceSet';

const toLab = ({ lab: { L, a, b, illuminant, observer }, batch, model }: MatchedLab) => ({
  device_batch: batch,
  device_model: model,
  device_lab: { d50L: L, d50a: a, d50b: b, illuminant, observer },
});

/**
 * A color without `mcs` gets an empty list. In each measurement only `batch` changes its name; the
 * other fields pass through as they are.
 */
const toColor = ({ name, mcs = [], ...color }: ProductColorJson) => ({
  name: name ?? null,
  ...color,
  mcs: mcs.map(({ batch, ...measured }) => ({ device_batch: batch, ...measured })),
});

/** A product in the form of the search service, with pictures that this server has. */
export const answerProduct = (set: ServiceSet, { colors, imgs, ...product }: ProductJson) => ({
  ...product,
  colors: colors.map(toColor),
  sorts: {},
  imgs: imgs.map((img) =>
    Object.fromEntries(
      Object.entries(img).map(([kind, url]) => [kind, url.replace(sampleAddress, localAddress(set))]),
    ),
  ),
});

export function answerMatch(set: ServiceSet, { product, ...match }: SQLiteSearchResult) {
  const { matchingChainEntry: entry, matchingLab, inputLab } = match;
  // Optional parts are spread in only if they exist, so a result without `deltaE` has no `dE` key
  // at all. The test is against undefined because a perfect match has a `deltaE` of 0, which a
  // test for truth would drop.
  return {
    ...answerProduct(set, product),
    matched_color_index: match.matchedColorIndex,
    ...(match.deltaE !== undefined && {
      dE: match.deltaE,
      matched_batch: match.matchingBatch,
      matched_model: matchingLab?.model,
    }),
    ...(entry && { matching_chain_entry: usedChainEntryToJSON(entry) }),
    ...(matchingLab && { matching_lab: toLab(matchingLab) }),
    ...(inputLab && { input_lab: toLab(inputLab) }),
  };
}
