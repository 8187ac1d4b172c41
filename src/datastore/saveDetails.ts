import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { changeScanDetails } from './changeScanDetails';
import { DataStore } from './DataStore';
import { noteScanEdit } from './folderScans';
import { type ItemDetails, readDetails, toScanFields, writeDetails } from './records/itemDetails';
import { PaletteItem } from './records/PaletteItem';

/** For a scan that the phone lacks. The sync brings it, and writes the texts on it. */
async function writeWhenScanComes(scanId: string, changes: Partial<ItemDetails>): Promise<void> {
  const { baseStore, paletteItemStore } = DataStore;
  const texts = (await paletteItemStore.getByScanUUID(scanId)).map((item) => readDetails(item));
  const before: Partial<ItemDetails> = {};
  for (const name of Object.keys(changes) as (keyof ItemDetails)[]) {
    // A new copy may have the new text already.
    before[name] = texts.find((each) => each[name] !== changes[name])?.[name];
  }
  await noteScanEdit(baseStore.dbToWrite, { scanId, before, after: changes });
}

/**
 * Stores what the user says about a saved scan: in its record and in all colours saved from it, as each may outlive the
 * others. Nothing comes back that was deleted meanwhile. Answers whether any of them is left.
 */
export async function saveScanDetails(
  scanId: string,
  changes: Partial<ItemDetails>,
  furtherItems: readonly string[] = [],
): Promise<boolean> {
  if (Object.keys(changes).length === 0) return true;
  const { paletteItemStore, scanStore } = DataStore;
  let isKept = false;
  // First the scan: its items are read with what it says.
  if (await scanStore.isStored(scanId)) isKept = await changeScanDetails(scanId, toScanFields(changes));
  else await writeWhenScanComes(scanId, changes);
  const items = new Set([...(await paletteItemStore.getUUIDsByScanUUID(scanId)), ...furtherItems]);
  for (const uuid of items) {
    const isChanged = await paletteItemStore.change(uuid, (item) => writeDetails(item, changes));
    isKept ||= isChanged;
  }
  return isKept;
}

/** Stores what the user says about a scan or a saved colour. Fails when a saved colour is gone from everywhere. */
export async function saveDetails(color: ColorWrapper, changes: Partial<ItemDetails>): Promise<void> {
  if (Object.keys(changes).length === 0) return;
  const scanId = getScan(color)?.extra_data.scan_uuid;
  const item = color instanceof PaletteItem ? color.uuid : undefined;
  const isKept = scanId
    ? await saveScanDetails(scanId, changes, item ? [item] : [])
    : item && (await DataStore.paletteItemStore.change(item, (saved) => writeDetails(saved, changes)));
  // What is written on a scan that was never kept goes along when it is saved.
  if (item && !isKept) throw new Error('The color was deleted.');
}
