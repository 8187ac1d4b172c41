import { appData } from '../appData/appData';
import type { CloudDocument } from '../appData/searchPage';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { ChangedItems } from './ChangedItems';
import { PaletteBatch } from './PaletteBatch';
import { saveItems } from './saveItems';

const itemsPerPage = 50;
const sort = ['updatedAt:-1'];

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

/** Brings changed folders with all their items. Gives the number of folders. */
async function downsyncPalettes(pass: SyncPass, changedItems: ChangedItems): Promise<number> {
  const since = await pass.wait(SyncKey.Palettes.lastSyncDate());
  const batch = new PaletteBatch(pass);
  let latest = since;
  let fetched = 0;
  for (let count = Infinity; fetched < count; fetched++) {
    const page = { since, limit: 1, skip: fetched, sort };
    const answer = await pass.wait(appData.searchPalettesPaginated(page));
    const [palette] = answer.palettes;
    if (!palette) break;
    const items = await fetchItemsOf(pass, palette.uuid);
    changedItems.add(items);
    await batch.add(palette, items);
    const updatedAt = await SyncKey.Palettes.findLatestUpdatedAt([palette]);
    if (updatedAt > latest) latest = updatedAt;
    count = answer.count;
  }
  await batch.save();
  // The latest change came first, so the cursor may move only when all folders are there.
  await pass.wait(SyncKey.Palettes.setSyncDate(latest));
  return fetched;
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
