import { CurrentUser } from '@/account/CurrentUser';
import { lastingChoices } from '@/app/storage/lastingChoices';
import { copyRecords } from '@/datastore/copyRecords';
import { DataStore } from '@/datastore/DataStore';
import { accountFile } from '@/datastore/file/accountFile';
import { accountKey } from '@/datastore/file/accountKey';
import { openDatabaseFile } from '@/datastore/file/databaseFile';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { isRecord, toList, toText } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import { takeColorToSave } from '@/navigation/signInOffer';

/** What a guest leaves to the account that took the guest's place. */
interface Legacy {
  guestEmail: string;
  /** Keys of the two databases. */
  guestKey: string;
  heirKey: string;
  /** A color that the guest wanted to save. */
  color?: unknown;
}

const recordKey = 'guest_legacies';
const changeInTurn = createTurns();

function toLegacy(json: unknown): Legacy[] {
  if (!isRecord(json)) return [];
  const [guestEmail, guestKey, heirKey] = [json.guestEmail, json.guestKey, json.heirKey].map(toText);
  return guestEmail && guestKey && heirKey ? [{ guestEmail, guestKey, heirKey, color: json.color }] : [];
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

/** The heir's database opens later, maybe in another run of the app. */
export function bequeathGuestData(guestEmail: string, heirEmail: string): Promise<void> {
  const keys = { guestKey: accountKey(guestEmail), heirKey: accountKey(heirEmail) };
  const legacy = { guestEmail, ...keys, color: takeColorToSave()?.toServerJSON() };
  return changeLegacies((legacies) => [...legacies, legacy]);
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

async function takeOver({ guestEmail, guestKey, color }: Legacy): Promise<void> {
  const { db } = DataStore;
  if (!db) return;
  const guestDb = await openDatabaseFile(accountFile(guestKey));
  try {
    await copyRecords(guestDb, db);
  } finally {
    await guestDb.close();
  }
  if (color) await saveColor(color);
  // Only now does everything stand in the new database. Interrupted before, the next start begins anew.
  await DataStore.deleteAccountData(guestEmail, []);
  await changeLegacies((legacies) => legacies.filter((legacy) => legacy.guestKey !== guestKey));
}

const takeOverInTurn = createTurns();

/** Brings what guests have left to the signed-in account, whose database must be open. */
export const takeOverGuestData = (): Promise<void> =>
  takeOverInTurn(async () => {
    const { email } = CurrentUser;
    if (!email) return;
    const heirKey = accountKey(email);
    for (const legacy of await readLegacies()) if (legacy.heirKey === heirKey) await takeOver(legacy);
  });
