import { Alerts } from '@/app/alerts/Alerts';
import { remoteLog } from '@/app/tracking/remoteLog';
import type { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { keepsData } from '@/platform/storage/keepsData';
import { DataStore } from './DataStore';

/** Puts a new reading into the user's history of scans. The page goes on with the reading in any case. */
export function keepScan(reading: ColorReading): void {
  const scan = Scan.fromColorReading(reading);
  reading.extra_data = { ...reading.extra_data, scan_uuid: scan.uuid };
  DataStore.scanStore.insertOrReplace(scan).catch((error) => {
    remoteLog('error', 'A scan could not be stored', { message: String(error) });
    // Where nothing can be kept, the start has said so.
    if (keepsData()) Alerts.NotSaved.show();
  });
}
