import { Scan } from '@/color/Scan';
import { keepOutOfHistory } from '../../folderScans';
import { searchCopies } from '../appData/searches';
import { fetchCopies, findBy } from '../merge/fetchCopies';
import type { SyncPass } from '../SyncPass';
import { saveScans } from './saveScans';

/**
 * A phone has only the latest scans, and none of instruments that its edition doesn't know. When a color is edited whose
 * scan it lacks, that comes down and is kept up to date from then on: what is written on a scan goes for all colors that
 * were saved from it. The history of scans shows none of these. Answers whether any has come.
 */
export async function fetchScansOfItems(pass: SyncPass): Promise<boolean> {
  const { baseStore, scanStore } = pass.stores;
  const wanted = await pass.wait(scanStore.getWantedByItems());
  let hasCome = false;
  for (const search of [searchCopies.scans, searchCopies.spectrums]) {
    const copies = await fetchCopies(pass, findBy(pass, search), wanted);
    if (copies.length === 0) continue;
    hasCome = true;
    const scans = copies.map((copy) => new Scan({ ...copy, isSynced: true }));
    const uuids = scans.map(({ uuid }) => uuid);
    await pass.wait(keepOutOfHistory(baseStore.dbToWrite, uuids));
    await saveScans(pass, scans);
    baseStore.eventEmitter.emit('palette_item_added_or_removed', undefined, 'remote');
  }
  return hasCome;
}
