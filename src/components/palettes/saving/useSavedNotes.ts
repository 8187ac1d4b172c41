import { useEffect, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import { getSavedPaletteItemByProductAndPalette } from './savedCopies';

export interface EditableNotes {
  text: string;
  change: (text: string) => void;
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
  return {
    text: saved.text,
    change(text: string) {
      setSaved({ copy, text });
      // The text stays, and goes along with the next letter.
      saveDetails(copy, { notes: text }).catch(Alerts.NotSaved.show);
    },
  };
}
