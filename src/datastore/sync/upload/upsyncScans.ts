import { TABLE } from '../../TABLE';
import { appData } from '../appData/appData';
import type { SyncPass } from '../SyncPass';
import { uploadRows } from './uploadRows';

/** Both kinds of scans go up side by side; one may fail without the other. */
export async function upsyncScans(pass: SyncPass): Promise<void> {
  const scans = await pass.wait(pass.stores.scanStore.getAllUnsynced());
  const spectral = scans.filter((scan) => scan.isBrantix());
  const others = scans.filter((scan) => !scan.isBrantix());
  const uploads = await Promise.allSettled([
    uploadRows(pass, TABLE.SCANS, others, appData.uploadChromaReadings),
    uploadRows(pass, TABLE.SCANS, spectral, appData.uploadSpectrumReadings),
  ]);
  for (const upload of uploads) if (upload.status === 'rejected') throw upload.reason;
}
