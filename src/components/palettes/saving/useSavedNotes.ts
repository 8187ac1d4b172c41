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

/** What is typed on the page of a scan, which has one text in all folders. The database comes after the letters. */
export interface ScanNotes {
  typed?: string;
  type: (text: string) => void;
}

/** For a page that shows all folders; nothing for other colours, whose copies have notes of their own. */
export function useScanNotes(paletteItem?: PaletteItem): ScanNotes | undefined {
  const [typed, type] = useState<string>();
  return savedIdentityOf(paletteItem)?.by === 'scan' ? { typed, type } : undefined;
}

/** The notes of the copy of a colour that lies in the folder; nothing while there is none. */
export function useSavedNotes(
  paletteItem: PaletteItem | undefined,
  paletteUUID: string,
  scanNotes?: ScanNotes,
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
  return {
    text: scanNotes?.typed ?? saved.text,
    change(text: string) {
      setSaved({ copy, text });
      scanNotes?.type(text);
      // The text stays, and goes along with the next letter.
      saveDetails(copy, { notes: text }).catch(Alerts.NotSaved.show);
    },
  };
}
