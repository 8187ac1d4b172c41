/*
 * Decides after each change of a tab's inputs whether the tab has to wait, empty itself or search.
 * The effect lists the inputs and calls run, which goes through the obstacles in order and starts
 * a timer only when none is left. The cleanup cancels a timer that hasn't fired yet, so of several
 * changes in quick succession only the last one reaches onSearch.
 */
import { useEffect, useEffectEvent } from 'react';
import type { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import type { PendingColorSearch } from '@/app/state/slices/app';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';

interface TabSearch<Search, Filters> {
  tabKey: SearchResultTabKeys;
  activeSearchTab: SearchResultTabKeys;
  search?: Search | null;
  filters?: Filters | null;
  searchWrapper?: ColorWrapper | null;
  textTerm?: string | null;
  targetBatch?: string | null;
  /** A colour on its way from another screen. */
  pendingColorSearch?: PendingColorSearch | null;
  isReady?: boolean;
  deviceIncompatibleWithPackageBatch?: boolean;
  isScanning?: boolean;
  setLoading(isLoading: boolean): void;
  clearResults(): void;
  setSearchWrapper?(wrapper: null): void;
  onSearch(search: Search, filters?: Filters | null): void;
  /** Another number searches again. */
  searchVersion?: number;
}

/** Lets a result tab search whenever what it shows no longer answers what is asked. */
export function useTabSearchEffect<Search, Filters>(tab: TabSearch<Search, Filters>): void {
  const { tabKey, activeSearchTab, search, filters, searchWrapper, textTerm, targetBatch } = tab;
  const { pendingColorSearch, isReady = true, isScanning = false, searchVersion = 0 } = tab;
  const { deviceIncompatibleWithPackageBatch = false } = tab;

  // As an effect event, run sees the values and callbacks of the latest render, so a tab may pass
  // new functions on every render without starting a search.
  const run = useEffectEvent(() => {
    if (activeSearchTab !== tabKey || isScanning) return undefined;
    if (!isReady) {
      tab.setLoading(true);
      return undefined;
    }
    if (deviceIncompatibleWithPackageBatch) {
      tab.clearResults();
      return undefined;
    }
    // A search made before the pending colour has become the searchWrapper would answer without
    // it. Its arrival changes searchWrapper and runs this again. A text term doesn't wait.
    const waitsForColor = !searchWrapper && !textTerm && pendingColorSearch?.searchWrapper;
    if (waitsForColor || !search) return undefined;
    if (tabKey !== 'corvane' && new ProductAttributeHelper(searchWrapper?.product).isCorvaneProduct()) {
      // Only the tab of these libraries can search with their colours.
      tab.setSearchWrapper?.(null);
      return undefined;
    }
    tab.setLoading(true);
    return setTimeout(() => tab.onSearch(search, filters), 0);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them asks something else.
  useEffect(() => {
    // Runs that ended early give undefined, which clearTimeout ignores.
    const starting = run();
    return () => clearTimeout(starting);
  }, [
    tabKey,
    activeSearchTab,
    search,
    filters,
    searchWrapper,
    textTerm,
    targetBatch,
    pendingColorSearch,
    isReady,
    deviceIncompatibleWithPackageBatch,
    isScanning,
    searchVersion,
  ]);
}
