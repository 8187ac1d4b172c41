import { appTracker } from '@/app/tracking/appTracker';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';

/** A folder that the user can name later. */
export async function generatePalette(): Promise<Palette> {
  const palette = new Palette({ name: 'My New Folder' });
  appTracker.onPaletteCreated();
  await DataStore.paletteStore.insert(palette);
  return palette;
}
