import { useEffect, useState } from 'react';
import { DataStore } from '@/datastore/DataStore';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { getSavedPaletteItemByProductAndPalette } from './savedCopies';

export interface EditableNotes {
  text: string;
  change: (text: string) => void;
}

export async function updatePaletteItemNotes(item: PaletteItem, notes: string): Promise<void> {
  item.notes = notes;
  await DataStore.paletteItemStore.insertOrReplace(item);
}

/** The notes of the copy of a colour that lies in the folder; nothing while there is none. */
export function useSavedNotes(paletteItem: PaletteItem | undefined, paletteUUID: string) {
  const [saved, setSaved] = useState<{ copy: PaletteItem; text: string }>();

  useEffect(() => {
    if (!paletteItem) return undefined;
    let isOutdated = false;
    getSavedPaletteItemByProductAndPalette(paletteItem, paletteUUID).then(
      (copy) => isOutdated || setSaved(copy ? { copy, text: copy.notes } : undefined),
      () => {},
    );
    return () => {
      isOutdated = true;
      setSaved(undefined);
    };
  }, [paletteItem, paletteUUID]);

  if (!saved) return undefined;
  const { copy } = saved;
  const stored = copy.notes;
  return {
    text: saved.text,
    change(text: string) {
      setSaved({ copy, text });
      updatePaletteItemNotes(copy, text).catch(() => {
        copy.notes = stored;
        setSaved({ copy, text: stored });
      });
    },
  };
}
