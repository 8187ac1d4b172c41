import type { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { changeScanDetails } from '@/datastore/changeScanDetails';
import { DataStore } from '@/datastore/DataStore';
import type { ProductSearchResult } from './ProductSearchResult';

/** Keeps a scan with its closest product, after which history and details name it. */
export async function attachAndStoreTopHitToColorReading(
  reading: ColorReading | null | undefined,
  results: readonly ProductSearchResult[],
): Promise<void> {
  if (!reading) return;
  const { scan_uuid } = reading.extra_data;
  reading.extra_data = { ...reading.extra_data, top_match: results[0] };
  // Meanwhile the user may have written notes on the saved scan, or deleted it.
  if (scan_uuid) {
    await changeScanDetails(scan_uuid, { top_match: results[0] });
    return;
  }
  const scan = Scan.fromColorReading(reading);
  await DataStore.scanStore.insertOrReplace(scan);
  reading.extra_data = { ...reading.extra_data, scan_uuid: scan.uuid };
}
