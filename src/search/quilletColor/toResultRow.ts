/*
 * Renames the fields of a search result for the row that the app receives. A result that was
 * compared with no colour keeps just its product and colour index.
 */
import type { SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';
import { usedChainEntryToJSON } from '../engine/batchingChain';
import type { SQLiteSearchResult } from '../engine/searchRequest.types';

export function toResultRow({ product, matchedColorIndex, ...match }: SQLiteSearchResult): SearchResultRow {
  const row: SearchResultRow = { matched_color_index: matchedColorIndex, product };
  // The test is for `undefined`, since a difference of 0 is a perfect match and must keep its
  // fields.
  if (match.deltaE === undefined) return row;
  const { matchingChainEntry: entry } = match;
  return {
    ...row,
    delta_e: match.deltaE,
    matching_batch: match.matchingBatch,
    matching_model: match.matchingLab?.model,
    matching_lab: match.matchingLab,
    input_lab: match.inputLab,
    matching_chain_entry: entry && usedChainEntryToJSON(entry),
  };
}
