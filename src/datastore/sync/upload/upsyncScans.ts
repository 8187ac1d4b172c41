import { appData } from '../appData/appData';
import { searchCopies } from '../appData/searches';
import type { SyncPass } from '../SyncPass';
import { uploadRows } from './uploadRows';

/** Both kinds of scans go up side by side; one may fail without the other. */
export async function upsyncScans(pass: SyncPass): Promise<void> {
  const { scanStore } = pass.stores;
  const scans = await pass.wait(scanStore.getAllUnsynced());
  const spectral = scans.filter((scan) => scan.isBrantix());
  const others = scans.filter((scan) => !scan.isBrantix());
  const uploads = await Promise.allSettled([
    uploadRows(pass, scanStore, others, { search: searchCopies.scans, send: appData.uploadChromaReadings }),
    uploadRows(pass, scanStore, spectral, {
      search: searchCopies.spectrums,
      send: appData.uploadSpectrumReadings,
    }),
  ]);
  for (const upload of uploads) if (upload.status === 'rejected') throw upload.reason;
}
