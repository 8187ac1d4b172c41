/*
 * Picks the popular brands out of a list of filters. The names come from the theme's options or,
 * in the ColorZephor edition when the options name none, from a fetch that starts with the cached
 * names.
 */
import { useEffect, useState } from 'react';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import {
  fetchColorZephorPopularBrands,
  getCachedColorZephorPopularBrands,
} from '@/search/brands/packageBrands';
import { themeManager, themeProvider } from '@/theme/themeManager';

const equals = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

const isBrand = ({ k }: FilterDescriptor) => equals(k, 'brand') || equals(k, 'vendor');

function usePopularBrands(isNeeded: boolean): readonly string[] {
  const { popularBrands = [] } = themeProvider.options;
  // A boolean, so the effect below runs again only when the need changes, not on each render.
  const isFetched = isNeeded && themeManager.isColorZephor && popularBrands.length === 0;
  const [fetched, setFetched] = useState(() => getCachedColorZephorPopularBrands() ?? []);
  useEffect(() => {
    if (!isFetched) return undefined;
    let isOutdated = false;
    fetchColorZephorPopularBrands().then(
      (brands) => isOutdated || setFetched(brands),
      // The cached ones do, or none.
      () => {},
    );
    // An answer that arrives after unmounting, or once the names are no longer needed, is ignored.
    return () => {
      isOutdated = true;
    };
  }, [isFetched]);
  return isFetched ? fetched : popularBrands;
}

/** The popular brands among the values of a brand key, in the order of their popularity. */
export function useQuickAccessFilters(
  filterKey: string | undefined,
  filters: readonly FilterDescriptor[],
): FilterDescriptor[] {
  const isOfKey = ({ k, kt }: FilterDescriptor) =>
    filterKey === undefined || equals(k, filterKey) || equals(kt, filterKey);
  const hasBrands = filters.some((filter) => isBrand(filter) && isOfKey(filter));
  const popular = usePopularBrands(hasBrands);
  // Going through the names first gives their order: popular B, A with filters a, b, c yields b,
  // a. Case is ignored, and names without a filter add nothing.
  return hasBrands ? popular.flatMap((name) => filters.filter(({ v }) => v && equals(v, name))) : [];
}
