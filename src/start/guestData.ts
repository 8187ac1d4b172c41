import { CurrentUser } from '@/account/CurrentUser';
import { lastingChoices } from '@/app/storage/lastingChoices';
import { copyRecords } from '@/datastore/copyRecords';
import { DataStore } from '@/datastore/DataStore';
import { accountFile } from '@/datastore/file/accountFile';
import { accountKey } from '@/datastore/file/accountKey';
import { openDatabaseFile } from '@/datastore/file/databaseFile';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { isRecord, isSameJSON, toList, toText } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import { takeColorToSave } from '@/navigation/signInOffer';
import type { Database } from '@/platform/database/types';

/** What waits on this phone for somebody's account. */
interface Legacy {
  /** Whose data it is. Without a guest there is only the color. */
  guestEmail?: string;
  /** Keys of the two databases. Where no heir is named, the next person is. */
  guestKey?: string;
  heirKey?: string;
  /** A color that wanted an account to be saved. */
  color?: unknown;
}

const recordKey = 'guest_legacies';
const changeInTurn = createTurns();

function toLegacy(json: unknown): Legacy[] {
  if (!isRecord(json)) return [];
  const [guestEmail, guestKey, heirKey] = [json.guestEmail, json.guestKey, json.heirKey].map(toText);
  return [{ guestEmail, guestKey, heirKey, color: json.color }];
}

async function readLegacies(): Promise<Legacy[]> {
  const text = await lastingChoices.get(recordKey).catch(() => null);
  try {
    return toList(JSON.parse(text ?? '[]')).flatMap(toLegacy);
  } catch {
    return [];
  }
}

const changeLegacies = (change: (legacies: Legacy[]) => Legacy[]): Promise<void> =>
  changeInTurn(async () => lastingChoices.set(recordKey, JSON.stringify(change(await readLegacies()))));

/** The heir's database opens later, maybe in another run of the app. What was promised to somebody stays so. */
export async function bequeathGuestData(guestEmail?: string, heirEmail?: string): Promise<void> {
  const guestKey = guestEmail && accountKey(guestEmail);
  const heirKey = heirEmail && accountKey(heirEmail);
  const color = heirKey ? takeColorToSave()?.toServerJSON() : undefined;
  if (!guestKey && !color) return;
  await changeLegacies((legacies) => {
    const isPromised = legacies.some((legacy) => legacy.guestKey === guestKey && legacy.heirKey);
    if (!heirKey && isPromised) return legacies;
    const others = legacies.filter((legacy) => legacy.guestKey !== guestKey || legacy.heirKey);
    return [...others, { guestEmail, guestKey, heirKey, color }];
  });
}

async function saveColor(json: unknown): Promise<void> {
  const { paletteStore, paletteItemStore } = DataStore;
  const item = new PaletteItem(json);
  // An account that has folders elsewhere needs no new one.
  await SyncManager.Instance.finishPass();
  if (await paletteItemStore.getByID(item.uuid)) return;
  await paletteStore.ensureAtLeastOnePalette();
  const palette = await paletteStore.getLastUpdated();
  if (!palette) throw new Error('There is no folder for the color of a guest.');
  const displayOrder = await paletteItemStore.getCountByPaletteID(palette.uuid);
  await paletteItemStore.insert(Object.assign(item, { paletteID: palette.uuid, displayOrder }));
}

async function copyGuestData(guestKey: string, db: Database): Promise<void> {
  const guestDb = await openDatabaseFile(accountFile(guestKey));
  try {
    await copyRecords(guestDb, db);
  } finally {
    await guestDb.close();
  }
}

async function takeOver(legacy: Legacy): Promise<void> {
  const { guestEmail, guestKey, color } = legacy;
  const { db } = DataStore;
  if (!db) return;
  if (guestKey) await copyGuestData(guestKey, db);
  if (color) await saveColor(color);
  // Only now does everything stand in the new database. Interrupted before, the next start begins anew.
  if (guestEmail) await DataStore.deleteAccountData(guestEmail, []);
  await changeLegacies((legacies) => legacies.filter((other) => !isSameJSON(other, legacy)));
}

const takeOverInTurn = createTurns();

/** Brings what guests have left to the signed-in account, whose database must be open. */
export const takeOverGuestData = (): Promise<void> =>
  takeOverInTurn(async () => {
    const { email, isUsingAnonymousEmail } = CurrentUser;
    if (!email) return;
    // What a guest makes is left from the start on: the phone may be full when somebody signs in.
    if (isUsingAnonymousEmail) await bequeathGuestData(email);
    const ownKey = accountKey(email);
    for (const legacy of await readLegacies()) {
      const { guestKey, heirKey = ownKey } = legacy;
      // A guest whom the phone failed to forget is back, and keeps everything.
      if (heirKey === ownKey && guestKey !== ownKey) await takeOver(legacy);
    }
  });
