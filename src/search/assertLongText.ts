import type { CorvaneProductSearch } from './corvane/CorvaneProductSearch';
import { shouldSkipServerTextSearch } from './online/searchClient';
import type { ProductSearch } from './ProductSearch';
import { SearchError } from './SearchError';

/** Services answer short texts with nothing, which is no result. */
export function assertLongText({ text_term, color_term }: ProductSearch | CorvaneProductSearch): void {
  if (shouldSkipServerTextSearch(text_term ?? undefined, color_term)) throw new SearchError('short_text');
}
