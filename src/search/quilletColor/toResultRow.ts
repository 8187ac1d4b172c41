import type { SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';
import type { SQLiteSearchResult } from '../engine/searchRequest.types';

export function toResultRow({ product, matchedColorIndex, ...match }: SQLiteSearchResult): SearchResultRow {
  const row: SearchResultRow = { matched_color_index: matchedColorIndex, product };
  if (match.deltaE === undefined) return row;
  const entry = match.matchingChainEntry;
  return {
    ...row,
    delta_e: match.deltaE,
    matching_batch: match.matchingBatch,
    matching_model: match.matchingLab?.model,
    matching_lab: match.matchingLab,
    input_lab: match.inputLab,
    matching_chain_entry: entry && {
      priority: entry.priority,
      model: entry.model,
      batch: entry.batch,
      input_model: entry.inputModel,
      input_batch: entry.inputBatch,
      type: 'match',
      lookup_key: entry.lookupKey,
    },
  };
}
