import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorSearchTerm } from '@/color/GenericColorSearchTerm';
import { Lab } from '@/color-science/Lab';
import { ProductSearch } from '@/search/ProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { isInGroup } from './classifyPaint';
import { orderPaintBrowseProducts } from './orderPaintBrowseProducts';
import type { PaintGroup } from './paintFamilies';

export const PAGE_SIZE = 36;

/** Families are wide: their edges lie farther from the anchor than a match may. */
const maxDeltaE = 25;

const labOf = ({ productWithSelectedColor }: ProductSearchResult) =>
  productWithSelectedColor.selectedColor()?.labColor('D50', 'TWO_DEGREE');

const uuidOf = ({ productWithSelectedColor }: ProductSearchResult) => productWithSelectedColor.product.uuid;

export const keyOfResult = (result: ProductSearchResult, place: number): string =>
  uuidOf(result) || `unidentified-${place}`;

/** One page around a group's anchor colour, also with products that belong to other groups. */
export async function searchAroundGroup(
  group: PaintGroup,
  offset: number,
  subscription: ProductSubscription,
  filters: FilterDescriptor[],
): Promise<ProductSearchResult[]> {
  const [mode] = await onlineModeForSub(subscription);
  const search = ProductSearch.ProductSearch(mode);
  search.colorSearchTerm = new GenericColorSearchTerm(
    new Lab({ ...group.lab, illuminant: 'D50', observer: 'TWO_DEGREE' }),
  );
  search.skip = offset;
  search.limit = PAGE_SIZE;
  search.filter_descriptors = filters;
  search.sort_descriptors = [];
  Object.assign(search.color_search_opts, {
    max_delta_e: maxDeltaE,
    subscription_id: String(subscription.id),
    package_id: String(subscription.package_id),
  });
  return (await search.search()).results;
}

/** Those of a page that belong to the group and aren't in its list yet. */
export function selectForGroup(
  group: PaintGroup,
  page: readonly ProductSearchResult[],
  shown: readonly ProductSearchResult[],
): ProductSearchResult[] {
  const seen = new Set(shown.map(uuidOf));
  return page.filter((result) => {
    const uuid = uuidOf(result);
    if (!isInGroup(group, labOf(result)) || (uuid && seen.has(uuid))) return false;
    seen.add(uuid);
    return true;
  });
}

/** Vendors take turns, and each shows its lightest and darkest colours in turn. */
export function orderFamilyPage(
  results: readonly ProductSearchResult[],
  seed: number,
): ProductSearchResult[] {
  const items = results.map((result, place) => ({
    result,
    uuid: keyOfResult(result, place),
    vendor: () => new ThemedAttrHelper(result.productWithSelectedColor.product).vendor(),
  }));
  const lightness = ({ result }: (typeof items)[number]) => labOf(result)?.L ?? Number.NaN;
  return orderPaintBrowseProducts(items, seed, lightness).map(({ result }) => result);
}
