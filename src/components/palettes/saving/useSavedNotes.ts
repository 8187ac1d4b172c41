import { useEffect, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { getSavedPaletteItemByProductAndPalette } from './savedCopies';

export interface EditableNotes {
  text: string;
  change: (text: string) => void;
}

/** What is typed for the colour of a page that shows all folders. The database comes after the letters. */
export interface TypedNotes {
  text?: string;
  type: (text: string) => void;
  /** A scan has one text in all folders; other colours have notes of their own in each. */
  belongTo: (paletteUUID: string) => boolean;
}

/** They go along into further folders, until the colour itself has them. */
export function useTypedNotes(paletteItem?: PaletteItem): TypedNotes {
  const [typed, setTyped] = useState<{ on?: PaletteItem; text: string }>();
  const isScan = savedIdentityOf(paletteItem)?.by === 'scan';
  // By its folder: a copy that was made for the page has another id.
  return {
    text: typed && typed.on === paletteItem ? typed.text : undefined,
    type: (text) => setTyped({ on: paletteItem, text }),
    belongTo: (paletteUUID) => isScan || paletteUUID === paletteItem?.paletteID,
  };
}

/** The notes of the copy of a colour that lies in the folder; nothing while there is none. */
export function useSavedNotes(
  paletteItem: PaletteItem | undefined,
  paletteUUID: string,
  typedNotes: TypedNotes,
): EditableNotes | undefined {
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
  const typed = typedNotes.belongTo(paletteUUID) ? typedNotes : undefined;
  return {
    text: typed?.text ?? saved.text,
    change(text: string) {
      setSaved({ copy, text });
      typed?.type(text);
      // The text stays, and goes along with the next letter.
      saveDetails(copy, { notes: text }).catch(Alerts.NotSaved.show);
    },
  };
}
