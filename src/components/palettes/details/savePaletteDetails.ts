import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';

/** Answers the folder as it is now called. Fails when it was deleted meanwhile. */
export async function savePaletteDetails(
  palette: Palette,
  { name, notes, isNew }: { name: string; notes: string; isNew: boolean },
): Promise<Palette> {
  const edited = Object.assign(new Palette(palette.toServerJSON()), { name, notes });
  const { insert, change } = DataStore.paletteStore;
  if (isNew) await insert(edited);
  // Another phone may have changed the other text since the page was opened.
  else {
    const isStored = await change(palette.uuid, (saved) => {
      if (name !== palette.name) saved.name = name;
      if (notes !== palette.notes) saved.notes = notes;
    });
    if (!isStored) throw new Error('The folder was deleted.');
  }
  return edited;
}
