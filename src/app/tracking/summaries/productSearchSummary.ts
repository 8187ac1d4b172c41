/*
 * Condenses a product search into one flat pair of texts and numbers. Lists become numbered keys,
 * since a property holds a single value, and productSummary describes each hit under its own
 * prefix.
 */
import { isScan } from '@/color/items/isScan';
import type { Properties } from '../analyticsEvent';
import type { Summary, TrackedSearch, TrackedSearchResult } from '../trackedRecords';
import { productSummary } from './productSummary';

/** What was searched for, how it was filtered, and the best three hits. */
export function productSearchSummary(
  search: TrackedSearch,
  results: readonly TrackedSearchResult[] = [],
): Summary {
  const { color_term, text_term, filter_descriptors: filters, online_mode, skip, limit } = search;
  const texts: Properties = {
    isTextSearch: String(Boolean(text_term)),
    isColorSearch: String(Boolean(color_term)),
    isColorReadingSearch: String(isScan(color_term)),
    onlineMode: online_mode,
    filtersSummary: filters.map(({ k, v = '' }) => `${k}:${v}`).join(', '),
  };
  // Numbering starts at 1. A filter without a value keeps its key, so a lone sheen gives "sheen:"
  // in the summary and an empty filter1Value.
  filters.forEach(({ k, v = '' }, index) => {
    texts[`filter${index + 1}Key`] = k;
    texts[`filter${index + 1}Value`] = v;
  });

  const numbers: Properties = {
    skip,
    limit,
    numResults: results.length,
    numFiltersApplied: filters.length,
  };
  // numResults counts all results, while details stop at hit3; a search with one result has just
  // the hit1 keys.
  results.slice(0, 3).forEach(({ productWithSelectedColor, delta_e }, index) => {
    Object.assign(texts, productSummary(productWithSelectedColor.product, `hit${index + 1}`));
    numbers[`hit${index + 1}DeltaE`] = delta_e;
  });
  return [texts, numbers];
}
