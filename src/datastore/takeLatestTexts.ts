import { waitAtMost } from '@/lib/waitAtMost';
import { DataStore } from './DataStore';
import { readDetails, writeDetails } from './records/itemDetails';
import type { PaletteItem } from './records/PaletteItem';

/** A press waits for them, and a busy database can take long. */
const patienceMs = 1000;

/**
 * For a color made of a scan that a page can have shown for long: what is written on the scan may have been changed or
 * deleted since. Those of folders are read with it.
 */
export async function takeLatestTexts(item: PaletteItem): Promise<void> {
  const scanId = item.paletteID ? undefined : item.scan?.extra_data_scan_id;
  if (!scanId) return;
  const record = await waitAtMost(patienceMs, DataStore.scanStore.getByUuid(scanId)).catch(() => null);
  if (record) writeDetails(item, readDetails(undefined, record.colorReading.extra_data));
}
