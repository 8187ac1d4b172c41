import { appData } from '../appData/appData';
import type { CloudDocument } from '../appData/searchPage';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { ChangedItems } from './ChangedItems';
import { PaletteBatch } from './PaletteBatch';
import { restorePalettes } from './restorePalettes';
import { announceItems, saveItems } from './saveItems';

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

/** Brings changed folders with all their items. Gives the ids of the folders. */
async function downsyncPalettes(pass: SyncPass, changedItems: ChangedItems): Promise<string[]> {
  const isNewPhone = !(await pass.wait(SyncKey.Palettes.hasSyncedBefore()));
  const since = await pass.wait(SyncKey.Palettes.lastSyncDate());
  const batch = new PaletteBatch(pass);
  const uuids: string[] = [];
  let latest = since;
  for (let count = Infinity; uuids.length < count; ) {
    const page = { since, limit: 1, skip: uuids.length, sort };
    const answer = await pass.wait(appData.searchPalettesPaginated(page));
    const [palette] = answer.palettes;
    if (!palette) break;
    const items = await fetchItemsOf(pass, palette.uuid);
    changedItems.add(items);
    await batch.add(palette, items);
    uuids.push(palette.uuid);
    const updatedAt = await SyncKey.Palettes.findLatestUpdatedAt([palette]);
    if (updatedAt > latest) latest = updatedAt;
    count = answer.count;
  }
  await batch.save();
  // Colors in deleted folders that a new phone finds were left there long ago.
  if (!isNewPhone) await restorePalettes(pass, uuids);
  // The latest change came first, so the cursor may move only when all folders are there.
  await pass.wait(SyncKey.Palettes.setSyncDate(latest));
  return uuids;
}

/**
 * Brings changed items whose folder has not changed, such as deleted ones. They may be older than others that came with
 * their folders, so they are looked for from the cursor on: `count` tells when none is missing. Gives the ids of their
 * folders.
 */
async function downsyncOrphanedPaletteItems(pass: SyncPass, changedItems: ChangedItems): Promise<string[]> {
  const { since } = changedItems;
  const paletteIds: string[] = [];
  let fetched = 0;
  for (let isComplete = false; !isComplete; ) {
    const page = { since, limit: itemsPerPage, skip: fetched, sort };
    const { items, count } = await pass.wait(appData.searchPaletteItemsPaginated(page));
    const missing = items.filter((item) => !changedItems.has(item));
    const saved = await saveItems(pass, missing);
    announceItems(pass, saved);
    paletteIds.push(...saved.map(({ paletteID }) => paletteID));
    changedItems.add(missing);
    fetched += items.length;
    // What changed during the download stands at the top, so a page without news is followed by none.
    const hasAll = missing.length === 0 && changedItems.count >= count;
    isComplete = items.length === 0 || fetched >= count || hasAll;
  }
  await restorePalettes(pass, paletteIds);
  return paletteIds;
}

export async function downsyncPalettesAndItems(pass: SyncPass): Promise<boolean> {
  const changedItems = new ChangedItems(await pass.wait(SyncKey.PaletteItems.lastSyncDate()));
  const changed = await downsyncPalettes(pass, changedItems);
  changed.push(...(await downsyncOrphanedPaletteItems(pass, changedItems)));
  const { since, latestUpdatedAt } = changedItems;
  if (latestUpdatedAt > since) await SyncKey.PaletteItems.setSyncDate(latestUpdatedAt);
  return changed.length > 0;
}
