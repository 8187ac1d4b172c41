import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { Palette } from '../records/Palette';
import type { ListSource } from './PagedList';
import { useDataStoreWatcher } from './useDataStoreWatcher';

const source: ListSource<Palette> = {
  fetchCount: () => DataStore.paletteStore.getCount(),
  fetchItems: (page) => DataStore.paletteStore.getAll(page),
  onChange: (callback) => dataStoreEventEmitter.on('palette_added_or_removed', callback),
};

/** `textTerm` may hold a "*", as search fields add it. */
function withText(palettes: Palette[], textTerm: string): Palette[] {
  const text = textTerm.replace('*', '').toLowerCase();
  return palettes.filter(({ name, notes }) =>
    [name, notes].some((candidate) => candidate.toLowerCase().includes(text)),
  );
}

/** The user's folders, newest first; with a text those of the loaded ones that have it in name or notes. */
export function usePalettes({
  pageSize = 8,
  textTerm,
}: {
  pageSize?: number;
  textTerm?: string | null;
} = {}) {
  const list = useDataStoreWatcher(source, { pageSize });
  return {
    palettes: textTerm ? withText(list.items, textTerm) : list.items,
    paletteCount: list.itemCount,
    isLoadingPalettes: list.isLoadingItems,
    isRefreshingPalettes: list.isRefreshingItems,
    loadMorePalettes: list.loadMoreItems,
    refreshPalettes: list.refreshItems,
  };
}
