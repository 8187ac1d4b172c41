import { keyValue } from '@/platform/keyValue';
import { nativeModules } from '@/platform/nativeModules';

interface LegacySignIn {
  email: string;
  kwtoken: string;
}

const completeKey = 'legacy-signin-complete';

/** Only ever in memory: the token is as good as a password. */
let lookup: Promise<LegacySignIn | undefined> | undefined;

async function askHost(): Promise<LegacySignIn | undefined> {
  if (await keyValue.get(completeKey)) return undefined;
  // Before the host is asked, so that whatever happens it is asked once per installation.
  await keyValue.set(completeKey, 'true');
  const { email, kwtoken } = await nativeModules.AppInfo.fetchLegacyToken();
  return email && kwtoken ? { email, kwtoken } : undefined;
}

/** Whether an earlier generation of the app has left its user's account; `takeLegacySignIn` hands it over. */
export async function hasLegacySignIn(): Promise<boolean> {
  lookup ??= askHost().catch(() => undefined);
  return (await lookup) !== undefined;
}

/** Gives the account to the first who asks. */
export async function takeLegacySignIn(): Promise<LegacySignIn | undefined> {
  const found = lookup ?? askHost().catch(() => undefined);
  lookup = Promise.resolve(undefined);
  return found;
}
