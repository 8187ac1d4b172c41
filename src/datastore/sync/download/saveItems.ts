import { toRecord } from '@/platform/json';
import { PaletteItem } from '../../records/PaletteItem';
import type { CloudDocument } from '../appData/searchPage';
import type { SyncPass } from '../SyncPass';

/** Old records hold readings without the raw values, of which nothing can be shown. */
const isReadable = ({ chromaReading }: CloudDocument) =>
  !chromaReading || Boolean(toRecord(chromaReading).senseValues);

export async function saveItems(pass: SyncPass, documents: readonly CloudDocument[]): Promise<void> {
  const items = documents.filter(isReadable).map((item) => new PaletteItem({ ...item, isSynced: true }));
  if (items.length > 0) await pass.wait(pass.stores.paletteItemStore.bulkInsertOrReplace(items));
}
