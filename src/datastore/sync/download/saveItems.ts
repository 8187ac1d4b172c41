import { toRecord } from '@/platform/json';
import { PaletteItem } from '../../records/PaletteItem';
import type { CloudDocument } from '../appData/searchPage';
import type { SyncPass } from '../SyncPass';

/** Old records hold readings without the raw values, of which nothing can be shown. */
const isReadable = ({ chromaReading }: CloudDocument) =>
  !chromaReading || Boolean(toRecord(chromaReading).senseValues);

/** Gives what it has saved. Whoever calls it announces that, once the folders are there too. */
export async function saveItems(
  pass: SyncPass,
  documents: readonly CloudDocument[],
): Promise<readonly PaletteItem[]> {
  const items = documents.filter(isReadable).map((item) => new PaletteItem({ ...item, isSynced: true }));
  await pass.wait(pass.stores.paletteItemStore.bulkInsertOrReplace(items, { silent: true }));
  return items;
}

export function announceItems(pass: SyncPass, items: readonly PaletteItem[]): void {
  if (items.length === 0) return;
  const { eventEmitter } = pass.stores.baseStore;
  for (const { uuid } of items) eventEmitter.emit('palette_item_updated', uuid);
  eventEmitter.emit('palette_item_added_or_removed', undefined, 'remote');
}
