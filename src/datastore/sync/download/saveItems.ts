import { batchesOf } from '@/lib/batchesOf';
import { toRecord } from '@/lib/json';
import { PaletteItem } from '../../records/PaletteItem';
import type { CloudDocument } from '../appData/searchPage';
import type { SyncPass } from '../SyncPass';

/** Old records hold readings without the raw values, of which nothing can be shown. */
const isReadable = ({ chromaReading }: CloudDocument) =>
  !chromaReading || Boolean(toRecord(chromaReading).senseValues);

/** To make records of more in one go would hold up the screen. */
const itemsInOneGo = 100;

/** Gives what it has saved. Whoever calls it announces that, once the folders are there too. */
export async function saveItems(
  pass: SyncPass,
  documents: readonly CloudDocument[],
): Promise<readonly PaletteItem[]> {
  const saved: PaletteItem[] = [];
  for (const part of batchesOf(documents.filter(isReadable), itemsInOneGo)) {
    const items = part.map((item) => new PaletteItem({ ...item, isSynced: true }));
    await pass.wait(pass.stores.paletteItemStore.bulkInsertOrReplace(items, { silent: true }));
    saved.push(...items);
  }
  return saved;
}

export function announceItems(pass: SyncPass, items: readonly PaletteItem[]): void {
  if (items.length === 0) return;
  const { eventEmitter } = pass.stores.baseStore;
  for (const { uuid } of items) eventEmitter.emit('palette_item_updated', uuid);
  eventEmitter.emit('palette_item_added_or_removed', undefined, 'remote');
}
