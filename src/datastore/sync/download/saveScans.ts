import type { Scan } from '@/color/Scan';
import { forgetScanEdit, readScanEdits, type ScanEdit } from '../../folderScans';
import { markAsChanged } from '../../markAsChanged';
import { changedDetails, readDetails, toScanFields } from '../../records/itemDetails';
import { mergeFields } from '../merge/mergeFields';
import type { SyncPass } from '../SyncPass';

/** Others may have edited the scan too. */
function writeEdit(scan: Scan, { before, after, editedAt }: ScanEdit): void {
  const { extra_data } = scan.colorReading;
  const texts = readDetails(undefined, extra_data);
  const isOwnLater = editedAt >= Date.parse(scan.locallyUpdatedAt);
  const merged = mergeFields({
    base: { ...texts, ...before },
    own: { ...texts, ...after },
    theirs: { ...texts },
    isOwnLater,
  });
  const changes = changedDetails(texts, { ...texts, ...merged });
  if (Object.keys(changes).length === 0) return;
  scan.colorReading.extra_data = { ...extra_data, ...toScanFields(changes) };
  const time = Math.max(editedAt, Date.parse(scan.locallyUpdatedAt));
  markAsChanged(scan);
  // The colors have the time of the edit. With another one they could keep other texts than the scan.
  scan.locallyUpdatedAt = new Date(time).toISOString();
}

/** Stores scans from the cloud, with what the user has written on colors saved from them while the phone lacked them. */
export async function saveScans(pass: SyncPass, scans: readonly Scan[]): Promise<void> {
  const { baseStore, scanStore } = pass.stores;
  await pass.wait(scanStore.bulkInsertOrReplace(scans, { silent: true }));
  for (const edit of await pass.wait(readScanEdits(baseStore.dbToWrite))) {
    await pass.wait(scanStore.change(edit.scanId, (scan) => writeEdit(scan, edit)));
    await pass.wait(forgetScanEdit(baseStore.dbToWrite, edit));
  }
}
