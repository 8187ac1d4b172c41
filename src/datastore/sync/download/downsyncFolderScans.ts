import { Scan } from '@/color/Scan';
import { forgetLostEdits, listFolderScans } from '../../folderScans';
import { searchCopies } from '../appData/searches';
import { fetchCopies, findBy } from '../merge/fetchCopies';
import type { SyncPass } from '../SyncPass';
import { saveScans } from './saveScans';

/**
 * A phone has only the latest scans, and none of instruments that its edition doesn't know. When a color is edited whose
 * scan it lacks, that comes down and is kept up to date from then on: what is written on a scan goes for all colors that
 * were saved from it. The history of scans shows none of these.
 */
export async function downsyncFolderScans(pass: SyncPass): Promise<void> {
  const { baseStore } = pass.stores;
  const scans = await pass.wait(listFolderScans(baseStore.dbToWrite));
  let hasAskedAll = true;
  for (const search of [searchCopies.scans, searchCopies.spectrums]) {
    const { copies, isWhole } = await fetchCopies(pass, findBy(pass, search), scans);
    hasAskedAll &&= isWhole;
    await saveScans(
      pass,
      copies.map((copy) => new Scan({ ...copy, isSynced: true })),
    );
    if (copies.length > 0) baseStore.eventEmitter.emit('palette_item_added_or_removed', undefined, 'remote');
  }
  if (hasAskedAll) await pass.wait(forgetLostEdits(baseStore.dbToWrite));
}
