import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { changeScanDetails } from './changeScanDetails';
import { DataStore } from './DataStore';
import { type ItemDetails, toScanFields, writeDetails } from './records/itemDetails';
import { PaletteItem } from './records/PaletteItem';

/** Stores what the user says about a scan or a saved colour. Nothing comes back that was deleted meanwhile. */
export async function saveDetails(color: ColorWrapper, changes: Partial<ItemDetails>): Promise<void> {
  // First the scan: its items are read with what it says.
  const scanId = getScan(color)?.extra_data.scan_uuid;
  if (scanId) await changeScanDetails(scanId, toScanFields(changes));
  if (color instanceof PaletteItem) {
    await DataStore.paletteItemStore.change(color.uuid, (item) => writeDetails(item, changes));
  }
}
