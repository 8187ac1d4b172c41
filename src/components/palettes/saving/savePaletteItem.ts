import { appTracker } from '@/app/tracking/appTracker';
import { DataStore } from '@/datastore/DataStore';
import { writeDetails } from '@/datastore/records/itemDetails';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveScanDetails } from '@/datastore/saveDetails';
import { CreateUUID } from '@/platform/ids/CreateUUID';

export type SavePaletteItemOperation = 'copy' | 'move' | 'save';

interface NewCopy {
  palette: Palette;
  paletteItem: PaletteItem;
  operation?: SavePaletteItemOperation;
}

interface OwnTexts {
  uuid?: string;
  itemName?: string;
  notes: string;
}

/** The given item stays as it is, so that a page that shows it goes on with the right record. */
export async function putIntoPalette(
  { palette, paletteItem, operation }: NewCopy,
  { uuid = CreateUUID(), itemName, notes }: OwnTexts,
): Promise<void> {
  const store = DataStore.paletteItemStore;
  const saved = paletteItem.copy();
  writeDetails(saved, { name: itemName, notes });
  Object.assign(saved, {
    uuid,
    paletteID: palette.uuid,
    locallyCreatedAt: paletteItem.locallyCreatedAt,
    displayOrder: await store.getCountByPaletteID(palette.uuid),
  });
  await store.insert(saved);
  // In this order a failure leaves one item too many, not one too few.
  if (operation === 'move') await store.markAsDeleted([paletteItem]);
}

/** Saves a colour into a folder as a new item. An empty name leaves it the one that it has. */
export async function savePaletteItem({
  itemName,
  itemNotes,
  onComplete,
  ...target
}: NewCopy & { itemName?: string; itemNotes?: string; onComplete?: () => void }): Promise<void> {
  const { paletteItem } = target;
  appTracker.productSaved(paletteItem, { saveType: 'save-to-new-palette' });
  await putIntoPalette(target, {
    itemName: itemName || undefined,
    notes: itemNotes ?? paletteItem.notes,
  });
  const scanId = paletteItem.scan?.extra_data_scan_id;
  if (scanId) {
    await saveScanDetails(scanId, {
      ...(itemName && { name: itemName }),
      ...(itemNotes !== undefined && { notes: itemNotes }),
    });
    await DataStore.paletteItemStore.keepTextsOfScans([scanId]);
  }
  onComplete?.();
}
