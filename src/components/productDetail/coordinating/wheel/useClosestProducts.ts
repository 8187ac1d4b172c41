/*
 * Keeps a table of search outcomes by hex color for a source and returns the two functions that
 * fill and read it. lookUp marks a color as searching, has the search chosen by the kind of
 * source, and stores the closest product or the error. closestTo reads the same table during a
 * render, so a stored outcome reaches the caller through the state change.
 */
import { useState } from 'react';
import { useFilterSet } from '@/app/hooks/storeHooks';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorProvider } from '@/color/GenericColorProvider';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { Lab } from '@/color-science/Lab';
import { requestFailed } from '@/platform/fetch/requestError';
import { ensureOnlineSearchAvailable } from '@/search/packages/ensureOnlineSearchAvailable';
import type { SearchOutcome } from '@/search/SearchOutcome';
import { themeManager } from '@/theme/themeManager';
import {
  type FoundProduct,
  findProducts,
  searchInActivePackage,
  searchInBookOf,
} from '../../similar/findProducts';

/**
 * A found outcome whose result is undefined means that the search ended without a product.
 */
type Outcome = SearchOutcome<FoundProduct | undefined>;

/**
 * Also stands for a color without an entry, so a caller sees a search even in the render before
 * lookUp has begun.
 */
const searching: Outcome = { state: 'searching' };

/**
 * A Corvane source is searched in its own book, with neither the filters nor the online check. For
 * other sources a failed check throws, so that lookUp stores it like an error of the search
 * itself.
 */
async function searchFor(source: ColorWrapper, filters?: FilterDescriptor[]) {
  if (isCorvaneProduct(source)) return searchInBookOf(source);
  if (!(await ensureOnlineSearchAvailable())) throw requestFailed();
  const search = await searchInActivePackage(filters);
  return themeManager.searchesExpensiveMatchesOnline
    ? Object.assign(search, { online_mode: 'online' })
    : search;
}

/** Finds one product for each color that is asked for, in the libraries of the source. */
export function useClosestProducts(source: ColorWrapper) {
  const filters = useFilterSet()?.selectedFilters;
  const [outcomes, setOutcomes] = useState<Partial<Record<string, Outcome>>>({});

  /** Does nothing for a color that is being looked up, or has been. */
  async function lookUp(lab: Lab): Promise<void> {
    // Lab colors with the same hex share one entry, and so one search.
    const hex = lab.hex();
    const known = outcomes[hex];
    if (known && known.state !== 'failed') return;
    // Builds on the latest table and not on the one this render saw, so lookups that overlap keep
    // each other's entries.
    const show = (outcome: Outcome) => setOutcomes((before) => ({ ...before, [hex]: outcome }));
    show(searching);
    try {
      const search = await searchFor(source, filters);
      const color_term = GenericColorProvider(lab).toColorSearchTerm();
      const [closest] = await findProducts(Object.assign(search, { color_term, limit: 1 }));
      show({ state: 'found', results: closest });
    } catch (error) {
      show({ state: 'failed', error });
    }
  }
  return { lookUp, closestTo: (lab: Lab) => outcomes[lab.hex()] ?? searching };
}
