import type { Scan } from '@/color/Scan';
import { toUnix } from '@/i18n/dates';
import type { SqlRow } from '@/platform/database.types';
import { readAgreed } from '../../agreed/agreedRows';
import { markAsChanged } from '../../markAsChanged';
import { changedDetails, readDetails, toScanFields } from '../../records/itemDetails';
import type { PaletteItem } from '../../records/PaletteItem';
import { mergeFields } from '../merge/mergeFields';
import type { SyncPass } from '../SyncPass';

/** `agreed`: the color as the cloud had it before the user changed it. */
function writeChanges(pass: SyncPass, scan: Scan, item: PaletteItem, agreed: SqlRow): void {
  const { extra_data } = scan.colorReading;
  const texts = readDetails(undefined, extra_data);
  const merged = mergeFields({
    base: { ...readDetails(pass.stores.paletteItemStore.cloudTable.fromRow(agreed)) },
    own: { ...readDetails(item) },
    theirs: { ...texts },
    isOwnLater: toUnix(item.locallyUpdatedAt) >= toUnix(scan.locallyUpdatedAt),
  });
  const changes = changedDetails(texts, { ...texts, ...merged });
  if (Object.keys(changes).length === 0) return;
  scan.colorReading.extra_data = { ...extra_data, ...toScanFields(changes) };
  markAsChanged(scan);
}

/** Stores scans from the cloud. One that the phone has lacked gets what was written meanwhile on colors saved from it. */
export async function saveScans(pass: SyncPass, scans: readonly Scan[]): Promise<void> {
  const { baseStore, paletteItemStore, scanStore } = pass.stores;
  const items = await pass.wait(paletteItemStore.getEditedWithoutScan());
  const ids = items.map(({ uuid }) => uuid);
  const known = await pass.wait(readAgreed(baseStore.dbToWrite, paletteItemStore.table, ids));
  await pass.wait(scanStore.bulkInsertOrReplace(scans, { silent: true }));
  for (const item of items) {
    // A new color has the texts of the one that it was made of.
    const agreed = known.get(item.uuid)?.agreed;
    const scanId = item.scan?.extra_data_scan_id;
    if (agreed && scanId) await scanStore.change(scanId, (scan) => writeChanges(pass, scan, item, agreed));
  }
}
