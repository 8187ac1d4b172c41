import type { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { DataStore } from '@/datastore/DataStore';
import type { ProductSearchResult } from './ProductSearchResult';

/** Keeps a scan with its closest product, after which history and details name it. */
export async function attachAndStoreTopHitToColorReading(
  reading: ColorReading | null | undefined,
  results: readonly ProductSearchResult[],
): Promise<void> {
  if (!reading) return;
  reading.extra_data = { ...reading.extra_data, top_match: results[0] };
  const scan = Scan.fromColorReading(reading);
  await DataStore.scanStore.insertOrReplace(scan);
  reading.extra_data = { ...reading.extra_data, scan_uuid: scan.uuid };
}
