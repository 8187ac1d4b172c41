import { DataStore } from './DataStore';
import { readDetails, writeDetails } from './records/itemDetails';
import type { PaletteItem } from './records/PaletteItem';

/**
 * For a color made of a scan that a page can have shown for long: what is written on the scan may have been changed or
 * deleted since. Those of folders are read with it.
 */
export async function takeLatestTexts(item: PaletteItem): Promise<void> {
  const scanId = item.paletteID ? undefined : item.scan?.extra_data_scan_id;
  const record = scanId ? await DataStore.scanStore.getByUuid(scanId).catch(() => null) : null;
  if (record) writeDetails(item, readDetails(undefined, record.colorReading.extra_data));
}
