import { toRecord } from '@/platform/json';
import { Palette } from '../../records/Palette';
import { PaletteItem } from '../../records/PaletteItem';
import { appData } from '../appData/appData';
import type { CloudDocument } from '../appData/searchPage';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { ChangedItems } from './ChangedItems';

const itemsPerPage = 50;
const sort = ['updatedAt:-1'];

/** Old records hold readings without the raw values, of which nothing can be shown. */
const isReadable = ({ chromaReading }: CloudDocument) =>
  !chromaReading || Boolean(toRecord(chromaReading).senseValues);

async function saveItems(pass: SyncPass, documents: readonly CloudDocument[]): Promise<void> {
  const items = documents.filter(isReadable).map((item) => new PaletteItem({ ...item, isSynced: true }));
  if (items.length > 0) await pass.wait(pass.stores.paletteItemStore.bulkInsertOrReplace(items));
}

async function fetchItemsOf(pass: SyncPass, paletteId: string): Promise<CloudDocument[]> {
  const found: CloudDocument[] = [];
  for (let count = Infinity; found.length < count; ) {
    const page = { limit: itemsPerPage, skip: found.length, sort };
    const answer = await pass.wait(appData.searchPaletteItemsByPaletteId({ paletteId, ...page }));
    if (answer.items.length === 0) break;
    found.push(...answer.items);
    count = answer.count;
  }
  return found;
}

/** Brings changed folders with all their items, one after the other. Gives the number of folders. */
async function downsyncPalettes(pass: SyncPass, changedItems: ChangedItems): Promise<number> {
  const since = await pass.wait(SyncKey.Palettes.lastSyncDate());
  const { baseStore, paletteStore } = pass.stores;
  let latest = since;
  let done = 0;
  for (let count = Infinity; done < count; ) {
    const page = { since, limit: 1, skip: done, sort };
    const answer = await pass.wait(appData.searchPalettesPaginated(page));
    const [palette] = answer.palettes;
    if (!palette) break;
    const items = await fetchItemsOf(pass, palette.uuid);
    await saveItems(pass, items);
    changedItems.add(items);
    await pass.wait(paletteStore.bulkInsertOrReplace([new Palette({ ...palette, isSynced: true })]));
    const updatedAt = await SyncKey.Palettes.findLatestUpdatedAt([palette]);
    if (updatedAt > latest) latest = updatedAt;
    baseStore.eventEmitter.emitPaletteAddedOrRemoved('remote');
    if (done === 0) baseStore.eventEmitter.emitSyncDataAvailable('palettes');
    done += 1;
    count = answer.count;
  }
  // The latest change came first, so the cursor may move only when all folders are there.
  await pass.wait(SyncKey.Palettes.setSyncDate(latest));
  return done;
}

/**
 * Brings changed items whose folder has not changed, such as deleted ones. They may be older than others that came with
 * their folders, so they are looked for from the cursor on: `count` tells when none is missing.
 */
async function downsyncOrphanedPaletteItems(pass: SyncPass, changedItems: ChangedItems): Promise<void> {
  const { since } = changedItems;
  let fetched = 0;
  for (let isComplete = false; !isComplete; ) {
    const page = { since, limit: itemsPerPage, skip: fetched, sort };
    const { items, count } = await pass.wait(appData.searchPaletteItemsPaginated(page));
    const missing = items.filter((item) => !changedItems.has(item));
    await saveItems(pass, missing);
    changedItems.add(missing);
    fetched += items.length;
    // What changed during the download stands at the top, so a page without news is followed by none.
    const hasAll = missing.length === 0 && changedItems.count >= count;
    isComplete = items.length === 0 || fetched >= count || hasAll;
  }
}

export async function downsyncPalettesAndItems(pass: SyncPass): Promise<boolean> {
  const changedItems = new ChangedItems(await pass.wait(SyncKey.PaletteItems.lastSyncDate()));
  const palettes = await downsyncPalettes(pass, changedItems);
  await downsyncOrphanedPaletteItems(pass, changedItems);
  const { since, latestUpdatedAt } = changedItems;
  if (latestUpdatedAt > since) await SyncKey.PaletteItems.setSyncDate(latestUpdatedAt);
  return palettes > 0;
}
