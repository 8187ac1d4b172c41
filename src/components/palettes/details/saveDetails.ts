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

/** Stores a changed copy: a page that shows the item must not tell of a change that failed. */
export async function savePaletteItemDetails(item: PaletteItem, details: ItemDetails): Promise<void> {
  const job = {
    client_name: details.clientName,
    project_name: details.projectName,
    job_name: details.jobName,
    substrate: item.substrate,
  };
  const edited = new PaletteItem(item.toServerJSON());
  edited.itemName = details.name;
  edited.notes = details.notes;
  edited.extra_data = { ...edited.extra_data, ...job };
  // First the scan: a saved scan says at every reading how its items are named.
  const scanId = item.scan?.extra_data_scan_id;
  if (scanId) await changeScanDetails(scanId, { ...job, color_name: details.name });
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
