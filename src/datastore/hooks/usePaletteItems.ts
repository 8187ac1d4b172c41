/*
 * Shows the colours of one folder as a paged list. The folder's uuid goes to the watcher as the
 * owner of the list, and the source uses it to count, read and pick out the events that matter.
 */
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { PaletteItem } from '../records/PaletteItem';
import type { ListSource } from './PagedList';
import { type ListOptions, useDataStoreWatcher } from './useDataStoreWatcher';

const source: ListSource<PaletteItem> = {
  fetchCount: (paletteID) => DataStore.paletteItemStore.getCountByPaletteID(paletteID),
  fetchItems: (page, paletteID) => DataStore.paletteItemStore.getAllByPaletteID({ ...page, paletteID }),
  onChange: (callback, paletteID) =>
    dataStoreEventEmitter.on('palette_item_added_or_removed', (changed, changedBy) => {
      // An event without a folder may concern any of them, so it counts for this list too. One for
      // "bath" is ignored by the list of "kitchen".
      if (!changed || changed === paletteID) callback(changedBy);
    }),
};

/** The colours of a folder, newest first. */
export function usePaletteItems(
  paletteID: string,
  { pageSize = 20, initialItems }: ListOptions<PaletteItem> = {},
) {
  // Another paletteID makes the watcher's effect run again, so the same list then follows the new
  // folder.
  const list = useDataStoreWatcher(source, { pageSize, initialItems }, paletteID);
  return {
    paletteItems: list.items,
    paletteItemCount: list.itemCount,
    isLoadingPaletteItems: list.isLoadingItems,
    isRefreshingPaletteItems: list.isRefreshingItems,
    loadMorePaletteItems: list.loadMoreItems,
    refreshPaletteItems: list.refreshItems,
    loadAllPaletteItems: list.loadAllItems,
  };
}
