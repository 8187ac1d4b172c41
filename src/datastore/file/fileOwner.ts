import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { changeExtrasInTurn } from '@/account/profile';
import { CreateUUID } from '@/color/CreateUUID';
import type { Database } from '@/platform/database.types';
import { toText } from '@/platform/json';

/*
 * An address may belong to another account one day: to one that was made anew after the first was deleted. So each
 * account has an id, in its profile and in its files on all phones.
 */
const idInProfile = 'data_owner';

const signedInOwner = () => toText(CurrentUser.user?.extras?.[idInProfile]);

/** Answers whether the file is that of the signed-in account. One without an owner becomes theirs. */
export async function claimFile(db: Database): Promise<boolean> {
  const owner = signedInOwner();
  if (!owner) return true;
  await db.run('CREATE TABLE IF NOT EXISTS FileOwner (id TEXT PRIMARY KEY)');
  const { rows } = await db.run('SELECT id FROM FileOwner');
  if (rows.length > 0) return rows[0].id === owner;
  await db.run('INSERT INTO FileOwner VALUES (?)', [owner]);
  return true;
}

/** Gives the account its id. Files take it at the next start: two phones may do this at once, and one id stays. */
export async function identifyAccount(): Promise<void> {
  if (CurrentUser.isAnonymous || signedInOwner()) return;
  await changeExtrasInTurn(async () => {
    await cas.fetchProfile();
    if (!signedInOwner()) await cas.saveUserExtras({ [idInProfile]: CreateUUID() });
  });
}
