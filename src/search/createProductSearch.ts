/*
 * Turns what a page asks into one search request. Text, filters, limit and library are set for
 * every search; a selected colour then adds its term, the measurement conditions and the matching
 * options, and that path ends in settleConditions.
 */
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { themeProvider } from '@/theme/themeManager';
import { findCompatibleBatch } from './findCompatibleBatch';
import type { Question } from './hooks/Question';
import type { SearchConditions } from './hooks/useSearchConditions';
import { ProductSearch } from './ProductSearch';

interface Asked extends Question {
  filters: FilterDescriptor[];
  conditions: SearchConditions;
  /** The active package when left out. */
  library?: ProductSubscription;
}

/** The request that answers what a page asks. Without a colour the conditions of comparisons don't matter. */
export function createProductSearch(asked: Asked): ProductSearch {
  const { searchWrapper, textTerm, limit, filters, conditions, library } = asked;
  const search = ProductSearch.ProductSearch();
  search.text_term = textTerm;
  search.filter_descriptors = filters;
  // A limit of 0 counts as left out, so the request keeps the limit it was created with.
  if (limit) search.limit = limit;
  if (library) {
    search.color_search_opts.subscription_id = String(library.id);
    search.color_search_opts.package_id = String(library.package_id);
  }
  const color = searchWrapper?.selectedColor();
  // A request without a colour leaves here with the illuminant, observer, batch restriction and
  // delta E that it was created with.
  if (!color) return search;
  search.color_term = color.toColorSearchTerm();
  search.targetIlluminant = conditions.illuminant;
  search.targetObserver = conditions.observer;
  // A colour that names no supported batches hands over an empty list.
  search.batchRestriction = findCompatibleBatch(conditions.targetBatch, color.supported_batches ?? []);
  search.color_search_opts.delta_e = conditions.deltaEType;
  search.color_search_opts.disable_adjusted_matching =
    themeProvider.options.matchResults?.disableAdjustedMatching ?? false;
  return search.settleConditions();
}
