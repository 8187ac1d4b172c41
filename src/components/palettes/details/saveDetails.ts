import { changeScanDetails } from '@/datastore/changeScanDetails';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';

export interface ItemDetails {
  name: string;
  notes: string;
  clientName: string;
  projectName: string;
  jobName: string;
}

/** Writes into the item what the user says about it. */
export function applyDetails(item: PaletteItem, details: ItemDetails): void {
  item.itemName = details.name;
  item.notes = details.notes;
  item.extra_data = { ...item.extra_data, ...jobOf(details) };
}

export const jobOf = ({ clientName, projectName, jobName }: ItemDetails) => ({
  client_name: clientName,
  project_name: projectName,
  job_name: jobName,
});

/** Stores a changed copy: a page that shows the item must not tell of a change that failed. */
export async function savePaletteItemDetails(item: PaletteItem, details: ItemDetails): Promise<void> {
  const edited = new PaletteItem(item.toServerJSON());
  applyDetails(edited, details);
  // First the scan: a saved scan says at every reading how its items are named.
  const scanId = item.scan?.extra_data_scan_id;
  const scanDetails = { ...jobOf(details), substrate: item.substrate, color_name: details.name };
  if (scanId) await changeScanDetails(scanId, scanDetails);
  await DataStore.paletteItemStore.insertOrReplace(edited);
}

export async function savePaletteDetails(
  palette: Palette,
  { name, notes, isNew }: { name: string; notes: string; isNew: boolean },
): Promise<Palette> {
  const edited = new Palette(palette.toServerJSON());
  edited.name = name;
  edited.notes = notes;
  const { insert, insertOrReplace } = DataStore.paletteStore;
  await (isNew ? insert : insertOrReplace)(edited);
  return edited;
}
