import { useState } from 'react';
import { useFilterSet } from '@/app/hooks/storeHooks';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorProvider } from '@/color/GenericColorProvider';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { Lab } from '@/color-science/Lab';
import { ensureOnlineSearchAvailable } from '@/search/ensureOnlineSearchAvailable';
import { themeManager, themeProvider } from '@/theme/themeManager';
import {
  type FoundProduct,
  findProducts,
  searchInActivePackage,
  searchInBookOf,
} from '../../similar/findProducts';

async function searchFor(source: ColorWrapper, filters?: FilterDescriptor[]) {
  if (isCorvaneProduct(source)) return searchInBookOf(source);
  if (!(await ensureOnlineSearchAvailable())) return null;
  const search = await searchInActivePackage(filters);
  const isExpensive = !themeManager.isBrantix && themeProvider.options.useOnlineSearchForExpensiveMatches;
  return isExpensive ? Object.assign(search, { online_mode: 'online' }) : search;
}

/** Finds one product for each color that is asked for, in the libraries of the source. */
export function useClosestProducts(source: ColorWrapper) {
  const filters = useFilterSet()?.selectedFilters;
  const [found, setFound] = useState<Partial<Record<string, FoundProduct>>>({});

  async function lookUp(lab: Lab): Promise<void> {
    const hex = lab.hex();
    if (found[hex]) return;
    try {
      const search = await searchFor(source, filters);
      if (!search) return;
      const color_term = GenericColorProvider(lab).toColorSearchTerm();
      const [closest] = await findProducts(Object.assign(search, { color_term, limit: 1 }));
      setFound((before) => ({ ...before, [hex]: closest }));
    } catch {
      // The color is looked up again when it is chosen the next time.
    }
  }
  return { lookUp, closestTo: (lab: Lab) => found[lab.hex()] };
}
