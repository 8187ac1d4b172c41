import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { changeScanDetails } from './changeScanDetails';
import { DataStore } from './DataStore';
import { type ItemDetails, toScanFields, writeDetails } from './records/itemDetails';
import { PaletteItem } from './records/PaletteItem';

/**
 * Stores what the user says about a saved scan: in its record and in all colours saved from it, as each may outlive the
 * others. Nothing comes back that was deleted meanwhile.
 */
export async function saveScanDetails(
  scanId: string,
  changes: Partial<ItemDetails>,
  furtherItems: readonly string[] = [],
): Promise<void> {
  if (Object.keys(changes).length === 0) return;
  const { paletteItemStore } = DataStore;
  // First the scan: its items are read with what it says.
  await changeScanDetails(scanId, toScanFields(changes));
  const items = new Set([...(await paletteItemStore.getUUIDsByScanUUID(scanId)), ...furtherItems]);
  for (const uuid of items) await paletteItemStore.change(uuid, (item) => writeDetails(item, changes));
}

/** Stores what the user says about a scan or a saved colour. */
export async function saveDetails(color: ColorWrapper, changes: Partial<ItemDetails>): Promise<void> {
  const scanId = getScan(color)?.extra_data.scan_uuid;
  const item = color instanceof PaletteItem ? color.uuid : undefined;
  if (scanId) await saveScanDetails(scanId, changes, item ? [item] : []);
  else if (item) await DataStore.paletteItemStore.change(item, (saved) => writeDetails(saved, changes));
}
