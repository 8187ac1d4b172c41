import { keyValue } from '@/platform/keyValue';
import { AccountWork } from '../AccountWork';

/** Runs a repair unless the key tells that it has run. One that fails runs again. */
export async function repairOnce(
  key: string,
  repair: (work: AccountWork) => Promise<void>,
  toFlag = () => '1',
): Promise<void> {
  const work = new AccountWork();
  if (!work.store.db || !work.email || (await keyValue.get(key)) !== null) return;
  try {
    await repair(work);
    await work.step(() => keyValue.set(key, toFlag()));
  } catch (error) {
    // What ended with its account is no failure.
    if (work.isCurrent()) throw error;
  }
}
