import { CurrentUser } from '@/account/CurrentUser';
import { findPackage } from '@/account/packageChoice';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { themeManager } from '@/theme/themeManager';
import { createProductSearch } from './createProductSearch';
import { ralPackageId } from './filters/libraryFilterSets';
import type { Question } from './hooks/Question';
import type { SearchConditions } from './hooks/useSearchConditions';
import type { ProductSearchResult } from './ProductSearchResult';

/** Above it the Falcrest edition also offers a RAL colour. */
const closeEnough = 2;
const matchType = { k: 'match type', kt: 'match type', v: 'falcrest_custom', vt: 'falcrest_custom' };

/** Whether the colour is one that `withRalColor` has put first. */
export const isCustomMatch = ({ productWithSelectedColor }: ProductSearchResult): boolean =>
  new ProductAttributeHelper(productWithSelectedColor.product).valForAttr(matchType.k) === matchType.v;

async function closestRalColor(question: Question, conditions: SearchConditions) {
  const library = findPackage(CurrentUser.subscriptions, ralPackageId());
  if (!library) return undefined;
  const search = createProductSearch({ ...question, limit: 1, filters: [], conditions, library });
  search.online_mode = 'online';
  return (await search.search().catch(() => undefined))?.results[0];
}

/** A RAL colour that is closer than everything in the library goes first, marked as one to be mixed. */
export async function withRalColor(
  results: readonly ProductSearchResult[],
  question: Question,
  conditions: SearchConditions,
): Promise<readonly ProductSearchResult[]> {
  const { delta_e = 0 } = results[0] ?? {};
  if (!themeManager.isFalcrest || delta_e <= closeEnough) return results;
  const ral = await closestRalColor(question, conditions);
  if (!ral || (ral.delta_e ?? Number.POSITIVE_INFINITY) >= delta_e) return results;
  ral.productWithSelectedColor.product.product_attributes.push(matchType);
  return [ral, ...results];
}
