/*
 * Sends waiting scans in two groups, each with its own search and upload but from one store.
 * oneByOne starts the second when the first has ended, even with a failure, which it throws once
 * both are through.
 */
import { appData } from '../appData/appData';
import { searchCopies } from '../appData/searches';
import type { SyncPass } from '../SyncPass';
import { oneByOne } from './oneByOne';
import { uploadRows } from './uploadRows';

export async function upsyncScans(pass: SyncPass): Promise<void> {
  const { scanStore } = pass.stores;
  const scans = await pass.wait(scanStore.getAllUnsynced());
  const spectral = scans.filter((scan) => scan.isBrantix());
  const others = scans.filter((scan) => !scan.isBrantix());
  await oneByOne([
    () =>
      uploadRows(pass, scanStore, others, { search: searchCopies.scans, send: appData.uploadChromaReadings }),
    () =>
      uploadRows(pass, scanStore, spectral, {
        search: searchCopies.spectrums,
        send: appData.uploadSpectrumReadings,
      }),
  ]);
}
