import { BatchedLabColor } from '@/color/BatchedLabColor';
import { Product } from '@/color/Product';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';

/** How a match was found: the step of the matching priorities that compared the two batches. */
export type ChainEntry = SearchResultRow['matching_chain_entry'] | SearchResultRow['match_info'];

/** One ranked answer of a search. */
export interface ProductSearchResult {
  /** None in text searches and while browsing. */
  delta_e?: number;
  /** Instrument batch in which the product's colour was compared. */
  matching_batch?: string;
  matching_lab?: BatchedLabColor;
  matching_chain_entry?: ChainEntry;
  match_details?: { input_lab: BatchedLabColor; matching_lab: BatchedLabColor; chain_entry: ChainEntry };
  productWithSelectedColor: ProductWithSelectedColor<Product>;
}

export function toProductSearchResult(row: SearchResultRow): ProductSearchResult {
  const input_lab = row.input_lab && BatchedLabColor.fromJSON(row.input_lab);
  const matching_lab = row.matching_lab && BatchedLabColor.fromJSON(row.matching_lab);
  const chain_entry = row.matching_chain_entry ?? row.match_info;
  return {
    delta_e: row.delta_e,
    matching_batch: row.matching_batch,
    matching_lab,
    matching_chain_entry: chain_entry,
    match_details: input_lab && matching_lab && { input_lab, matching_lab, chain_entry },
    productWithSelectedColor: new ProductWithSelectedColor(
      Product.fromJSON(row.product),
      row.matched_color_index,
    ),
  };
}
