import { findPackages } from '../../file/claimForUser';
import { appData } from '../appData/appData';
import type { CloudDocument } from '../appData/searchPage';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { ChangedItems } from './ChangedItems';
import { PaletteBatch } from './PaletteBatch';
import { restorePalettes } from './restorePalettes';
import { announceItems, saveItems } from './saveItems';

const palettesPerPage = 250;
/** How many a new phone gets at first: they are to be seen soon. */
const firstPalettes = 10;
/** Folders come together that have about so many items, which are 3 MB. An interruption has them come again. */
const itemsAtOnce = 500;
const mostItemsAtOnce = 1000;
const changedItemsPerPage = 50;
const sort = ['updatedAt:-1'];

/** The changed folders without their items, the latest change first. */
async function fetchChanged(pass: SyncPass, since: Date): Promise<CloudDocument[]> {
  const found = new Map<string, CloudDocument>();
  for (let skip = 0, count = Infinity; skip < count; ) {
    const page = { since, limit: palettesPerPage, skip, sort };
    const answer = await pass.wait(appData.searchPalettesPaginated(page));
    if (answer.palettes.length === 0) break;
    for (const palette of answer.palettes) found.set(palette.uuid, palette);
    skip += answer.palettes.length;
    count = answer.count;
  }
  return [...found.values()];
}

/** With `skip`, an item that leaves its folder meanwhile would have another slip through between two answers. */
async function fetchItemsOf(pass: SyncPass, paletteIds: readonly string[]): Promise<CloudDocument[]> {
  const found: CloudDocument[] = [];
  for (let isComplete = false; !isComplete; ) {
    const search = { paletteIds, after: found.at(-1)?.uuid, limit: mostItemsAtOnce };
    const { items, count } = await pass.wait(appData.searchPaletteItemsByPaletteIds(search));
    found.push(...items);
    isComplete = items.length === 0 || items.length >= count;
  }
  return found;
}

/** Brings changed folders with all their items. Gives the ids of the folders. */
async function downsyncPalettes(pass: SyncPass, changedItems: ChangedItems): Promise<string[]> {
  const { paletteStore } = pass.stores;
  const isNewPhone = !(await pass.wait(SyncKey.Palettes.hasSyncedBefore()));
  const changed = await fetchChanged(pass, await pass.wait(SyncKey.Palettes.lastSyncDate()));
  const versions = changed.length > 0 ? await pass.wait(paletteStore.getVersions()) : new Map();
  // An earlier download may have been interrupted.
  const missing = changed.filter(({ uuid, updatedAt }) => !updatedAt || versions.get(uuid) !== updatedAt);
  const batch = new PaletteBatch(pass);
  let itemCount = 0;
  for (let start = 0, size = firstPalettes; start < missing.length; ) {
    const done = changed.length - missing.length + start;
    pass.report({ kind: 'folders', done, total: changed.length });
    await pass.urgentWork?.();
    // The next pass goes on from here, as the cursor stays.
    if (pass.isCancelled) throw new Error('The download was cancelled.');
    const palettes = missing.slice(start, start + size);
    const items = await fetchItemsOf(
      pass,
      palettes.map(({ uuid }) => uuid),
    );
    changedItems.add(items);
    await batch.add(palettes, items);
    start += palettes.length;
    itemCount += items.length;
    const expectedSize = Math.ceil((itemsAtOnce * start) / Math.max(itemCount, 1));
    size = Math.min(expectedSize, 2 * size, palettesPerPage);
  }
  await batch.save();
  const uuids = changed.map(({ uuid }) => uuid);
  // Colors in deleted folders that a new phone finds were left there long ago.
  if (!isNewPhone) await restorePalettes(pass, uuids);
  // The latest change came first, so the cursor may move only when all folders are there.
  await pass.wait(SyncKey.Palettes.setSyncDate(await SyncKey.Palettes.findLatestUpdatedAt(changed)));
  return uuids;
}

/**
 * The folders of a new phone come with all their items, so that only items are missing then which change from now on.
 * When the download is interrupted, this holds for the rest of it too. A phone that has folders already may lack some of
 * their items, though its package is new to it: it goes on where it has stopped with another.
 */
async function skipItemsOfNewPhone(pass: SyncPass): Promise<void> {
  const { Palettes, PaletteItems } = SyncKey;
  if (await pass.wait(PaletteItems.hasSyncedBefore())) return;
  const { paletteStore } = pass.stores;
  if ((await pass.wait(paletteStore.getVersions())).size > 0) {
    const packageIds = await pass.wait(findPackages(paletteStore.dbToWrite));
    for (const cursor of [Palettes, PaletteItems]) await pass.wait(cursor.continueFrom(packageIds));
    return;
  }
  const { items } = await pass.wait(appData.searchPaletteItemsPaginated({ limit: 1, sort }));
  await pass.wait(PaletteItems.setSyncDate(await PaletteItems.findLatestUpdatedAt(items)));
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
    const page = { since, limit: changedItemsPerPage, skip: fetched, sort };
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
  // Whoever looks for the first time finds also what was left in deleted folders long ago.
  if (await pass.wait(SyncKey.PaletteItems.hasSyncedBefore())) await restorePalettes(pass, paletteIds);
  return paletteIds;
}

export async function downsyncPalettesAndItems(pass: SyncPass): Promise<boolean> {
  await skipItemsOfNewPhone(pass);
  const changedItems = new ChangedItems(await pass.wait(SyncKey.PaletteItems.lastSyncDate()));
  const changed = await downsyncPalettes(pass, changedItems);
  changed.push(...(await downsyncOrphanedPaletteItems(pass, changedItems)));
  const { since, latestUpdatedAt } = changedItems;
  if (latestUpdatedAt > since) await SyncKey.PaletteItems.setSyncDate(latestUpdatedAt);
  return changed.length > 0;
}
