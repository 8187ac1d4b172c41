import { useState } from 'react';
import { hasSavedToggle } from '@/components/palettes/actions/hasSavedToggle';
import { latestCopyOf } from '@/components/palettes/saving/savedCopies';
import { DataStore } from '@/datastore/DataStore';
import { dataStoreEventEmitter } from '@/datastore/events';
import { type RecordSource, useDataStore } from '@/datastore/hooks/useDataStore';
import type { PaletteItem } from '@/datastore/records/PaletteItem';

function recordOrCopyOf(opened: PaletteItem): RecordSource<PaletteItem> {
  const canMove = hasSavedToggle() && !opened.hasImage() && !opened.isForeign;
  let latest = opened;
  return {
    async fetch() {
      const record = await DataStore.paletteItemStore.getByID(latest.uuid);
      latest = record || (canMove && (await latestCopyOf(opened))) || latest;
      return latest;
    },
    onChange(callback) {
      const ends = [
        dataStoreEventEmitter.on('palette_item_updated', callback),
        dataStoreEventEmitter.on('palette_item_added_or_removed', callback),
      ];
      return () => {
        for (const end of ends) end();
      };
    },
  };
}

/**
 * A saved colour as it is stored now. Where people move it between folders by their hearts, its record may be deleted
 * while the page is open, which then goes on with the colour's latest copy. When none is left, the colour stays as it was
 * last, since it can be saved again.
 */
export function useSavedColor(opened: PaletteItem): PaletteItem {
  const [source] = useState(() => recordOrCopyOf(opened));
  return useDataStore(source, opened.uuid, opened) ?? opened;
}
